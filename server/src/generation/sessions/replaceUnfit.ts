import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { hasGear } from '../exercises/hasGear.ts';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import { isGreat, withFurther } from './fitTime.ts';
import { createBesideCheck } from './namedParts.ts';
import type { Planned } from './Session.ts';
import type { SessionWords, Suited } from './SessionRequest.ts';
import { isForEndurance, isJump, needsGear } from './tellKinds.ts';
import { IN_PLACE_OF_WEIGHTS } from './ways.table.ts';

export interface Fitted extends Suited {
  /** What suits the person, and others for what doesn't. */
  left: readonly Planned[];
}

export function replaceUnfit(session: Suited, all: readonly Suited[], asked: SessionWords): Fitted {
  // A pull day has no presses, whoever planned it.
  const isBeside = createBesideCheck(asked);
  const { planned } = session;
  const isPaired = (index: number) => [index, index + 1].some((at) => planned[at]?.move.isPaired);
  const late: Planned[] = [];
  const left = planned.reduce<Planned[]>((done, one, index) => {
    // Who spares a knee trains beside the thighs what doesn't hurt.
    const isFit = session.suits(one) && (session.ask.injuries.length > 0 || !isBeside(one));
    const taken = isFit ? one : findOther(one, all, [...done, ...late, ...planned], asked, isBeside);
    if (!taken) return done;
    // What comes in place of another exercise waits until the lifts are done, unless it is one.
    const isSmaller =
      taken !== one &&
      !isLift(taken) &&
      planned.slice(index + 1).some((next) => isLift(next) && session.suits(next)) &&
      !isPaired(index) &&
      !session.session.rounds;
    if (isSmaller) late.push(taken);
    return isSmaller ? done : [...done, taken];
  }, []);
  return { ...session, left: late.reduce(withFurther, left) };
}

const isLift = (one: Planned) => isGreat(one) && needsGear(one.exercise);

/** Both are for whatever is pushed away. */
const PRESSES = /^(?:chest|shoulders)$/;

/** It keeps a shoulder sound, and stands in for no press. */
const PREPARES = /EXTERNAL\.ROTATION/;
const ENOUGH = 4;

/** In its place comes what others with much the same wish do for the same muscle. */
function findOther(
  { exercise, move }: Planned,
  sessions: readonly Suited[],
  taken: readonly Planned[],
  { muscleGroups, buckets, split, wishes, unwanted }: SessionWords,
  isBeside: (one: Planned) => boolean,
) {
  const isWrong = isBeside({ exercise, move });
  const others = sessions.flatMap(({ planned, suits }) =>
    planned.filter(
      (one) =>
        suits(one) &&
        !(isWrong && isBeside(one)) &&
        !unwanted.includes(one.exercise) &&
        !PREPARES.test(one.exercise.exerciseCode) &&
        hasGear(one.exercise, wishes) &&
        // Nobody jumps in place of a lift.
        (!isJump(one.exercise) || isJump(exercise)) &&
        // One ride is enough.
        !(
          isForEndurance(one.exercise) &&
          taken.some((other) => other.exercise !== exercise && isForEndurance(other.exercise))
        ) &&
        // Whoever is at home has no band for that.
        (wishes.gymChoice !== 'home' || !needsGear(one.exercise) || needsGear(exercise)) &&
        !IN_PLACE_OF_WEIGHTS.test(one.move.way ?? ''),
    ),
  );
  const inGroups: readonly string[] = muscleGroups.map(bucketOf).flatMap((one) => one ?? []);
  // "Back and biceps" want nothing for the triceps or the shoulders.
  const isAsked = (one: Exercise) => {
    const bucket = mainBucketOf(one);
    return bucket && inGroups.includes(bucket)
      ? muscleGroups.includes(mainGroupOf(one) ?? '')
      : buckets.length === 0 || buckets.some((part) => part === bucket);
  };
  const unlikeTaken = (one: Planned) =>
    !taken.some(
      (other) =>
        isSameMovement(one.exercise, other.exercise) ||
        [one, other].every(({ exercise: { exerciseCode } }) => exerciseCode.endsWith('DEADLIFT')),
    );
  const left = others.filter(
    (one) => isAsked(one.exercise) && !taken.some((other) => other.exercise === one.exercise),
  );
  // After a bench press, the same from the floor is the last choice, and not needed beside enough others.
  const alike = taken.length > ENOUGH ? [] : left.filter((one) => !unlikeTaken(one));
  const open = [...left.filter(unlikeTaken), ...alike];
  const isCardio = (one: Exercise) => one.exerciseTags?.includes('CARDIO') === true;
  const isInGroup = (one: Planned) => mainGroupOf(one.exercise) === mainGroupOf(exercise);
  const other =
    (isCardio(exercise) ? open.find((one) => isCardio(one.exercise)) : undefined) ??
    open.find((one) => isInGroup(one) && isGreat(one) === isGreat({ exercise, move })) ??
    open.find(isInGroup) ??
    open.find((one) => mainBucketOf(one.exercise) === mainBucketOf(exercise)) ??
    (isAsked(exercise) && !isWrong ? undefined : open.find((one) => !isCardio(one.exercise))) ??
    // Where all of the body is trained, push-ups do for a press that is too heavy.
    (buckets.length === 0 && (!split || split === 'fullBody') && PRESSES.test(mainBucketOf(exercise) ?? '')
      ? open.find((one) => PRESSES.test(mainBucketOf(one.exercise) ?? ''))
      : undefined);
  if (!other) return null;
  // Nobody raises the arms to the side as heavily as a bar overhead.
  const isAlike =
    Boolean(other.move.reps) === Boolean(move.reps) && (isGreat(other) || !isGreat({ exercise, move }));
  // Two get-ups are enough, but not two of what is done in their place.
  const reps = isAlike && move.reps ? Math.max(move.reps, other.move.reps ?? 0) : other.move.reps;
  return {
    ...other,
    move: { ...(isAlike ? move : other.move), reps, isPaired: move.isPaired, way: other.move.way },
  };
}
