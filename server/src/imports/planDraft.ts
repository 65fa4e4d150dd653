import type {
  CanonicalProgram,
  ImportedDay,
  ImportedSet,
  ImportedWeek,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';
import { readWeeklyStep, readWeightChange, withChangedWeights } from './changeWeights.ts';
import type { MoreSets, WrittenEntry } from './exerciseLine.ts';
import type { Reading } from './Reading.ts';
import { readDayType, type WeekHeader } from './planHeaders.ts';

interface Day {
  title: string;
  type: ProgramDayType;
  /** From 1 for Monday. */
  weekday?: number;
  /** Nothing in the text begins this day. */
  isUnannounced?: boolean;
  notes: string[];
  entries: Entry[];
}

type Entry = WrittenEntry;

interface Block {
  from: number;
  to: number;
  title: string;
  notes: string;
  days: Day[];
  /** What the week is when nothing more is said of it: an easier one like the week before. */
  otherwise?: Day[];
  /** The number that the text gives it. */
  named?: number | undefined;
  /** Nothing in the text begins this week. */
  isUnannounced?: boolean;
  /** The week is another one with so much more weight. */
  added?: { amount: number; base: readonly Day[] };
}

export interface ExerciseGroup {
  type: ExerciseGroupType;
  name: string;
  /** Seconds of rest behind its last exercise. */
  pause?: number | undefined;
}

const WEEKDAY_NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const MOST_WEEKS = 52;
const MOST_SETS = 20;
const GREETING =
  /^(?:hey|hi|hello|yo|ok|okay|so|sure|thanks|thx|here|this is|i|as promised|good luck|(?:good\s+)?morning(?=[!,]))\b/i;
const SAME =
  /^(?:the\s+)?(?:same(?:\s+as|\s+like)?|repeat|like|as(?=\s+(?:in\s+)?(?:week|wk|day|mon|tue|wed|thu|fri|sat|sun)))\s*(.*)$/i;

const ADDED =
  /^(?:[+-]|add|plus|minus)\s*\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?|%)(?:\s+(?:on|to|for)\s+(?:all|every|each)\b.*)?$/i;

/** A plan while it is being read: its weeks, their days, and what else is said. */
export function createPlanDraft() {
  const blocks: Block[] = [];
  const intro: string[] = [];
  const about: string[] = [];
  const pauses: { seconds: number; days: readonly Day[] }[] = [];
  const rounds: { group: ExerciseGroup; days: readonly Day[] }[] = [];
  /** The days that the next exercises belong to: "Mon & Thu" are two. */
  let days: Day[] = [];

  const currentBlock = () => {
    const last = blocks.at(-1) ?? { from: 1, to: 1, title: '', notes: '', days: [], isUnannounced: true };
    if (blocks.length === 0) blocks.push(last);
    return last;
  };
  const openDays = (weekdays: readonly number[], title: string) => {
    const block = currentBlock();
    const again = block.days.filter(({ weekday }) => weekday && weekdays.includes(weekday));
    if (again.some((day) => days.includes(day))) {
      // "Mon PM"
      days = again;
      return;
    }
    // Monday comes again, so it is the next week.
    if (again.length > 0)
      blocks.push({ from: block.to + 1, to: block.to + 1, title: '', notes: '', days: [] });
    const places = weekdays.length > 0 ? weekdays : [undefined];
    days = places.map((weekday) => ({
      title: title.replace(/^\((.*)\)$/, '$1') || (weekday ? (WEEKDAY_NAMES[weekday - 1] ?? '') : ''),
      type: readDayType(title),
      ...(weekday && { weekday }),
      notes: [],
      entries: [],
    }));
    currentBlock().days.push(...days);
  };

  /** "Same as week 1", or as the week before. */
  const findWeek = (line: string): Block | undefined => {
    if (!SAME.test(line) && !ADDED.test(line)) return undefined;
    const number = Number(/\bw(?:ee)?k\s*(\d+)/i.exec(line)?.[1]);
    return blocks.find(({ from, to }) => number >= from && number <= to) ?? blocks.at(-1);
  };

  return {
    isOpenWeek: ({ from }: WeekHeader) => from !== undefined && blocks.at(-1)?.named === from,
    openWeek({ from, to, rest }: WeekHeader) {
      // What stands above "Week 1" belongs to it.
      const above = from === 1 && blocks.at(-1)?.isUnannounced ? (blocks.pop()?.days ?? []) : [];
      const before = blocks.at(-1);
      const model = findWeek(rest);
      const isEasier = !model && before !== undefined && readWeightChange(rest).isDeload;
      const added = ADDED.test(rest) ? readWeightChange(rest).by?.amount : undefined;
      // "+5 kg" and then "+10 kg" both begin at the week before them.
      const isFurther = added && before?.added && Math.abs(added) > Math.abs(before.added.amount);
      const base = (isFurther ? before?.added?.base : model?.days) ?? [];
      const plain = rest.replace(/^\((.*)\)$/, '$1');
      blocks.push({
        ...placeWeeks(before, from, to),
        named: from,
        title: model ? '' : plain.replace(isEasier ? /[\s,;:(]+\d.*$/ : '', ''),
        notes: model ? rest : '',
        days: model ? changeDays(base, rest) : above,
        ...(added && { added: { amount: added, base } }),
        ...(isEasier && { otherwise: changeDays(before.days, rest) }),
      });
      days = [];
    },
    /** "Same as week 1" below the name of a week that says nothing else. */
    copyWeek(line: string): boolean {
      const open = blocks.at(-1);
      if (!open || open.days.length > 0 || blocks.length === 1) return false;
      blocks.pop();
      const model = findWeek(line);
      blocks.push(open);
      if (model) Object.assign(open, { notes: line, days: changeDays(model.days, line) });
      return model !== undefined;
    },
    openDays: (weekdays: readonly number[], title: string, name: string) =>
      openDays(weekdays, !title || SAME.test(title) ? name : title),
    /** In a week of weekdays, "Push" is no day of its own. */
    hasWeekdays: () => blocks.at(-1)?.days.some(({ weekday }) => weekday) ?? false,
    /** It names the open weekday, unless that has begun. */
    nameOpenDay(title: string): boolean {
      if (!days.some(({ weekday }) => weekday)) return false;
      const isNew = days.length > 0 && days.every(({ entries }) => entries.length === 0);
      if (isNew) for (const day of days) Object.assign(day, { title, type: readDayType(title) });
      return isNew;
    },
    /** "Same as Monday" for a day that says nothing else. */
    copyDay(line: string): boolean {
      const wanted = SAME.exec(line)?.[1];
      const model = wanted && findDay(currentBlock().days, wanted);
      if (!model || days.some(({ entries }) => entries.length > 0)) return false;
      for (const day of days) {
        day.entries = changeDays([model], line)[0]?.entries ?? [];
        // "…, but with less weight"
        if (/\bbut\b/i.test(wanted)) day.notes.push(line);
      }
      return true;
    },
    addEntries(entries: readonly Entry[], group: ExerciseGroup | undefined) {
      if (days.length === 0) {
        openDays([], '');
        for (const day of days) day.isUnannounced = true;
      }
      if (group?.pause) rounds.push({ group, days });
      for (const day of days) {
        for (const entry of structuredClone(entries)) {
          addEntry(day.entries, { ...entry, ...(group && toGroupFields(group)) });
        }
      }
    },
    /** Says more of the exercise above: each of its sets in a line of its own, or all of them below its name. */
    addSets({ exerciseData, exerciseTempo, exerciseNotes }: MoreSets): boolean {
      const open = days.flatMap(({ entries }) => entries.at(-1) ?? []);
      for (const entry of open) {
        const known = entry.exerciseData ?? [];
        const isOutline =
          !known.some((set) => isLoaded(set) || isWarmUp(set)) &&
          (known.every(isEmpty) || exerciseData?.some(isLoaded));
        const all = [...(isOutline ? [] : known), ...structuredClone(exerciseData ?? [])];
        entry.exerciseData = numbered(all.toSorted((a, b) => Number(isWarmUp(b)) - Number(isWarmUp(a))));
        entry.exerciseTempo ??= exerciseTempo ?? null;
        entry.exerciseNotes = joinNotes(entry.exerciseNotes, exerciseNotes);
        entry.measurementTemplate = (entry.exerciseData[0]?.setMeasurements ?? []).map((one) => ({
          ...one,
          measurementValue: null,
        }));
      }
      return open.length > 0;
    },
    /** What belongs to the open day, or to all of the plan. */
    addNote(line: string, isGeneral: boolean) {
      if (blocks.length === 0) intro.push(line);
      else if (isGeneral || days.length === 0) about.push(line);
      else days.at(-1)?.notes.push(line);
    },
    /** Each set rests so long, unless the text says otherwise. */
    restEverywhere(seconds: number) {
      pauses.push({ seconds, days });
    },
    finish(length: { low: number; high: number } | undefined, reading: Reading) {
      for (const { group, days: held } of rounds) {
        const { exerciseGroupId } = toGroupFields(group);
        for (const { entries } of held) {
          const last = entries.findLastIndex((entry) => entry.exerciseGroupId === exerciseGroupId);
          const entry = entries[last];
          if (entry && group.pause) entries[last] = withRest(entry, group.pause);
        }
      }
      const all = blocks.flatMap((block) => block.days);
      for (const pause of pauses) {
        // Said once it holds for the plan, and otherwise for the day above.
        for (const day of pauses.length > 1 ? pause.days : all) {
          day.entries = day.entries.map((entry) => withRest(entry, pause.seconds));
        }
      }
      return toProgram({ blocks, intro, about, length, reading });
    },
  };
}

/** Weeks follow each other, also where a second phase begins at "Week 1" again, or "Week 4" is one of "Weeks 1-4". */
function placeWeeks(before: Block | undefined, from: number | undefined, to: number | undefined) {
  const next = (before?.to ?? 0) + 1;
  const isWithin = before && from && from > before.from && from < next;
  if (isWithin) before.to = from - 1;
  const first = from && (isWithin || from > next) ? from : next;
  return { from: first, to: first + Math.max(0, (to ?? 0) - (from ?? 0)) };
}

function findDay(days: readonly Day[], name: string): Day | undefined {
  const wanted = name.toLowerCase().trim();
  const number = Number(/^day\s*(\d)/.exec(wanted)?.[1]);
  return (
    days[number - 1] ??
    days.find(({ title }) => title && `${wanted} `.startsWith(`${title.toLowerCase()} `)) ??
    days.find(
      ({ weekday }) =>
        weekday && wanted.startsWith((WEEKDAY_NAMES[weekday - 1] ?? '').toLowerCase().slice(0, 3)),
    )
  );
}

/** "Squat 1x5" and further down "Squat 3x8" are one exercise with four sets: no day of a program has it twice. */
function addEntry(entries: Day['entries'], entry: Day['entries'][number]) {
  const nameOf = (one: Entry) => one.exerciseName?.toLowerCase();
  const same = entries.find((one) => nameOf(one) === nameOf(entry));
  if (!same?.exerciseData || same.exerciseData.length >= MOST_SETS) {
    entries.push(entry);
    return;
  }
  same.exerciseData = numbered([...same.exerciseData, ...(entry.exerciseData ?? [])]);
  same.exerciseTempo ??= entry.exerciseTempo ?? null;
  same.exerciseNotes = joinNotes(same.exerciseNotes, entry.exerciseNotes);
}

const joinNotes = (...notes: readonly (string | null | undefined)[]) =>
  [...new Set(notes.filter(Boolean))].join('. ') || null;

const numbered = (sets: readonly ImportedSet[]): ImportedSet[] =>
  sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
const isWarmUp = ({ setType }: ImportedSet) => setType === 'warmup';
const isEmpty = ({ setMeasurements }: ImportedSet) => !setMeasurements?.length;
const isLoaded = ({ setMeasurements }: ImportedSet) =>
  setMeasurements?.some(({ measurementCode }) => measurementCode === 'WEIGHT') ?? false;

/** The days once more, with the weights that this says: "same, +5 kg". */
function changeDays(days: readonly Day[], said: string): Day[] {
  const change = readWeightChange(said);
  return structuredClone(days).map((day) => ({
    ...day,
    entries: day.entries.map((entry) => withChangedWeights(entry, change)),
  }));
}

/** The exercise with a rest behind each set that has none. Nobody rests so within a run. */
function withRest(entry: Entry, seconds: number): Entry {
  const sets = (entry.exerciseData ?? []).map((set) => {
    const aims = set.setMeasurements ?? [];
    if (aims.some(({ measurementCode }) => /^(?:REST|DISTANCE)$/.test(measurementCode ?? ''))) return set;
    const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds };
    return { ...set, setMeasurements: [...aims, rest] };
  });
  const template = (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null }));
  return { ...entry, measurementTemplate: template, exerciseData: sets };
}

const toGroupFields = ({ type, name }: ExerciseGroup) => ({
  exerciseGroupId: name.toLowerCase(),
  exerciseGroupName: name,
  exerciseGroupType: type,
});

interface Parts {
  blocks: Block[];
  intro: string[];
  about: string[];
  length: { low: number; high: number } | undefined;
  reading: Reading;
}

function toProgram({ blocks, intro, about, length, reading }: Parts): CanonicalProgram {
  for (const block of blocks) if (block.days.length === 0 && block.otherwise) block.days = block.otherwise;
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
  const programWeeks = blocks
    .flatMap((block) =>
      Array.from({ length: Math.min(MOST_WEEKS, block.to - block.from + 1) }, (_none, index) => ({
        block,
        weekNumber: block.from + index,
      })),
    )
    .slice(0, MOST_WEEKS)
    .map(({ block, weekNumber }) => toWeek(block, weekNumber, reading));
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

const toWeek = (
  { title, notes, days, from }: Block,
  weekNumber: number,
  { weightUnit }: Reading,
): ImportedWeek => ({
  weekNumber,
  weekTitle: capitalize(title) || null,
  weekContent: notes || null,
  workoutProgramDays: withRestDays(days).map((day, index) => {
    const entries = day.entries.map((entry) => withSteps(entry, weekNumber - from, weightUnit));
    return toDay({ ...day, entries }, weekNumber, index + 1);
  }),
});

/** "Squat 5x5 60 kg, +2.5 kg each week", so many weeks later. */
function withSteps(entry: Entry, weeks: number, weightUnit: Reading['weightUnit']): Entry {
  const step = readWeeklyStep(entry.exerciseNotes ?? '', weightUnit);
  if (!step?.by || weeks === 0) return entry;
  return withChangedWeights(entry, { ...step, by: { ...step.by, amount: step.by.amount * weeks } });
}

const countsReps = ({ exerciseData }: Entry) =>
  exerciseData?.some((set) => set.setMeasurements?.some((one) => one.measurementCode === 'REPS')) ?? false;

const REST_DAY: Day = { title: 'Rest', type: 'Rest', notes: [], entries: [] };

/** Who names weekdays also says when to rest. Days without one take the next that is free. */
function withRestDays(days: readonly Day[]): readonly Day[] {
  if (!days.some(({ weekday }) => weekday)) return days;
  const week = WEEKDAY_NAMES.map((_name, index) => days.filter(({ weekday }) => weekday === index + 1));
  let last = -1;
  for (const day of days) {
    const free = week.findIndex((planned, index) => index > last && planned.length === 0);
    last = day.weekday ? day.weekday - 1 : free === -1 ? week.length - 1 : free;
    if (!day.weekday) week[last]?.push(day);
  }
  return week.flatMap((planned) => (planned.length > 0 ? planned : [REST_DAY]));
}

const toDay = ({ title, type, notes, entries }: Day, weekNumber: number, dayNumber: number): ImportedDay => ({
  weekNumber,
  dayNumber,
  workoutTitle: capitalize(title) || `Day ${dayNumber}`,
  workoutDescription: notes.join('\n') || null,
  // On a "recovery day" people may well lift.
  programDayType: type === 'ActiveRecovery' && entries.some(countsReps) ? 'Workout' : type,
  workoutData: structuredClone(entries).map((entry, index) => ({ ...entry, exerciseOrder: index + 1 })),
});

/** "PUSH" and "push" as "Push", and "BBB" as it is. */
function capitalize(text: string): string {
  const calm = /[a-z]/.test(text)
    ? text
    : text.replaceAll(/[A-Z]+/g, (word) => (/[AEIOUY]/.test(word) ? word.toLowerCase() : word));
  return calm.slice(0, 1).toUpperCase() + calm.slice(1);
}
