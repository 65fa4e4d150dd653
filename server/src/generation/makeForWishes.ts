import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { getMusclesFromMuscleGroup } from '@corvanta/shared/src/muscles/getMusclesFromMuscleGroup';
import { getMuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { OptimDemoResult, OptimExercise } from '@corvanta/shared/src/optim/types';
import { buildCatalogByCode, buildWorkoutDataFromOptim } from '@corvanta/shared/src/optim/workoutFromOptim';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { withLoadsChosenNow } from '@corvanta/shared/src/progression/chosenLoads';
import { settleEntries } from '@corvanta/shared/src/workout/arrangeEntries';
import { Refusal } from '../refusal.ts';
import { groupOf, mainBucketOf } from './exercises/mainMuscle.ts';
import { floorForBench } from './floorForBench.ts';
import { forWornKnees, withPiece } from './forWornKnees.ts';
import { joinRound } from './goRound.ts';
import { isBrisk, isJump, LEAST_STATIONS, makeBriskSession } from './makeBriskSession.ts';
import { makeCardioSession } from './makeCardioSession.ts';
import { nameMade } from './nameMade.ts';
import { fitOwnLoads, guessOwnLoads, inLikelyUnit, readOwnLoads } from './ownLoads.ts';
import { ease, findPlanned, make, planMove, planOne } from './planByWords.ts';
import { withDropSet, withRepsEach, withSetsEach } from './words/askedSets.ts';
import { readLessEffort, withScheme } from './words/changeEffort.ts';
import { keepAsked } from './words/keepAsked.ts';
import type { Maker, Written } from './words/Maker.ts';
import { STAY_FRESH } from './words/sayings.table.ts';
import { arrangeCalled, type Callings, readCallings } from './words/readCallings.ts';
import { SHORTEST_MINUTES } from './words/readMinutes.ts';
import type { RequestWords } from './words/readRequestWords.ts';
import { isUnwantedName } from './words/refusals.ts';
import { HEALTHY_SHOULDERS } from './words/unfit.table.ts';

/** What somebody wants who leaves the exercises to the app, or some of them. */
export interface Request {
  /** For whom it is, with what they say that they lift. */
  maker: Maker;
  prompt: string;
  /** The same without what hurts, and without what they have lifted at best. */
  said: string;
  tellsBest: boolean;
  asked: RequestWords;
  injuries: readonly string[];
  /** What would strain them. */
  strained: readonly Exercise[];
  /** Exercises whose sets were told. */
  told: Written | null;
  muscleGroupCodes: readonly string[];
  t: Translate;
}

export function makeForWishes(request: Request): Written {
  const { maker, prompt, said, asked, strained, told, muscleGroupCodes, t } = request;
  const { wanted } = asked;
  const { exercises } = maker.sources;
  const { measurementSystem, privateMeta } = maker.person;
  const callings = readAllCallings(request);
  const { words, machine, last } = callings;
  const place = findPlace(request, callings);
  const refused = exercises.filter(({ exerciseName }) => isUnwantedName(exerciseName, words.unwantedNames));
  if (isBrisk(callings, said) && muscleGroupCodes.length === 0) {
    const jumps = request.injuries.length > 0 ? exercises.filter(isJump) : [];
    const unwanted = [...words.unwanted, ...refused, ...strained, ...jumps];
    const { made } = fitGear(request, (tooHeavy) =>
      makeBriskSession(maker, words.wishes, [...unwanted, ...tooHeavy], { said, machine }, t),
    );
    // Where much hurts, little of it is left.
    if (made.workoutData.length >= LEAST_STATIONS) return made;
  }
  if (words.kind === 'cardio' && muscleGroupCodes.length === 0)
    return makeCardioSession(maker, place.wishes, [...words.unwanted, ...refused, ...strained], t, machine);

  // A session for the core has no place for "squats 3x10", so they come before it.
  const before =
    told && words.buckets.length > 0 && words.buckets.every((part) => part === 'core') ? wanted : [];
  const besideMinutes = before.length * LIFT_MINUTES + last.length * ENDING_MINUTES;
  const timeMinutes = Math.round(place.wishes.durationMinutes * (isLeisurely(request) ? LEISURE : 1));
  const durationMinutes = Math.max(SHORTEST_MINUTES, timeMinutes - besideMinutes);
  const wishes = { ...place.wishes, durationMinutes };
  // Whoever lists three exercises wants these.
  const isListed =
    (asked.isAll || wanted.length > 2) && !callings.hasSteps && !told && !asked.split && !asked.hasMore;
  const isBeginner = privateMeta?.experienceLevel === 'Beginner';
  // "Push-ups, sets of 20" says nothing of the squats beside them.
  const isMeant = ({ exerciseCode }: WorkoutDataEntry) =>
    wanted.length === 0 || wanted.some((one) => one.exerciseCode === exerciseCode);
  const isRound = words.wishes.grouping === 'circuits' && !told;
  const rounds = Number(ROUNDS.exec(prompt)?.[1]) || undefined;
  // A rope is one of the stations, and ten minutes on a bike aren't.
  const inRound = ['strength', 'core', machine && !machine.minutes ? 'cardio' : ''];
  const makeWithout = (tooHeavy: readonly Exercise[]) => {
    const unwanted = [...words.unwanted, ...strained, ...place.unfit, ...tooHeavy].filter(
      (one) => !place.helpful.includes(one),
    );
    const { result, isLost } = choose(request, callings, { wishes, helpful: place.helpful, unwanted });
    const listedOnes = result.exercises.filter(
      ({ code, phase }) => phase === 'cardio' || wanted.some(({ exerciseCode }) => exerciseCode === code),
    );
    const isIn = ({ exerciseCode }: Exercise) => listedOnes.some(({ code }) => code === exerciseCode);
    const arranged = arrangeCalled(isListed ? listedOnes : result.exercises, callings);
    const chosen = { ...result, exercises: keepAsked(arranged, prompt) };
    const planned = buildWorkoutDataFromOptim(chosen, buildCatalogByCode(exercises)).workoutData;
    const isStation = ({ exerciseCode }: WorkoutDataEntry) =>
      chosen.exercises.some(({ code, phase }) => code === exerciseCode && inRound.includes(phase));
    return {
      workoutTitle: nameMade(chosen, t, isLost ? { split: null, buckets: [] } : words),
      workoutData: settleEntries([
        ...before.map((exercise) => planOne(maker, exercise)),
        ...(isRound ? joinRound(planned, isStation, { minutes: durationMinutes, rounds }) : planned),
        ...wanted.filter((one) => isListed && !isIn(one)).map((one) => planOne(maker, one)),
        ...last
          .filter((one) => !unwanted.includes(one))
          .flatMap((one) => findPlanned(maker, one, wishes, unwanted) ?? planMove(one, HOLDS) ?? []),
      ]).map((entry) => {
        const counted = withSetsEach(asTold(maker, entry, told), prompt, measurementSystem);
        return place.tell(
          isMeant(entry) ? withRepsEach(counted, prompt, measurementSystem, isBeginner) : counted,
        );
      }),
    };
  };

  const { own, made } = fitGear(request, makeWithout);
  const workoutData =
    own.length > 0
      ? made.workoutData.map((entry) => withLoadsChosenNow(entry, maker.now.getTime()))
      : ease(maker, made.workoutData, readLessEffort(said)).map((entry) =>
          isMeant(entry) ? withDropSet(entry, said, measurementSystem, exercises) : entry,
        );
  return { ...made, workoutData };
}

/** With the weights that somebody has, or seems to have. */
function fitGear(
  { maker, prompt, asked, t }: Request,
  makeWithout: (tooHeavy: readonly Exercise[]) => Written & { workoutData: WorkoutDataEntry[] },
) {
  const { exercises } = maker.sources;
  const { measurementSystem, privateMeta } = maker.person;
  const toldLoads = readOwnLoads(prompt, measurementSystem);
  // What is named is done, whatever their dumbbells weigh.
  const isTold = toldLoads.length > 0 || asked.wanted.length > 0;
  const plan = () => makeWithout([]).workoutData;
  const own = isTold ? inLikelyUnit(toldLoads, prompt, plan) : guessOwnLoads(prompt, plan(), exercises);
  return { own, made: fitOwnLoads(own, { exercises, bodyKg: privateMeta?.weightKg, t }, makeWithout) };
}

function readAllCallings({ maker, said, asked, injuries }: Request): Callings {
  // What draws the shoulders back heals them, too, and those that push a wheelchair.
  const isForCuff =
    (WHEELCHAIR.test(said) && asked.buckets.length !== 1 && asked.buckets.length !== 2) ||
    (injuries.includes('Shoulder pain') && /^(?:upper|pull)$/.test(asked.split ?? '')) ||
    HEALTHY_SHOULDERS.test(said.toLowerCase());
  const text = `${said.toLowerCase()}${isForCuff ? ', posture' : ''}`;
  return readCallings(text, asked, maker.sources.exercises, maker.person.privateMeta ?? {});
}

/** Where they train, with the chair, the towel and the floor that are there as well. */
function findPlace({ maker, said, tellsBest, injuries, t }: Request, { words, called }: Callings) {
  const { exercises } = maker.sources;
  const isOnlyCore = words.buckets.join() === 'core' && words.wanted.length === 0;
  const asked: WorkoutWishes = {
    ...USUAL_WISHES,
    ...(isOnlyCore && { durationMinutes: CORE_MINUTES }),
    ...(tellsBest && { goal: 'strength' }),
    ...words.wishes,
  };
  const isForChest = words.split === 'push' || words.buckets.includes('chest');
  const { wishes: onFloor, unfit, tell } = floorForBench(asked, isForChest, exercises, t);
  // With the heels on a towel, the hamstrings bend the knees without a machine.
  const withTowel = words.muscleGroups.includes('HAMSTRINGS') ? withPiece(onFloor, 'TOWEL') : onFloor;
  // Off the floor, the arms push against a desk or a bed.
  const needsSeat =
    called.some((code) => /^(?:CHAIR|BOX\.PISTOL)\.SQUAT$/.test(code)) || /\bno floor\b/.test(said);
  const withChair = needsSeat ? withPiece(withTowel, 'CHAIR') : withTowel;
  const age = maker.person.privateMeta?.age;
  return { unfit, tell, ...forWornKnees(withChair, { injuries, age, words, exercises }) };
}

/** Which parts of the body are trained. */
function findParts({ said, asked, told, muscleGroupCodes }: Request, { words, called }: Callings) {
  const chosen = muscleGroupCodes.flatMap((code) => getMusclesFromMuscleGroup(code, true));
  // "Squats and core" has legs, too, but "deadlifts, then some back stuff" is all for the back.
  const isPull = ({ exerciseCode }: Exercise) =>
    words.buckets.includes('back') && exerciseCode.endsWith('DEADLIFT');
  // What only helps a lift opens no part of its own.
  const isNamed = (one: Exercise) => asked.wanted.includes(one) || called.includes(one.exerciseCode);
  const named =
    words.buckets.length > 0 && !told ? words.wanted.filter((one) => isNamed(one) && !isPull(one)) : [];
  const buckets = [
    ...chosen.map(({ muscleCode }) => getMuscleBucket(muscleCode)),
    ...named.map(mainBucketOf),
  ].filter((bucket) => bucket !== undefined && bucket !== null);
  // One exercise at the end of a day for the legs is no core.
  if (words.split === 'lower' && buckets.length === 0 && CORE.test(said)) buckets.push('legs', 'core');
  const muscleGroups = [
    ...words.muscleGroups,
    ...chosen.flatMap(({ muscleCode }) => groupOf(muscleCode) ?? []),
  ];
  return { buckets, muscleGroups };
}

interface Limits {
  wishes: WorkoutWishes;
  helpful: readonly Exercise[];
  unwanted: readonly Exercise[];
}

/** Where what hurts leaves nothing of a muscle, those beside it train, and where it leaves no part, the whole body. */
function choose(request: Request, callings: Callings, { wishes, helpful, unwanted }: Limits) {
  const { maker, strained } = request;
  const { words, machine, last } = callings;
  const { buckets, muscleGroups } = findParts(request, callings);
  const isLostIn = ({ exercises }: OptimDemoResult) =>
    strained.length > 0 && !words.buckets.includes('core') && exercises.every(isForCore);
  const makeFor = (groups: string[]) => {
    const wanted = [...helpful, ...words.wanted];
    const chosen = { ...words, wanted, unwanted: [...unwanted, ...last], muscleGroups: groups };
    return make(maker, wishes, chosen, words.split ?? 'fullBody', buckets, machine).result;
  };
  const first = makeFor(muscleGroups);
  const beside = muscleGroups.length > 0 && isLostIn(first) ? makeFor([]) : first;
  const isLost = isLostIn(beside);
  const all = { ...words, unwanted: [...unwanted], buckets: [], muscleGroups: [] };
  const result = isLost ? make(maker, wishes, all, 'fullBody').result : beside;
  if (result.exercises.length === 0) {
    throw new Refusal(422, 'No exercises fit this description. Ask for less.', 'no_exercises');
  }
  return { result, isLost };
}

const WHEELCHAIR = /\bwheel ?chair\b/i;

const isForCore = ({ phase }: OptimExercise) => phase === 'core';

const ROUNDS = /\b(\d{1,2}) rounds\b/i;
const CORE = /(?<!\b(?:no|not|without) )\b(?:core|abs?)\b(?! (?:roller|wheel)\b)/i;
/** Ten exercises for the abs are more than anybody means by them. */
const CORE_MINUTES = 20;
/** Whoever says how long they have, and wants it easy, rests longer between fewer sets. */
const isLeisurely = ({ said, asked }: Request) =>
  asked.wishes.durationMinutes !== undefined &&
  (readLessEffort(said)?.sets ?? 0) < 0 &&
  !said.includes(STAY_FRESH);
const LEISURE = 1.25;
const LIFT_MINUTES = 10;
const ENDING_MINUTES = 5;
const HOLDS = 3;

/** An exercise whose sets somebody has told, among others that were chosen for them. */
function asTold({ person }: Maker, entry: WorkoutDataEntry, told: Written | null) {
  const own = told?.workoutData?.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  const sets = own?.exerciseData ?? [];
  const isTold = (code: string) =>
    sets.some((set) => Number(findMeasurement(set, code)?.measurementPlaceholder) > 0);
  if (!own || isTold('WEIGHT') || !isTold('REPS')) return own ?? entry;
  const reps = findMeasurement(sets[0] ?? {}, 'REPS')?.measurementPlaceholder;
  return withScheme(entry, `${sets.length}x${reps}`, person.measurementSystem);
}
