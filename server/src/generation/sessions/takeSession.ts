import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { SORE_PARTS } from '../soreParts.table.ts';
import { composeSession, type Voice } from './composeSession.ts';
import { fitTime, isFilled } from './fitTime.ts';
import { isMet, listDemands, listGearDemands } from './listDemands.ts';
import { createBesideCheck } from './namedParts.ts';
import { orderUsual } from './orderUsual.ts';
import { prepareSuited } from './prepareSuited.ts';
import { isLikelyAtHome, minutesFor, rateSession } from './rateSession.ts';
import type { Planned } from './Session.ts';
import type { Rated, SessionRequest } from './SessionRequest.ts';
import { isForEndurance, needsGear } from './tellKinds.ts';
import { tellWords } from './tellWords.ts';

/** So well a session has to suit to be taken as it stands. */
const GOOD = 0.1;
/** Whoever names no time needn't fill what a coach has allowed for. */
const USUAL_SHARE = 0.85;
/** How much more the voices of those count who are most alike. */
const SHARPNESS = 3;

/** What a coach wrote for somebody who asked for much the same, or else what many coaches would give this person. */
export function takeSession(request: SessionRequest, tooHeavy: readonly Exercise[]) {
  const { maker, heard, nearest, injuries } = request;
  const person = maker.person.privateMeta ?? {};
  const asked = tellWords(request);
  const { durationMinutes: minutes, grouping } = asked.wishes;
  const isNew = person.experienceLevel === 'Beginner';
  const demands = listDemands(asked, heard);
  const gear = listGearDemands(asked, heard);
  const isBeside = createBesideCheck(asked);
  const toSuited = prepareSuited(request, tooHeavy);
  const rated = nearest.map(toSuited).map((one): Rated => {
    const rating = rateSession(one, { asked, heard, person, demands, gear, isBeside });
    return { ...one, rating };
  });
  const usual = orderUsual(rated);
  const [near] = usual;
  if (!near) return null;

  const wanted = asked.wanted.filter((one) => !tooHeavy.includes(one));
  // Whoever lists three exercises wants these.
  const isListed =
    wanted.length > 0 && !asked.hasMore && (asked.isAll || (wanted.length > 2 && !asked.split));
  const standing = usual.find(
    (one) =>
      // Who spares a knee trains beside the thighs what doesn't hurt.
      one.planned.every((move) => one.suits(move) && (one.ask.injuries.length > 0 || !isBeside(move))) &&
      // A ride trains no part of the body, and is right where it suits best.
      (one === near && isRide(one) ? gear : demands).every((demand) => isMet(one.planned, demand)) &&
      ((one === near && isRide(one)) || one.rating >= GOOD),
  );
  if (standing && !isListed) {
    const fitted = fitTime(standing, { planned: minutesFor(standing, asked), told: minutes, isNew });
    if (isRide(standing) || isFilled(fitted, minutes)) return { near: standing, ...fitted };
  }

  const isAtHome = isLikelyAtHome(asked, heard, person.age);
  const isWelcome = (one: Planned) =>
    !isBeside(one) && !asked.unwanted.includes(one.exercise) && !(isAtHome && needsGear(one.exercise));
  const voices = rated.flatMap((one): Voice[] => {
    if (isRide(one)) return [];
    const given = one.planned.filter(isWelcome);
    const planned = given.filter(one.suits);
    const likeness = Math.exp(SHARPNESS * (one.rating - near.rating));
    const weight = (likeness * planned.length) / one.planned.length;
    return [{ given, planned, rounds: one.session.rounds, weight }];
  });
  const composed = composeSession(voices, {
    demands: [...demands, ...gear],
    wanted,
    isListed,
    minutes: minutes ?? USUAL_SHARE * near.session.minutes,
    isNew,
    leastForRounds: grouping
      ? SHARES_FOR_ROUNDS[grouping]
      : heard.wishes.includes('sweat')
        ? SHARES_FOR_ROUNDS.sweat
        : SHARES_FOR_ROUNDS.usual,
    isDoubtful: ({ exerciseName }) => injuries.some((one) => SORE_PARTS[one]?.light?.test(exerciseName)),
  });
  return { near, ...composed };
}

/** "A circuit" is one, whatever others did. */
const SHARES_FOR_ROUNDS = { circuits: 0, sweat: 0.3, usual: 0.5, supersets: 1, straight: 1 };

const isRide = ({ planned }: Rated) => planned.every(({ exercise }) => isForEndurance(exercise));
