import type { RunningServer } from '../server/src/start.ts';

/** From now on new accounts come to the app at once: the first questions have tests of their own. */
export const leaveOutQuestions = ({ context }: RunningServer) =>
  context.database.exec(`
    CREATE TRIGGER IF NOT EXISTS without_questions AFTER INSERT ON accounts BEGIN
      UPDATE accounts SET settings = json_set(settings, '$.onboardingStatus', 'Completed')
      WHERE user_id = new.user_id;
    END;`);
