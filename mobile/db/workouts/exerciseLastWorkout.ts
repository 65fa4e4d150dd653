import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { hasRecordedExerciseSets } from '@corvanta/shared/src/workout/loggedProgress';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/workout/workoutDataTypes';
import { database } from '../database';
import { skip, take } from '../record/clauses';
import { toIsoOrNull } from '../rowFunctions';
import { buildLocalWorkoutsQueryClauses } from './workoutQuery';
import { parsePayload, workoutRows } from './workoutRow';

/** The newest finished performance of an exercise. */
export interface ExerciseLastWorkout {
  workoutId: string;
  completedAt?: string;
  workoutData: WorkoutDataEntry;
}

type ExerciseLastWorkoutIndex = ReadonlyMap<string, ExerciseLastWorkout>;

/** About three years of training; what was last done before that is no help any more. */
const SCAN_LIMIT = 500;
/** Read a few at a time: parsing all at once would hold up the screen. */
const PAGE = 50;

const FINISHED_LOGS = buildLocalWorkoutsQueryClauses({
  includeTemplates: false,
  onlyCompleted: true,
  sortBy: 'workoutLogEndedAt',
});

let cached: { signature: string; index: Promise<ExerciseLastWorkoutIndex> } | null = null;

export async function getLocalExerciseLastWorkout(exerciseCode: string): Promise<ExerciseLastWorkout | null> {
  const signature = await readSignature();
  if (cached?.signature !== signature) {
    const index = buildExerciseLastWorkoutIndex();
    cached = { signature, index };
    index.catch(() => (cached = null));
  }
  return (await cached.index).get(normalizeCode(exerciseCode)) ?? null;
}

/** The sum of all update times notices a set corrected in any log, whichever log was changed last. */
async function readSignature(): Promise<string> {
  const [row] = await database.fetchRaw<{ signature: string }>(
    `SELECT printf('%d:%d:%d', count(*), max(workout_log_ended_at), sum(updated_at)) AS signature FROM workouts
     WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at > 0`,
  );
  return row?.signature ?? '';
}

async function buildExerciseLastWorkoutIndex(): Promise<ExerciseLastWorkoutIndex> {
  const index = new Map<string, ExerciseLastWorkout>();
  for (let start = 0; start < SCAN_LIMIT; start += PAGE) {
    const rows = await workoutRows.query(...FINISHED_LOGS, skip(start), take(PAGE)).fetch();
    for (const row of rows) {
      const completedAt = toIsoOrNull(row.workoutLogEndedAt);
      for (const workoutData of parsePayload(row)?.workoutData ?? []) {
        const code = normalizeCode(getResolvedWorkoutExerciseCode(workoutData));
        if (!code || index.has(code) || !hasRecordedExerciseSets(workoutData.exerciseData)) continue;
        index.set(code, { workoutId: row.workoutId, ...(completedAt && { completedAt }), workoutData });
      }
    }
    if (rows.length < PAGE) break;
  }
  return index;
}
