import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { withScheme } from '../words/changeEffort.ts';
import type { Maker, Written } from '../words/Maker.ts';

/** An exercise whose sets somebody has told, among others that were chosen for them. */
export function asTold({ person }: Maker, entry: WorkoutDataEntry, told: Written | null) {
  const own = told?.workoutData?.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  const sets = own?.exerciseData ?? [];
  const isTold = (code: string) =>
    sets.some((set) => Number(findMeasurement(set, code)?.measurementPlaceholder) > 0);
  const isOpen = sets.every((set) =>
    (set.setMeasurements ?? []).every((one) => !(Number(one.measurementPlaceholder) > 0)),
  );
  // "Squats 5x5, I have a rack and a bench"
  if (isOpen) return entry;
  if (!own || isTold('WEIGHT') || !isTold('REPS')) return own ?? entry;
  const reps = findMeasurement(sets[0] ?? {}, 'REPS')?.measurementPlaceholder;
  return withScheme(entry, `${sets.length}x${reps}`, person.measurementSystem);
}
