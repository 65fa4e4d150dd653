import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { splitWords } from '@corvanta/shared/src/exercises/search/normalizeName';
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/search/searchWords';
import {
  COMPOUNDS,
  MAIN_LIFTS,
  MAIN_NAMES,
  readWeightChange,
  withChangedWeights,
} from '../lines/changeWeights.ts';
import { type AimsOfAll, IS_BODYWEIGHT } from '../lines/aimsOfAll.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import { toEnglishExercise } from '../sets/spanishExercises.ts';
import { NUMBER, toCount } from '../lines/numbersInWords.ts';
import { readDayHeader, WEEKDAY } from '../lines/planHeaders.ts';
import { partChange } from '../lines/saysOnlyChange.ts';
import { OF_EACH_DAY } from '../lines/weekWords.ts';
import type { Day } from './Block.ts';
import type { TrainingMax } from '../lines/weightLists.ts';

const MOST_SETS = 20;

/** "Squat 1x5" and further down "Squat 3x8" are one exercise with four sets: no day of a program has it twice. */
export function addEntry(entries: Day['entries'], entry: Day['entries'][number]) {
  const nameOf = (one: Entry) => one.exerciseName?.toLowerCase() ?? '';
  const isRun = (one: Entry) => one.exerciseGroupType !== 'CIRCUIT' && RUN.test(nameOf(one));
  const same = entries.find((one) => nameOf(one) === nameOf(entry) || (isRun(one) && isRun(entry)));
  // Beside "clean", "clean + jerk" is an exercise of its own.
  if (same && isCleanAndJerk(same) !== isCleanAndJerk(entry)) {
    (isCleanAndJerk(same) ? same : entry).exerciseName = 'Clean and jerk';
    addEntry(entries, entry);
    return;
  }
  if (!same?.exerciseData || same.exerciseData.length >= MOST_SETS) {
    entries.push(entry);
    return;
  }
  const further = (entry.exerciseData ?? []).filter((set) => !isEmpty(set));
  if (same.exerciseGroupType === 'WARMUP' && entry.exerciseGroupType !== 'WARMUP') {
    // Who runs to warm up, and again in the circuit, has it there.
    const before = same.exerciseData.map((set): ImportedSet => ({ ...set, setType: 'warmup' }));
    entries.splice(entries.indexOf(same), 1);
    entries.push({
      ...entry,
      exerciseData: numbered([...before, ...further]),
      exerciseNotes: joinNotes(same.exerciseNotes, entry.exerciseNotes),
      writtenAs: joinWritten(same.writtenAs, entry.writtenAs),
    });
    return;
  }
  const known = further.length > 0 && same.exerciseData.every(isEmpty) ? [] : same.exerciseData;
  same.exerciseData = numbered([...known, ...further]);
  same.exerciseTempo ??= entry.exerciseTempo ?? null;
  addWords(same, entry);
}

const RUN = /^(?:run(?:ning)?|jog(?:ging)?)$/;
const isCleanAndJerk = ({ exerciseName, exerciseNotes }: Entry) =>
  /^(?:power |squat )?clean$/i.test(exerciseName ?? '') &&
  /\+\s*(?:\p{L}+\s)*jerk/iu.test(exerciseNotes ?? '');

/** "Squats" are a "barbell squat". */
export const sharesName = (name: string, written: string) => {
  const words = splitWords(normalizeExerciseNameCanonical(name));
  return splitWords(normalizeExerciseNameCanonical(toEnglishExercise(written) ?? written)).some(
    (word) => !/^(?:barbell|dumbbell|cable|machine)$/.test(word) && words.includes(word),
  );
};

/** Gives exercises what is said of all, unless they tell their own. */
export const takeAims = (days: readonly Day[], told: AimsOfAll) => {
  for (const entry of days.flatMap(({ entries }) => entries)) takeAim(entry, told);
};

function takeAim(entry: Entry, { weight, reps }: AimsOfAll) {
  const sets = entry.exerciseData ?? [];
  if (reps) {
    for (const one of sets.flatMap(({ setMeasurements }) => setMeasurements ?? []))
      if (one.measurementCode === 'REPS') one.measurementValue ??= /-/.test(reps) ? reps : Number(reps);
  }
  const name = entry.exerciseName ?? '';
  const isLifted =
    (sets.some(countsReps) || /carry/i.test(name)) &&
    !IS_BODYWEIGHT.test(name) &&
    !/^(?:warm|calent)/i.test(entry.exerciseGroupName ?? '');
  const hasLoad = sets.some(({ setMeasurements }) =>
    setMeasurements?.some(({ measurementCode }) => measurementCode === 'WEIGHT'),
  );
  if (weight && isLifted && !hasLoad) setWeight(entry, weight);
}

export function setWeight(entry: Entry, { amount, unit }: Pick<TrainingMax, 'amount' | 'unit'>) {
  const weight = { measurementCode: 'WEIGHT', preferredUnit: unit, measurementValue: amount };
  entry.exerciseData = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: [weight, ...(set.setMeasurements ?? [])],
  }));
  entry.measurementTemplate = [{ ...weight, measurementValue: null }, ...(entry.measurementTemplate ?? [])];
}

/** Gives it to all sets of repetitions, unless one of them has its own. */
export function setEffort(entry: Entry, rpe: number) {
  const sets = entry.exerciseData ?? [];
  const isKnown = sets.some(({ setMeasurements }) =>
    setMeasurements?.some(({ measurementCode }) => measurementCode === 'RPE'),
  );
  if (isKnown) return;
  const effort = { measurementCode: 'RPE', preferredUnit: null, measurementValue: rpe };
  entry.exerciseData = sets.map((set) =>
    countsReps(set) && !set.setType
      ? { ...set, setMeasurements: [...(set.setMeasurements ?? []), effort] }
      : set,
  );
  entry.measurementTemplate = toTemplate(entry.exerciseData);
}

export function dropEffort(entry: Entry) {
  entry.exerciseData = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).filter(({ measurementCode }) => measurementCode !== 'RPE'),
  }));
  entry.measurementTemplate = toTemplate(entry.exerciseData);
}

/** The days with one open set of each lift that is told as a share of its maximum, or of all where none is. */
export function toTests(days: readonly Day[]): Day[] {
  const isShare = ({ exerciseData }: Entry) =>
    exerciseData?.some((set) =>
      set.setMeasurements?.some((one) => String(one.measurementValue).endsWith('%')),
    );
  const hasShares = days.some(({ entries }) => entries.some(isShare));
  return days.flatMap((day) => {
    const entries = day.entries
      .filter((entry) => !hasShares || isShare(entry))
      .map((entry) => ({
        ...structuredClone(entry),
        measurementTemplate: [],
        exerciseData: [{ setNumber: 1, setMeasurements: [] }],
      }));
    return entries.length > 0 ? { ...day, notes: [], entries } : [];
  });
}

/** What the first set measures, without its values. */
export const toTemplate = ([set]: readonly ImportedSet[]) =>
  (set?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null }));

/** "Bench" and "barbell bench press" are both one, and a "front squat" is no "squat". */
export const isCalled = (name: string, called: string) => {
  const wanted = called.replace(/^\s*(?:strict\s+|military\s+)?press\s*$/i, 'overhead press');
  const [words, known] = [name, toEnglishExercise(wanted) ?? wanted].map((one) =>
    splitWords(normalizeExerciseNameCanonical(one)).filter((word) => !/^(?:barbell|back|press)$/.test(word)),
  );
  return words?.join(' ') === known?.join(' ');
};

/** Whether "the big lifts" and "all compounds" mean this one. Undefined for other names. */
export function isMainLift(name: string, called: string): boolean | undefined {
  if (!MAIN_LIFTS.test(called)) return undefined;
  return /compound|compuest|b[aá]sic/i.test(called)
    ? COMPOUNDS.test(name)
    : MAIN_NAMES.some((main) => isCalled(name, main));
}

export const joinNotes = (...notes: readonly (string | null | undefined)[]) =>
  [...new Set(notes.filter(Boolean))].join('. ') || null;

/** All lines that an exercise is written in: of one that nobody knows, they are what is kept. */
const joinWritten = (...lines: readonly (string | null | undefined)[]) =>
  [...new Set(lines.filter(Boolean))].join(', ') || null;

/** Keeps what is said further of an exercise. */
export function addWords(
  entry: Entry,
  { exerciseNotes, writtenAs }: Pick<Entry, 'exerciseNotes' | 'writtenAs'>,
) {
  entry.exerciseNotes = joinNotes(entry.exerciseNotes, exerciseNotes);
  entry.writtenAs = joinWritten(entry.writtenAs, writtenAs);
}

export const numbered = (sets: readonly ImportedSet[]): ImportedSet[] =>
  sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
export const isWarmUp = ({ setType }: ImportedSet) => setType === 'warmup';
export const isEmpty = ({ setMeasurements }: ImportedSet) => !setMeasurements?.length;
export const countsReps = ({ setMeasurements }: ImportedSet) =>
  setMeasurements?.some(({ measurementCode }) => measurementCode === 'REPS') ?? false;
export const isLoaded = ({ setMeasurements }: ImportedSet) =>
  setMeasurements?.some(
    ({ measurementCode, measurementValue }) =>
      measurementCode === 'WEIGHT' && !String(measurementValue).startsWith('-'),
  ) ?? false;

/** "Weeks 2-4: add 2.5 kg each week" goes on from the first of them to the last. */
export function withStep(days: Day[], said: string, isLong: boolean, isSpanish: boolean): Day[] {
  const step = isLong && EACH_WEEK.test(said) ? readWeightChange(said).by : undefined;
  if (!step || step.unit === '%') return days;
  const note = `+${step.amount} ${step.unit.toLowerCase()} ${isSpanish ? 'cada semana' : 'each week'}`;
  return days.map((day) => ({
    ...day,
    entries: day.entries.map((entry) =>
      entry.exerciseData?.some(isLoaded)
        ? { ...entry, exerciseNotes: joinNotes(entry.exerciseNotes, note) }
        : entry,
    ),
  }));
}

const EACH_WEEK = /\b(?:each|every|per|cada|por)\s+(?:week|semana)\b|\bweekly\b/i;

/** The days once more, with the weights that this says: "same, +5 kg" and "do 3 sets of everything and add 10 s to the plank". */
export const changeDays = (days: readonly Day[], said: string): Day[] =>
  said
    .split(/\s+(?:and|y)\s+(?=(?:add|a[nñ]ade|suma)\s)/i)
    .reduce<Day[]>((changed, part) => changeOnce(changed, part), [...days]);

function changeOnce(days: readonly Day[], said: string): Day[] {
  const parted = partChange(said);
  const isMeant = createMeantCheck(days);
  const isKnown = (name: string) =>
    days.some((day) => day.entries.some((_entry, index) => isMeant(name, day, index)));
  const named = parted.named.filter(({ name }) => isKnown(name));
  const change = readWeightChange(named.length > 0 ? parted.others : said);
  return structuredClone(days).map((day) => ({
    ...day,
    entries: day.entries.map((entry, index) => {
      const own = named.find(({ name }) => isMeant(name, day, index));
      return withChangedWeights(entry, own ? { ...change, ...readWeightChange(own.said) } : change);
    }),
  }));
}

const PLACES = new RegExp(
  String.raw`^(?:(?:the|los|las|el|la)\s+)?(?:(${NUMBER})\s+)?(first|main(?=\s+(?:exercise|lift|movement)$)|second|third|segund[oa]|tercer[oa]?|last|primer[oa]?s?|[uú]ltim[oa]s?)(?:\s+(${NUMBER}))?(?:\s+(?:exercises?|lifts?|movements?|ejercicios?))?$`,
  'i',
);

/** Which of so many exercises "the first two" and "the main lift" are. Undefined for names. */
export function readPlaces(written: string, count: number): { from: number; to: number } | undefined {
  const [all, before, place = '', behind] = PLACES.exec(written) ?? [];
  if (!all) return undefined;
  const wanted = toCount(before ?? behind) || 1;
  const further = /^s/i.test(place) ? 1 : /^t/i.test(place) ? 2 : 0;
  if (further) return { from: further, to: further + wanted };
  return /^(?:last|[uú])/i.test(place) ? { from: count - wanted, to: count } : { from: 0, to: wanted };
}

const OF_DAY = new RegExp(
  String.raw`(?<!\p{L})(?:days?|d[ií]as?|sessions?|sesi[oó]n|workouts?|entrenos?|${WEEKDAY}s?)(?!\p{L})`,
  'iu',
);
/** "Heavy day", "Tuesdays" and "day 2" */
function isDayCalled({ title, weekday }: Day, called: string): boolean {
  const { weekdays = [] } = readDayHeader(called) ?? {};
  const kind = called.replace(OF_DAY, '').trim().toLowerCase();
  return weekdays.length > 0
    ? weekdays.includes(weekday ?? 0)
    : title.toLowerCase() === called.toLowerCase() || ` ${title.toLowerCase()}`.includes(` ${kind}`);
}

const BETWEEN_NAMES = /\s*(?:,|&|\/|\s(?:and|y)\s)\s*/i;

/** Tells whether "the first exercise", "squats and rows" or "the big lifts" mean an exercise of a day. */
export function createMeantCheck(days: readonly Day[]) {
  const all = days.flatMap(({ entries }) => entries);
  const isMeant = (called: string, day: Day, index: number): boolean => {
    if (OF_DAY.test(called)) return isDayCalled(day, called);
    const { entries } = day;
    const places = readPlaces(called, entries.length);
    if (places) return index >= places.from && index < places.to;
    const name = entries[index]?.exerciseName ?? '';
    // Beside a bench press, an incline press isn't meant by "bench press".
    const isExact = all.some(({ exerciseName }) => isCalled(exerciseName ?? '', called));
    return isMainLift(name, called) ?? (isExact ? isCalled(name, called) : sharesName(name, called));
  };
  return (called: string, day: Day, index: number): boolean => {
    const name = called.replace(OF_EACH_DAY, '');
    return [name, ...name.split(BETWEEN_NAMES)].some((one) => one && isMeant(one, day, index));
  };
}

/** The exercise with a rest behind each set that has none. Nobody rests so within a run, but between several and behind a round with one. */
export function withRest(entry: Entry, seconds: number, isBehindRound = false): Entry {
  // "6x400 m"
  const areRepeats =
    new Set(entry.exerciseData?.map(({ setMeasurements }) => JSON.stringify(setMeasurements))).size === 1 &&
    (entry.exerciseData?.length ?? 0) > 1;
  const sets = (entry.exerciseData ?? []).map((set) => {
    const aims = set.setMeasurements ?? [];
    const hasRest = aims.some(
      ({ measurementCode: code, measurementValue: value }) =>
        // Ten seconds lead to the next exercise, and more to the next round.
        (code === 'REST' && !(isBehindRound && Number(value) < Math.min(seconds, SHORT_REST))) ||
        (code === 'DISTANCE' && !isBehindRound && !areRepeats),
    );
    if (hasRest) return set;
    const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds };
    return {
      ...set,
      setMeasurements: [...aims.filter(({ measurementCode: code }) => code !== 'REST'), rest],
    };
  });
  return { ...entry, measurementTemplate: toTemplate(sets), exerciseData: sets };
}

const SHORT_REST = 45;

/** Keeps its sets as those of a warm-up. */
export function endWarmUp(entry: Entry) {
  entry.exerciseData = (entry.exerciseData ?? []).map((set) => ({ ...set, setType: 'warmup' }));
  Object.assign(entry, { exerciseGroupId: null, exerciseGroupName: null, exerciseGroupType: null });
}

/** "Swim, 2000 m total" above its parts is no further one. */
export function dropTotal(entry: Entry) {
  const sets = entry.exerciseData ?? [];
  const [total = 0, ...parts] = sets.map(({ setMeasurements }) => {
    const way = setMeasurements?.find(({ measurementCode: code }) => code === 'DISTANCE');
    return Number(way?.measurementValue) * (way?.preferredUnit === 'M' ? 1 : 1000);
  });
  const isTold = /\btotal\b/i.test(entry.exerciseNotes ?? '');
  if (isTold && parts.length > 1 && parts.reduce((sum, part) => sum + part, 0) === total)
    entry.exerciseData = numbered(sets.slice(1));
}
