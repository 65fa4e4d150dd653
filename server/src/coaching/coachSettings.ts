import { type CoachSettings, LONGEST_WELCOME } from '@corvanta/shared/src/coaching/CoachSettings';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readOptionalText, readRecord } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openRelationships } from './relationships.ts';

/** How coaches greet their clients. */
export const coachSettings: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS coach_settings (
      coach_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      welcome_message TEXT
    ) STRICT;`,

  routes: (api, context) => {
    const read = openCoachSettings(context);
    const relationships = openRelationships(context);
    const writeMessage = context.database.prepare(
      `INSERT INTO coach_settings VALUES (?, ?)
       ON CONFLICT (coach_id) DO UPDATE SET welcome_message = excluded.welcome_message`,
    );

    serve(api, 'getCoachSettings', (request) => answer(read(authenticate(request).userId)));

    /** Each setting by itself: what isn't named stays. */
    serve(api, 'updateCoachSettings', (request) => {
      const { userId } = authenticate(request);
      if (!relationships.coachOf(userId)) throw new Refusal(403, 'Begin coaching first.', 'not_a_coach');
      const body = readRecord(request.body);
      if ('welcomeMessage' in body) {
        const message = readOptionalText(body, 'welcomeMessage') ?? null;
        if (message && message.length > LONGEST_WELCOME) throw badInput('welcomeMessage', 'is too long');
        writeMessage.run(userId, message);
      }
      return answer(read(userId));
    });
  },
};

export function openCoachSettings({ database }: ServerContext) {
  const find = database.prepare('SELECT welcome_message FROM coach_settings WHERE coach_id = ?');
  return (coachId: string): CoachSettings => {
    const message = find.get(coachId)?.welcome_message;
    return { welcomeMessage: typeof message === 'string' ? message : null };
  };
}
