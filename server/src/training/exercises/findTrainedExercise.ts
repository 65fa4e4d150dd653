import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { toReadableCode } from '@corvanta/shared/src/training/exercises/toReadableCode';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { ServerContext } from '../../context.ts';

/** What somebody's own workouts and programs know of an exercise whose maker no longer shows it to them, or has left. */
export function findTrainedExercise(
  { database }: ServerContext,
  userId: string,
  exerciseCode: string,
): Exercise | undefined {
  const row = database
    .prepare(
      `SELECT part.value AS entry FROM sync_rows, json_tree(payload) AS part
       WHERE user_id = :user AND table_name IN ('workouts', 'workout_programs') AND NOT is_deleted
         AND payload LIKE '%' || :code || '%'
         AND part.type = 'object' AND upper(trim(part.value ->> 'exerciseCode')) = :code LIMIT 1`,
    )
    .get({ user: userId, code: exerciseCode });
  if (!row) return undefined;
  const { exerciseName, exerciseTypeCode, measurementTemplate, exerciseData } = JSON.parse(
    String(row.entry),
  ) as WorkoutDataEntry;
  const measurements = measurementTemplate ?? exerciseData?.[0]?.setMeasurements ?? [];
  return {
    exerciseCode,
    exerciseName: exerciseName ?? toReadableCode(exerciseCode),
    ...(exerciseTypeCode && { exerciseTypeCode }),
    exerciseMeasurements: measurements.map(({ measurementCode }) => measurementCode),
  };
}
