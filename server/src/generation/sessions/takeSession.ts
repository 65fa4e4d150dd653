import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { isDoubtful } from '../tellCare.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isStraining } from '../words/readSore.ts';
import { composeSession, type Voice } from './composeSession.ts';
import { fillTime, fitTime, isFilled } from './fitTime.ts';
import { type Demand, isMet, listDemands, listGearDemands, MOST_RIDES } from './listDemands.ts';
import { listWhole } from './listWhole.ts';
import { createBesideCheck, listDayParts } from './namedParts.ts';
import { STIFF } from './aims.table.ts';
import { nameRide } from './nameForLevel.ts';
import { orderUsual } from './orderUsual.ts';
import { prepareSuited } from './prepareSuited.ts';
import { isAtGym, isLikelyAtHome, minutesFor, rateSession, type Wish } from './rateSession.ts';
import { readFirstRide } from '../words/readMinutes.ts';
import type { Planned } from './Session.ts';
import type { Rated, SessionRequest } from './SessionRequest.ts';
import { isForCardio, isForEndurance, isJump, isStretch, needsGear } from './tellKinds.ts';
import { tellWords } from './tellWords.ts';

/** Who is older than that may have weights, and does well without them. */
const LATE_AGE = 60;
const OF_HAND = /^(?:Wrist|Hand)/;
const isOnBand = ({ exerciseEquipment }: Exercise) =>
  exerciseEquipment?.required?.[0]?.[0] === 'RESISTANCE_BANDS';
const isToLoosen = ({ exerciseTags }: Exercise) => exerciseTags?.includes('MOBILITY') === true;
const isLifted = (piece: string) => /DUMBBELLS|KETTLEBELLS|^BARBELL|CABLE/.test(piece);

/** Whoever rides and lifts does most of it with weights, unless it is to lose some, and on a leg day rides to get warm. */
const RIDE_SHARES = { part: 0.2, usual: 0.35, toLose: 0.45 };

/** So well a session has to suit to be taken as it stands. */
const GOOD = 0.1;
/** Whoever names no time needn't fill what a coach has allowed for. */
const USUAL_SHARE = 0.85;
/** Nor is anybody fitter or stronger for less, or lighter. */
const [LEAST_TO_RIDE, LEAST_TO_LIFT] = [30, 40];
const tellLeastMinutes = ({ asked, heard, person }: Wish) =>
  person.experienceLevel !== 'Beginner' &&
  !asked.isForStretching &&
  listDayParts(asked).length !== 1 &&
  !heard.wishes.includes('easy')
    ? LEAST_TO_LIFT
    : isToRide(asked)
      ? LEAST_TO_RIDE
      : 0;
/** How much more the voices of those count who are most alike. */
const SHARPNESS = 3;

/** What a coach wrote for somebody who asked for much the same, or else what many coaches would give this person. */
export function takeSession(request: SessionRequest, tooHeavy: readonly Exercise[]) {
  const told = tellWish(request);
  const { asked, person, gear } = told;
  const { durationMinutes: minutes } = asked.wishes;
  const isNew = person.experienceLevel === 'Beginner';
  const rated = request.nearest
    .map(prepareSuited(request, tooHeavy))
    .map((one): Rated => ({ ...one, rating: rateSession(one, told) }));
  const usual = orderUsual(rated);
  const [near] = usual;
  if (!near) return null;
  const voices = listVoices(rated, told, near.rating);
  const demands = [...told.demands, ...listWhole(voices, asked)];
  const wish = { ...told, demands };

  const rides = asked.ridden.length > MOST_RIDES ? [] : listRides(request, asked);
  const pool = rides.find(({ exerciseCode }) => exerciseCode === 'SWIMMING');
  // Nobody gets dry and changes for three exercises, unless the pool is in a gym.
  if (pool && !IN_GYM_TO_LIFT.test(asked.text))
    return { near, moves: [toSwim(pool, minutes ?? LEAST_TO_RIDE)], rounds: null };

  const wanted = asked.wanted.filter((one) => !tooHeavy.includes(one));
  // Whoever lists three exercises wants these.
  const isListed =
    wanted.length > 0 && !asked.hasMore && (asked.isAll || (wanted.length > 2 && !asked.split));
  const find = (some: readonly Rated[]) => some.find((one) => stands(one, wish, one === near));
  const standing = isListed
    ? undefined
    : (find(usual) ??
      (asked.kind === 'cardio'
        ? find(rated.toSorted((one, other) => other.rating - one.rating))
        : undefined));
  if (standing) {
    const fitted = fitTime(standing, { planned: minutesFor(standing, asked), told: minutes, isNew });
    // Who has less time than others keeps what they asked for.
    const isWhole = demands.every((demand) => isMet(fitted.moves, demand));
    if (isRide(standing) || (isFilled(fitted, minutes) && isWhole)) return { near: standing, ...fitted };
  }
  const composed = composeSession(voices, {
    demands: [...demands, ...gear],
    wanted,
    isListed,
    minutes: minutes ?? Math.max(USUAL_SHARE * near.session.minutes, tellLeastMinutes(wish)),
    isNew,
    leastForRounds: tellLeastForRounds(wish),
    isDoubtful: (exercise) => isDoubtful(request.injuries, exercise),
    isIdle: ({ exercise }) =>
      // A sore hand is glad of whatever trains and needs none.
      (isToLoosen(exercise) ||
        isAtGym(asked, request.heard) ||
        !request.injuries.some((one) => OF_HAND.test(one))) &&
      (asked.wishes.gymChoice === 'gym' ||
        isAtGym(asked, request.heard) ||
        ((person.age ?? 0) < LATE_AGE && request.heard.gear.some(isLifted))) &&
      (!needsGear(exercise) || (isAtGym(asked, request.heard) && isOnBand(exercise))) &&
      !isStretch(exercise) &&
      !isJump(exercise) &&
      (mainBucketOf(exercise) !== 'core' || isToLoosen(exercise)),
    rideShare:
      readFirstRide(asked.said) / (minutes ?? Infinity) ||
      RIDE_SHARES[
        isToRide(asked) ? 'toLose' : listDayParts(asked).length > 0 && !asked.isForAll ? 'part' : 'usual'
      ],
    rides,
  });
  const isSpared = isNew || request.injuries.length > 0;
  // Three exercises that somebody lists fill their time as well.
  const filled = fillTime(composed, { told: minutes, isNew: isSpared && !isListed });
  return { near, ...filled };
}

/** "The pool at my gym" is all that somebody wants of it. */
const IN_GYM_TO_LIFT = /(?<!\bpool (?:at|in) (?:my|the) )\b(?:gym|gimnasio)\b/i;

const toSwim = (exercise: Exercise, minutes: number): Planned => ({
  exercise,
  move: {
    name: exercise.exerciseName,
    sets: 1,
    reps: null,
    seconds: 60 * minutes,
    restSeconds: null,
    isPaired: false,
    way: null,
  },
});

/** What is easy on the joints is ridden although one is sore, since it was asked for. */
const listRides = ({ maker, injuries, text }: SessionRequest, { ridden }: Wish['asked']) =>
  ridden.flatMap((one) => {
    const name = nameRide(one.exerciseName, text);
    const ride = maker.sources.exercises.find(({ exerciseName }) => exerciseName === name);
    return ride && (ride.exerciseTags?.includes('LOW_IMPACT') || !isStraining(injuries, name)) ? ride : [];
  });

function tellWish(request: SessionRequest): Wish {
  const { maker, heard } = request;
  const asked = tellWords(request);
  return {
    asked,
    heard,
    person: maker.person.privateMeta ?? {},
    demands: listDemands(asked, heard),
    gear: listGearDemands(asked, heard),
    isBeside: createBesideCheck(asked),
  };
}

/** They need no run. */
const isToGrowStrong = ({ wishes, ridden }: Wish['asked']) =>
  wishes.goal === 'strength' && wishes.cardio !== true && ridden.length === 0;

const isRide = ({ planned }: Rated) => planned.every(({ exercise }) => isForEndurance(exercise));

const LEAST_INTERVALS = 3;
const isAtMachine = ({ exerciseEquipment }: Exercise) =>
  exerciseEquipment?.required?.some(([usual = '']) => /MACHINE|PEC_DECK/.test(usual)) === true;

/** Who wants to lose weight or stay fit on their bike rides longer than to get warm. */
const LEAST_RIDDEN = 0.3;
const FOR_STAMINA =
  /\b(?:(?:keep|stay|get)\w*(?: \w+){0,2} (?:fit|fitness|fitter)|my fitness|fitter|stamina|endurance|aerobic|resistencia|mantenerme en forma)\b/i;
const isToRide = ({ wishes, text }: Wish['asked']) =>
  wishes.goal === 'muscleTone' || wishes.cardio === true || FOR_STAMINA.test(text);
const SURELY_OTHER = 5;
const ridesEnough = ({ planned, session }: Rated, asked: Wish['asked']) => {
  const seconds = planned.reduce(
    (sum, { exercise, move }) => sum + (isForEndurance(exercise) ? move.sets * (move.seconds ?? 0) : 0),
    0,
  );
  const told = readFirstRide(asked.said);
  if (told > 0) return Math.abs(seconds / 60 - told) <= SURELY_OTHER;
  return (
    !isToRide(asked) ||
    asked.ridden.length === 0 ||
    session.rounds !== null ||
    seconds >= 60 * LEAST_RIDDEN * session.minutes
  );
};

/** Whether nothing of it has to be changed. */
function stands(one: Rated, { asked, demands, gear, isBeside }: Wish, isNearest: boolean): boolean {
  const { planned, left, ask, rating, session } = one;
  // "Hard conditioning" is no steady ride.
  const isDriven = session.rounds !== null || planned.some(({ move }) => move.sets >= LEAST_INTERVALS);
  // "Cardio, deadlifts yesterday" is like many who lift, and wants a ride all the same.
  const isForEnduranceToday = asked.kind === 'cardio';
  const meets = (all: readonly Demand[]) => all.every((demand) => isMet(planned, demand));
  // Nobody keeps two machines free, unless they want a circuit.
  const isOnMachines =
    session.rounds !== null &&
    asked.wishes.grouping !== 'circuits' &&
    planned.filter(({ exercise }) => isAtMachine(exercise)).length > 1;
  return (
    !isOnMachines &&
    !(isForEnduranceToday && session.rounds === null && !isRide(one)) &&
    left.length === planned.length &&
    !(isToGrowStrong(asked) && planned.some(({ exercise }) => isForEndurance(exercise))) &&
    ridesEnough(one, asked) &&
    // Who spares a knee trains beside the thighs what doesn't hurt.
    (ask.injuries.length > 0 || !planned.some(isBeside)) &&
    // A ride trains no part of the body, and is right where it suits best.
    ((isNearest || isForEnduranceToday) &&
    isRide(one) &&
    !STIFF.test(asked.text) &&
    (isDriven || asked.wishes.grouping !== 'circuits')
      ? meets(gear)
      : rating >= GOOD && meets(demands))
  );
}

function listVoices(
  rated: readonly Rated[],
  { asked, heard, person, demands, gear, isBeside }: Wish,
  best: number,
): Voice[] {
  const isAtHome = isLikelyAtHome(asked, heard, person.age);
  // Who wants bigger arms, and isn't sore or stiff, needs no stretches among them.
  const isToTrain =
    heard.injuries.length === 0 &&
    !asked.isForStretching &&
    asked.wishes.cooldown !== true &&
    !STIFF.test(asked.text) &&
    listDayParts(asked).length > 0;
  const isWelcome = (one: Planned) =>
    // "Glute strength and hip mobility" asks for them.
    !(isToTrain && isStretch(one.exercise) && !demands.some(({ isFor }) => isFor(one))) &&
    !(isToGrowStrong(asked) && isForEndurance(one.exercise)) &&
    // Whoever has a bike marches nowhere.
    !(asked.ridden.length > 0 && isForCardio(one.exercise) && !needsGear(one.exercise)) &&
    !isBeside(one) &&
    (one.move.way === 'seated' || !asked.unwanted.includes(one.exercise)) &&
    !(isAtHome && needsGear(one.exercise) && !gear.some(({ isFor }) => isFor(one)));
  return rated
    .filter((one) => !isRide(one))
    .map(({ planned, left, session, rating }) => {
      const suited = left.filter(isWelcome);
      return {
        given: planned.filter(isWelcome),
        planned: suited,
        rounds: session.rounds,
        weight: (Math.exp(SHARPNESS * (rating - best)) * suited.length) / planned.length,
      };
    });
}

/** "A circuit" is one, whatever others did. */
const SHARES_FOR_ROUNDS = { circuits: 0, sweat: 0.3, usual: 0.5, gym: 0.7, supersets: 1, straight: 1 };
const tellLeastForRounds = ({ asked, heard: { wishes } }: Wish): number =>
  // Nobody keeps five machines free.
  SHARES_FOR_ROUNDS[
    asked.wishes.grouping ??
      (wishes.includes('gym') || asked.wishes.customEquipment?.includes('LEG_PRESS_MACHINE')
        ? 'gym'
        : wishes.includes('sweat') || asked.wishes.goal === 'muscleTone'
          ? 'sweat'
          : 'usual')
  ];
