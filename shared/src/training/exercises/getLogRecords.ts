import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';
import { mergePersonalBestData, type PersonalBestData, personalBestDataFromSets } from './personalBests.ts';

type LogRecords = Map<string, PersonalBestData | null>;

/**
 * What one finished log holds for each exercise: its records, or null for one that was logged without any. A log that
 * cannot be read holds nothing: it must not cost the others.
 */
export function getLogRecords(log: Workout): LogRecords {
  try {
    return readLogRecords(log);
  } catch {
    return new Map();
  }
}

function readLogRecords({ workoutData, workoutLogEndedAt }: Workout): LogRecords {
  const records: LogRecords = new Map();
  for (const entry of workoutData ?? []) {
    const code = exerciseCodeOf(entry);
    if (!code) continue;
    const found = personalBestDataFromSets(entry.exerciseData ?? [], workoutLogEndedAt);
    records.set(code, mergePersonalBestData(records.get(code), found));
  }
  return records;
}
