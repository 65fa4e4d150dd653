import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { stepOf } from '../words/changeEffort.ts';

const HEAVY_REPS = 5;
const LARGEST_STEP_KG = 30;
const WARM_UP_REPS = 2;

/** From 125 kg nobody goes to triples of 170 at once. */
export function withLastWarmUp(entry: WorkoutDataEntry, system: MeasurementSystem): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const valueOf = (set: ExerciseSet | undefined, code: string) =>
    Number(findMeasurement(set ?? {}, code)?.measurementPlaceholder) || 0;
  const first = sets.findIndex(({ setType }) => setType !== 'warmup');
  const before = sets[first - 1];
  const [lastKg, workingKg] = [valueOf(before, 'WEIGHT'), valueOf(sets[first], 'WEIGHT')];
  const reps = valueOf(sets[first], 'REPS');
  if (!before || !(reps > 0 && reps <= HEAVY_REPS) || workingKg - lastKg <= LARGEST_STEP_KG) return entry;
  const step = stepOf(workingKg, system);
  const loadKg = Math.round((lastKg + workingKg) / 2 / step) * step;
  const further = withTarget(withTarget(before, 'WEIGHT', loadKg), 'REPS', WARM_UP_REPS);
  return { ...entry, exerciseData: numberSets(sets.toSpliced(first, 0, further)) };
}
