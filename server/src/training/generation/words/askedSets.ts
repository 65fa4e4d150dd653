import { findMeasurement, readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { withDerivedLoads } from '@corvanta/shared/src/training/progression/derivedLoads';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { wordsToDigits } from '@corvanta/shared/src/text/spoken/spokenNumbers';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { changeEffort, stepOf, withReps, withScheme } from './changeEffort.ts';

const SETS_EACH = /\b(\d{1,2}) sets? (?:each|(?:of|for|per) (?:each|every(?:thing)?|exercise|all))\b/i;
/** "Legs, 6 exercises, 3 sets" */
const SETS_OF_ALL = /\b([2-6]) sets(?= *(?:$|[,.;]))/i;

/** "Squat, bench and rows, 3 sets each" */
export function withSetsEach(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
  namesNone = false,
): WorkoutDataEntry {
  const text = wordsToDigits(prompt);
  const sets = Number((SETS_EACH.exec(text) ?? (namesNone ? SETS_OF_ALL.exec(text) : null))?.[1]);
  const working = (entry.exerciseData ?? []).filter(
    (set) => set.setType !== 'warmup' && findMeasurement(set, 'REPS'),
  );
  return sets && working.length > 0
    ? changeEffort(entry, { sets: sets - working.length, load: 0 }, system, 0)
    : entry;
}

/** "5x5", and not the weight of "dumbbells 2x20" */
const SCHEME =
  /(?<!\b(?:dumbb?ell|kettlebell)s?,? (?=2))\b(\d{1,2}) ?(?:[x×]|sets? of) ?(\d{1,2})\b(?!(?:[.,]\d+)? ?(?:kg|kilos?|lbs?|pounds?|min|sec|s\b))/i;
const MOST_SETS = 8;

/** "Leg day 5x5", "chest, 4 sets of 12": of the great lifts alone where there are so few repetitions. */
export function withSchemeOfAll(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
  isGreat: boolean,
): WorkoutDataEntry {
  const [, sets = 0, reps = 0] = (SCHEME.exec(prompt) ?? []).map(Number);
  const isCounted =
    Number(findMeasurement(entry.exerciseData?.at(-1) ?? {}, 'REPS')?.measurementPlaceholder) > 0;
  const isMeant = sets > 1 && sets <= MOST_SETS && reps > 0 && isCounted && !entry.exerciseGroupType;
  return isMeant && (reps > HEAVY || isGreat) ? withScheme(entry, `${sets}x${reps}`, system, true) : entry;
}

/** "Sets of 15", "12 reps each", "full body, 5 reps", but not "3 sets of 10 squats", which tells of one exercise. */
const REPS_EACH =
  /(?<!\d )\bsets of (\d{1,2})\b|\b(\d{1,2}) reps? (?:each|per (?:set|exercise)|sets)\b|, (\d{1,2}) reps(?= *(?:$|[,.;]))/i;
/** "Heavy doubles", and not those of tennis. */
const FEW_REPS = [/\bheavy singles\b/i, /\bheavy doubles\b/i, /\btriples\b/i];
/** So few are for the lifts that are heavy anyway. */
const [FEW, HEAVY, SMALL_REPS] = [4, 6, 12];
/** "Upper body, low reps" is for all of it that has a weight, and small muscles take some more. */
const LOW_REPS = /\b(?:low|few|fewer|pocas) rep(?:s|etitions)?\b|\breps baja\b/i;
const toLow = (planned: number) => (planned > 10 ? Math.max(8, planned - 4) : Math.min(planned, HEAVY));
/** "Front squats 5x3", "heavy singles, then volume at 75 %" */
export const tellsReps = (prompt: string) =>
  [SCHEME, REPS_EACH, LOW_REPS, RAMP, /\b(?:singles?|doubles?)\b|\d ?%/i, ...FEW_REPS].some((words) =>
    words.test(prompt),
  );
/** Nobody begins with singles. */
const LEAST_FIRST_REPS = 3;

/** Whoever is tired throws a bar badly, so a lift that needs skill is done a few times. */
const NEEDS_SKILL = /^(?!KETTLEBELL|DUMBBELL).*(?:SNATCH|CLEAN|JERK)$/;
const SKILLED_REPS = 3;
/** What makes strong for a throw is as heavy. */
const FOR_THROWS = /^(?:BARBELL|FRONT|OVERHEAD)\.SQUAT$/;
const THROWS = /\b(?:snatch|clean|jerk)(?:e?s)?\b(?! (?:eating|diet))/i;

export function withRepsEach(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
  { isBeginner, isAsked, isHeavy = false }: { isBeginner: boolean; isAsked?: boolean; isHeavy?: boolean },
): WorkoutDataEntry {
  const [, ofSets, each, ofAll] = REPS_EACH.exec(wordsToDigits(prompt)) ?? [];
  const isSkilled = !entry.exerciseGroupType && NEEDS_SKILL.test(entry.exerciseCode ?? '');
  const isForThrows = FOR_THROWS.test(entry.exerciseCode ?? '') && THROWS.test(prompt);
  const told = Number(ofSets ?? each ?? ofAll) || FEW_REPS.findIndex((words) => words.test(prompt)) + 1;
  const asked =
    told || (isSkilled ? SKILLED_REPS : isForThrows ? FEW + 1 : isHeavy && !SCHEME.test(prompt) ? HEAVY : 0);
  const isLow = !asked && LOW_REPS.test(prompt);
  // "Heavy triples, squat and bench" are for these, and what comes behind them is done as usual.
  const isBeside =
    isAsked === false && (entry.exerciseOrder ?? 0) > 0 && FEW_REPS.some((words) => words.test(prompt));
  if ((!asked && !isLow) || isBeside) return entry; // not even a copy, by which a change is known
  const reps = isBeginner ? Math.max(LEAST_FIRST_REPS, asked) : asked;
  const exerciseData = (entry.exerciseData ?? []).map((set) => {
    const planned = Number(findMeasurement(set, 'REPS')?.measurementPlaceholder);
    if (set.setType === 'warmup' || set.setCompleted || !(planned > 0)) return set;
    // Singles of what needs skill stay single.
    if (!told && isSkilled && planned < asked) return set;
    if (isLow) return findMeasurement(set, 'WEIGHT') ? withReps(set, toLow(planned), system, true) : set;
    if (isHeavy && reps === HEAVY && planned <= HEAVY) return set;
    // Nobody curls so heavy.
    const isForSmall = reps <= HEAVY && planned >= SMALL_REPS;
    return (reps > FEW && !isForSmall) || planned <= HEAVY || isSkilled || isAsked
      ? withReps(set, reps, system, true)
      : set;
  });
  return { ...entry, exerciseData };
}

const RAMP =
  /\b(?:work(?:ing)?|build(?:ing)?) up to (?:an? |my )?(?:heavy |top |max )*(single|double|triple|set|[1-5](?!\d))/i;
/** "PR attempt on bench today" */
const IS_TEST =
  /\b(?:pr|pb|1rm|max)(?: (?:attempt|test|day)| today)\b(?! next)|\bmax(?:ing)? out\b|\btest(?:ing)? my (?:max|1rm)\b/i;
const NAMED_REPS: Readonly<Record<string, number>> = { single: 1, double: 2, triple: 3 };
const FIRST_SHARE = 0.8;
/** More of them tire whoever has the heaviest still to come. */
const MOST_STEPS = 4;

/** "Working up to a heavy triple" is one heavy set, and those before lead up to it. */
export function withRamp(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const working = sets.filter(({ setType }) => setType !== 'warmup').slice(-MOST_STEPS);
  const [isMeant, named = ''] = RAMP.exec(prompt) ?? (IS_TEST.test(prompt) ? ['test', 'single'] : []);
  const reps = NAMED_REPS[named.toLowerCase()] ?? Number(named);
  const last = working.at(-1) ?? {};
  const top = reps > 0 ? withReps(last, reps, system, true) : last;
  const topKg = Number(findMeasurement(top, 'WEIGHT')?.measurementPlaceholder);
  if (!isMeant || (entry.exerciseOrder ?? 0) > 0 || working.length < 3 || !(topKg > 0)) return entry;
  const step = stepOf(topKg, system);
  const loadAt = (place: number) =>
    topKg * (FIRST_SHARE + ((1 - FIRST_SHARE) * place) / (working.length - 1));
  const steps = working.map((set, place) => {
    const loaded = withTarget(set, 'WEIGHT', Math.round(loadAt(place) / step) * step);
    return reps > 0 ? withTarget(loaded, 'REPS', reps) : loaded;
  });
  const warmups = sets.filter(
    (set) =>
      set.setType === 'warmup' &&
      Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder) < FIRST_SHARE * topKg,
  );
  return { ...entry, exerciseData: numberSets([...warmups, ...steps]) };
}

const BACK_OFF = /\bback[- ]?offs?\b(?= *(?:$|[,.;]|(?:sets?|work|volume|and|after|at)\b))/i;
const BACK_OFF_SETS = 2;
const [LESS_SHARE, MORE_REPS] = [0.85, 3];

/** After the heavy sets of the first lift come two with less weight. */
export function withBackOff(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
): WorkoutDataEntry {
  const repsOf = (set: ExerciseSet) => Number(findMeasurement(set, 'REPS')?.measurementPlaceholder);
  const sets = entry.exerciseData ?? [];
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  const [first = 0, ...others] = working.map(repsOf);
  const isFirst = (entry.exerciseOrder ?? 0) === 0 && working.length > BACK_OFF_SETS;
  if (!isFirst || !BACK_OFF.test(prompt) || first > HEAVY || others.some((reps) => reps !== first))
    return entry;
  const loadOf = (set: ExerciseSet | undefined) =>
    Number(findMeasurement(set ?? {}, 'WEIGHT')?.measurementPlaceholder) || 0;
  const topKg = loadOf(working.at(-1));
  // The heaviest set is the last of those that lead up to it, and stays.
  const isRamp = loadOf(working[0]) < topKg;
  const heavy = isRamp ? working.slice(1) : working.slice(0, -BACK_OFF_SETS);
  const step = stepOf(topKg, system);
  const lighter = working.slice(-BACK_OFF_SETS).map((set) => {
    const loaded =
      topKg > 0 ? withTarget(set, 'WEIGHT', Math.floor((LESS_SHARE * topKg) / step) * step) : set;
    return withTarget(loaded, 'REPS', first + MORE_REPS);
  });
  const warmups = sets.filter(({ setType }) => setType === 'warmup');
  return { ...entry, exerciseData: numberSets([...warmups, ...heavy, ...lighter]) };
}

const DROP_SETS = /(?<!\b(?:no|not|without|never|any|hate) )\bdrop[- ]?sets?\b/i;

/** After the last set the weight falls, and the muscle goes on at once. Nobody hurries under the great lifts. */
export function withDropSet(
  entry: WorkoutDataEntry,
  prompt: string,
  system: MeasurementSystem,
  exercises: readonly Exercise[],
): WorkoutDataEntry {
  const last = entry.exerciseData?.at(-1);
  const loadKg = last && readNumber(findMeasurement(last, 'WEIGHT')?.measurementPlaceholder);
  const tags = exercises.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode)?.exerciseTags ?? [];
  const isQuick = tags.includes('ISOLATION') || !tags.includes('PLATE_LOADED');
  const isCounted = last && !last.setCompleted && last.setType !== 'dropset' && findMeasurement(last, 'REPS');
  if (!DROP_SETS.test(prompt) || !isCounted || !loadKg || !isQuick) return entry;
  const dropped = withDerivedLoads(
    [last, { ...last, setType: 'dropset' }],
    loadKg,
    { incrementKg: stepOf(loadKg, system) },
    [],
  );
  return { ...entry, exerciseData: numberSets([...(entry.exerciseData ?? []).slice(0, -1), ...dropped]) };
}
