/*
 * Describes, as tables of fields, what two readings of a program can differ in. A field can read
 * its value as text for comparing, and copy it from one reading into the same place of another.
 * `plain` makes fields for a single value, and `members` makes them for lists. A list has to be
 * settled before the fields of its members, because those are copied only where the member exists
 * in both programs.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { CanonicalProgram } from './CanonicalProgram.ts';
import { cloneDay, cloneEntry, cloneMeasurement, cloneSet, cloneWeek } from './cloneProgram.ts';
import { findDay, findEntry, findImportedMeasurement, findSet, findWeek, type Place } from './places.ts';

/**
 * How much a difference matters. Lists are 'high' throughout, since the fields of their members
 * depend on them.
 */
export type Significance = 'high' | 'medium' | 'low';

/** One thing in which two readings can differ: how it is read, and how it is taken over. */
export interface ImportField {
  /** The last segment of a difference's path. */
  name: string;
  question: Phrase;
  significance: Significance;
  /** Decides on what else there is to ask about. */
  isStructure?: boolean;
  /**
   * Two readings agree if these texts are equal. So a place that doesn't exist can look the same
   * as an empty value.
   */
  read: (program: CanonicalProgram, place: Place) => string;
  /**
   * Changes `target` in place and leaves `source` as it is.
   */
  copy: (target: CanonicalProgram, source: CanonicalProgram, place: Place) => void;
}

/**
 * Null and undefined become an empty text, while 0 stays "0".
 */
const text = (value: string | number | null | undefined) => (value == null ? '' : String(value));

/**
 * Gives the object that holds the field, or undefined if this program has nothing at that place.
 */
type Finder<Holder> = (program: CanonicalProgram, place: Place) => Holder | undefined;

/**
 * Makes a field for one property of whatever `find` returns. The default `toText` is meant for
 * texts and numbers, so a list needs a function of its own, as the alternate names have.
 */
function plain<Holder extends object, Key extends keyof Holder & string>(
  find: Finder<Holder>,
  key: Key,
  name: string,
  question: Phrase,
  significance: Significance = 'low',
  toText: (value: Holder[Key]) => string = (value) => text(value as string),
): ImportField {
  return {
    name,
    question,
    significance,
    read: (program, place) => {
      const holder = find(program, place);
      return holder ? toText(holder[key]) : '';
    },
    copy: (target, source, place) => {
      // Nothing is created here: if the place is missing on either side, the copy does nothing.
      const [to, from] = [find(target, place), find(source, place)];
      // A value can be a list, such as the alternate names. Without the clone both programs would
      // share it.
      if (to && from) to[key] = structuredClone(from[key]);
    },
  };
}

/** A list whose members exist only in some readings. The choice also decides which members there are. */
function members<Holder extends object, Key extends keyof Holder & string, Member>(
  find: Finder<Holder>,
  key: Key,
  keyOf: (member: Member) => unknown,
  clone: (member: Member) => Member,
  name: string,
  question: Phrase,
  toText: (list: readonly Member[]) => string = (list) => String(list.length),
): ImportField {
  // A missing holder and a missing list both count as an empty list.
  const listOf = (holder: Holder | undefined) => (holder?.[key] ?? []) as Member[];
  return {
    name,
    question,
    significance: 'high',
    isStructure: true,
    // With the default `toText` this is the count, so a missing place reads "0", unlike the empty
    // text of a plain field.
    read: (program, place) => toText(listOf(find(program, place))),
    copy: (target, source, place) => {
      const to = find(target, place);
      if (!to) return;
      // The target's own members, by key. If two have the same key, the later one is used.
      const present = new Map(listOf(to).map((member) => [keyOf(member), member]));
      const wanted = listOf(find(source, place));
      // The source decides on which members there are and on their order, but a member that the
      // target has too keeps the target's content. With weeks 1 to 3 in the target and 1 to 4 in
      // the source, the first three stay and only the fourth is cloned. The other way round, the
      // fourth is dropped.
      to[key] = wanted.map((member) => present.get(keyOf(member)) ?? clone(member)) as Holder[Key];
    },
  };
}

/**
 * The program is its own holder, whatever the place.
 */
const program: Finder<CanonicalProgram> = (one) => one;
/**
 * One text for the whole list, in which the order counts: "Dip | Press" and "Press | Dip" differ.
 */
const names = (list: readonly string[] | null | undefined) => (list ?? []).join(' | ');

/**
 * The names here are part of a difference's path, so code that looks for such a path depends on
 * their spelling. The same goes for the tables below.
 */
export const PROGRAM_FIELDS: readonly ImportField[] = [
  plain(program, 'programTitle', 'Program Title', phrase('What is the program called?'), 'medium'),
  plain(program, 'programDescription', 'Program Description', phrase('Which description fits?')),
  plain(program, 'author', 'Author', phrase('Who wrote it?')),
  plain(program, 'className', 'Class Name', phrase('Which kind of program is it?')),
];

/**
 * Weeks are the same if their number is, whatever their titles say.
 */
export const WEEKS = members(
  program,
  'programWeeks',
  (week: CanonicalProgram['programWeeks'][number]) => week.weekNumber,
  cloneWeek,
  'Week Count',
  phrase('How many weeks does it last?'),
);

export const WEEK_FIELDS: readonly ImportField[] = [
  plain(findWeek, 'weekTitle', 'Week Title', phrase('What is this week called?')),
  plain(findWeek, 'weekContent', 'Week Content', phrase('What is said about this week?')),
];

/**
 * Days are compared within one week, by their number.
 */
export const DAYS = members(
  findWeek,
  'workoutProgramDays',
  (day: ReturnType<typeof cloneDay>) => day.dayNumber,
  cloneDay,
  'Workout Count',
  phrase('How many days does this week have?'),
);

export const DAY_FIELDS: readonly ImportField[] = [
  plain(findDay, 'workoutTitle', 'Workout Title', phrase('What is this day called?')),
  plain(findDay, 'workoutDescription', 'Workout Description', phrase('What is said about this day?')),
  plain(findDay, 'programDayType', 'Program Day Type', phrase('What is done on this day?'), 'medium'),
];

/**
 * Rows are paired by their position and not by their name. If the second row is a squat in one
 * reading and a lunge in the other, it is one row whose name is in question.
 */
export const ENTRIES = members(
  findDay,
  'workoutData',
  (entry: ReturnType<typeof cloneEntry>) => entry.exerciseOrder,
  cloneEntry,
  'Exercise Count',
  phrase('How many exercises does this day have?'),
);

export const ENTRY_FIELDS: readonly ImportField[] = [
  plain(findEntry, 'exerciseName', 'Exercise Name', phrase('Which exercise is it?'), 'medium'),
  plain(findEntry, 'exerciseNotes', 'Exercise Notes', phrase('Which note belongs to it?')),
  plain(findEntry, 'exerciseTempo', 'Exercise Tempo', phrase('How fast is it done?')),
  plain(
    findEntry,
    'alternateExerciseNames',
    'Alternate Exercise Names',
    phrase('What may stand in for it?'),
    'low',
    names,
  ),
];

/**
 * Sets are paired by their number, so taking over a longer list adds the missing sets and leaves
 * the targets of the others alone.
 */
export const SETS = members(
  findEntry,
  'exerciseData',
  (set: ReturnType<typeof cloneSet>) => set.setNumber,
  cloneSet,
  'Set Count',
  phrase('How many sets are there?'),
);

export const SET_FIELDS: readonly ImportField[] = [
  plain(findSet, 'setType', 'Set Type', phrase('What kind of set is it?')),
];

/**
 * Compared by codes instead of by count, for example "WEIGHT | REPS". The codes also pair the
 * measurements when the list is copied.
 */
export const SET_MEASUREMENTS = members(
  findSet,
  'setMeasurements',
  (one: ReturnType<typeof cloneMeasurement>) => one.measurementCode,
  cloneMeasurement,
  'Measurement Count',
  phrase('What is planned for this set?'),
  // Two readings may have one target each, and not the same.
  (list) => list.map(({ measurementCode }) => normalizeCode(measurementCode)).join(' | '),
);

/**
 * Value and unit are separate questions, so they can be taken from different readings.
 */
export const MEASUREMENT_FIELDS: readonly ImportField[] = [
  plain(
    findImportedMeasurement,
    'measurementValue',
    'Measurement Value',
    phrase('Which target is right?'),
    'medium',
    text,
  ),
  plain(findImportedMeasurement, 'preferredUnit', 'Measurement Unit', phrase('In which unit is it?')),
];
