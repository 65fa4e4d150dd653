import { database } from '../database';
import { sortBy, take, where } from '../record/clauses';

const MOST = 30;

/** What the person last completed as far as the server knows, the latest first: also on a device without their logs. */
export async function getCompletedExercises(): Promise<{ exerciseCode: string; completedAt: number }[]> {
  const rows = await database
    .get('exercise_user_data')
    .query(where('last_completed_at', '>', 0), sortBy('last_completed_at', 'desc'), take(MOST))
    .fetch();
  return rows.map(({ exerciseCode, lastCompletedAt }) => ({ exerciseCode, completedAt: lastCompletedAt ?? 0 }));
}
