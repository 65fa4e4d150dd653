import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { EMPTY_BAR_KG } from '@corvanta/shared/src/training/optim/estimateMax';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { REPS_AT_NONE } from '../words/changeEffort.ts';

export const isOnBar = (exercise: Exercise | undefined) =>
  exercise?.exerciseEquipment?.required?.some(([usual]) => usual === 'BARBELL') === true;

const loadOf = (set: ExerciseSet) => Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);

const LEAST_REPS = 5;

/** However light the day is, the bar weighs what it weighs, and is lifted less often unless somebody said how often. */
export function withWholeBar(
  entry: WorkoutDataEntry,
  system: MeasurementSystem,
  isTold = false,
): WorkoutDataEntry {
  const barKg = system === 'imperial' ? convertGymLbsToKg(45) : EMPTY_BAR_KG;
  const sets = entry.exerciseData ?? [];
  const isTooLight = (set: ExerciseSet) => loadOf(set) > 0 && loadOf(set) < barKg;
  if (!sets.some(isTooLight)) return entry;
  const whole = sets.map((set) => {
    if (!isTooLight(set)) return set;
    const reps = Number(findMeasurement(set, 'REPS')?.measurementPlaceholder);
    const sameEffort = Math.round(((REPS_AT_NONE + reps) * loadOf(set)) / barKg) - REPS_AT_NONE;
    const isCounted = reps > LEAST_REPS && set.setType !== 'warmup' && !isTold;
    const counted = isCounted ? withTarget(set, 'REPS', Math.max(LEAST_REPS, sameEffort)) : set;
    return withTarget(counted, 'WEIGHT', barKg);
  });
  const workingKg = Math.min(...whole.filter(({ setType }) => setType !== 'warmup').map(loadOf));
  const exerciseData = numberSets(whole.filter((set) => set.setType !== 'warmup' || loadOf(set) < workingKg));
  return { ...entry, exerciseData };
}
