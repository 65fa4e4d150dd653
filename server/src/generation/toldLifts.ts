import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import type { Maker, Written } from './Maker.ts';
import { toKnownWords } from './toKnownWords.ts';

const LIFTS: readonly (readonly [names: string, exerciseCode: string])[] = [
  ['squats?', 'BARBELL.SQUAT'],
  ['bench(?: press)?', 'BARBELL.BENCH.PRESS'],
  ['deadlifts?', 'BARBELL.DEADLIFT'],
  ['overhead press', 'BARBELL.OVERHEAD.PRESS'],
];
const BEST = /\b(?:best|stuck at|max|can|pb|records?)\b/;
const LOAD = String.raw`(\d{2,3}(?:[.,]\d+)?) ?(kg|kilos?|lbs?|pounds?)?\b(?! ?(?:min|reps?|x|×|sets?|%|dumbbell|kettlebell))`;
const BETWEEN = String.raw`[^\d.,;]{1,25}?`;

/** "My best deadlift is 180 kg", and of "Deadlift day. My best is 180 kg" the one that was named. */
function readBests(said: string, named: readonly Exercise[], isMetric: boolean) {
  const text = toKnownWords(said);
  if (!BEST.test(text)) return [];
  const [only] = named.length === 1 ? named : [];
  const lifts = [
    ...LIFTS.map(([names, code]) => [new RegExp(`\\b(?:${names})${BETWEEN}${LOAD}`), code] as const),
    ...(only ? [[new RegExp(`\\b(?:best|stuck at)${BETWEEN}${LOAD}`), only.exerciseCode] as const] : []),
  ];
  return lifts.flatMap(([words, exerciseCode]): WorkoutDataEntry[] => {
    const [, number, unit] = words.exec(text) ?? [];
    if (!number) return [];
    const load = Number(number.replace(',', '.'));
    const isPounds = unit ? /^(?:lb|pound)/.test(unit) : !isMetric;
    const setMeasurements = [
      { measurementCode: 'WEIGHT', measurementValue: isPounds ? convertGymLbsToKg(load) : load },
      { measurementCode: 'REPS', measurementValue: 1 },
    ];
    return [{ exerciseCode, exerciseData: [{ setNumber: 1, setCompleted: true, setMeasurements }] }];
  });
}

/** Who plans a weight for so many repetitions can lift it. */
const asDone = (entry: WorkoutDataEntry): WorkoutDataEntry[] => {
  const exerciseData = (entry.exerciseData ?? []).flatMap((set) => {
    const isWeighted = Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder) > 0;
    return isWeighted && set.setMeasurements ? { setMeasurements: set.setMeasurements } : [];
  });
  return exerciseData.length > 0 ? [{ ...entry, exerciseData }] : [];
};

const DAY_MS = 86_400_000;

/** What somebody says they lift tells as much of their strength as a log. */
export function withToldLifts(
  maker: Maker,
  said: string,
  named: readonly Exercise[],
  told: Written | null,
): Maker {
  const { sources, person, now } = maker;
  const workoutData = [
    ...(told?.workoutData ?? []).flatMap(asDone),
    ...readBests(said, named, person.measurementSystem === 'metric'),
  ];
  if (workoutData.length === 0) return maker;
  // Beside other logs it is no sign that nobody has rested.
  const times = sources.completedWorkouts.map(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? ''));
  const lately = Math.max(...times.filter(Number.isFinite), 0) || now.getTime() - 7 * DAY_MS;
  const log = { workoutLogEndedAt: new Date(lately).toISOString(), workoutData };
  return { ...maker, sources: { ...sources, completedWorkouts: [...sources.completedWorkouts, log] } };
}
