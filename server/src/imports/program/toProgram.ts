import type {
  CanonicalProgram,
  ImportedDay,
  ImportedWeek,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import { readStep, withChangedWeights, withTopSetShares } from '../lines/changeWeights.ts';
import { isOneWay, type StepUnit } from '../lines/measures.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import type { Block, Day } from './Block.ts';
import { addEntry } from './planEntries.ts';
import { withStepsEachTime } from './growingWeights.ts';
import { readGroupHeader, WEEKDAY, WEEKDAY_NAMES } from '../lines/planHeaders.ts';
import { readMaxes } from '../lines/weightLists.ts';
import type { Reading } from '../sets/Reading.ts';
import type { WorkOfEach } from '../lines/workOfEach.ts';

const MOST_WEEKS = 52;
const REPEATED = /\b(?:repeat(?:ed)?|repite|repetir|repetid[oa])\b/i;
/** What couldn't be read is no title. */
const ASKS_FOR_WORK = /\dx\d|\d\s*(?:reps?|cals?|kgs?|lbs?)\b/i;
const GREETING =
  /^(?:dear|estimad[oa]|aqu[ií]\s+(?:va|tienes|est[aá])|te\s+(?:mando|paso|dejo|env[ií]o)|hey|hi(?:ya)?|hello|alright|no\s+(?:problem|worries)|hola|buen(?:os|as)|yo|ok|okay|so|sure|thanks|thx|here|this is|i|as promised|good luck|(?:good\s+)?(?:morning|afternoon|evening)(?=[!,]|\s+\w+[!,]))\b/i;

/** "Tom, your session for tonight" and "For Thursday please do" */
const MESSAGE = /^[^,\d]{2,20},\s.*\b(?:today|tonight|tomorrow|your|here['’]?s)\b|\bplease\s+(?:do|find)\b/i;

/** "Add a little each week" */
const REQUEST =
  /^(?:haz|take|add|increase|raise|repeat|alternat\w*|rotate|rest|train|sube|suma|a[nñ]ade|aumenta|repite|altern\w*|descansa|entrena)\s.*\s/i;

const ONLY_LENGTH = /^\d{1,2}\s+(?:weeks|semanas)(?:\s+(?:in|en)\s+total)?\W*$/i;

/** What stands above a part of the text, and not above the plan. */
const HEADING =
  /^(?:(?:weekly|training)\s+)?(?:schedule|overview|progression|tips|notes|how\s+it\s+works|how\s+to\s+.*|instructions|equipment|the\s+(?:plan|workouts?)|horario|progresi[oó]n|consejos|notas|material|instrucciones)\W*$|\s(?:is|are|es|son)\W*$|^(?:name|client|athlete|coach|block|nombre|cliente|atleta|bloque)(?:\s+name)?:/i;

/** What every session begins or ends with. */
export interface SharedWork {
  entries: readonly Entry[];
  isFirst: boolean;
  of?: WorkOfEach['of'];
}

/** "Your session for tomorrow:" */
const ANNOUNCED = /^(?:\S+\s+){0,5}\S+:$/;

interface Parts {
  blocks: Block[];
  intro: string[];
  about: string[];
  ofEach: readonly SharedWork[];
  length: { low: number; high: number } | undefined;
  reading: Reading;
  /** What the plan says on its own is in its language. */
  isSpanish: boolean;
}

/** The weeks and days of a plan that has been read to its end. */
export function toProgram({
  blocks,
  intro,
  about,
  ofEach,
  length,
  reading,
  isSpanish,
}: Parts): CanonicalProgram {
  for (const block of blocks) if (block.days.length === 0 && block.otherwise) block.days = block.otherwise;
  const [first] = blocks;
  const [opening, next] = first?.days ?? [];
  // "Push Pull Legs" above the days looks like a day itself.
  const isTitle =
    opening &&
    next &&
    opening.entries.length === 0 &&
    opening.type === 'Workout' &&
    !opening.weekday &&
    !opening.isNumbered;
  if (isTitle) {
    intro.push(opening.title);
    // Easier weeks are copies, and begin with it, too.
    for (const { days } of blocks)
      if (days[0]?.title === opening.title && days[0].entries.length === 0) days.shift();
  }
  // A whole workout above the only day that is named is a day itself.
  const isOwnDay = (opening?.entries.filter(isLifted).length ?? 0) > 2 && first?.days.length === 2;
  const shared = opening?.isUnannounced && next && !isOwnDay ? first?.days.shift() : undefined;
  // What stands above the first day, such as a warm-up, belongs to all.
  if (shared) for (const day of first?.days ?? []) addShared(day.entries, structuredClone(shared.entries));
  for (const { days } of shared ? blocks.slice(1) : []) {
    // Easier weeks are copies, and have it once more.
    const again = days[0]?.isUnannounced && days.length > 1 ? days.shift() : undefined;
    if (again) for (const day of days) addShared(day.entries, structuredClone(again.entries));
  }
  for (const work of ofEach)
    for (const day of blocks.flatMap(({ days }) => days)) addWorkOfEach(day, work, isSpanish);
  const title = intro.find(
    (line) =>
      !GREETING.test(line) &&
      !line.endsWith('?') &&
      !REQUEST.test(line) &&
      !MESSAGE.test(line) &&
      !ONLY_LENGTH.test(line) &&
      !HEADING.test(line) &&
      /\p{L}{2}/u.test(line.replaceAll(NOT_IN_TITLE, '')) &&
      !isHeaderAlone(line) &&
      readMaxes(line, reading).length === 0 &&
      !ASKS_FOR_WORK.test(line.replaceAll(/\([^)]*\)/g, '')) &&
      line.split(' ').length <= 8,
  );
  const name = title
    ?.replaceAll(NOT_IN_TITLE, '')
    .trim()
    .replace(/^["“”«]+\s*([^"“”«»]*)["“”»]*$/, '$1');
  // "No rest" behind the rounds is said nowhere else.
  const isWhole = !/(?:rounds|rondas|vueltas)\W+\p{L}/iu.test(title ?? '');
  const description = [...new Set([...intro, ...about])]
    .filter((line) => line !== title || !isWhole)
    .map(withoutGreeting)
    .filter(Boolean)
    .join('\n');

  // "Three-week wave, repeat twice (6 weeks)"
  const count = blocks.at(-1)?.to ?? 0;
  const isRepeated = [...intro, ...about].some((line) => REPEATED.test(line));
  if (isRepeated && length && blocks.length > 1 && length.low > count && length.low % count === 0) {
    const once = [...blocks];
    for (let from = count; from < Math.min(length.low, MOST_WEEKS); from += count)
      blocks.push(...once.map((block) => ({ ...block, from: block.from + from, to: block.to + from })));
  }

  const isOneWeek = blocks.length === 1 && first?.from === 1 && first.to === 1;
  if (isOneWeek && length) first.to = reading.pick(length.low, length.high);
  const firstWeeks = findFirstWeeks(blocks);
  const written = blocks
    .flatMap((block) =>
      Array.from({ length: Math.min(MOST_WEEKS, block.to - block.from + 1) }, (_none, index) => ({
        block,
        weekNumber: block.from + index,
      })),
    )
    .slice(0, MOST_WEEKS)
    .map(({ block, weekNumber }) => toWeek(block, weekNumber, { ...reading, isSpanish }, firstWeeks));
  const programWeeks = withStepsEachTime(written, reading.weightUnit);
  return {
    programTitle: capitalize(name ?? ''),
    programDescription: description || null,
    programSlug: null,
    author: null,
    className: null,
    totalWeeks: programWeeks.length,
    totalDays: programWeeks.flatMap((week) => week.workoutProgramDays ?? []).length,
    programWeeks,
  };
}

/** "3 rounds", but not "Circuit at home, 4 rounds" */
function isHeaderAlone(line: string): boolean {
  const header = readGroupHeader(line.replace(NOT_IN_TITLE, ''));
  return header !== undefined && !(header.type === 'CIRCUIT' && /^\p{L}/u.test(line) && header.rest);
}

/** "(max 100 kg)", "(Mon/Thu)" and ", 4 rounds, no rest" */
const NOT_IN_TITLE = new RegExp(
  String.raw`\s*\((?=[^)]*(?:\d|${WEEKDAY}))[^)]*\)|[\s,:-]*(?:x\s*\d{1,2}\W*|\d{1,2}\s*(?:rounds|rondas|vueltas)(?!\p{L}).*)$|[\s:.]+$`,
  'giu',
);

function addWorkOfEach(day: Day, { entries, isFirst, of }: SharedWork, isSpanish: boolean) {
  const isMeant = day.entries.some(({ exerciseName }) => !of || MOVED[of].test(exerciseName ?? ''));
  if (!isMeant) return;
  const name = isSpanish ? 'Calentamiento' : 'Warm-up';
  const group = {
    exerciseGroupId: name.toLowerCase(),
    exerciseGroupName: name,
    exerciseGroupType: 'WARMUP' as const,
  };
  const work = structuredClone(entries).map((entry) => (isFirst ? { ...entry, ...group } : entry));
  const all = isFirst ? [...work, ...day.entries] : [...day.entries, ...work];
  day.entries = [];
  for (const entry of all) addEntry(day.entries, entry);
}

const MOVED = { run: /\b(?:run|running|jog|jogging)\b/i, ride: /\b(?:bike|cycling|ride)\b/i };

/** Of "Dear Ann, do these twice a day" the greeting alone is nothing to keep. */
function withoutGreeting(line: string): string {
  const parts = line.split(/(?<=[,!.])\s+/);
  const start = parts.findIndex((part) => !GREETING.test(part) || /\dx\d/i.test(part));
  if (start <= 0) return start < 0 ? '' : line;
  const rest = parts.slice(start).join(' ');
  return ANNOUNCED.test(rest) ? '' : capitalize(rest);
}

/** "Squat (1RM 150)" above the weeks of the squat says more of it, and is no further exercise. */
function addShared(entries: Entry[], shared: readonly Entry[]) {
  const further = shared.filter((entry) => {
    const isNamed = entry.exerciseData?.every((set) => !set.setMeasurements?.length);
    const same = isNamed && entries.find(({ exerciseName }) => exerciseName === entry.exerciseName);
    if (!same) return true;
    same.trainingMaxKg ??= entry.trainingMaxKg ?? null;
    same.exerciseNotes ??= entry.exerciseNotes ?? null;
    return false;
  });
  entries.unshift(...further);
}

/** Where an exercise stands with the same sets in each week, its weights grow from the first of them. */
function findFirstWeeks(blocks: readonly Block[]): ReadonlyMap<string, number> {
  const found = new Map<string, { from: number; sets: string; isSame: boolean }>();
  for (const { from, days, otherwise } of blocks) {
    if (otherwise) continue;
    const byName = Map.groupBy(
      days.flatMap(({ entries }) => entries),
      nameOf,
    );
    for (const [name, entries] of byName) {
      const sets = [...new Set(entries.map(toFirstSets))].toSorted().join('\n');
      const first = found.get(name);
      if (first) first.isSame &&= first.sets === sets;
      else found.set(name, { from, sets, isSame: true });
    }
  }
  return new Map([...found].flatMap(([name, { from, isSame }]) => (isSame ? [[name, from] as const] : [])));
}

/** Weights may grow while the repetitions of each week are told: "8, 6, 5 (add 5 kg each week)". */
function toFirstSets({ exerciseData, exerciseNotes }: Entry): string {
  const { by } = readStep(exerciseNotes ?? '', 'KG') ?? {};
  const isHeavier = by && /^(?:KG|LB|%)$/.test(by.unit);
  const weights = (exerciseData ?? []).flatMap(({ setMeasurements }) =>
    (setMeasurements ?? []).flatMap((one) => (one.measurementCode === 'WEIGHT' ? one.measurementValue : [])),
  );
  return JSON.stringify(isHeavier && weights.length > 0 ? weights : exerciseData);
}

/** The long run isn't the one with intervals. */
const nameOf = ({ exerciseName, exerciseNotes }: Entry): string =>
  `${exerciseName} ${exerciseNotes ?? ''}`.toLowerCase();

const toWeek = (
  { title, notes, days, from, since = from, paused = [], otherwise }: Block,
  weekNumber: number,
  { weightUnit, isSpanish }: Reading & { isSpanish: boolean },
  firstWeeks: ReadonlyMap<string, number>,
): ImportedWeek => ({
  weekNumber,
  weekTitle: capitalize(title.replace(/\.$/, '')) || null,
  weekContent: notes || null,
  workoutProgramDays: withRestDays(days, isSpanish).map((day, index) => {
    const entries = day.entries.map((entry) =>
      withTopSetShares(
        withSteps(
          entry,
          weekNumber - (otherwise ? since : (firstWeeks.get(nameOf(entry)) ?? since)),
          paused,
          weightUnit,
        ),
        isSpanish,
      ),
    );
    return toDay({ ...day, entries }, weekNumber, index + 1);
  }),
});

/** "Squat 5x5 60 kg, +2.5 kg each week", so many weeks later. */
function withSteps(
  entry: Entry,
  weeksSince: number,
  paused: readonly StepUnit[],
  weightUnit: Reading['weightUnit'],
): Entry {
  const step = readStep(entry.exerciseNotes ?? '', weightUnit);
  const weeks = weeksSince - paused.filter((unit) => unit === step?.by.unit).length;
  if (!step?.isWeekly || weeks === 0) return entry;
  if (step.by.unit === '%' && isOneWay(entry))
    return withChangedWeights(entry, { isDeload: false, way: 1 + (step.by.amount * weeks) / 100 });
  return withChangedWeights(entry, {
    isDeload: false,
    by: { ...step.by, amount: step.by.amount * Math.floor(weeks / step.weeks) },
  });
}

const isLifted = ({ exerciseData, exerciseGroupType }: Entry) =>
  exerciseGroupType !== 'WARMUP' && (exerciseData?.length ?? 0) > 1;

const countsReps = ({ exerciseData }: Entry) =>
  exerciseData?.some((set) => set.setMeasurements?.some((one) => one.measurementCode === 'REPS')) ?? false;

const REST_DAY: Day = { title: 'Rest', type: 'Rest', notes: [], entries: [] };

/** Who names weekdays also says when to rest. Days without one take the next that is free. */
function withRestDays(days: readonly Day[], isSpanish: boolean): readonly Day[] {
  if (!days.some(({ weekday }) => weekday)) return days;
  const week = WEEKDAY_NAMES.map((_name, index) => days.filter(({ weekday }) => weekday === index + 1));
  let last = -1;
  for (const day of days) {
    const free = week.findIndex((planned, index) => index > last && planned.length === 0);
    last = day.weekday ? day.weekday - 1 : free === -1 ? week.length - 1 : free;
    if (!day.weekday) week[last]?.push(day);
  }
  return week.flatMap((planned) =>
    planned.length > 0 ? planned : [{ ...REST_DAY, title: isSpanish ? 'Descanso' : 'Rest' }],
  );
}

const toDay = ({ title, type, notes, entries }: Day, weekNumber: number, dayNumber: number): ImportedDay => ({
  weekNumber,
  dayNumber,
  workoutTitle: capitalize(title) || `Day ${dayNumber}`,
  workoutDescription: notes.join('\n') || null,
  // On a "recovery day" people may well lift.
  programDayType: type === 'ActiveRecovery' && entries.some(countsReps) ? 'Workout' : type,
  workoutData: structuredClone(putWarmUpFirst(entries)).map((entry, index) => ({
    ...entry,
    exerciseOrder: index + 1,
  })),
});

/** Below all exercises "Warm-up: 5 min bike" is still done before them. */
function putWarmUpFirst(entries: readonly Entry[]): readonly Entry[] {
  const end = entries.findLastIndex(({ exerciseGroupType: type }) => type !== 'COOLDOWN') + 1;
  const start = entries.slice(0, end).findLastIndex(({ exerciseGroupType: type }) => type !== 'WARMUP') + 1;
  return [...entries.slice(start, end), ...entries.slice(0, start), ...entries.slice(end)];
}

/** "PUSH" and "push" as "Push", and "BBB" as it is. */
function capitalize(text: string): string {
  const calm = /\p{Ll}/u.test(text)
    ? text
    : text.replaceAll(/(?<= )[YEO](?= )|\p{Lu}{2,}/gu, (word) =>
        /[AEIOUYÁÉÍÓÚ]/.test(word) && !/^R(?:IR|PE)$/.test(word) ? word.toLowerCase() : word,
      );
  return calm.slice(0, 1).toUpperCase() + calm.slice(1);
}
