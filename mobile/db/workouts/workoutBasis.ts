import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { database } from '../database';
import { parseJsonSafely } from '../rowFunctions';

/** The workouts that unsent edits build on, as the server has them: what changed since can only be told from them. */
const markOf = (workoutId: string) => `workout-basis.${workoutId}`;

/** Call it inside the write that edits the workout. One that the server never returned has no version to build on. */
export async function keepBasis(workoutId: string, basis: Workout | null): Promise<void> {
  if (basis?.serverUpdatedAt) await database.marks.set(markOf(workoutId), JSON.stringify(basis));
}

/** The basis of an edit; null when it isn't known at the version that the edit names. */
export async function readBasis({ workoutId = '', serverUpdatedAt }: Workout): Promise<Workout | null> {
  const basis = parseJsonSafely<Workout>(await database.marks.get(markOf(workoutId)));
  return basis?.serverUpdatedAt === serverUpdatedAt ? basis : null;
}

/** Call it inside the write that settles the edit. */
export const forgetBasis = (workoutId: string) => database.marks.remove(markOf(workoutId));

/** Removes those of workouts that the device no longer has, not even for somebody who may sign in again. */
export const forgetLostBases = (): Promise<void> =>
  database.execute(
    `DELETE FROM marks WHERE key LIKE ? AND key NOT IN (
       SELECT ? || workout_id FROM workouts
       UNION SELECT ? || (row_json ->> 'workout_id') FROM set_aside_rows WHERE table_name = 'workouts')`,
    [markOf('%'), markOf(''), markOf('')],
  );
