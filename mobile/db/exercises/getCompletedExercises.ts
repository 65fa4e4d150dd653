import { sortBy, take, where } from '../record/clauses';
import { userDataRows } from './exerciseUserData';

const MOST = 30;

/** What the person last completed according to the server, newest first. It works on a device without their logs. */
export async function getCompletedExercises(): Promise<{ exerciseCode: string; completedAt: number }[]> {
  const rows = await userDataRows
    .query(where('last_completed_at', '>', 0), sortBy('last_completed_at', 'desc'), take(MOST))
    .fetch();
  return rows.map(({ exerciseCode, lastCompletedAt }) => ({
    exerciseCode,
    completedAt: lastCompletedAt ?? 0,
  }));
}
