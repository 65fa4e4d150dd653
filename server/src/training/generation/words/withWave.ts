import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { stepOf } from './changeEffort.ts';

/** "5/3/1 squats, week 2" */
const WAVE = /\b5\/3\/1\b|\b531\b/;
const TRAINING_MAX = /\b(?:training max|tm)\b\D{0,6}(\d{2,3}(?:\.\d)?)/i;
const WEEK = /\bweek (\d)\b/i;
/** Of the training max, for each week */
const WEEKS = [
  { shares: [0.65, 0.75, 0.85], reps: [5, 5, 5] },
  { shares: [0.7, 0.8, 0.9], reps: [3, 3, 3] },
  { shares: [0.75, 0.85, 0.95], reps: [5, 3, 1] },
  { shares: [0.4, 0.5, 0.6], reps: [5, 5, 5] },
];
/** Which is so much of their best, unless they tell it. */
const TRAINED_SHARE = 0.9;
/** With each repetition less, a thirtieth more can be lifted, and a planned set leaves two. */
const [REPS_TO_NOTHING, REPS_LEFT] = [30, 2];
const WARM_SHARE = 0.9;

const SHARE = /\b(?:at|to|around|about) (\d{2}) ?%/i;
const THEN_MORE = /\b(?:singles?|doubles?|triples?)\b.*\b(?:then|and|plus)\b/i;
/** "Up to 80%" grows by so much of it from set to set. */
const UP_TO = /\bup to \d{2} ?%/i;
const STEP_SHARE = 0.04;
/** So many sets come behind the heaviest. */
const MORE_SETS = 3;
const toReps = (share: number) => (share >= 0.8 ? 3 : share >= 0.7 ? 5 : 8);

/** "At 70%", "heavy singles, then volume at 75%" */
function toShare(
  sets: readonly ExerciseSet[],
  prompt: string,
  { bestKg, system }: { bestKg: number; system: MeasurementSystem },
): ExerciseSet[] | null {
  const share = Number(SHARE.exec(prompt)?.[1]) / 100;
  if (!(share > 0)) return null;
  const step = stepOf(bestKg, system);
  const lighten = (set: ExerciseSet) => withTarget(set, 'WEIGHT', Math.round((share * bestKg) / step) * step);
  const isHeavy = (set: ExerciseSet) => set.setType !== 'warmup';
  if (UP_TO.test(prompt)) {
    const working = sets.filter(isHeavy);
    const climb = (place: number) => share * (1 - STEP_SHARE * (working.length - 1 - place));
    const steps = working.map((set, place) =>
      withTarget(set, 'WEIGHT', Math.round((climb(place) * bestKg) / step) * step),
    );
    return [...sets.filter((set) => !isHeavy(set)).slice(0, 1), ...steps];
  }
  if (!THEN_MORE.test(prompt)) return sets.map((set) => (isHeavy(set) ? lighten(set) : set));
  const last = sets.at(-1) ?? {};
  const kept = sets.filter(isHeavy).slice(0, MORE_SETS);
  const more = Array.from({ length: MORE_SETS }, () => withTarget(lighten(last), 'REPS', toReps(share)));
  return [...sets.filter((set) => !isHeavy(set)), ...kept, ...more];
}

/** The first lift grows heavier from set to set, and from week to week. */
export function withWave(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const valueOf = (set: object, code: string) => Number(findMeasurement(set, code)?.measurementPlaceholder);
  const last = sets.at(-1) ?? {};
  const [loadKg, reps] = [valueOf(last, 'WEIGHT'), valueOf(last, 'REPS')];
  if ((entry.exerciseOrder ?? 0) > 0 || !(loadKg > 0 && reps > 0)) return entry;
  const bestKg = (loadKg * (REPS_TO_NOTHING + reps + REPS_LEFT)) / REPS_TO_NOTHING;
  if (!WAVE.test(prompt)) {
    const shared = toShare(sets, prompt, { bestKg, system });
    return shared ? { ...entry, exerciseData: numberSets(shared) } : entry;
  }
  const told = Number(TRAINING_MAX.exec(prompt)?.[1]);
  const maxKg = told ? (system === 'imperial' ? convertGymLbsToKg(told) : told) : TRAINED_SHARE * bestKg;
  const week = WEEKS[Number(WEEK.exec(prompt)?.[1] ?? 1) - 1] ?? WEEKS[0];
  const step = stepOf(loadKg, system);
  const working = (week?.shares ?? []).map((share, at) =>
    withTarget(
      withTarget(last, 'WEIGHT', Math.round((share * maxKg) / step) * step),
      'REPS',
      week?.reps[at] ?? reps,
    ),
  );
  const firstKg = valueOf(working[0] ?? {}, 'WEIGHT');
  const warmUps = sets.filter(
    (set) => set.setType === 'warmup' && valueOf(set, 'WEIGHT') < WARM_SHARE * firstKg,
  );
  return { ...entry, exerciseData: numberSets([...warmUps, ...working]) };
}
