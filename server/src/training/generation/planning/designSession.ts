import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isSameForLegs, isSameMovement } from '../exercises/movements.ts';
import type { Day } from './Day.ts';
import { fillMinutes } from './fillMinutes.ts';
import { fillRounds } from './fillRounds.ts';
import { listDays } from './listDays.ts';
import { type Demand, isMet } from '../sessions/listDemands.ts';
import { ORDER } from './movements.table.ts';
import { type Options, type Place, prepareOptions } from './prepareOptions.ts';
import type { Wish } from '../sessions/rateSession.ts';
import { withMinutes } from '../sessions/withMinutes.ts';
import type { SessionRequest } from '../sessions/SessionRequest.ts';

/**
 * What a coach would plan for this person, movement by movement. Null where they want what the tables don't know, or where
 * a part of it can't be had with what they own and what hurts.
 */
export function designSession(
  request: SessionRequest,
  tooHeavy: readonly Exercise[],
  wish: Wish,
  /** The machines that they name. */
  rides: readonly Exercise[],
) {
  for (const day of listDays(request, wish, rides.length > 0)) {
    const designed = designDay(day, prepareOptions(request, tooHeavy, wish, day), wish, rides);
    if (designed) return designed;
  }
  return null;
}

function designDay(day: Day, list: Options, wish: Wish, rides: readonly Exercise[]) {
  const places = choosePlaces(day, list);
  if (!places) return null;
  // Who names a rower may have a back that can't row today.
  const ride = day.ride && ((day.better?.[day.ride] ? null : rides[0]) ?? list(day.ride)[0]?.exercise);
  if (day.ride && !ride) return null;
  const equipped = withGear(places, wish.gear, list);
  const wishes = day.effort
    ? [...wish.heard.wishes.filter((one) => !/^(?:easy|heavy)$/.test(one)), day.effort]
    : wish.heard.wishes;
  const { person } = wish;
  const inTurns = day.pace ? fillRounds(equipped, day, person.experienceLevel === 'Beginner') : null;
  const inSets = day.pace ? null : fillMinutes(equipped, { ...day, person, wishes });
  const [leading] = day.isLed ? (day.parts[0] ?? []) : [];
  const rank = ({ movement }: Place) => (movement === leading ? -1 : ORDER.indexOf(movement));
  const filled =
    inTurns?.moves ??
    // In supersets, the parts take turns as they were chosen.
    (wish.asked.wishes.grouping === 'supersets'
      ? inSets
      : inSets?.toSorted((one, other) => rank(one) - rank(other)));
  if (!filled) return null;
  const lastShare = day.coolsDown ? COOL_DOWN : 0;
  const moves = [
    ...(ride ? [toRide(ride, day, 1 - lastShare)] : []),
    ...filled,
    ...(ride && lastShare > 0 ? [toRide(ride, day, lastShare)] : []),
  ];
  // Whatever else the words ask for is there, or somebody else has to plan it.
  const isAll = [...(day.isThoughtOut ? [] : wish.demands), ...(day.isCare ? [] : wish.gear)].every(
    (demand) => isMet(moves, { ...demand, share: KEPT_SHARE * demand.share }),
  );
  if (!isAll) return null;
  const effort = day.isCalm || wishes.includes('easy') ? ('light' as const) : null;
  return { effort, moves, rounds: inTurns?.rounds ?? null, isPlanned: true };
}

/** Nobody counts the sets of each part so closely. */
const KEPT_SHARE = 0.8;

/** A heart is driven slowly, and slows down again before it rests. */
const COOL_DOWN = 0.3;
const toRide = (exercise: Exercise, { rideShare, minutes }: Day, share: number) =>
  withMinutes(exercise, Math.round(share * rideShare * minutes));

/** Two kinds of leg curls or bridges are the same for the legs. */
const isTaken = (places: readonly Place[], { exercise }: Place) =>
  places.some(
    (one) =>
      one.exercise === exercise ||
      (mainBucketOf(exercise) === 'legs' &&
        (isSameMovement(one.exercise, exercise) || isSameForLegs(one.exercise, exercise))),
  );

/** The parts take turns, so that each has its first movement before another gets its second. */
function choosePlaces({ parts, least, hasLoad }: Day, list: Options) {
  const places: Place[] = [];
  for (let turn = 0; turn < Math.max(...parts.map((part) => part.length)); turn += 1)
    for (const part of parts) {
      const movement = part[turn];
      if (!movement || places.some((one) => one.movement === movement)) continue;
      const best = list(movement).find((one) => !isTaken(places, one));
      if (best) places.push(best);
    }
  const isWhole = parts.every((part) => {
    const found = places.filter(({ movement }) => part.slice(0, 3).includes(movement));
    const isLed = !hasLoad || !LEADS.test(part[0] ?? '') || found.some((one) => one.movement === part[0]);
    return isLed && found.length >= Math.min(least, part.length - 1);
  });
  return isWhole && places.length >= LEAST ? places : null;
}
const LEAST = 3;
/** Without these, it isn't that day. */
const LEADS = /^(?:squat|press)$/;

/** Whoever names bands beside the dumbbells wants to use both. */
const withGear = (places: readonly Place[], gear: readonly Demand[], list: Options): readonly Place[] =>
  gear.reduce((left, piece) => {
    if (left.slice(0, LEAST + 1).some(piece.isFor)) return left;
    // What comes too late to be done comes earlier.
    const late = left.find(piece.isFor);
    if (late) return [...left.slice(0, LEAST), late, ...left.slice(LEAST).filter((one) => one !== late)];
    for (const [at, gone] of left.entries()) {
      const next = list(gone.movement).find(
        (one) => piece.isFor(one) && !isTaken(left.toSpliced(at, 1), one),
      );
      const isFree = gear.every(({ isFor }) => !isFor(gone) || left.filter(isFor).length > 1);
      if (next && isFree && at > 0) return left.with(at, next);
    }
    return left;
  }, places);
