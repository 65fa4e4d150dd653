import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { MUSCLE_BUCKETS, type MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import { getViradDaySeed } from '@corvanta/shared/src/optim/planDay';
import {
  generateQuickEditWorkout,
  interpretQuickEditSettings,
  mergeQuickEditWorkout,
} from '@corvanta/shared/src/optim/quickEdit';
import { buildCatalogByCode, buildWorkoutDataFromOptim } from '@corvanta/shared/src/optim/workoutFromOptim';
import { type GymChoice, USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { settleEntries } from '@corvanta/shared/src/workout/arrangeEntries';
import { replaceExercise } from '@corvanta/shared/src/workout/replaceExercise';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/workout/workoutDataTypes';
import { Refusal } from '../refusal.ts';
import { changeEffort, readEffortChange, readLessEffort, readPlace } from './words/changeEffort.ts';
import { withDropSet, withRepsEach, withSetsEach } from './words/askedSets.ts';
import { mainBucketOf } from './exercises/mainMuscle.ts';
import type { Maker } from './words/Maker.ts';
import { ease, make, planOne } from './planByWords.ts';
import type { Sore } from './words/readSore.ts';
import { hasGear } from './exercises/hasGear.ts';
import { readRequestWords, type RequestWords } from './words/readRequestWords.ts';
import { SHORTEST_MINUTES } from './words/readMinutes.ts';
import { isUnwantedName } from './words/refusals.ts';
import { codesOf, findStrained } from './toPreferences.ts';

/**
 * The exercises of a workout after a change: what is named is swapped, added or taken out. Other wishes make the rest
 * anew, as quick edit does.
 */
export function changeByWords(
  maker: Maker,
  source: Workout,
  prompt: string,
  sore?: Pick<Sore, 'injuries' | 'rest'>,
): WorkoutDataEntry[] {
  const { sources, person, now } = maker;
  const said = sore?.rest ?? prompt;
  const all = source.workoutData ?? [];
  const words = toChange(said, readRequestWords(said, sources.exercises), sources.exercises);
  const strained = findStrained(sources.exercises, sore?.injuries ?? [], words);
  const asksForMore = Object.keys(words.wishes).length > 0 || words.split !== null || readShare(said) !== 1;
  const isAlone =
    !asksForMore && [strained, words.unwanted, words.unwantedNames].every((all) => all.length === 0);
  const effort = isAlone ? readEffortChange(said) : null;
  const meant = effort ? findMeant(source, prompt, new Set(codesOf(words.wanted))) : [];
  if (effort && meant.length > 0) {
    return all.map((entry) =>
      meant.includes(entry) ? changeEffort(entry, effort, person.measurementSystem, now.getTime()) : entry,
    );
  }
  const { measurementSystem, privateMeta } = person;
  const isBeginner = privateMeta?.experienceLevel === 'Beginner';
  const counted = all.map((entry) => {
    const withSets = withSetsEach(entry, prompt, measurementSystem);
    const withItsReps = withRepsEach(withSets, prompt, measurementSystem, { isBeginner });
    return withDropSet(withItsReps, prompt, measurementSystem, sources.exercises);
  });
  if (isAlone && counted.some((entry, index) => entry !== all[index])) return counted;
  const catalog = buildCatalogByCode(sources.exercises);
  const unwanted = new Set(codesOf([...words.unwanted, ...strained]));
  const isPresent = (exercise: Exercise) => codesIn(all).includes(exercise.exerciseCode.toUpperCase());
  const wanted = words.wanted.filter((one) => !isPresent(one));
  // Who says what hurts wants to train all the same.
  const isNamedSwap = /\b(?:replace|swap|instead of)\b/i.test(prompt);
  const isSwap = isNamedSwap || strained.length > 0;
  const possible = sources.exercises.filter(
    (exercise) =>
      !strained.includes(exercise) &&
      !words.unwanted.includes(exercise) &&
      hasGear(exercise, words.wishes) &&
      // Another kind of lunge may take a lunge's place, but not where all are refused.
      (isNamedSwap || !isUnwantedName(exercise.exerciseName, words.unwantedNames)),
  );
  const placed = readPlace(prompt) === null ? [] : findMeant(source, prompt, new Set());
  const leftOut = readLeftOut(words);
  const bucketOf = ({ exerciseCode }: WorkoutDataEntry) => {
    const exercise = sources.exercises.find((one) => one.exerciseCode === exerciseCode);
    return exercise && mainBucketOf(exercise);
  };
  const changed = all.reduce<WorkoutDataEntry[]>((done, entry) => {
    if (leftOut.some((bucket) => bucket === bucketOf(entry))) return done;
    const isRefused = isUnwantedName(entry.exerciseName, words.unwantedNames);
    const isMeant =
      placed.includes(entry) &&
      /\b(?:replace|swap|change|take out|remove|drop|skip|delete|leave out)\b/i.test(said);
    if (!isRefused && !isMeant && !unwanted.has(entry.exerciseCode ?? '')) return [...done, entry];
    // Whoever can't lie down, or finds the rack taken, trains the same muscles in another way.
    const isTrained = isMeant ? /\b(?:replace|swap|change)\b/i.test(said) : isSwap || !isRefused;
    const present = [...all, ...done];
    const replacement = wanted.shift() ?? (isTrained ? findSubstitute(entry, present, possible) : undefined);
    if (replacement) return [...done, replaceExercise(entry, replacement)];
    return isTrained ? [...done, ...planInstead(maker, entry, present, possible)] : done;
  }, []);
  const entries = settleEntries([
    ...inOrder(changed, said, codesOf(words.wanted.filter(isPresent))),
    ...wanted.map((exercise) => planOne(maker, exercise)),
    ...(leftOut.length > 0 ? [] : planMore(maker, words, changed)),
  ]);
  const less = readLessEffort(said);
  if (!asksForMore) {
    const isChanged = codesIn(entries).join() !== codesIn(all).join();
    // A workout may strain nothing of what hurts.
    if (isChanged || less || strained.length > 0) return ease(maker, entries, less);
    throw new Refusal(
      422,
      'Say what to change: an exercise, the sets, the time or the equipment.',
      'unclear_change',
    );
  }
  // What was taken out leaves its time.
  const settings = interpretQuickEditSettings(all, catalog);
  const wishes: WorkoutWishes = {
    ...USUAL_WISHES,
    durationMinutes:
      Math.max(SHORTEST_MINUTES, Math.round(settings.remainingMinutes * readShare(said))) +
      (ADDS_CARDIO.test(said) ? CARDIO_MINUTES : 0),
    gymChoice: { bodyweight: 'bodyweight', home: 'home', full: 'gym' }[settings.gearPreset] as GymChoice,
    warmup: settings.warmupSets,
    cardio: settings.cardio,
    cooldown: settings.cooldown,
    grouping: settings.grouping,
    ...words.wishes,
  };
  const options = { split: words.split ?? 'fullBody', seed: getViradDaySeed(now), now };
  const plan = generateQuickEditWorkout(
    entries,
    wishes,
    { ...sources, exercises: possible },
    person,
    options,
  );
  const planned = plan.workoutData.length > 0 ? mergeQuickEditWorkout(entries, plan, catalog) : entries;
  return ease(maker, planned, less);
}

/** The exercises that a text names or counts, or else all of them. */
function findMeant({ workoutData = [] }: Workout, prompt: string, named: ReadonlySet<string>) {
  const all = getCountableWorkoutExercises(workoutData);
  const place = readPlace(prompt);
  if (place !== null) return all.slice(place, place + 1 || undefined);
  return named.size > 0 ? all.filter(({ exerciseCode }) => named.has(exerciseCode ?? '')) : all;
}

/** What the catalogue recommends in an exercise's place. */
function findSubstitute(
  { exerciseCode }: WorkoutDataEntry,
  present: readonly WorkoutDataEntry[],
  exercises: readonly Exercise[],
) {
  const taken = new Set(codesIn(present));
  const { recommendedExerciseCodes } = exercises.find((one) => one.exerciseCode === exerciseCode) ?? {};
  const known = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
  const code = recommendedExerciseCodes?.find((one) => known.has(one) && !taken.has(one.toUpperCase()));
  return known.get(code ?? '');
}

/** What the person would do for the same part of the body, where the catalogue knows nothing that is possible. */
function planInstead(
  maker: Maker,
  { exerciseCode }: WorkoutDataEntry,
  present: readonly WorkoutDataEntry[],
  possible: readonly Exercise[],
): WorkoutDataEntry[] {
  const { exercises } = maker.sources;
  const replaced = exercises.find((one) => one.exerciseCode === exerciseCode);
  const bucket = replaced && mainBucketOf(replaced);
  if (!bucket) return [];
  const taken = new Set(codesIn(present));
  const unwanted = exercises.filter(
    (one) => !possible.includes(one) || taken.has(one.exerciseCode.toUpperCase()),
  );
  const words = { wanted: [], unwanted, unwantedNames: [], buckets: [bucket], muscleGroups: [] };
  const { result } = make(maker, USUAL_WISHES, words, 'fullBody');
  const planned = buildWorkoutDataFromOptim(result, buildCatalogByCode(exercises)).workoutData;
  const names = present.map(({ exerciseName }) => withoutGear(exerciseName));
  const other = planned.find(({ exerciseName }) => !names.includes(withoutGear(exerciseName)));
  return [other ?? planned[0]].filter((one) => one !== undefined);
}

/** A deadlift with dumbbells is no other exercise than one with a barbell. */
const withoutGear = (name: string | null | undefined) =>
  (name ?? '').replace(/^(?:Barbell|Dumbbell|Kettlebell) /, '');

/** "Make it shorter", "fewer exercises" */
const readShare = (said: string) =>
  /\b(?:shorter|quicker|(?:fewer|less) exercises|less time|cut it down)\b/i.test(said)
    ? 2 / 3
    : /\b(?:longer|more exercises|more time)\b/i.test(said)
      ? 4 / 3
      : 1;

/** More pieces than anybody lists: all but those that are refused. */
const MANY_PIECES = 20;

const GEAR = /^(?:barbell|bench|dumbbell|kettlebell|cable|machine|smith|smith machine|band|rack)$/;

/** "Add 10 minutes of cardio": what is there stays, and it takes as much longer. */
const ADDS_CARDIO = /\badd\b[^.;]*\bcardio\b/i;
const CARDIO_MINUTES = 10;

/** What a wish means where a workout is there already. */
function toChange(said: string, words: RequestWords, exercises: readonly Exercise[]): RequestWords {
  const { gymChoice, customEquipment = [], ...others } = words.wishes;
  const isAdded = ADDS_CARDIO.test(said);
  // "The rack is taken" changes only what needs it.
  const isRefusal = gymChoice === 'custom' && customEquipment.length > MANY_PIECES;
  const wishes = isRefusal ? others : words.wishes;
  return {
    ...words,
    // "More legs" makes no other day of it.
    ...(words.split === 'lower' && /\bmore legs?\b/i.test(said) && { split: null, buckets: ['legs'] }),
    // Who is tight wants to stretch at the end.
    wishes: {
      ...(isAdded ? { cardio: true } : wishes),
      ...(words.kind === 'mobility' && { cooldown: true }),
    },
    ...(isRefusal && {
      unwanted: [...words.unwanted, ...exercises.filter((one) => !hasGear(one, words.wishes))],
      unwantedNames: words.unwantedNames.filter((name) => !GEAR.test(name)),
    }),
  };
}

/** "No more core" names all other parts of the body, and wants no more of them. */
const readLeftOut = ({ split, buckets }: RequestWords): MuscleBucket[] =>
  split === null && buckets.length >= MUSCLE_BUCKETS.length - 2
    ? MUSCLE_BUCKETS.map(({ key }) => key).filter((key) => !buckets.includes(key))
    : [];

/** "Put the squats first" */
function inOrder(entries: WorkoutDataEntry[], said: string, named: readonly string[]) {
  const isNamed = ({ exerciseCode }: WorkoutDataEntry) => named.includes(exerciseCode ?? '');
  const [moved, rest] = [entries.filter(isNamed), entries.filter((entry) => !isNamed(entry))];
  if (/\b(?:first|start with|begin with)\b/i.test(said)) return [...moved, ...rest];
  return /\b(?:last|at the end|finish with)\b/i.test(said) ? [...rest, ...moved] : entries;
}

const MORE = 2;

const codesIn = (entries: readonly WorkoutDataEntry[]) =>
  entries.map(({ exerciseCode }) => exerciseCode?.toUpperCase());

/** "More arms" brings two further exercises for them. */
function planMore(maker: Maker, words: RequestWords, present: readonly WorkoutDataEntry[]) {
  // "Biceps curls" are one exercise, not all that the biceps can do.
  if (words.buckets.length === 0 || words.wanted.length > 0) return [];
  const { result } = make(maker, USUAL_WISHES, { ...words, wanted: [] }, 'fullBody');
  const { workoutData } = buildWorkoutDataFromOptim(result, buildCatalogByCode(maker.sources.exercises));
  const known = new Set(codesIn([...present]));
  return workoutData.filter((entry) => !known.has(entry.exerciseCode?.toUpperCase())).slice(0, MORE);
}
