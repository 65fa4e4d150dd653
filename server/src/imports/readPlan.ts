import type {
  CanonicalProgram,
  ImportedDay,
  ImportedEntry,
  ImportedWeek,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { ExerciseGroupType, ProgramDayType } from '@corvanta/shared/src/workout/Workout';
import { type IsExercise, readExerciseLine, type Reading } from './exerciseLine.ts';
import { readDayHeader, readDayType, readGroupHeader, readLength, readWeekHeader } from './planHeaders.ts';

interface Day {
  title: string;
  type: ProgramDayType;
  /** From 1 for Monday. */
  weekday?: number;
  /** Nothing in the text begins this day. */
  isUnannounced?: boolean;
  notes: string[];
  entries: Omit<ImportedEntry, 'exerciseOrder'>[];
}

interface Block {
  from: number;
  to: number;
  title: string;
  notes: string;
  days: Day[];
}

interface Group {
  type: ExerciseGroupType;
  name: string;
  rounds: number;
}

const WEEKDAY_NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const MOST_WEEKS = 52;
const GREETING = /^(?:hey|hi|hello|yo|ok|okay|so|sure|thanks|thx|here|this is|i|as promised)\b/i;
const SAME = /^(?:the\s+)?(?:same(?:\s+as|\s+like)?|repeat|like)\s*(.*)$/i;

/** Reads a plan line by line, as people write them to each other. */
export function readPlan(text: string, reading: Reading, isExercise: IsExercise): CanonicalProgram {
  const blocks: Block[] = [];
  const intro: string[] = [];
  const about: string[] = [];
  let length: ReturnType<typeof readLength>;
  let group: Group | undefined;
  let days: Day[] = [];

  const currentBlock = () => {
    const last = blocks.at(-1) ?? { from: 1, to: 1, title: '', notes: '', days: [] };
    if (blocks.length === 0) blocks.push(last);
    return last;
  };
  const openDays = (weekdays: readonly number[], title: string) => {
    const places = weekdays.length > 0 ? weekdays : [undefined];
    days = places.map((weekday) => ({
      title: title || (weekday ? (WEEKDAY_NAMES[weekday - 1] ?? '') : ''),
      type: readDayType(title),
      ...(weekday && { weekday }),
      notes: [],
      entries: [],
    }));
    currentBlock().days.push(...days);
  };
  /** "Same as Monday" for a day that says nothing else. */
  const copyDay = (line: string): boolean => {
    const wanted = SAME.exec(line)?.[1];
    const model = wanted && findDay(currentBlock().days, wanted);
    if (!model || days.some(({ entries }) => entries.length > 0)) return false;
    for (const day of days) day.entries = structuredClone(model.entries);
    return true;
  };
  const addExercises = (line: string): boolean => {
    const ladder = /^([a-f])(\d)[.):]?\s+/i.exec(line);
    const superset: Group | undefined = ladder
      ? { type: 'SUPERSET', name: `Superset ${(ladder[1] ?? '').toUpperCase()}`, rounds: 1 }
      : group;
    const found = splitExercises(line.slice(ladder?.[0].length ?? 0)).map((part) =>
      readExerciseLine(part, reading, isExercise, superset?.rounds),
    );
    const entries = found.filter((entry) => entry !== undefined);
    if (entries.length === 0) return false;
    if (days.length === 0) {
      openDays([], '');
      for (const day of days) day.isUnannounced = true;
    }
    for (const day of days) {
      for (const entry of structuredClone(entries)) {
        addEntry(day.entries, { ...entry, ...(superset && toGroupFields(superset)) });
      }
    }
    return true;
  };

  for (const written of text.split(/\r?\n/)) {
    const line = cleanLine(written);
    if (!line) {
      group = undefined;
      continue;
    }
    const week = readWeekHeader(line);
    if (week) {
      const from = week.from ?? (blocks.at(-1)?.to ?? 0) + 1;
      const before = blocks.at(-1);
      const isSame = SAME.test(week.rest) && before;
      blocks.push({
        from,
        to: Math.max(from, week.to ?? from),
        title: isSame ? '' : week.rest,
        notes: isSame ? week.rest : '',
        days: isSame ? structuredClone(before.days) : [],
      });
      [days, group] = [[], undefined];
      continue;
    }
    const header = readDayHeader(line);
    if (header) {
      group = undefined;
      const [title, exercises] = splitTitle(header.rest);
      openDays(header.weekdays, (SAME.test(title) ? '' : title) || header.name);
      if (exercises) addExercises(exercises);
      else copyDay(title);
      continue;
    }
    if (copyDay(line)) continue;
    const opened = readGroupHeader(line);
    if (opened) {
      group = { ...opened, name: group?.name ?? opened.name };
      if (opened.rest) addExercises(opened.rest);
      continue;
    }
    if (addExercises(line)) continue;
    length ??= readLength(line);
    if (blocks.length === 0) intro.push(line);
    else if (days.length > 0 && !written.startsWith(' ') && !readLength(line)) days.at(-1)?.notes.push(line);
    else about.push(line);
  }
  return toProgram({ blocks, intro, about, length, reading });
}

const cleanLine = (line: string): string =>
  line
    .normalize('NFKC')
    .replace(/^\s*\[[^\]]*\]\s*[^:]{1,30}:\s*/, '') // who wrote it when, as chats export it
    .replaceAll(/(\d)\s*[×x*]\s*(?=\d|amrap|max|failure)/gi, '$1x')
    .replaceAll(/(?:\p{Extended_Pictographic}|\u{FE0F}|\u{200D}|[*_#`])+/gu, ' ')
    .replaceAll(/[–—−]/g, '-')
    .replace(/^[\s\-•·>]+/, '')
    .replace(/^\d{1,2}[.)]\s+/, '')
    .replaceAll(/\s+/g, ' ')
    .trim();

const HAS_SETS = /\dx(?:\d|amrap|max)|\d\s*(?:sets?|reps?|min|km|miles?)\b/i;

/** "bench 5x5, rest 90s, row 5x5" asks for two exercises. */
function splitExercises(line: string): string[] {
  const parts: string[] = [];
  for (const part of line.split(/\s*[,;](?!\d)\s*|\s+\+\s+/)) {
    if (parts.length > 0 && !HAS_SETS.test(part)) parts.push(`${parts.pop()}, ${part}`);
    else parts.push(part);
  }
  const [first = '', second] = parts;
  return second && !HAS_SETS.test(first) ? [line] : parts;
}

/** "Push: bench 5x5" is a day's title and its first exercise. */
function splitTitle(rest: string): [title: string, exercises: string] {
  if (!HAS_SETS.test(rest)) return [rest.replace(/[\s:]+$/, ''), ''];
  const colon = rest.indexOf(':');
  const hasTitle = colon > 0 && !HAS_SETS.test(rest.slice(0, colon));
  return hasTitle ? [rest.slice(0, colon).trim(), rest.slice(colon + 1).trim()] : ['', rest];
}

function findDay(days: readonly Day[], name: string): Day | undefined {
  const wanted = name.toLowerCase().trim();
  const number = Number(/^day\s*(\d)/.exec(wanted)?.[1]);
  return (
    days[number - 1] ??
    days.find(({ title }) => title.toLowerCase() === wanted) ??
    days.find(
      ({ weekday }) =>
        weekday && wanted.startsWith((WEEKDAY_NAMES[weekday - 1] ?? '').toLowerCase().slice(0, 3)),
    )
  );
}

/** "Squat 1x5" and below it "Squat 3x8" are one exercise with four sets. */
function addEntry(entries: Day['entries'], entry: Day['entries'][number]) {
  const last = entries.at(-1);
  const nameOf = (one: typeof last) => one?.exerciseName?.toLowerCase();
  if (!last?.exerciseData || nameOf(last) !== nameOf(entry)) {
    entries.push(entry);
    return;
  }
  last.exerciseData = [...last.exerciseData, ...(entry.exerciseData ?? [])].map((set, index) => ({
    ...set,
    setNumber: index + 1,
  }));
}

const toGroupFields = ({ type, name }: Group) => ({
  exerciseGroupId: name.toLowerCase(),
  exerciseGroupName: name,
  exerciseGroupType: type,
});

interface Parts {
  blocks: Block[];
  intro: string[];
  about: string[];
  length: ReturnType<typeof readLength>;
  reading: Reading;
}

function toProgram({ blocks, intro, about, length, reading }: Parts): CanonicalProgram {
  const [first] = blocks;
  const [opening, next] = first?.days ?? [];
  // "Push Pull Legs" above the days looks like a day itself.
  const isTitle =
    opening && next && opening.entries.length === 0 && opening.type === 'Workout' && !opening.weekday;
  if (isTitle) intro.push(first?.days.shift()?.title ?? '');
  const shared = opening?.isUnannounced && next ? first?.days.shift() : undefined;
  // What stands above the first day, such as a warm-up, belongs to all.
  if (shared) for (const day of first?.days ?? []) day.entries.unshift(...structuredClone(shared.entries));
  const title = intro.find((line) => !GREETING.test(line) && line.split(' ').length <= 8);
  const description = [...intro, ...about]
    .filter((line) => line !== title && !GREETING.test(line))
    .join('\n');

  const isOneWeek = blocks.length === 1 && first?.from === 1 && first.to === 1;
  if (isOneWeek && length) first.to = reading.pick(length.low, length.high);
  const programWeeks = blocks.flatMap((block) =>
    Array.from({ length: Math.min(MOST_WEEKS, block.to - block.from + 1) }, (_none, index) =>
      toWeek(block, block.from + index),
    ),
  );
  return {
    programTitle: capitalize(title?.replaceAll(/\([^)]*\)|[\s:.]+$/g, '').trim() ?? ''),
    programDescription: description || null,
    programSlug: null,
    author: null,
    className: null,
    totalWeeks: programWeeks.length,
    totalDays: programWeeks.flatMap((week) => week.workoutProgramDays ?? []).length,
    programWeeks,
  };
}

const toWeek = ({ title, notes, days }: Block, weekNumber: number): ImportedWeek => ({
  weekNumber,
  weekTitle: title || null,
  weekContent: notes || null,
  workoutProgramDays: withRestDays(days).map((day, index) => toDay(day, weekNumber, index + 1)),
});

const REST_DAY: Day = { title: 'Rest', type: 'Rest', notes: [], entries: [] };

/** Who names weekdays also says when to rest. */
function withRestDays(days: readonly Day[]): readonly Day[] {
  if (!days.some(({ weekday }) => weekday)) return days;
  return WEEKDAY_NAMES.flatMap((_name, index) => {
    const planned = days.filter(({ weekday }) => weekday === index + 1);
    return planned.length > 0 ? planned : [REST_DAY];
  });
}

const toDay = ({ title, type, notes, entries }: Day, weekNumber: number, dayNumber: number): ImportedDay => ({
  weekNumber,
  dayNumber,
  workoutTitle: capitalize(title) || `Day ${dayNumber}`,
  workoutDescription: notes.join('\n') || null,
  programDayType: type,
  workoutData: structuredClone(entries).map((entry, index) => ({ ...entry, exerciseOrder: index + 1 })),
});

/** "PUSH" and "push" as "Push". */
function capitalize(text: string): string {
  const calm = /[a-z]/.test(text) ? text : text.toLowerCase();
  return calm.slice(0, 1).toUpperCase() + calm.slice(1);
}
