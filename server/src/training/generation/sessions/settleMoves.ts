import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isOnFloor } from '../exercises/isOnFloor.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import type { Planned } from './Session.ts';
import { isGreat } from './fitTime.ts';
import { isJump, needsGear } from './tellKinds.ts';
import { isOnBar } from './withWholeBar.ts';

/** More than so much isn't done well in one session, and one part of the body has enough sooner. */
const [MOST_SETS, MOST_OF_LONG, MOST_OF_PART] = [24, 32, 20];
const LEAST_SETS = 2;
const LONG_SESSION = 75;

interface Who {
  /** "In supersets" */
  isInPairs: boolean;
  person: UserPrivateMeta;
  injuries: readonly string[];
  minutes: number | undefined;
  /** In the order in which they were named. */
  wanted: readonly Exercise[];
}

/** What follows from doing all of it in one go, after exercises were replaced and sets were added. */
export function settleMoves(planned: readonly Planned[], who: Who): readonly Planned[] {
  const moves = who.isInPairs ? pairUp(inTurns(planned)) : withGreatFirst(withOneBarEach(planned), who);
  return withFewerSets(
    withEvenPairs(isHardToGetUp(who) ? withFloorLast(moves) : withJumpsFirst(moves)),
    countMost(moves, who),
  );
}

function countMost(moves: readonly Planned[], { minutes, person }: Who): number {
  if (countParts(moves) > 1) return (minutes ?? 0) >= LONG_SESSION ? MOST_OF_LONG : MOST_SETS;
  return person.experienceLevel === 'Advanced' ? MOST_SETS : MOST_OF_PART;
}

const countParts = (moves: readonly Planned[]) =>
  new Set(moves.flatMap(({ exercise }) => mainBucketOf(exercise) ?? []).filter((part) => part !== 'core'))
    .size;

const MOST_JUMPS = 6;

/** Nobody jumps high on legs that are tired from squats, unless both take turns. */
function withJumpsFirst(moves: readonly Planned[]): readonly Planned[] {
  const isHigh = ({ exercise, move }: Planned, index: number) =>
    isJump(exercise) &&
    (move.reps ?? Infinity) <= MOST_JUMPS &&
    !move.isPaired &&
    !moves[index + 1]?.move.isPaired;
  const first = moves.findIndex((one) => isGreat(one) && needsGear(one.exercise));
  if (first < 0) return moves;
  const isLate = (one: Planned, index: number) => index > first && isHigh(one, index);
  return [
    ...moves.slice(0, first),
    ...moves.filter(isLate),
    ...moves.filter((one, index) => index >= first && !isLate(one, index)),
  ];
}

/** A bar that is thrown or pulled from the floor wants a fresh back, and tires it for the rest. */
const FROM_FLOOR =
  /^(?:BARBELL|TRAP\.BAR|SUMO)\.DEADLIFT$|^RACK\.PULL$|^(?!KETTLEBELL|DUMBBELL).*(?:CLEAN|SNATCH|JERK)(?:\.AND\.\w+)?$/;
/** They tire a muscle that the great lifts need. */
const IS_SMALL =
  /UPRIGHT\.ROW$|PULLOVER$|RAISE$|KICKBACK$|FLY$|CROSSOVER$|^PEC\.DECK|LEG\.(?:EXTENSION|CURL)$|ABDUCTION/;
const IS_FOR_CALF = /CALF\.RAISE$/;
const isForLegs = ({ exercise }: Planned) => mainBucketOf(exercise) === 'legs';

/** What somebody names comes where they want it. */
function withGreatFirst(moves: readonly Planned[], { wanted }: Who): readonly Planned[] {
  if (moves.some(({ exercise }) => wanted.includes(exercise))) return moves;
  const isLifted = (one: Planned) => needsGear(one.exercise) && one.move.reps !== null;
  const at = moves.findIndex(isLifted);
  const [first, second] = moves.slice(at);
  if (!first || second?.move.isPaired) return moves;
  const heavy = moves.find(
    (one, index) => index > at + 1 && !one.move.isPaired && FROM_FLOOR.test(one.exercise.exerciseCode),
  );
  if (heavy) return [...moves.slice(0, at), heavy, ...moves.slice(at).filter((one) => one !== heavy)];
  const isGreater = (one: Planned) =>
    isGreat(one) &&
    isLifted(one) &&
    !IS_SMALL.test(one.exercise.exerciseCode) &&
    (isForLegs(one) === isForLegs(first) || IS_FOR_CALF.test(first.exercise.exerciseCode));
  const last = IS_SMALL.test(first.exercise.exerciseCode) ? moves.findLastIndex(isGreater) : -1;
  // Those that take turns stay together.
  const end = moves.findIndex((one, index) => index > last && !one.move.isPaired);
  const place = end < 0 ? moves.length : end;
  return last > at
    ? [...moves.slice(0, at), ...moves.slice(at + 1, place), first, ...moves.slice(place)]
    : moves;
}

const withSets = (one: Planned, sets: number): Planned => ({ ...one, move: { ...one.move, sets } });

/** Nobody changes the plates between two sets, unless they ask for it. With longer rests, there is time for fewer. */
function withOneBarEach(moves: readonly Planned[]): readonly Planned[] {
  const sharesBar = (index: number) =>
    moves[index]?.move.isPaired === true &&
    moves.slice(index - 1, index + 1).every(({ exercise }) => isOnBar(exercise));
  return moves.map((one, index) =>
    sharesBar(index) || sharesBar(index + 1)
      ? withSets(
          { ...one, move: { ...one.move, isPaired: one.move.isPaired && !sharesBar(index) } },
          Math.max(LEAST_SETS, one.move.sets - 1),
        )
      : one,
  );
}

/** One muscle rests while the other works, where no coach has paired them. */
function inTurns(moves: readonly Planned[]): readonly Planned[] {
  if (moves.some(({ move }) => move.isPaired)) return moves;
  const left = [...moves];
  const done: Planned[] = [];
  while (left.length > 0) {
    const before = done.length % 2 === 1 ? done.at(-1) : undefined;
    const next = left.findIndex(
      (one) => !before || mainBucketOf(one.exercise) !== mainBucketOf(before.exercise),
    );
    done.push(...left.splice(Math.max(0, next), 1));
  }
  return done;
}

/** Nothing stands alone, and of three the last one joins the others. */
const pairUp = (moves: readonly Planned[]): readonly Planned[] =>
  moves.reduce<Planned[]>((done, one, index) => {
    const isIn = (at: number) =>
      done[at]?.move.isPaired === true || (at === done.length - 1 && moves[at + 1]?.move.isPaired === true);
    const isAlone = !one.move.isPaired && moves[index + 1]?.move.isPaired !== true;
    const isLast = index === moves.length - 1;
    // The first one has nothing before it to join.
    const joins = index === 1 || (isAlone && index > 0 && (!isIn(index - 1) || isLast));
    return [...done, joins ? { ...one, move: { ...one.move, isPaired: true } } : one];
  }, []);

/** Who takes turns between two exercises does both equally often. */
const withEvenPairs = (moves: readonly Planned[]): readonly Planned[] =>
  moves.map((one, index) => {
    const other = one.move.isPaired ? moves[index - 1] : moves[index + 1];
    const isIn = one.move.isPaired || other?.move.isPaired === true;
    return isIn && other ? withSets(one, Math.min(one.move.sets, other.move.sets)) : one;
  });

function withFewerSets(moves: readonly Planned[], most: number): readonly Planned[] {
  const left = [...moves];
  const countSets = () => left.reduce((sum, { move }) => sum + (move.reps ? move.sets : 0), 0);
  for (let at = left.length - 1; at > 0 && countSets() > most; at -= 1) {
    const one = left[at];
    if (one?.move.reps && one.move.sets > LEAST_SETS) left[at] = withSets(one, one.move.sets - 1);
  }
  return withEvenPairs(left);
}

const [LATE_AGE, VERY_HEAVY_KG] = [60, 110];
const isHardToGetUp = ({ person: { age, weightKg }, injuries }: Who) =>
  (age ?? 0) >= LATE_AGE ||
  (weightKg ?? 0) >= VERY_HEAVY_KG ||
  injuries.some((one) => /^(?:Knee|Hip)/.test(one));

/** So that nobody has to get down on the floor and up again twice. What lasts longest stays at the end. */
function withFloorLast(moves: readonly Planned[]): readonly Planned[] {
  const down = moves.filter((one, index) => {
    const before = moves[index - 1];
    return isOnFloor(one.exercise) && !(before && isOnFloor(before.exercise));
  });
  if (down.length < 2 || moves.some(({ move }) => move.isPaired)) return moves;
  const isRide = ({ move }: Planned) => (move.seconds ?? 0) >= 180;
  const last = moves.at(-1);
  const ending = last && isRide(last) ? [last] : [];
  const others = moves.filter((one) => !ending.includes(one));
  return [
    ...others.filter(({ exercise }) => !isOnFloor(exercise)),
    ...others.filter(({ exercise }) => isOnFloor(exercise)),
    ...ending,
  ];
}
