import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { lowerMedian } from '@corvanta/shared/src/training/optim/smoothing';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import type { Maker } from '../words/Maker.ts';
import { type OwnLoads, readOwnLoads } from '../words/readOwnLoads.ts';
import { plannedKg } from './plannedOf.ts';

const SINGLE: readonly (readonly [OwnLoads['piece'], RegExp])[] = [
  ['KETTLEBELLS', /\b(?:an?|one|1|my|single)(?: (?:light|heavy|single))? kettlebell\b/],
  [
    'DUMBBELLS',
    /\b(?:(?:an?|one|1|my|single)(?: light| heavy)? (?:pair of(?! adjustable)|dumbbell\b)|(?:two|2)(?: light| heavy)? dumbbells\b)/,
  ],
];

const LIGHT_ONES =
  /\b(?:light|small|little) (?:dumbb?ells|hand weights)\b|\bsmall weights\b(?! (?:area|room|section|corner|gym))|\b(?:home|chair|house)\b.*\blight weights\b|\blight weights\b.*\b(?:home|chair|house)\b/i;

const LATE_AGE = 60;

/** Whoever has one kettlebell, and doesn't say which, lifts the same one in all exercises: one that suits most of them. */
export function guessOwnLoads(
  prompt: string,
  entries: readonly WorkoutDataEntry[],
  exercises: readonly Exercise[],
  { privateMeta, measurementSystem }: Maker['person'],
): OwnLoads[] {
  if (LIGHT_ONES.test(prompt)) {
    const isStrong = privateMeta?.gender === 'Male' && (privateMeta.age ?? 0) < LATE_AGE;
    const [lb, kg] = isStrong ? [12, 6] : [8, 4];
    const loadKg = measurementSystem === 'imperial' ? convertGymLbsToKg(lb) : kg;
    return [{ piece: 'DUMBBELLS', loadsKg: [loadKg], isLimit: true }];
  }
  const known = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
  const exerciseOf = ({ exerciseCode }: WorkoutDataEntry) => known.get(exerciseCode ?? '');
  const isForLegs = (entry: WorkoutDataEntry) => {
    const exercise = exerciseOf(entry);
    return exercise !== undefined && mainBucketOf(exercise) === 'legs';
  };
  return SINGLE.flatMap(([piece, named]) => {
    const lifted = entries.filter((entry) => requiredFor(exerciseOf(entry)).includes(piece));
    // A kettlebell is mostly for the legs and the hips.
    const isKettlebell = piece === 'KETTLEBELLS' && lifted.some(isForLegs);
    const isLow = !isKettlebell && lifted.some(({ exerciseCode }) => OVERHEAD.test(exerciseCode ?? ''));
    const loadsKg = (isKettlebell ? lifted.filter(isForLegs) : lifted)
      .map(plannedKg)
      .filter((loadKg) => loadKg > 0);
    return named.test(prompt.toLowerCase()) && loadsKg.length > 0
      ? {
          piece,
          loadsKg: [middleOf(loadsKg, isLow)],
          isLimit: false,
          ...(piece === 'KETTLEBELLS' && { isOne: true as const }),
        }
      : [];
  });
}

export const requiredFor = (exercise: Exercise | undefined) =>
  exercise?.exerciseEquipment?.required?.flat() ?? [];

/** What goes over the head is the lightest of the great lifts. */
const OVERHEAD = /(?:SHOULDER|PUSH|ARNOLD)\.PRESS$|^KETTLEBELL\.PRESS$|LATERAL\.RAISE$/;
const middleOf = (loadsKg: readonly number[], isLow: boolean) =>
  isLow ? lowerMedian(loadsKg) : -lowerMedian(loadsKg.map((loadKg) => -loadKg));

const FAR_HEAVIER = 1.25;
const lightestOf = (own: readonly OwnLoads[]) => Math.min(...own.flatMap(({ loadsKg }) => loadsKg));

/** "8s and 12s" that are heavier than all that somebody lifts are told in pounds, whatever the app counts in. */
export function inLikelyUnit(
  told: readonly OwnLoads[],
  prompt: string,
  planned: () => readonly WorkoutDataEntry[],
): readonly OwnLoads[] {
  const inPounds = readOwnLoads(prompt, 'imperial');
  // Kettlebells are cast in few sizes, and nobody who thinks in kilograms owns one of 16 pounds.
  const isUnitOpen =
    told.some(({ isLimit }) => !isLimit) &&
    told.every(({ piece }) => piece !== 'KETTLEBELLS') &&
    lightestOf(inPounds) < lightestOf(told);
  const isImpossible = () => lightestOf(told) > FAR_HEAVIER * Math.max(...planned().map(plannedKg));
  return isUnitOpen && isImpossible() ? inPounds : told;
}
