import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from './WorkoutDataEntry.ts';

/** The columns that an entry shows: its template, then what else its sets carry, each code once. */
export function getWorkoutMeasurementSchema(entry: WorkoutDataEntry): SetMeasurement[] {
  const columns = new Map<string, SetMeasurement>();
  const measurements = [
    ...(entry.measurementTemplate ?? []),
    ...(entry.exerciseData ?? []).flatMap((set) => set.setMeasurements ?? []),
  ];
  for (const { measurementCode, preferredUnit = null } of measurements) {
    const code = normalizeCode(measurementCode);
    const column = columns.get(code);
    if (column) column.preferredUnit ??= preferredUnit;
    else if (code) columns.set(code, { ...emptyMeasurement(measurementCode), preferredUnit });
  }
  return [...columns.values()];
}

export const emptyMeasurement = (measurementCode: string): SetMeasurement => ({
  measurementCode,
  measurementValue: null,
  measurementPlaceholder: null,
  preferredUnit: null,
});

/** The codes for the sets of a swapped exercise: the new ones, and the rest times if there were any. */
export function getReplacementMeasurementCodes(
  oldSets: readonly ExerciseSet[],
  newCodes: readonly string[],
): string[] {
  const hasRest = oldSets.some((set) => set.setMeasurements?.some((one) => one.measurementCode === 'REST'));
  return [...new Set(hasRest ? [...newCodes, 'REST'] : newCodes)];
}

/** The sets rebuilt on these codes. A completed set that had no place for one of them, other than a rest, is open again. */
export function remapSetsToNewMeasurements(sets: ExerciseSet[], codes: readonly string[]): ExerciseSet[] {
  if (sets.length === 0 || codes.length === 0) return sets;
  return sets.map((set) => {
    const setMeasurements = codes.map((code): SetMeasurement => {
      const kept = set.setMeasurements?.find((measurement) => measurement.measurementCode === code);
      return { ...emptyMeasurement(code), ...kept };
    });
    const isUnmeasured = codes.some(
      (code) => code !== 'REST' && !set.setMeasurements?.some((one) => one.measurementCode === code),
    );
    return { ...set, setMeasurements, ...(set.setCompleted && isUnmeasured && { setCompleted: false }) };
  });
}
