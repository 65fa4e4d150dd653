import { hasTag } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import { addEntry } from './addEntry.ts';
import type { PlanDay } from './PlanDay.ts';
import type { DayHead, PlanEntry, Told } from './Told.ts';
import { isRestDay } from './heads.ts';
import { tellSets, type Context, isActivity } from './tellSets.ts';

export const isSameDay = (one: DayHead, other: DayHead): boolean => {
  if (one === other) return true;
  if (one.weekdays.length + other.weekdays.length > 0) return one.weekdays.join() === other.weekdays.join();
  return one.name || other.name
    ? one.name.toLowerCase() === other.name.toLowerCase()
    : one.title.toLowerCase() === other.title.toLowerCase();
};

export const NO_HEAD: DayHead = { weekdays: [], title: '', name: '' };

/** "80 deadlifts", "60 box jumps" and once more "80 deadlifts" are told in their order, since a day has each exercise once. */
function tellOrder(told: readonly Told[]): string | undefined {
  const all = told.flatMap((one) => (one.is === 'entries' ? one.entries : []));
  const names = all.map(({ exerciseName }) => exerciseName?.toLowerCase());
  const isAgain = names.some((name, index) => names.indexOf(name, index + 2) > index + 1);
  const areInTurn = all.every(
    ({ group, exerciseData }) =>
      group?.type === 'CIRCUIT' && group.rounds === 1 && exerciseData?.length === 1,
  );
  if (!isAgain || !areInTurn) return undefined;
  const lines = all.map(({ line }) => line.text.trim());
  return lines.filter((text, at) => text !== lines[at - 1]).join(', ');
}

/** "Push", "pull" and another "push" are three days. */
function listFurther(told: readonly Told[]): ReadonlySet<DayHead> {
  const heads = [
    ...new Map(told.flatMap((one) => (one.is === 'entries' && one.day ? [[one.day, one.weeks]] : []))),
  ];
  return new Set(
    heads.flatMap(([head, weeks], index) => {
      const isOpen = head.title !== '' && !head.name && head.weekdays.length === 0;
      const before = heads.findIndex(([other, own]) => own === weeks && isSameDay(other, head));
      return isOpen && before < index - 1 ? head : [];
    }),
  );
}

/** "Leg day - 4 sets of each" is said of the exercises below it that tell none of their own. */
function tellAhead(told: readonly Told[]): readonly Told[] {
  const isAhead = (one: Told, index: number) =>
    one.is === 'sets' &&
    one.day !== undefined &&
    !one.weeks &&
    hasTag(one.line, 'sets') &&
    !told.slice(0, index).some((other) => other.is === 'entries' && other.day === one.day);
  const ahead = told.flatMap((one, index) => {
    if (one.is !== 'sets' || !isAhead(one, index)) return [];
    const below = told.flatMap((other) =>
      other.is === 'entries' && other.day === one.day ? other.entries : [],
    );
    const own = hasTag(one.line, ...AIMS) ? AIMS : [];
    const of = below.flatMap(({ line }) => (hasTag(line, 'sets', ...own) ? [] : line.text));
    return of.length > 0 ? { one, sets: { ...one, of } } : [];
  });
  return [
    ...told.filter((one) => !ahead.some((other) => other.one === one)),
    ...ahead.map(({ sets }) => sets),
  ];
}

const MOST_LIFTS_OF_START = 2;

/** The days that these lines make. What stands outside of all days is done in each. */
export function toDays(told: readonly Told[], context: Context): PlanDay[] {
  const days: PlanDay[] = [];
  const further = listFurther(told);
  const openDay = (head: DayHead) => {
    const known = days.find((one) =>
      further.has(head) || further.has(one.head) ? one.head === head : isSameDay(one.head, head),
    );
    if (known && !known.head.title) known.head = { ...known.head, title: head.title };
    if (known) return known;
    const day: PlanDay = { head, notes: [], entries: [] };
    days.push(day);
    return day;
  };
  const hasHeads = told.some(({ day }) => day);
  // Who warms up before squats doesn't run.
  const isGym = (head: DayHead | undefined) =>
    told.some(
      (one) =>
        one.is === 'entries' &&
        (!head || one.day === head) &&
        one.entries.some((entry) => !isActivity(entry)),
    );
  const ahead: PlanDay = { head: NO_HEAD, notes: [], entries: [] };
  const behind: PlanDay = { head: NO_HEAD, notes: [], entries: [] };
  for (const one of tellAhead(told)) {
    const day = one.day
      ? openDay(one.day)
      : hasHeads
        ? days.length === 0
          ? ahead
          : behind
        : openDay(NO_HEAD);
    // "Week 8: Thursday rest" where it else is an easy run
    if (one.is === 'day' && one.weeks && isRestDay(one.day?.title ?? ''))
      Object.assign(day, { head: one.day, entries: [] });
    if (one.is === 'entries') for (const entry of structuredClone(one.entries)) addEntry(day.entries, entry);
    else if (one.is === 'note') day.notes.push(one.text);
    else if (one.is === 'sets' && (one.day || !hasHeads)) tellSets([day], one, context, isGym(one.day));
  }
  for (const day of days) {
    const order = tellOrder(told.filter((one) => one.day === day.head || !one.day));
    if (order) day.notes.unshift(order);
  }
  if (days.length === 0) openDay(NO_HEAD);
  // A whole workout above the only day that is named is a day itself, and a warm-up belongs to all.
  const lifts = ahead.entries.filter(
    (entry) => (entry.exerciseData?.length ?? 0) > 1 && entry.group?.type !== 'WARMUP' && !isActivity(entry),
  );
  const isCircuit =
    ahead.entries.filter((entry) => entry.group?.type !== 'WARMUP' && !isActivity(entry)).length >
    MOST_LIFTS_OF_START;
  const trained = days.filter(({ head, entries }) => entries.length > 0 || !isRestDay(head.title));
  const areMoved =
    trained.length > 0 && trained.every(({ entries }) => entries.length > 0 && entries.every(isActivity));
  const isOwnDay =
    ((lifts.length > 1 || isCircuit) && areMoved) ||
    (days.length === 1 && lifts.length > MOST_LIFTS_OF_START);
  if (isOwnDay) days.unshift(ahead);
  else
    for (const day of days) {
      // "Week 4: Monday squat 1x3" is said instead of what the other weeks do.
      const isOther = ({ exerciseName }: PlanEntry) =>
        !day.entries.some((one) => one.exerciseName?.toLowerCase() === exerciseName?.toLowerCase());
      const all = [
        ...structuredClone(ahead.entries.filter(isOther)),
        ...day.entries,
        ...structuredClone(behind.entries.filter(isOther)),
      ];
      if (all.length === day.entries.length) continue;
      day.entries = [];
      for (const entry of all) addEntry(day.entries, entry);
    }
  return days;
}
