import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import { countMinutes, isGreat } from './fitTime.ts';
import type { Demand } from './listDemands.ts';
import type { Planned } from './Session.ts';
import { isForCardio } from './namedParts.ts';
import { isForEndurance, isStretch } from './tellKinds.ts';

/** What somebody got who is like the one who asks, as far as it suits them both. */
export interface Voice {
  planned: readonly Planned[];
  rounds: number | null;
  /** The more alike they are, the more it counts. */
  weight: number;
}

export interface Brief {
  demands: readonly Demand[];
  minutes: number;
  mostSets: number;
  mostSetsEach: number;
  /** "A circuit" */
  isRound: boolean | undefined;
  isToSweat: boolean;
  /** What a sore part bears only when it is light. */
  isDoubtful: (exercise: Exercise) => boolean;
  /** Exercises that are part of it in any case. */
  aims: readonly Planned[];
}

/** An exercise that may be taken. */
interface Candidate {
  exercise: Exercise;
  /** As those do it who are most alike. */
  planned: Planned[];
  voices: Set<Voice>;
  support: number;
  /** Where it stands in their sessions, from 0 for the first to 1 for the last. */
  place: number;
}

const FILLED = 0.88;
const [MOST_MOVES, MOST_STATIONS] = [8, 5];
const [LEAST_ROUNDS, MOST_ROUNDS] = [2, 8];

/** Of what many coaches gave to such people, always the move that does most for what is still missing. */
export function composeSession(voices: readonly Voice[], brief: Brief) {
  const isRound = brief.isRound ?? weigh(voices.filter(({ rounds }) => rounds)) > (brief.isToSweat ? 0.3 : 0.5) * weigh(voices);
  const alike = voices.filter(({ rounds }) => Boolean(rounds) === isRound);
  const candidates = listCandidates(alike);
  const all = weigh(alike);
  const demands = brief.demands.some(({ share }) => share > 0) ? brief.demands : [...brief.demands, ...listUsualParts(alike)];
  const isFull = (taken: readonly Planned[]) =>
    isRound
      ? taken.length >= MOST_STATIONS
      : taken.length >= MOST_MOVES ||
        countSets(taken) >= brief.mostSets ||
        countMinutes(taken, null, brief.minutes) >= FILLED * brief.minutes;
  const taken = [...brief.aims];
  while (!isFull(taken)) {
    const next = findNext(candidates, taken, { ...brief, demands }, all);
    if (!next) break;
    taken.push(asUsual(next, brief));
  }
  const moves = inUsualOrder(taken, candidates, brief.aims);
  const rounds = isRound
    ? clamp(
        Math.round((FILLED * brief.minutes) / countMinutes(moves, 1, brief.minutes)),
        LEAST_ROUNDS,
        MOST_ROUNDS,
      )
    : null;
  return { moves, rounds };
}

const weigh = (voices: Iterable<Voice>) => [...voices].reduce((sum, { weight }) => sum + weight, 0);
const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);

/** Where nothing is named, each part of the body gets as much as coaches give it. */
function listUsualParts(voices: readonly Voice[]): Demand[] {
  const shares = new Map<string, number>();
  for (const { planned, weight } of voices)
    for (const one of planned) {
      const share = (weight * one.move.sets) / countSets(planned);
      shares.set(partOf(one), (shares.get(partOf(one)) ?? 0) + share);
    }
  return [...shares].map(([part, sum]) => ({
    isFor: (one) => partOf(one) === part,
    share: sum / weigh(voices),
  }));
}

const partOf = ({ exercise }: Planned): string =>
  isStretch(exercise) ? 'stretch' : isForCardio(exercise) ? 'cardio' : (mainBucketOf(exercise) ?? 'other');

function listCandidates(voices: readonly Voice[]): Candidate[] {
  const found = new Map<Exercise, Candidate>();
  for (const voice of voices)
    for (const [index, one] of voice.planned.entries()) {
      const { exercise } = one;
      const known = found.get(exercise) ?? { exercise, planned: [], voices: new Set(), support: 0, place: 0 };
      found.set(exercise, known);
      known.planned.push(one);
      if (known.voices.has(voice)) continue;
      known.voices.add(voice);
      const support = known.support + voice.weight;
      const place = index / Math.max(1, voice.planned.length - 1);
      known.place += ((place - known.place) * voice.weight) / support;
      known.support = support;
    }
  return [...found.values()];
}

/** So much counts what is good for anything, once nothing is missing. */
const ANYTHING = 0.25;
/** Nobody does three kinds of push-ups. */
const MOST_ALIKE = 2;
const DOUBTFUL_SHARE = 0.7;
/** Below it, more sets of what is there are better. */
const LEAST_RATING = 0.015;

function findNext(
  candidates: readonly Candidate[],
  taken: readonly Planned[],
  { demands, mostSets, minutes, isDoubtful }: Brief,
  all: number,
): Candidate | undefined {
  const had = candidates.filter(({ exercise }) => taken.some((one) => one.exercise === exercise));
  const isRiding = taken.some(({ exercise }) => isForEndurance(exercise));
  const open = candidates.filter(
    (one) =>
      !had.includes(one) &&
      !(isRiding && isForEndurance(one.exercise)) &&
      had.filter((other) => isSameMovement(one.exercise, other.exercise)).length < MOST_ALIKE,
  );
  const expected = Math.min(mostSets, minutes / 2);
  const largest = Math.max(...demands.map(({ share }) => share));
  const lacks = demands.map(({ isFor, share }) => {
    const sets = countSets(taken.filter(isFor));
    const lack = share > 0 ? Math.max(0, share - sets / expected) / largest : sets > 0 ? 0 : 1;
    const serving = open.filter(({ planned: [one] }) => one && isFor(one));
    return { lack, share, serving: new Set(serving), best: Math.max(...serving.map(({ support }) => support)) };
  });
  const most = Math.max(...open.map(({ support }) => support));
  const rate = (one: Candidate) =>
    lacks.reduce(
      (sum, { lack, serving, best }) => sum + (serving.has(one) ? (lack * one.support) / best : 0),
      isForEndurance(one.exercise) ? 0 : (ANYTHING * one.support) / most,
    ) *
    had.reduce((share, other) => share * goTogether(one, other, all), 1) *
    (isDoubtful(one.exercise) ? DOUBTFUL_SHARE : 1);
  // What few exercises do comes first, before others take their place.
  const [rarest] = lacks
    .filter(({ lack, share, serving }) => share === 0 && lack > 0 && serving.size > 0)
    .toSorted((one, other) => one.best - other.best);
  return [...(rarest?.serving ?? open)].reduce<{ one?: Candidate; rating: number }>(
    (best, one) => {
      const rating = rate(one);
      return rating > best.rating ? { one, rating } : best;
    },
    { rating: rarest ? 0 : LEAST_RATING },
  ).one;
}

/** So much of all voices is needed to be sure. */
const DOUBT = 0.02;
const SAME = 0.2;

/** What no coach puts beside another exercise for the same part does the same as that one. */
function goTogether(one: Candidate, other: Candidate, all: number): number {
  if (mainBucketOf(one.exercise) !== mainBucketOf(other.exercise)) return 1;
  const both = weigh([...one.voices].filter((voice) => other.voices.has(voice)));
  const doubt = DOUBT * all;
  const usual = isSameMovement(one.exercise, other.exercise) ? SAME : 1;
  return Math.min(1, (both + usual * doubt) / ((one.support * other.support) / all + doubt));
}

/** So many are asked how often they do it. */
const ASKED = 7;
/** Whoever rides and lifts does most of it with weights. */
const RIDE_SHARE = 0.35;

/** As most do it: one alone may be able to do only three. */
function asUsual({ planned }: Candidate, { mostSetsEach, minutes }: Brief): Planned {
  const first = planned.slice(0, ASKED);
  const [ways = []] = [...Map.groupBy(first, ({ move }) => move.way).values()].toSorted(
    (one, other) => other.length - one.length,
  );
  const asked = ways
    .toSorted((one, other) => (one.move.reps ?? 0) - (other.move.reps ?? 0));
  const { exercise, move } = asked[Math.floor(asked.length / 2)]!;
  const alone = { ...move, sets: Math.min(move.sets, mostSetsEach), isPaired: false };
  if (!isForEndurance(exercise) || !move.seconds) return { exercise, move: alone };
  const seconds = Math.min(move.sets * move.seconds, 60 * Math.round(RIDE_SHARE * minutes));
  return { exercise, move: { ...alone, sets: 1, seconds } };
}

const FIRST_RIDE = 0.4;

/** First what is named, then the great lifts, then the small muscles and the middle, each where coaches have it. */
function inUsualOrder(
  taken: readonly Planned[],
  candidates: readonly Candidate[],
  aims: readonly Planned[],
): readonly Planned[] {
  const isCore = ({ exercise }: Planned) => mainBucketOf(exercise) === 'core';
  const isOnlyCore = taken.every(isCore);
  const placeOf = (one: Planned) => {
    if (aims.includes(one)) return -1;
    const usual = candidates.find(({ exercise }) => exercise === one.exercise)?.place ?? 0;
    if (isForEndurance(one.exercise)) return usual < FIRST_RIDE ? -1 : 3;
    return usual + (isCore(one) ? (isOnlyCore ? 0 : 1) : isGreat(one) ? 0 : 0.5);
  };
  return taken.toSorted((one, other) => placeOf(one) - placeOf(other));
}
