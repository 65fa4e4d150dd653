/*
 * Ranks exercises for the warm-up or cool-down and picks a short routine from that ranking. Scores
 * come first, the seed then turns the order among equal scores, and the selection walks the
 * finished ranking up to three times with ever looser conditions. Nothing here draws random
 * numbers, so the same input and seed give the same routine.
 */
import { byCode } from './chooseCandidate.ts';
import type { MuscleBucket } from './muscleBuckets.ts';
import type { OptimExerciseProfile } from './profiles.ts';

export type MobilityStage = 'mobilityWarmup' | 'mobilityCooldown';

/** Movement prepares for work, and held stretches belong at the end. */
function suitsStage({ tags }: OptimExerciseProfile, stage: MobilityStage): boolean {
  const isMoving = tags.includes('WARMUP') || tags.includes('GOOD_WARMUP');
  const isHeld = tags.includes('STRETCHING') || tags.includes('YOGA') || tags.includes('GOOD_COOLDOWN');
  // A moving exercise that is also tagged as held counts for the warm-up only.
  return stage === 'mobilityWarmup' ? isMoving : isHeld && !isMoving;
}

export function rankMobilityCandidates(
  candidates: readonly OptimExerciseProfile[],
  stage: MobilityStage,
  focusBuckets: readonly MuscleBucket[],
  seed: number,
): OptimExerciseProfile[] {
  // A focus match (2) outweighs the stage (1) at equal rating, and 0.1 for bodyweight mostly
  // settles near ties. The code order makes the result independent of the order of the input.
  const valued = candidates
    .map((exercise) => ({
      exercise,
      value:
        (exercise.primaryBucket && focusBuckets.includes(exercise.primaryBucket) ? 2 : 0) +
        (suitsStage(exercise, stage) ? 1 : 0) +
        exercise.rating +
        (exercise.isBodyweight ? 0.1 : 0),
    }))
    .sort((a, b) => b.value - a.value || byCode(a.exercise, b.exercise));
  const ranking: OptimExerciseProfile[] = [];
  for (let start = 0; start < valued.length;) {
    const { value } = valued[start] as (typeof valued)[number];
    // Takes the unbroken stretch of equal values from `start`; the sort has put equals side by
    // side.
    const run = valued
      .slice(start)
      .filter((one, index, rest) => rest.slice(0, index + 1).every((other) => other.value === value));
    // With three equals a, b, c and seed -4, the turn is 4 % 3 = 1 and the order becomes b, c, a.
    const turn = Math.abs(Math.trunc(seed)) % run.length;
    ranking.push(...[...run.slice(turn), ...run.slice(0, turn)].map(({ exercise }) => exercise));
    start += run.length;
  }
  return ranking;
}

const SMALL_WORDS: ReadonlySet<string> = new Set(['A', 'AN', 'THE', 'TO', 'WITH']);

/** Exercises that begin alike are forms of one. */
function nameKey({ name, code }: OptimExerciseProfile): string {
  // "The Cat Cow Stretch" becomes CAT_COW, and so does "Cat-Cow". A name without Latin letters or
  // digits leaves no words, so the code stands in and such exercises stay distinct.
  const words = (name.toUpperCase().match(/[A-Z0-9]+/g) ?? []).filter((word) => !SMALL_WORDS.has(word));
  return words.slice(0, 2).join('_') || code;
}

/** A few exercises, each for another part of the body as long as there are some. */
export function selectMobilityRoutine(
  candidates: readonly OptimExerciseProfile[],
  stage: MobilityStage,
  count: number,
  focusBuckets: readonly MuscleBucket[],
  seed: number,
  excludedCodes: ReadonlySet<string>,
): OptimExerciseProfile[] {
  const ranking = rankMobilityCandidates(candidates, stage, focusBuckets, seed).filter(
    ({ code }) => !excludedCodes.has(code),
  );
  const chosen: OptimExerciseProfile[] = [];
  const isNew = (one: OptimExerciseProfile) => !chosen.some((other) => nameKey(other) === nameKey(one));
  const isOtherPart = ({ primaryBucket }: OptimExerciseProfile) =>
    primaryBucket !== null && !chosen.some((other) => other.primaryBucket === primaryBucket);
  // The conditions read `chosen` as it grows, so each pick narrows the next. Later walks fill
  // places that the stricter ones left open, which means that the result follows the walks and not
  // purely the ranking.
  const walks: ((one: OptimExerciseProfile) => boolean)[] = [
    (one) => isNew(one) && isOtherPart(one),
    isNew,
    () => true,
  ];
  for (const isWanted of walks) {
    for (const one of ranking) {
      if (chosen.length < count && !chosen.includes(one) && isWanted(one)) chosen.push(one);
    }
  }
  return chosen;
}
