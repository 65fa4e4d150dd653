import { clamp } from '@corvanta/shared/src/utils/clamp';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import type { Planned } from './Session.ts';
import type { Rated } from './SessionRequest.ts';
import { isForEndurance, isStretch, needsGear } from './tellKinds.ts';

/** Nobody looks at the clock so closely. */
const [SHORTER, LONGER] = [0.85, 1.2];
/** What comes first may be done once more than the rest. */
const [LEAST_SETS, MOST_SETS, MOST_OF_FIRST] = [2, 4, 5];
/** Of one exercise */
export const MOST_SETS_OF_NEW = 3;
/** Whoever begins is sore for days after more. */
export const countMostOfNew = (minutes: number) => (minutes >= LONG_SESSION ? 21 : minutes > 45 ? 18 : 15);
export const LONG_SESSION = 75;
const LEAST_ROUNDS = 2;
export const MOST_ROUNDS = 8;

interface Fitted {
  moves: readonly Planned[];
  rounds: number | null;
}

interface Minutes {
  /** For which the session is, as its coach counts. */
  planned: number;
  /** As somebody told it. */
  told: number | undefined;
  /** Who begins does no more of one exercise. */
  isNew: boolean;
}

/** More or less of the same, for whoever has another time than the coach planned for. */
export const fitTime = (
  { session: { minutes, rounds }, planned: moves }: Pick<Rated, 'session' | 'planned'>,
  time: Minutes,
): Fitted => {
  const shared = toShare({ moves, rounds }, time.planned / minutes, time.isNew);
  return fillTime(time.isNew && !rounds ? { rounds, moves: shared.moves.map(withFewSets) } : shared, time);
};

/** What nobody does who begins fills no time. */
const withFewSets = (one: Planned): Planned =>
  one.move.reps ? withSets(one, Math.min(one.move.sets, MOST_SETS_OF_NEW)) : one;

function toShare({ moves: planned, rounds }: Fitted, share: number, isNew: boolean): Fitted {
  if (share > SHORTER && share < LONGER) return { rounds, moves: planned };
  // Who has half the time rides half as long.
  const moves = planned.map((one) =>
    share < 1 && !rounds && isLong(one) ? withSeconds(one, toMinutes(one, share)) : one,
  );
  if (rounds) {
    const most = isNew ? Math.max(rounds, MOST_ROUNDS_OF_NEW) : MOST_ROUNDS;
    return { rounds: clamp(Math.round(rounds * share), LEAST_ROUNDS, most), moves };
  }
  const count = moves.reduce((sum, { move }) => sum + move.sets, 0);
  return { rounds, moves: share < 1 ? shorten(moves, count * share) : lengthen(moves, count * share) };
}

/** First each exercise loses a set, the last ones before the others, and then the last ones go. */
function shorten(moves: readonly Planned[], target: number): readonly Planned[] {
  const left = [...moves];
  const countSets = () => left.reduce((sum, { move }) => sum + move.sets, 0);
  for (let at = left.length - 1; at >= 0 && countSets() > target; at -= 1) {
    const one = left[at];
    if (one && one.move.sets > LEAST_SETS) left[at] = withSets(one, one.move.sets - 1);
  }
  while (left.length > 2 && countSets() - LEAST_SETS >= target) left.pop();
  return left;
}

function lengthen(moves: readonly Planned[], target: number): readonly Planned[] {
  const left = [...moves];
  let missing = Math.round(target) - left.reduce((sum, { move }) => sum + move.sets, 0);
  for (let round = 0; round < 2; round += 1)
    for (const [at, one] of left.entries())
      // Nobody rides three times for ten minutes.
      if (missing > 0 && !isLong(one) && one.move.sets < (at === 0 ? MOST_OF_FIRST : MOST_SETS)) {
        left[at] = withSets(one, one.move.sets + 1);
        missing -= 1;
      }
  return left;
}

const withSets = ({ exercise, move }: Planned, sets: number): Planned => ({
  exercise,
  move: { ...move, sets },
});

/** Below this share of the time that somebody has, the session ends too soon. */
const [TOO_SHORT, FILLED] = [0.8, 0.92];
const REP_SECONDS = 3.5;
/** Whoever walks or rides so long needs no pause. */
const LONG_SECONDS = 180;
const HEAVY_REPS = 6;
/** Who has little time rests less. */
const RESTS = { round: 15, stretch: 10, body: 30, paired: 35, short: 55, usual: 80, heavy: 150 };
const LITTLE_TIME = 35;
const [SET_SECONDS, MOVE_SECONDS, ROUND_SECONDS] = [5, 20, 45];

const isLong = ({ move }: Planned) => (move.seconds ?? 0) >= LONG_SECONDS;

function restAfter({ exercise, move }: Planned, minutes: number): number {
  if (move.restSeconds !== null) return move.restSeconds;
  if (move.isPaired) return RESTS.paired;
  if (isStretch(exercise)) return RESTS.stretch;
  if (!needsGear(exercise)) return RESTS.body;
  // Whoever lifts heavy has to rest, however little time there is, and no sandbag or push-up is so heavy.
  const isHeavy = move.reps !== null && move.reps <= HEAVY_REPS && move.way === null;
  if (isHeavy && !exercise.exerciseCode.endsWith('PUSH-UP')) return RESTS.heavy;
  return minutes <= LITTLE_TIME ? RESTS.short : RESTS.usual;
}

/** First one side, then the other. Without weights, and in turns, people count both together. */
const isDoneTwice = ({ exercise, move }: Planned) =>
  exercise.exerciseTags?.includes('UNILATERAL') === true &&
  (needsGear(exercise) || move.seconds !== null) &&
  !isStretch(exercise) &&
  !/^ALTERNATING|WALKING|GORILLA/.test(exercise.exerciseCode);

export function countMinutes(moves: readonly Planned[], rounds: number | null, minutes: number): number {
  const seconds = moves.map((one, index) => {
    const sides = isDoneTwice(one) ? 2 : 1;
    const work = sides * (one.move.seconds ?? REP_SECONDS * (one.move.reps ?? 0));
    if (rounds) return rounds * (work + (isLong(one) ? 0 : RESTS.round));
    const rest = moves[index + 1]?.move.isPaired ? RESTS.round : restAfter(one, minutes);
    return MOVE_SECONDS + one.move.sets * (work + (isLong(one) ? 0 : rest + SET_SECONDS));
  });
  return (seconds.reduce((sum, one) => sum + one, 0) + ROUND_SECONDS * (rounds ?? 0)) / 60;
}

/** Until all fits into the time, always one of what has most. */
export function withFewerSets(moves: readonly Planned[], minutes: number): readonly Planned[] {
  const most = Math.max(...moves.map(({ move }) => move.sets));
  if (most <= LEAST_SETS || countMinutes(moves, null, minutes) <= minutes) return moves;
  const at = moves.findLastIndex(({ move }) => move.sets === most);
  return withFewerSets(
    moves.map((one, index) => (index === at ? withSets(one, most - 1) : one)),
    minutes,
  );
}

/** Two quarters of an hour are no 20 minutes, and whoever does nothing but ride wants just their 40. */
const TOO_LONG = 1.15;
const withSeconds = (one: Planned, seconds: number): Planned => ({
  ...one,
  move: { ...one.move, seconds },
});
const toMinutes = ({ move }: Planned, share: number) =>
  60 * Math.max(1, Math.round((share * (move.seconds ?? 0)) / 60));

/** Whoever begins is sore for days after seventy squats. */
export const MOST_ROUNDS_OF_NEW = 5;

/** "20 minutes" of short sets are more of them. */
export function fillTime(
  { moves, rounds }: Fitted,
  { told: minutes, isNew }: Omit<Minutes, 'planned'>,
): Fitted {
  const ridden =
    moves.filter(isLong).reduce((sum, { move }) => sum + (move.seconds ?? 0) * move.sets, 0) / 60;
  const isOther = ridden > TOO_LONG * (minutes ?? Infinity) || (ridden !== minutes && moves.every(isLong));
  if (minutes && ridden > 0 && isOther)
    return {
      rounds,
      moves: moves.map((one) => (isLong(one) ? withSeconds(one, toMinutes(one, minutes / ridden)) : one)),
    };
  const length = countMinutes(moves, rounds, minutes ?? 0);
  if (rounds && minutes && length > TOO_LONG * minutes)
    return { moves, rounds: Math.max(LEAST_ROUNDS, Math.round((rounds * minutes) / length)) };
  if (!minutes || length > TOO_SHORT * minutes) return { moves, rounds };
  if (rounds) {
    const each = countMinutes(moves, rounds, minutes) / rounds;
    return {
      moves,
      rounds: clamp(
        Math.round((FILLED * minutes) / each),
        rounds,
        isNew ? Math.max(rounds, MOST_ROUNDS_OF_NEW) : MOST_ROUNDS,
      ),
    };
  }
  const left = [...moves];
  const areStretches = moves.every(({ exercise }) => isStretch(exercise));
  const isEnough = ({ exercise, move }: Planned) =>
    isStretch(exercise) && !areStretches && move.sets >= LEAST_SETS;
  for (let sets = 1; sets < (isNew ? MOST_SETS_OF_NEW : MOST_SETS); sets += 1)
    for (const [at, one] of left.entries())
      if (
        one.move.sets === sets &&
        !isLong(one) &&
        !isEnough(one) &&
        countMinutes(left, null, minutes) < FILLED * minutes
      )
        left[at] = withSets(one, sets + 1);
  const missing = 60 * (FILLED * minutes - countMinutes(left, null, minutes));
  const most = 60 * MOST_RIDDEN * minutes;
  return {
    moves: left.map((one) =>
      isNew && missing > 0 && isForEndurance(one.exercise) && (one.move.seconds ?? 0) >= LEAST_SECONDS
        ? { ...one, move: { ...one.move, seconds: longerRide(one.move.seconds ?? 0, missing, most) } }
        : one,
    ),
    rounds,
  };
}

/** Whoever begins does few sets, and fills the rest of an hour on the treadmill. */
const [LEAST_SECONDS, MOST_RIDDEN] = [600, 0.45];
const longerRide = (seconds: number, missing: number, most: number) =>
  Math.max(seconds, 60 * Math.round(Math.min(seconds + missing, most) / 60));

/** Whether it lasts as long as somebody has, or nearly. */
export const isFilled = ({ moves, rounds }: Fitted, minutes: number | undefined): boolean =>
  !minutes || countMinutes(moves, rounds, minutes) >= ENDS_EARLY * minutes;
const ENDS_EARLY = 0.7;

/** What moves several joints, and is heavy. A plank isn't. */
export const isGreat = ({ exercise }: Planned) =>
  exercise.exerciseTags?.includes('COMPOUND') === true && mainBucketOf(exercise) !== 'core';
