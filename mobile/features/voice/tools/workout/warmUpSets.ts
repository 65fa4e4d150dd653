import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { emptyMeasurement } from '@corvanta/shared/src/training/measurements/measurementSchema';
import { withOrderedSets } from '@corvanta/shared/src/training/workout/sets/cellLocks';

/** Shares of the working weight, each with its repetitions. */
const STEPS = [
  { share: 0.4, reps: 8 },
  { share: 0.6, reps: 5 },
  { share: 0.8, reps: 3 },
];

/** Lighter sets before the first working set. `toWeight` rounds a stored weight to what can be loaded. */
export function withWarmUps(
  entry: WorkoutDataEntry,
  code: string,
  workingWeight: number,
  toWeight: (stored: number) => number,
): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const place = sets.findIndex((set) => set.setType !== 'warmup' && !set.setCompleted);
  const at = place < 0 ? sets.length : place;
  const added = STEPS.map(({ share, reps }): ExerciseSet => ({
    setType: 'warmup',
    setCompleted: false,
    setMeasurements: [
      { ...emptyMeasurement(code), measurementPlaceholder: toWeight(workingWeight * share) },
      { ...emptyMeasurement('REPS'), measurementPlaceholder: reps },
    ],
  }));
  return withOrderedSets(entry, sets.toSpliced(at, 0, ...added));
}
