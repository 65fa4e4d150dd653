import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import { hasGear } from '../exercises/hasGear.ts';
import type { Near } from './findSessions.ts';
import { fillTime, fitTime, HEAVY_REPS, isGreat, withFurther } from './fitTime.ts';
import { nameForLevel, WALK, walksFirst } from './nameForLevel.ts';
import { hasWeights, prepareChecks } from './prepareChecks.ts';
import { createBesideCheck, listMissingParts, minutesFor, rateSession } from './rateSession.ts';
import type { Planned } from './Session.ts';
import { isForEndurance, needsGear } from './tellKinds.ts';
import type { SessionRequest, SessionWords, Suited } from './SessionRequest.ts';
import { IN_PLACE_OF_WEIGHTS } from './ways.table.ts';

/** So many of the nearest are looked at, and all where none of these suits. */
const LOOKED_AT = 60;

/** What else than strength somebody may want. */
const OTHER = /^(?:stretch|sweat|easy|play|steady)$/;

/** What a coach wrote for somebody who asked for much the same, as far as it suits this person. */
export function takeSession(request: SessionRequest, tooHeavy: readonly Exercise[]) {
  const { maker, text, heard, nearest } = request;
  const { exercises } = maker.sources;
  const byName = new Map(exercises.map((one) => [one.exerciseName, one]));
  const { split, buckets, muscleGroups, wanted, kind } = request.asked;
  const isOpen =
    !split &&
    !kind &&
    // Whoever wants to lose weight walks, and needs no rows for it.
    request.asked.wishes.goal !== 'muscleTone' &&
    wanted.length + buckets.length + muscleGroups.length + heard.injuries.length === 0 &&
    !heard.wishes.some((one) => OTHER.test(one));
  const asked = {
    ...request.asked,
    text,
    isForStretching: heard.wishes.includes('stretch'),
    isForAll: split === 'fullBody' || isOpen,
  };
  const createCheck = prepareChecks(request, tooHeavy);
  const person = maker.person.privateMeta ?? {};
  const toSuited = (near: Near): Suited => {
    const planned = near.session.moves.flatMap((move) => {
      const exercise = byName.get(nameForLevel(request, near, move.name));
      // Nobody fills bottles who has dumbbells.
      const isReplaced = hasWeights(request.asked.wishes) && IN_PLACE_OF_WEIGHTS.test(move.way ?? '');
      return exercise ? { exercise, move: isReplaced ? { ...move, way: null } : move } : [];
    });
    return { ...near, planned: onMachine(planned, request), suits: createCheck(near) };
  };
  const choose = (suited: readonly Suited[]) =>
    orderUsual(
      suited.map((one) => ({ one, rating: rateSession(one, asked, heard, person) })),
    ).reduce<Fitted | null>(
      (found, one) => (found && isWhole(found) ? found : better(found, fit(one, suited, asked))),
      null,
    );
  const suited = takeFitting(nearest, toSuited);
  const near = choose(suited);
  const best = near && isWhole(near) ? near : choose(nearest.map(toSuited));
  if (!best) return null;
  // "I've got a rower" is where the session is done, and what it is like is for its coach to say.
  const isRide = best.left.some(({ exercise }) => isForEndurance(exercise));
  const aims = asked.wanted
    .filter((one) => !tooHeavy.includes(one) && !(isRide && isForEndurance(one)))
    .map((one) => planAim(one, suited));
  // Whoever lists three exercises wants these.
  const isListed = aims.length > 0 && !asked.hasMore && (asked.isAll || (aims.length > 2 && !asked.split));
  if (isListed) return { near: best, rounds: best.session.rounds, moves: aims };
  const led = withAims(best.left, aims);
  const isPlain = !best.session.rounds && request.injuries.length + asked.refused.length === 0;
  const missing = isPlain ? listMissingParts(led, asked) : [];
  // Few plan the arms on machines, so all are asked.
  const all = missing.length > 0 ? withParts(led, missing, nearest.map(toSuited)) : led;
  const fitted = fitTime(best.session, all, minutesFor(best.session, best.ask, asked));
  const time = {
    minutes: asked.wishes.durationMinutes,
    isNew: person.experienceLevel === 'Beginner',
    // In supersets, nothing stands alone.
    findFurther: (taken: readonly Planned[]) =>
      asked.wishes.grouping
        ? undefined
        : findMore(suited, taken, { planned: best.left, isBeside: createBesideCheck(asked) }),
  };
  return { near: best, ...fillTime(fitted, time) };
}

/** Of a session for machines, nothing is left for whoever has none. */
const FITTING_SHARE = 0.5;
function takeFitting(nearest: readonly Near[], toSuited: (near: Near) => Suited): Suited[] {
  const found: Suited[] = [];
  for (const near of nearest) {
    const one = toSuited(near);
    if (one.planned.filter(one.suits).length >= FITTING_SHARE * one.planned.length) found.push(one);
    if (found.length === LOOKED_AT) break;
  }
  return found;
}

/** So much of a session has to be left for it to be one. */
const WHOLE_SHARE = 0.7;
/** So many of the best are compared. */
const COMPARED = 20;
/** How much more the best of them count. */
const SHARPNESS = 8;
/** How much it counts to be like them. */
const USUAL_SHARE = 2;

interface Fitted extends Suited {
  /** What suits the person, and others for what doesn't. */
  left: readonly Planned[];
}

function fit(session: Suited, all: readonly Suited[], asked: SessionWords): Fitted {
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
    // In place of a press, something small waits until the other presses are done.
    const isBeforeLifts = planned.slice(index + 1).some((next) => isGreat(next) && needsGear(next.exercise));
    const isSmaller =
      isGreat(one) && !isGreat(taken) && isBeforeLifts && !isPaired(index) && !session.session.rounds;
    if (isSmaller) late.push(taken);
    return isSmaller ? done : [...done, taken];
  }, []);
  return { ...session, left: late.reduce(withFurther, left) };
}

const shareLeft = ({ left, planned }: Fitted) => left.length / Math.max(1, planned.length);
const isWhole = (one: Fitted) => shareLeft(one) >= WHOLE_SHARE;
const better = (one: Fitted | null, other: Fitted) =>
  one && shareLeft(one) >= shareLeft(other) ? one : other;

/** First those that have much in common with the others: what one coach alone has thought of is right less often. */
function orderUsual(rated: readonly { one: Suited; rating: number }[]): Suited[] {
  const sorted = rated.toSorted((one, other) => other.rating - one.rating);
  const best = sorted.slice(0, COMPARED);
  const shares = best.map(({ rating }) => Math.exp(SHARPNESS * rating));
  const all = shares.reduce((sum, one) => sum + one, 0);
  const total = ({ one, rating }: (typeof best)[number]) =>
    rating +
    (USUAL_SHARE *
      best.reduce(
        (sum, other, place) =>
          sum + (shares[place] ?? 0) * isAlike(one.session.kinds, other.one.session.kinds),
        0,
      )) /
      all;
  return [...best.toSorted((one, other) => total(other) - total(one)), ...sorted.slice(COMPARED)].map(
    ({ one }) => one,
  );
}

const isAlike = (ones: readonly string[], others: readonly string[]) =>
  (2 * ones.filter((one) => others.includes(one)).length) / (ones.length + others.length);

/** Where nobody has planned it before. */
const USUAL_MOVE = { sets: 4, reps: 8, seconds: null, restSeconds: null, isPaired: false, way: null };

/** So many are asked how often they do it. */
const ASKED = 7;

/** An exercise that was asked for, as most others do it: one alone may be able to do only three. */
function planAim(exercise: Exercise, sessions: readonly Suited[]): Planned {
  const others = sessions
    .flatMap(({ planned }) => planned)
    .filter((one) => one.exercise === exercise && !one.move.isPaired)
    .slice(0, ASKED)
    .toSorted((one, other) => (one.move.reps ?? 0) - (other.move.reps ?? 0));
  return (
    others[Math.floor(others.length / 2)] ?? {
      exercise,
      move: { name: exercise.exerciseName, ...USUAL_MOVE },
    }
  );
}

/** What was asked for leads, in place of others for the same muscle. */
function withAims(planned: readonly Planned[], aims: readonly Planned[]): readonly Planned[] {
  const first = planned.slice(0, aims.length).map(({ exercise }) => exercise);
  if (aims.every(({ exercise }) => first.includes(exercise))) return planned;
  const missing = aims.filter((aim) => planned.every(({ exercise }) => exercise !== aim.exercise));
  const beside = planned.filter(({ exercise }) => aims.every((aim) => aim.exercise !== exercise));
  const left = missing.reduce<readonly Planned[]>((rest, aim) => {
    const same = rest.findIndex(({ exercise }) => mainGroupOf(exercise) === mainGroupOf(aim.exercise));
    return same < 0 ? rest : rest.toSpliced(same, 1);
  }, beside);
  return [
    ...aims,
    ...left.map((one, index) => (index === 0 ? { ...one, move: { ...one.move, isPaired: false } } : one)),
  ];
}

/** On the machine that somebody names, and on no other. */
function onMachine(
  planned: readonly Planned[],
  { machines, maker, text }: SessionRequest,
): readonly Planned[] {
  const [named] = machines.filter(isForEndurance);
  if (!named) return planned;
  const machine = walksFirst(named.exerciseName, maker, text)
    ? (maker.sources.exercises.find(({ exerciseName }) => exerciseName === WALK) ?? named)
    : named;
  // Nobody needs anything to swim or to walk, but only one of them counts laps.
  const toPlace = ({ exerciseEquipment, exerciseMeasurements }: Exercise) =>
    JSON.stringify([exerciseEquipment?.required, exerciseMeasurements?.includes('LAPS')]);
  const isNamed = (exercise: Exercise) => machines.some((one) => toPlace(one) === toPlace(exercise));
  return planned.map((one) =>
    isForEndurance(one.exercise) && !isNamed(one.exercise) ? { ...one, exercise: machine } : one,
  );
}

/** Both are for whatever is pushed away. */
const PRESSES = /^(?:chest|shoulders)$/;

/** Where no coach has planned for the same parts together, others know what each of them needs. */
const withParts = (
  planned: readonly Planned[],
  missing: ReturnType<typeof listMissingParts>,
  sessions: readonly Suited[],
) =>
  missing.reduce<readonly Planned[]>((done, isForPart) => {
    if (done.some(({ exercise }) => isForPart(exercise))) return done;
    const further = sessions
      .flatMap((one) => one.planned.filter(one.suits))
      .find(({ exercise, move }) => move.reps !== null && isForPart(exercise));
    if (!further) return done;
    // A third exercise for the legs makes room.
    const isThird = ({ exercise, move }: Planned, index: number) =>
      !move.isPaired &&
      !done[index + 1]?.move.isPaired &&
      done.slice(0, index).filter((one) => mainBucketOf(one.exercise) === mainBucketOf(exercise)).length > 1;
    const surplus = done.findLastIndex(isThird);
    return withFurther(surplus < 0 ? done : done.toSpliced(surplus, 1), {
      ...further,
      move: { ...further.move, isPaired: false },
    });
  }, planned);

const MANY = 10;

/** What others with much the same wish do besides: above all for what has had the least. */
function findMore(
  sessions: readonly Suited[],
  taken: readonly Planned[],
  { planned, isBeside }: { planned: readonly Planned[]; isBeside: (one: Planned) => boolean },
) {
  const parts = new Set(planned.map(({ exercise }) => mainBucketOf(exercise)));
  const isForCore = parts.size === 1;
  const countHad = ({ exercise }: Planned) => {
    const part = mainBucketOf(exercise);
    const count = taken.filter((one) => mainBucketOf(one.exercise) === part).length;
    // There is more of the legs than of the chest, and the middle helps with everything.
    return part === 'legs' ? count / 2 : part === 'core' && !isForCore ? MANY : count;
  };
  const [further] = sessions
    .flatMap((one) => (one.session.rounds ? [] : one.planned.filter(one.suits)))
    .filter(
      (one) =>
        // What is added helps the great lifts, and is none of them.
        (one.move.reps ?? 0) > HEAVY_REPS &&
        parts.has(mainBucketOf(one.exercise)) &&
        !isBeside(one) &&
        taken.every(({ exercise }) => exercise !== one.exercise && !isSameMovement(exercise, one.exercise)),
    )
    .toSorted((one, other) => countHad(one) - countHad(other));
  return further && { ...further, move: { ...further.move, isPaired: false } };
}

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
  const unlikeTaken = (one: Planned) => !taken.some((other) => isSameMovement(one.exercise, other.exercise));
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
  return {
    ...other,
    move: { ...(isAlike ? move : other.move), isPaired: move.isPaired, way: other.move.way },
  };
}
