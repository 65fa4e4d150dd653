import { findMeasurement } from '../../measurements/measurementValue.ts';
import { progressionRepRange } from '../progressionRepRange.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { isRecord } from '../../../utils/isRecord.ts';
import { parseAdditionalData } from '../workoutDataTypes.ts';

/**
 * The entry with these sets. If a planned range such as 8-12 is now shown as one number, the range is kept in the
 * entry's prescription for the next session.
 */
export function withCompletedSets(entry: WorkoutDataEntry, exerciseData: ExerciseSet[]): WorkoutDataEntry {
  if (exerciseData === entry.exerciseData) return entry;
  const data = parseAdditionalData(entry);
  const prescription = isRecord(data?.prescription) ? data.prescription : {};
  const hasRange = (prescription.minReps ?? prescription.maxReps ?? null) !== null;
  const range = hasRange ? null : replacedRange(entry.exerciseData ?? [], exerciseData);
  if (!range) return { ...entry, exerciseData };
  const [minReps, maxReps] = range;
  return {
    ...entry,
    exerciseData,
    additionalData: {
      ...data,
      prescription: { ...prescription, rule: prescription.rule ?? 'auto', minReps, maxReps },
    },
  };
}

function replacedRange(oldSets: ExerciseSet[], newSets: ExerciseSet[]) {
  for (const set of oldSets) {
    const planned = findMeasurement(set, 'REPS')?.measurementPlaceholder;
    const range = progressionRepRange(planned);
    if (!range || range[0] === range[1]) continue;
    const successor = newSets.find((one) => one.setNumber === set.setNumber);
    if (successor && findMeasurement(successor, 'REPS')?.measurementPlaceholder !== planned) return range;
  }
  return null;
}
