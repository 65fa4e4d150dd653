import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { estimateOptimStartedGuidedMinutes } from '@corvanta/shared/src/training/optim/startedShape';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';

/** Nobody does twenty squats four times without a pause, though none is written down. */
const USUAL_REST_SECONDS = 60;

const withRest = (set: ExerciseSet): ExerciseSet => {
  const plannedOf = (code: string) => findMeasurement(set, code)?.measurementPlaceholder ?? null;
  return plannedOf('REPS') !== null && plannedOf('REST') === null
    ? withTarget(set, 'REST', USUAL_REST_SECONDS)
    : set;
};

/** How long a workout takes. */
export const estimateMinutes = (entries: readonly WorkoutDataEntry[]): number =>
  estimateOptimStartedGuidedMinutes(
    entries.map((entry) => ({ ...entry, exerciseData: (entry.exerciseData ?? []).map(withRest) })),
  );
