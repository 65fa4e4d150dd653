import { isDeepStrictEqual } from 'node:util';
import type { ExerciseGroupType } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import type { Target, WrittenSet } from '../values/WrittenSet.ts';

/** Exercises that are done in turn, or to warm up. */
export interface Group {
  type: ExerciseGroupType;
  name: string;
  rounds: number;
  /** "EMOM 12": the seconds from one start to the next, and of all. */
  clock?: { every: number; total?: number };
  /** "For 20 minutes": the seconds of all rounds. */
  lasts?: number;
  /** How many starts of the clock make a round. */
  turns: number;
  /** "40 s on" and "21-15-9": what each exercise is done for that says nothing else, one for each round. */
  aims: readonly Target[];
  /** "EMOM with a 16 kg bell" */
  load?: Target;
  /** Of exercises that count their own sets, "superset:" still takes the next two. */
  takes?: number;
  /** "Block 1" stands below "3 rounds", and so does "block 2". */
  isParted?: boolean;
  /** "A. EMOM 10" ends with B. */
  isNumbered?: boolean;
  /** "8 times each and then the next one" are no turns. */
  isOneByOne?: boolean;
  /** Seconds of rest behind each exercise, behind each round, and behind all of them. */
  between?: number | undefined;
  pause?: number | undefined;
  behind?: number | undefined;
}

/** An exercise with its sets, as a day has it. Without a name they are sets of an exercise that stands elsewhere. */
export interface Entry extends Pick<
  ImportedEntry,
  | 'isWeightPerSide'
  | 'exerciseTempo'
  | 'trainingMaxKg'
  | 'writtenAs'
  | 'alternateExerciseNames'
  | 'choiceOptions'
> {
  exerciseName: string;
  /** As the plan calls it. */
  called: string;
  /** "A1" */
  number: string;
  /** Of a circuit they are those of one round. */
  sets: WrittenSet[];
  /** It says how many sets there are. */
  isCounted: boolean;
  notes: string[];
  group?: Group;
  /** Its sets are those that each week tells, or that its day is called by. */
  isMain?: boolean;
  /** It is done before or behind what the session is for. */
  isFrame?: boolean;
  /** It is told in the day itself, and not for all days. */
  isOwn?: boolean;
  /** "Thursdays always start with 2 km easy", whatever is run then. */
  isAlways?: boolean;
  /** The weeks that told them last. */
  toldIn?: number;
  /** The week that told its weight last. */
  weighedIn?: number;
  /** Those that hold until another week says something else. */
  notesOfWeek?: readonly string[];
  /** The last of the weeks that it is for: "weeks 1-3" end with the third. */
  until?: number;
  /** How many of its sets come behind those that weeks tell: "then 1x10 @ 50%". */
  ending?: number;
  /** What is done behind them with the same exercise, whatever the weeks tell. */
  further?: { sets: readonly WrittenSet[]; until: number; isAsFirst: boolean };
  /** "Same sets as bench" */
  like?: string;
  /** "Every other day", or on the days between */
  turn?: 'first' | 'second';
}

const AIMS = /^(?:REPS|DURATION|DISTANCE|CALORIES)/;
const ORDER = ['WEIGHT', 'REPS', 'DURATION', 'DISTANCE', 'CALORIES', 'RPE', 'REST'];
const codeOf = (key: string) => key.split(':')[0] ?? '';

export const isAimed = ({ target, type }: WrittenSet): boolean =>
  type === 'failure' || Object.keys(target).some((key) => AIMS.test(key));
export const has = ({ target }: WrittenSet, code: string): boolean =>
  Object.keys(target).some((key) => codeOf(key) === code);
export const isMeasured = ({ target }: WrittenSet): boolean =>
  Object.keys(target).some((key) => /^D|^C/.test(key));
/** Nothing is told of how often it is done. */
export const isOpen = ({ sets, isCounted }: Entry): boolean => !isCounted && !sets.some(isAimed);

/** What a plan calls those that it names. */
export const listCalled = (entries: readonly Entry[]): string[] =>
  entries.flatMap(({ exerciseName, called }) => (exerciseName ? called : []));

/** "5 reps" takes the place of "8 reps", and the weight stays. */
export function mergeTargets(own: Target, told: Target): Target {
  const codes = Object.keys(told).map(codeOf);
  const isAnew = codes.some((code) => AIMS.test(code));
  const kept = Object.entries(own).filter(
    ([key]) => !codes.includes(codeOf(key)) && !(isAnew && AIMS.test(key)),
  );
  const all = [...kept, ...Object.entries(told)];
  return Object.fromEntries(
    all.toSorted(([one], [other]) => ORDER.indexOf(codeOf(one)) - ORDER.indexOf(codeOf(other))),
  );
}

const isWayOnly = (set: WrittenSet) => isMeasured(set) && !has(set, 'REPS');

/**
 * What a run repeats: the six of "2 km, 6x400 m, 2 km", or what one rests behind in "2 km, then 400s with 90 s jog
 * between, 1 km". Where nothing is done only once, it's all of them.
 */
export function listRepeats(sets: readonly WrittenSet[]): readonly WrittenSet[] {
  if (!sets.every(isMeasured)) return sets;
  const repeated = sets.filter((set, index) =>
    [sets[index - 1], sets[index + 1]].some((one) => isDeepStrictEqual(one?.target, set.target)),
  );
  const rested = sets.filter((set) => has(set, 'REST'));
  return [repeated, rested].find(({ length }) => length > 0) ?? sets;
}

const LEAST_RUN = { DURATION: 600, DISTANCE: 2 };
/** As long as a whole run is, in seconds or kilometres. */
const isLong = ({ target }: WrittenSet): boolean =>
  Number(target['DURATION']) >= LEAST_RUN.DURATION || Number(target['DISTANCE']) >= LEAST_RUN.DISTANCE;

/** Whether what is repeated comes between two others, which are done once. */
const isAround = ([start, end]: readonly WrittenSet[], told: readonly WrittenSet[]): boolean =>
  [start, end, ...told].every(
    (set) =>
      set &&
      isWayOnly(set) &&
      isDeepStrictEqual(set.target, set === start || set === end ? set.target : told[0]?.target),
  ) && !isDeepStrictEqual(start?.target, end?.target);

const LEAST_FARTHER = 4;
const toMetres = (set: WrittenSet | undefined): number =>
  Number(set?.target['DISTANCE'] ?? 0) * 1000 + Number(set?.target['DISTANCE:M'] ?? 0);

const aimOf = ({ target }: WrittenSet) => Object.keys(target).find((key) => AIMS.test(key));

/** The sets with what was told of them later: "3x8" and "60 kg", or "3x8" and "in week 2 do 4 sets of 6". */
export function mergeSets(
  own: readonly WrittenSet[],
  told: readonly WrittenSet[],
  isCounted: boolean,
): WrittenSet[] {
  const repeats = listRepeats(own);
  const [first] = told;
  const times = first && told.length === 1 && !isMeasured(first) ? first.target['REPS'] : undefined;
  // "Do 14 of them" is said of 10 x 100 m.
  const areRepeats = repeats.length > 1 || repeats.length < own.length;
  if (typeof times === 'number' && areRepeats && repeats.every(isWayOnly))
    return mergeSets(
      own,
      Array.from({ length: times }, () => ({ target: {} })),
      true,
    );
  // "Week 3: 30 min" takes the place of "10 min easy, 20 min tempo, 10 min easy".
  const areParts =
    repeats.length === own.length && own.some((set) => !isDeepStrictEqual(set.target, own[0]?.target));
  if (!isCounted && areParts && told.length === 1 && told.every(isLong)) return [...told];
  // "Week 4: 30 min" behind "2 x 15 min" is run in one go.
  const [whole, before] = [told, own].map((sets) =>
    sets.reduce((sum, { target }) => sum + Number(target['DURATION'] ?? 0), 0),
  );
  const isInOneGo = own.length > 1 && told.length === 1 && told.every(isLong) && Number(before) > 0;
  if (!isCounted && isInOneGo && Number(whole) >= Number(before)) return [...told];
  // "Week 4: 2k test" behind "8 x 500 m" is rowed once.
  const [far = 0, each = 0] = [first, own[0]].map(toMetres);
  if (!isCounted && own.length > 1 && told.length === 1 && each > 0 && far >= LEAST_FARTHER * each)
    return [...told];
  // "10 min jog", "weeks 1 and 2: 8x100 m", "5 min jog"
  const [start, end, ...further] = own;
  if (start && end && further.length === 0 && isCounted && told.length > own.length && isAround(own, told))
    return [start, ...told, end];
  // "Weeks 3 and 4: 8x400 m" leaves the easy kilometres around them.
  if (isCounted && repeats.length < own.length && told.every((set) => isDeepStrictEqual(set, first))) {
    const from = own.findIndex((set) => repeats.includes(set));
    const others = own.slice(from).filter((set) => !repeats.includes(set));
    return [...own.slice(0, from), ...mergeSets(repeats, told, true), ...others];
  }
  const count = isCounted ? told.length : Math.max(own.length, told.length);
  return Array.from({ length: count }, (_none, index): WrittenSet => {
    const [before, said] = [own, told].map((sets) => sets[Math.min(index, sets.length - 1)]);
    // "Next week 6 x 3" is said of 5 x 3 min.
    const isWay = before && said && isMeasured(before) && has(said, 'REPS') && !has(before, 'REPS');
    const now = isWay ? { target: {} } : said;
    const type = now?.type ?? (now && isAimed(now) ? undefined : before?.type);
    const target = mergeTargets(before?.target ?? {}, now?.target ?? {});
    // "Sunday goes up to 18 km" leaves it as slow as the 16 were, and "6 x 400 m" aren't as easy as 30 minutes.
    const isOther =
      now !== undefined &&
      before !== undefined &&
      isAimed(now) &&
      (aimOf(now) !== aimOf(before) || (isMeasured(before) && own.length < told.length));
    const words = now?.said ?? (isOther ? undefined : before?.said);
    return {
      target,
      ...(type && { type }),
      ...(words && { said: words }),
    };
  });
}

const EASY = /(?<!\p{L})(?:easy|light|de-?load|suave|ligero|descarga)(?!\p{L})/iu;

/** Tells more of an exercise. Who does a circuit more often does each of its exercises so. */
export function tellMore(entry: Entry, { sets, isCounted, notes, exerciseTempo }: Entry, isOfWeek = false) {
  if (entry.group && entry.group.rounds > 1 && isCounted && !sets.some(isAimed))
    entry.group.rounds = sets.length;
  else if (sets.length > 0) {
    entry.sets = mergeSets(entry.sets, sets, isCounted);
    entry.isCounted ||= isCounted;
  }
  // "Weeks 1-4 light, weeks 5-8 heavy"
  const isAnew = isOfWeek && notes.length > 0;
  // "Week 4: 3x3 easy" says nothing of week 5.
  const isOver = (note: string) =>
    entry.notesOfWeek?.includes(note) && (isAnew || (isOfWeek && sets.some(isAimed) && EASY.test(note)));
  const kept = entry.notes.filter((note) => !isOver(note));
  entry.notes = [...new Set([...kept, ...notes])];
  if (isAnew) entry.notesOfWeek = notes;
  entry.exerciseTempo ??= exerciseTempo ?? null;
}

/** Lets somebody rest behind each set that says nothing of it. Of "2 km, 6x400 m, 2 km" these are the six. */
export function restBehind(entry: Entry, seconds: number) {
  const sets = entry.sets.length > 0 ? entry.sets : [{ target: {} }];
  const repeats = listRepeats(sets);
  entry.sets = sets.map((set) =>
    has(set, 'REST') || !repeats.includes(set)
      ? set
      : { ...set, target: mergeTargets(set.target, { REST: seconds }) },
  );
}
