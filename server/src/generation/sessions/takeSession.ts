import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainGroupOf } from '../exercises/mainMuscle.ts';
import { isForPosture } from '../words/readRequestWords.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import { SORE_PARTS } from '../soreParts.table.ts';
import { addParts, findMore } from './addMoves.ts';
import type { Near } from './findSessions.ts';
import { composeSession } from './composeSession.ts';
import { isMet, listDemands } from './listDemands.ts';
import { fillTime, fitTime } from './fitTime.ts';
import { createBesideCheck, listMissingParts } from './namedParts.ts';
import { nameForLevel, WALK, walksFirst } from './nameForLevel.ts';
import { hasWeights, prepareChecks } from './prepareChecks.ts';
import { isLikelyAtHome, minutesFor, rateSession } from './rateSession.ts';
import { type Fitted, replaceUnfit } from './replaceUnfit.ts';
import type { Planned } from './Session.ts';
import type { SessionRequest, Suited } from './SessionRequest.ts';
import { isForEndurance, isStretch, needsGear } from './tellKinds.ts';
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
    return { ...near, planned: onMachine(planned, request), suits: createCheck(near) };
  };
  const choose = (suited: readonly Suited[]) => {
    const rated = suited.map((one) => ({ one, rating: rateSession(one, asked, heard, person) }));
    return orderUsual(rated).reduce<Fitted | null>(
      (found, one, place) =>
        found && (isWhole(found) || (place >= TRIED && isUseful(found)))
          ? found
          : better(found, replaceUnfit(one, suited, asked)),
      null,
    );
  };
  const suited = takeFitting(nearest, toSuited);
  const compose = (best: Fitted) => {
    const rate = (one: Suited) => rateSession(one, asked, heard, person);
    const demands = listDemands(asked, heard);
    const fit = rate(best);
    if (fit >= SURE || (fit >= FITS && demands.every((one) => isMet(best.left, one))) || best.left.every(({ exercise }) => isForEndurance(exercise) || isStretch(exercise))) return null;
    if (wanted.length > 0 && !asked.hasMore && (asked.isAll || (wanted.length > 2 && !asked.split))) return null;
    const isBeside = createBesideCheck(asked);
    const isAtHome = isLikelyAtHome(asked, heard, person.age);
    const all = nearest.map(toSuited).filter((one) => !one.planned.every(({ exercise }) => isForEndurance(exercise))).map((one) => ({ one, rating: rate(one) })).toSorted((one, other) => other.rating - one.rating).slice(0, 200);
    const isNew = person.experienceLevel === 'Beginner';
    const result = composeSession(
      all.map(({ one, rating }) => {
        const planned = one.planned.filter((move) => one.suits(move) && !(isAtHome && needsGear(move.exercise)) && !isBeside(move) && !asked.unwanted.includes(move.exercise));
        return { planned, rounds: one.session.rounds, weight: Math.exp(SHARP * (rating - (all[0]?.rating ?? 0))) * planned.length / one.planned.length };
      }),
      {
        demands,
        minutes: asked.wishes.durationMinutes ?? best.session.minutes,
        isRound: asked.wishes.grouping === 'circuits' ? true : asked.wishes.grouping ? false : undefined,
        isToSweat: heard.wishes.includes('sweat') || asked.wishes.goal === 'muscleTone',
        isDoubtful: ({ exerciseName }) => request.injuries.some((one) => SORE_PARTS[one]?.light?.test(exerciseName)),
        mostSets: isNew ? 15 : 24,
        mostSetsEach: (asked.wishes.durationMinutes ?? 45) <= 20 ? 2 : isNew || (asked.wishes.durationMinutes ?? 45) <= 30 ? 3 : 5,
        aims: wanted.filter((one) => !tooHeavy.includes(one)).map((one) => planAim(one, suited)),
      },
    );
    if (process.env['DEBUG']) console.log(`@@ ${request.said} | unw ${asked.unwanted.filter((x) => /HANG/.test(x.exerciseCode)).length} wishes ${heard.wishes} moves ${result.moves.map((x) => x.exercise.exerciseName)} ${rate(best).toFixed(2)} demands ${demands.map(({ isFor, share }) => `${share.toFixed(2)}:${exercises.filter((exercise) => isFor({ exercise, move: { way: null } as never })).length}`)}`);
    return result.moves.length > 0 ? result : null;
  };
  const near = choose(suited);
  const best = near && (isWhole(near) || isUseful(near)) ? near : choose(nearest.map(toSuited));
  if (!best) return null;
  const composed = compose(best);
  if (composed) return { near: best, ...composed };
  // "I've got a rower" is where the session is done, and what it is like is for its coach to say.
  const isRide = best.left.some(({ exercise }) => isForEndurance(exercise));
  const aims = asked.wanted
    .filter((one) => !tooHeavy.includes(one) && !(isRide && isForEndurance(one)))
    .map((one) => planAim(one, suited));
  // Whoever lists three exercises wants these.
  const isListed = aims.length > 0 && !asked.hasMore && (asked.isAll || (aims.length > 2 && !asked.split));
  if (isListed) return { near: best, rounds: best.session.rounds, moves: aims };
  const led = withAims(best.left, aims);
  // Who is loosened needs nothing besides.
  const missing = led.some(({ exercise }) => isStretch(exercise)) ? [] : listMissingParts(led, asked);
  // Few plan the arms on machines, so all are asked.
  const all =
    missing.length > 0
      ? addParts(led, missing, { sessions: nearest.map(toSuited), unwanted: asked.unwanted })
      : led;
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
const [FITS, SURE] = [0, 0.6];
const SHARP = 3;
const WHOLE_SHARE = 0.7;
/** So many of the best are compared. */
const COMPARED = 20;
/** How much more the best of them count. */
const SHARPNESS = 8;
/** How much it counts to be like them. */
const USUAL_SHARE = 2;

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
