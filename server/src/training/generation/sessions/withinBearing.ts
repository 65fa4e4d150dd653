import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { stepOf } from '../words/changeEffort.ts';
import type { Maker } from '../words/Maker.ts';

interface Most {
  lifts: RegExp;
  /** It holds for whoever is sore there. */
  sore?: RegExp;
  /** And only for whoever begins. */
  isForNew?: true;
  mostKg: number;
}

/** Strong hips push far more than the hands lift onto them, or a sore back holds. */
const MOST: readonly Most[] = [
  { lifts: /^DUMBBELL\.(?:HIP\.THRUST|GLUTE\.BRIDGE)$/, sore: /^(?:Elbow|Wrist|Hand|Shoulder)/, mostKg: 20 },
  { lifts: /(?:HIP\.THRUST|GLUTE\.BRIDGE|FROG\.PUMP)$/, sore: /^Lower back/, mostKg: 40 },
  { lifts: /^LEG\.PRESS$/, sore: /^(?:Knee|Hip|Lower back)/, isForNew: true, mostKg: 60 },
  { lifts: /^DUMBBELL\.(?:HIP\.THRUST|GLUTE\.BRIDGE)$/, mostKg: 40 },
  // On a long arm, little is heavy.
  { lifts: /^(?!MACHINE|CABLE).*(?:LATERAL|FRONT|SCAPTION)\.RAISE$|REVERSE\.FLY$/, mostKg: 12.5 },
  { lifts: /^(?:\w+\.)*DUMBBELL\.(?:\w+\.)*CURL$/, mostKg: 20 },
  { lifts: /REVERSE\.WRIST\.CURL$/, sore: /^(?:Elbow|Wrist|Hand)/, mostKg: 2.5 },
  { lifts: /WRIST\.CURL$/, sore: /^(?:Elbow|Wrist|Hand)/, mostKg: 5 },
];

const loadOf = (set: ExerciseSet) => Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder) || 0;

/** With no more weight than somebody can get into place, and what hurts can hold. */
export function withinBearing(
  entry: WorkoutDataEntry,
  injuries: readonly string[],
  { measurementSystem: system, privateMeta }: Maker['person'],
): WorkoutDataEntry {
  const { mostKg = Infinity } =
    MOST.find(
      ({ lifts, sore, isForNew }) =>
        lifts.test(entry.exerciseCode ?? '') &&
        (!sore || injuries.some((one) => sore.test(one))) &&
        (!isForNew || privateMeta?.experienceLevel === 'Beginner'),
    ) ?? {};
  const sets = entry.exerciseData ?? [];
  if (!sets.some((set) => loadOf(set) > mostKg)) return entry;
  const step = stepOf(mostKg, system);
  const nextKg = Math.max(step, Math.floor(mostKg / step) * step);
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  return { ...entry, exerciseData: numberSets(working.map((set) => withTarget(set, 'WEIGHT', nextKg))) };
}
