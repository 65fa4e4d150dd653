import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import { hasGear } from '../exercises/hasGear.ts';
import type { Near } from './findSessions.ts';
import { fillTime, fitTime, withVolume } from './fitTime.ts';
import { nameForLevel } from './nameForLevel.ts';
import { hasWeights, prepareChecks } from './prepareChecks.ts';
import { createBesideCheck, minutesFor, NAMES_CORE, rateSession } from './rateSession.ts';
import { isForPosture } from '../words/readRequestWords.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import type { Planned } from './Session.ts';
import { isStretch, needsGear } from './tellKinds.ts';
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
    isForRear: /\brear\b|posterior/i.test(text) || isForPosture(toKnownWords(request.said), request.asked),
    isForAll: split === 'fullBody' || isOpen,
    ridden: request.machines.flatMap(({ exerciseEquipment }) => exerciseEquipment?.required?.[0]?.[0] ?? []),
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
    return { ...near, planned: onMachine(planned, request.machines), suits: createCheck(near) };
  };
  const choose = (suited: readonly Suited[]) => {
    const rated = suited.map((one) => ({ one, rating: rateSession(one, asked, heard, person) }));
    return orderUsual(rated).reduce<Fitted | null>(
      (found, one, place) =>
        found && (isWhole(found) || (place >= TRIED && isUseful(found)))
          ? found
          : better(found, fit(one, suited, asked)),
      null,
    );
  };
  const suited = takeFitting(nearest, toSuited);
  const near = choose(suited);
  const best = near && (isWhole(near) || isUseful(near)) ? near : choose(nearest.map(toSuited));
  if (!best) return null;
  // "I've got a rower" is where the session is done, and what it is like is for its coach to say.
  const isRide = best.left.some(({ exercise }) => isForEndurance(exercise));
  const aims = asked.wanted
    .filter((one) => !tooHeavy.includes(one) && !(isRide && isForEndurance(one)))
    .map((one) => planAim(one, suited));
  // Whoever lists three exercises wants these.
  const isListed = aims.length > 0 && !asked.hasMore && (asked.isAll || (aims.length > 2 && !asked.split));
  if (isListed) return { near: best, rounds: best.session.rounds, moves: aims };
  const all = withAims(withNamedParts(best.left, suited, asked), aims);
  const fitted = fitTime(best.session, all, minutesFor(best.session, best.ask, asked));
  const time = {
    minutes: asked.wishes.durationMinutes,
    isNew: person.experienceLevel === 'Beginner',
    // In supersets, nothing stands alone.
    findFurther: (taken: readonly Planned[]) =>
      asked.wishes.grouping ? undefined : findMore(suited, taken, best.left),
  };
  const filled = fillTime(fitted, time);
  const isMore = !time.isNew && !filled.rounds && VOLUME.test(text);
  return { near: best, ...filled, ...(isMore && { moves: withVolume(filled.moves) }) };
}

/** And not "less volume". */
const VOLUME = /\b(?:(?:high|big|extra|more|(?:lots?|plenty) of) volume|(?:mucho|alto|m[aá]s) volumen)\b/i;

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
  const left = session.planned.reduce<Planned[]>((done, one) => {
    // Who spares a knee trains beside the thighs what doesn't hurt.
    const isFit = session.suits(one) && (session.ask.injuries.length > 0 || !isBeside(one));
    const taken = isFit ? one : findOther(one, all, [...done, ...session.planned], asked);
    return taken ? [...done, taken] : done;
  }, []);
  return { ...session, left: withStrongLead(session, left) };
}

/** The small exercise that came in place of a great one doesn't lead the others. */
function withStrongLead({ planned }: Suited, left: readonly Planned[]): readonly Planned[] {
  const [first, next, ...others] = left;
  const isWeaker =
    first &&
    planned[0] &&
    isCompound(planned[0].exercise) &&
    !isCompound(first.exercise) &&
    first !== planned[0];
  if (!isWeaker || !next || !isCompound(next.exercise) || left.some(({ move }) => move.isPaired)) return left;
  const last = others.findLastIndex(({ exercise }) => isCompound(exercise)) + 1;
  return [next, ...others.toSpliced(last, 0, first)];
}

const shareLeft = ({ left, planned }: Fitted) => left.length / Math.max(1, planned.length);
const isWhole = (one: Fitted) => shareLeft(one) >= WHOLE_SHARE;
/** Most of a session for such people is better than all of one for others. */
const [TRIED, USEFUL_SHARE, USEFUL_MOVES] = [12, 0.5, 3];
const isUseful = (one: Fitted) => shareLeft(one) >= USEFUL_SHARE && one.left.length >= USEFUL_MOVES;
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
function onMachine(planned: readonly Planned[], machines: readonly Exercise[]): readonly Planned[] {
  const [machine] = machines.filter(isForEndurance);
  if (!machine) return planned;
  // Nobody needs anything to swim or to walk, but only one of them counts laps.
  const toPlace = ({ exerciseEquipment, exerciseMeasurements }: Exercise) =>
    JSON.stringify([exerciseEquipment?.required, exerciseMeasurements?.includes('LAPS')]);
  const isNamed = (exercise: Exercise) => machines.some((one) => toPlace(one) === toPlace(exercise));
  return planned.map((one) =>
    isForEndurance(one.exercise) && !isNamed(one.exercise) ? { ...one, exercise: machine } : one,
  );
}

export const isForEndurance = ({ exerciseTags, exerciseMeasurements }: Exercise) =>
  exerciseTags?.includes('CARDIO') === true && exerciseMeasurements?.includes('DISTANCE') === true;

/** Both are for whatever is pushed away. */
const PRESSES = /^(?:chest|shoulders)$/;

/** So many parts are named one by one. */
const MOST_NAMED = 3;

/** "Upper body and core": what is named isn't left out, whatever session came nearest. */
function withNamedParts(left: readonly Planned[], sessions: readonly Suited[], asked: SessionWords) {
  // Who is loosened needs nothing besides.
  if (left.some(({ exercise }) => isStretch(exercise))) return left;
  const isNamed = (part: string) =>
    asked.buckets.length <= MOST_NAMED || (part === 'core' && NAMES_CORE.test(asked.text));
  const others = sessions.flatMap((one) => (one.session.rounds ? [] : one.planned.filter(one.suits)));
  return asked.buckets.filter(isNamed).reduce<readonly Planned[]>((done, part) => {
    // A swimmer's pull holds the middle, too, but isn't for it.
    const isFor = ({ exercise }: Planned) =>
      mainBucketOf(exercise) === part && !(part === 'core' && isCompound(exercise));
    const further = done.some(isFor)
      ? undefined
      : others.find((one) => isFor(one) && !asked.unwanted.includes(one.exercise));
    return further ? [...done, { ...further, move: { ...further.move, isPaired: false } }] : done;
  }, left);
}

/** What others with much the same wish do besides, for the same parts of the body. */
function findMore(sessions: readonly Suited[], taken: readonly Planned[], planned: readonly Planned[]) {
  const parts = new Set(planned.map(({ exercise }) => mainBucketOf(exercise)));
  return sessions
    .flatMap((one) => (one.session.rounds ? [] : one.planned.filter(one.suits)))
    .find(
      ({ exercise, move }) =>
        move.seconds === null &&
        parts.has(mainBucketOf(exercise)) &&
        taken.every((other) => other.exercise !== exercise && !isSameMovement(other.exercise, exercise)),
    );
}

const ENOUGH = 4;

const isCompound = ({ exerciseTags }: Exercise) => exerciseTags?.includes('COMPOUND') === true;

/** In its place comes what others with much the same wish do for the same muscle. */
function findOther(
  { exercise, move }: Planned,
  sessions: readonly Suited[],
  taken: readonly Planned[],
  { muscleGroups, buckets, split, wishes, unwanted }: SessionWords,
) {
  const others = sessions.flatMap(({ planned, suits }) =>
    planned.filter(
      (one) =>
        suits(one) &&
        !unwanted.includes(one.exercise) &&
        hasGear(one.exercise, wishes) &&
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
  const other =
    (isCardio(exercise) ? open.find((one) => isCardio(one.exercise)) : undefined) ??
    open.find((one) => mainGroupOf(one.exercise) === mainGroupOf(exercise)) ??
    open.find((one) => mainBucketOf(one.exercise) === mainBucketOf(exercise)) ??
    (isAsked(exercise) ? undefined : open[0]) ??
    // Where all of the body is trained, push-ups do for a press that is too heavy.
    (buckets.length === 0 && (!split || split === 'fullBody') && PRESSES.test(mainBucketOf(exercise) ?? '')
      ? open.find((one) => PRESSES.test(mainBucketOf(one.exercise) ?? ''))
      : undefined);
  if (!other) return null;
  const isAlike = Boolean(other.move.reps) === Boolean(move.reps);
  // Two get-ups are enough, but not two of what is done in their place.
  const reps = isAlike && move.reps ? Math.max(move.reps, other.move.reps ?? 0) : other.move.reps;
  return {
    ...other,
    move: { ...(isAlike ? move : other.move), reps, isPaired: move.isPaired, way: other.move.way },
  };
}
