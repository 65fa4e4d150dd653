import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { anyOf } from '@corvanta/shared/src/text/anyOf';

const NO_LOAD = '(?! ?(?:kg|kilos?|lbs?|pounds?|min|k\\b|km))';
const ALREADY = '(?:(?:only|just|already|now|maybe|barely) )*';
const ABOUT = '(?:(?:maybe|about|around|like|only|just|at most) )?';
/** "I can do 4 and want 10", "from 5 to 10", and no weights or minutes. */
const BEST = new RegExp(
  anyOf`
    \bcan ${ALREADY}(?:do|manage|get|hit) ${ABOUT}(\d{1,2})\b${NO_LOAD}
    \bstuck (?:at|on) (\d{1,2})\b${NO_LOAD}
    \b(\d{1,2}) (?:pull|chin|push)[- ]?ups? (?:is|are) (?:my |the )?(?:max\w*|best|limit|most)\b
    \bfrom (\d{1,2}) to \d{1,2}\b${NO_LOAD}
  `,
  'i',
);
/** Several sets end before nothing more is left. */
const SHARE = 0.7;
const [FEW, TURNS] = [2, 6];
/** One is like the other for whoever pulls up as often as they can. */
const PULL_UPS = /^(?:PULL-UP|CHIN-UP|NEUTRAL.*PULL-UP|CHEST\.TO.*PULL-UP|WIDE.*PULL-UP)$/;

const OWN_BESTS: readonly (readonly [codes: RegExp, words: RegExp])[] = [
  [PULL_UPS, /\b(\d{1,2}) (?:strict )?(?:pull|chin)[- ]?ups?\b/i],
  [/DIP$/, /\b(\d{1,2}) dips?\b/i],
];

/** Nobody does sets of six who can do four, or of two who can do twelve and want more. */
export function withinBest(
  entry: WorkoutDataEntry,
  prompt: string,
  wanted: readonly Exercise[],
): WorkoutDataEntry {
  // "15 dips and 8 pull-ups" are two bests.
  const areBoth = OWN_BESTS.every(([, words]) => words.test(prompt));
  const own =
    areBoth && OWN_BESTS.find(([codes]) => codes.test(entry.exerciseCode ?? ''))?.[1].exec(prompt)?.[1];
  const best = BEST.test(prompt) ? Number(own || BEST.exec(prompt)?.slice(1).find(Boolean)) : 0;
  const isMeant = wanted.some(
    ({ exerciseCode, exerciseMeasurements }) =>
      !exerciseMeasurements?.includes('WEIGHT') &&
      (exerciseCode === entry.exerciseCode ||
        (PULL_UPS.test(exerciseCode) && PULL_UPS.test(entry.exerciseCode ?? ''))),
  );
  if (!isMeant || !(best > 0)) return entry;
  const isNamed = wanted.some(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  const most = Math.max(1, Math.round(SHARE * best));
  const sets = (entry.exerciseData ?? []).map((set) =>
    isNamed || Number(findMeasurement(set, 'REPS')?.measurementPlaceholder) > most
      ? withTarget(set, 'REPS', most)
      : set,
  );
  const last = sets.at(-1);
  // Single ones need more turns to add up.
  const more =
    most <= FEW && last ? Array.from({ length: Math.max(0, TURNS - sets.length) }, () => last) : [];
  return { ...entry, exerciseData: numberSets([...sets, ...more]) };
}
