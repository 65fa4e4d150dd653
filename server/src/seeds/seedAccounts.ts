import { changeAccount, createAccount, findAccount } from '../account/accounts.ts';
import { hashPassword } from '../account/passwords.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../inTransaction.ts';
import { openFollows } from '../people/follows.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { giveStarterTemplates } from '../workouts/starterTemplates.ts';
import { openWorkoutResults } from '../workouts/workoutResults.ts';
import { trainingHistory } from './trainingHistory.ts';

/** By handle: what each has trained. */
const HISTORIES = {
  /** Twelve weeks of rising loads, three sessions a week. */
  rising: { sessions: 36, daysBetween: 7 / 3, workouts: 3, step: 2.5 },
  /** Has only just signed up. */
  fresh: { sessions: 0, daysBetween: 1, workouts: 1, step: 0 },
  /** Years of it, for measuring. */
  veteran: { sessions: 1500, daysBetween: 1.4, workouts: 5, step: 0.25 },
};

/** Makes the accounts to try the app with, as far as they are missing. All have the password that the caller gives. */
export async function seedAccounts(context: ServerContext, password: string): Promise<void> {
  const passwordHash = await hashPassword(password);
  const made = new Map<string, string>();
  for (const [userName, history] of Object.entries(HISTORIES)) {
    if (findAccount(context, { column: 'user_name', value: userName })) continue;
    const userId = createAccount(context, {
      userName,
      email: `${userName}@example.com`,
      phone: null,
      passwordHash,
      settings: { onboardingStatus: 'Completed', enabledWorkspaces: ['nutrition', 'goals', 'activity'] },
    });
    changeAccount(context, userId, { isConfirmed: true });
    made.set(userName, userId);

    const rows = openSyncRows(context);
    const logs = trainingHistory({ ...history, nowMs: context.now() });
    inTransaction(context, () => {
      for (const log of logs) rows.put(userId, 'workouts', log.workoutId, JSON.stringify(log));
      openWorkoutResults(context).followLogs(
        userId,
        logs.map(({ workoutId }) => workoutId),
      );
      giveStarterTemplates(context, userId);
    });
  }
  const [rising, veteran] = [made.get('rising'), made.get('veteran')];
  if (!rising || !veteran) return;
  const follows = openFollows(context);
  follows.follow(rising, veteran);
  follows.follow(veteran, rising);
}
