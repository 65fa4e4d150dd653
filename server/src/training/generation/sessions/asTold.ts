import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { withScheme } from '../words/changeEffort.ts';
import type { Maker, Written } from '../words/Maker.ts';

/** An exercise whose sets somebody has told, among others that were chosen for them. */
export function asTold({ person }: Maker, entry: WorkoutDataEntry, told: Written | null) {
  const whole = told?.workoutData?.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  const isCounted = (set: ExerciseSet) => Number(findMeasurement(set, 'REPS')?.measurementPlaceholder) > 0;
  const counted = (whole?.exerciseData ?? []).filter(isCounted);
  // "Squat 5x5, then accessories, 75 min": the time is for all of it, and so is what else is said.
  const own =
    whole && counted.length > 0 && counted.length < (whole.exerciseData?.length ?? 0)
      ? { ...whole, exerciseNotes: null, exerciseData: numberSets(counted) }
      : whole;
  const sets = own?.exerciseData ?? [];
  const isTold = (code: string) =>
    sets.some((set) => Number(findMeasurement(set, code)?.measurementPlaceholder) > 0);
  const isOpen = sets.every((set) =>
    (set.setMeasurements ?? []).every((one) => !(Number(one.measurementPlaceholder) > 0)),
  );
  // "Squats 5x5, I have a rack and a bench"
  if (isOpen) return entry;
  if (!own || (isTold('WEIGHT') && own === whole) || !isTold('REPS')) return own ?? entry;
  const reps = findMeasurement(sets[0] ?? {}, 'REPS')?.measurementPlaceholder;
  const loadKg = findMeasurement(sets[0] ?? {}, 'WEIGHT')?.measurementPlaceholder;
  const planned = withScheme(entry, `${sets.length}x${reps}`, person.measurementSystem);
  return {
    ...planned,
    exerciseData: (planned.exerciseData ?? []).map((set) =>
      loadKg && set.setType !== 'warmup' ? withTarget(set, 'WEIGHT', loadKg) : set,
    ),
  };
}
