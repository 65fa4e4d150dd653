import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { isRestDay, NAMED_DAYS, readWeekdays, SPREAD } from '../heads.ts';
import { isCalledSo } from './isCalledSo.ts';
import type { Outing } from './outings.ts';
import type { PlanDay } from '../PlanDay.ts';
import type { PlanLine } from '../Told.ts';

/** What a plan says of its days of rest without giving its sessions weekdays. */
export interface Rests {
  /** "Leave a day between" */
  isBetween: boolean;
  /** The sessions are those of a week. */
  isWeekly: boolean;
  /** "Sunday off" */
  off: readonly number[];
  /** "PPL rest PPL rest" */
  turns: readonly (readonly string[])[];
  /** "3 on, 1 off" */
  inRow: number;
  /** "Rest after day 2" */
  after: readonly number[];
}

/** "Leave at least one day between sessions" and "not on consecutive days" */
const REST_BETWEEN = new RegExp(
  [
    String.raw`(?:(?:an?|one|1)\s+|(?:rest|free)\s+)(?:(?:rest|free|full|clear|whole|recovery)\s+)*days?(?:['’]s)?(?:\s+(?:off|free|(?:of\s+)?rest))?\s+(?:in[\s-]*)?between(?!\s+(?:sets|rounds))`,
    String.raw`(?:couple\s+of|two|2)\s+(?:(?:rest|free|full|clear)\s+)?days?\s+(?:(?:off|rest)\s+)?(?:in[\s-]*)?between`,
    String.raw`(?:\bno|\bnot|n['’]t|never|avoid)\s(?:[^.,;:]{0,40}\s)?(?:back[\s-]to[\s-]back\s+days|consecutive\s+days|days\s+(?:back[\s-]to[\s-]back|in\s+a\s+row))`,
    String.raw`(?<=(?<!\p{L})(?:days?|week|whenever|times)(?!\p{L})[^.;:\n]{0,60}\s)(?:not|\p{L}{2,5}n['’]t|never)\s(?:[^.,;:]{0,25}\s)?back[\s-]to[\s-]back`,
    String.raw`non-?\s?consecutive\s+days`,
    String.raw`(?:d[ií]a|dejando\s+uno)\s+(?:(?:de\s+)?(?:descanso|libre)\s+)?(?:entre(?!\s+series)|(?:de\s+)?por\s+medio|en\s+medio)`,
    String.raw`(?:\bno|sin|nunca|evita)\s(?:[^.,;:]{0,40}\s)?d[ií]as\s+(?:seguidos|consecutivos)`,
    String.raw`d[ií]as\s+no\s+consecutivos`,
  ].join('|'),
  'iu',
);

const FREE = String.raw`(?:off|rest|free|descans[oa]r?|libres?)(?!\p{L})`;
const OFF = new RegExp(
  String.raw`(?<!\p{L})(${NAMED_DAYS})\s*(?:[:=–-]\s*)?(?:(?:is|are|as|de|a|for)\s+)?(?:an?\s+)?${FREE}|(?<!\p{L})${FREE}\s+(?:on\s+|(?:el|los)\s+)?(${NAMED_DAYS})`,
  'giu',
);

/** "3 days a week" and "twice this week" */
const WEEKLY =
  /(?<!\p{L})(?:twice|dos\s+veces|(?:[2-6]|two|three|four|five|six|dos|tres|cuatro|cinco|seis)\s*(?:x|times|days?|sessions?|workouts?|veces|d[ií]as?|sesiones|entrenos?)?)\s*(?:an?|per|each|every|this|por|a\s+la|esta|\/)\s*(?:we?e?k|semana)(?!\p{L})|(?<!\p{L}|\d)(?:[2-6]|two|three|four|five|six)[\s-]days?\s+(?:plan|split|program(?:me)?|routine)(?!\p{L})|(?:^|[.:\n])\s*\d\s+(?:days|d[ií]as)\s*(?:$|[.\n])/iu;

const IN_ROW = /(\d)\s*(?:days?\s+)?on\W+(?:(?:and|then)\s+)?1\s*(?:day\s+)?off(?!\p{L})/iu;

const AFTER =
  /(?<!\p{L})(?:rest|off|descans[oa])(?:\s+day)?\s+(?:after|tras|despu[eé]s\s+del?)\s+(?:the\s+|el\s+)?(?:days?|d[ií]as?)\s*([1-6](?:(?:\s*[,&]\s*|\s+(?:and|y)\s+)(?:(?:day|d[ií]a)\s+)?[1-6])*)/iu;

const REST = /^(?:rest|off|descanso|libre)$/i;
const ROUND_OF_THREE = /(?<!\p{L})ppl(?!\p{L})/giu;

/** What is done between the sessions keeps them apart, too. */
export const readRests = (text: string, outings: readonly Outing[]): Rests => ({
  isBetween:
    REST_BETWEEN.test(text) ||
    outings.some(({ isAdded, weekdays }) => !isAdded || weekdays.length === ALL_DAYS.length),
  isWeekly: WEEKLY.test(text),
  off: [
    ...[...text.matchAll(OFF)].flatMap(([, before = '', behind = '']) => readWeekdays(before || behind)),
    ...outings.flatMap(({ weekdays, isAdded }) => (isAdded ? [] : weekdays)),
  ],
  turns: text
    .split('\n')
    .map(listWords)
    .filter((words) => words.some((word) => REST.test(word))),
  inRow: Number(IN_ROW.exec(inDigits(text))?.[1] ?? 0),
  after: listNumbers(AFTER.exec(inDigits(text))?.[1] ?? ''),
});

const JOINING = /^(?:run|it|then|and|repeat|again|luego|y|repite|repetir|otra|vez)$/i;

const listWords = (text: string): string[] =>
  text.replaceAll(ROUND_OF_THREE, 'push pull legs').match(/[\p{L}\d]+/gu) ?? [];

/** "Push, pull, rest, legs, rest" below the sessions that are called so opens no other one. */
export function withoutTurns(lines: readonly PlanLine[]): PlanLine[] {
  const titles = lines.flatMap((line) =>
    line.role === 'day' ? listTexts(line, 'title').map((title) => ({ line, title })) : [],
  );
  return lines.map((line) => {
    const words = listWords(line.text).filter((word) => !JOINING.test(word));
    const isTurn =
      words.slice(1).some((word) => REST.test(word)) &&
      words.filter((word) => !REST.test(word)).length > 1 &&
      words.every(
        (word) => REST.test(word) || titles.some((one) => one.line !== line && isCalledSo(one.title, word)),
      );
    return isTurn ? { ...line, role: 'rule', marks: [] } : line;
  });
}

/** "3 days a week, leave a day between" tells no rest between sets, and "Sunday off" no session. */
export function withoutRests(line: PlanLine): PlanLine {
  // "Fri: rest or cross train" tells what is done.
  if (line.role !== 'rule' || hasTag(line, 'exercise', 'or')) return line;
  const said = [REST_BETWEEN, OFF].flatMap((pattern) => [...line.text.matchAll(new RegExp(pattern, 'giu'))]);
  const isSaid = ({ start, end }: Mark) =>
    said.some(({ index, 0: words }) => start < index + words.length && end > index);
  return { ...line, marks: line.marks.filter((mark) => mark.tag === 'often' || !isSaid(mark)) };
}

const ALL_DAYS = [1, 2, 3, 4, 5, 6, 7];
/** Where so many sessions of a week lie. */
/** The days of a week with those on which one rests. */
export function withRestDays(all: readonly PlanDay[], rests: Rests, rest: PlanDay): readonly PlanDay[] {
  // "Weekends off"
  const isOff = ({ weekday, entries, head }: PlanDay) =>
    weekday !== undefined && entries.length === 0 && isRestDay(head.title);
  const days = all.filter((day) => !isOff(day));
  const off = [...rests.off, ...all.flatMap((day) => (isOff(day) ? (day.weekday ?? []) : []))];
  const isOpen = days.length > 1 && days.every(({ weekday, entries }) => !weekday && entries.length > 0);
  if (!isOpen) return all.some(({ weekday }) => weekday) ? fillWeek(all, rest) : all;
  const inTurn = rests.turns
    .map((words) => takeTurns(days, words, rest))
    .find((turn) => turn.includes(rest) && days.every((day) => turn.includes(day)));
  if (inTurn) return inTurn;
  if (rests.after.length > 0) {
    const apart = days.flatMap((day, index) => (rests.after.includes(index + 1) ? [day, rest] : day));
    return [...apart, ...ALL_DAYS.slice(apart.length).map(() => rest)];
  }
  if (rests.inRow > 0)
    return days.flatMap((day, index) =>
      (index + 1) % rests.inRow === 0 || day === days.at(-1) ? [day, rest] : day,
    );
  const free = ALL_DAYS.filter((weekday) => !off.includes(weekday));
  const isApart = rests.isBetween || rests.isWeekly;
  if ((!isApart && off.length === 0) || days.length > free.length) return all;
  const apart = SPREAD[days.length] ?? [];
  const places = apart.length > 0 && apart.every((place) => free.includes(place)) ? apart : free;
  return ALL_DAYS.map((place) => days[places.indexOf(place)] ?? rest);
}

/** Between weekdays one rests. */
function fillWeek(days: readonly PlanDay[], rest: PlanDay): readonly PlanDay[] {
  const week = ALL_DAYS.map((place) => days.filter(({ weekday }) => weekday === place));
  const isEmpty = ({ entries, head }: PlanDay) => entries.length === 0 && !isRestDay(head.title);
  for (const day of days) {
    // "Tuesday: strength A, 40 min", and what it is stands below all days.
    const called = day.weekday ? [] : week.filter((held) => held.some((one) => isCalledAlike(one, day)));
    for (const held of called) held.splice(0, held.length, { ...day, weekday: held[0]?.weekday });
    if (called.length > 0) continue;
    const free = week.find((held) => held.length === 0) ?? week.find((held) => held.every(isEmpty));
    // A greeting is no day.
    if (!day.weekday && (day.entries.length > 0 || (day.head.title && free)))
      (free ?? week.at(-1))?.push(day);
  }
  return week.map((held) => joinDays(held) ?? rest);
}

const isCalledAlike = (one: PlanDay, other: PlanDay): boolean =>
  one.weekday !== undefined &&
  other.entries.length > 0 &&
  other.head.title !== '' &&
  one.head.title.toLowerCase() === other.head.title.toLowerCase();

/** "Monday: chest", and below all days "abs on Mon, Wed and Fri" */
function joinDays([first, ...others]: readonly PlanDay[]): PlanDay | undefined {
  if (!first || others.length === 0) return first;
  const all = [first, ...others];
  const titles = all.flatMap(({ head }) => (isRestDay(head.title) ? [] : head.title || head.name || []));
  return {
    ...first,
    head: { ...first.head, title: [...new Set(titles)].join(' + ') },
    notes: all.flatMap(({ notes }) => notes),
    entries: all.flatMap(({ entries }) => entries),
  };
}

/** The longest row of words that name sessions and rest. */
function takeTurns(days: readonly PlanDay[], words: readonly string[], rest: PlanDay): PlanDay[] {
  let longest: PlanDay[] = [];
  let row: PlanDay[] = [];
  for (const word of words) {
    const day = REST.test(word)
      ? rest
      : days.find(({ head }) => isCalledSo(`${head.name} ${head.title}`, word));
    row = day ? [...row, day] : [];
    if (row.length > longest.length) longest = row;
  }
  return longest;
}
