import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { isCalled } from '../../names/isCalled.ts';
import { listWork, type PlanLine, onWeekdays } from '../Fact.ts';
import { cutHeads } from './cutHeads.ts';
import { findWeeks } from './findWeeks.ts';
import { type Now, tell } from './Now.ts';
import { isRestDay } from './readHead.ts';

const NO =
  /(?<!\p{L})(?:no|skip|leave|drop|without|sin|salta\p{L}*|quita)\s+(?:out\s+)?(?:the\s+|el\s+|los\s+)?$/iu;
const ONLY = /(?<!\p{L})(?:just|only|s[oó]lo)\s+(?:(?:on|the|el)\s+)*$/iu;

/** "No 2x10" */
const listSetsOff = ({ text, marks }: PlanLine): readonly Mark[] =>
  marks.flatMap((mark, index) => {
    const next = marks[index + 1];
    const isOff = mark.tag === 'sets' && next?.tag === 'reps' && NO.test(text.slice(0, mark.start));
    return isOff ? [mark, next] : [];
  });

/** The days of the plan that no head opens. */
const listFree = ({ facts }: Now): readonly number[] => {
  const opened = facts.flatMap(({ is, head }) =>
    is === 'day' || is === 'work' ? (head?.weekdays ?? []) : [],
  );
  return facts
    .flatMap((fact) => (fact.is === 'often' && !fact.weeks ? (fact.often.weekdays ?? []) : []))
    .filter((weekday) => !opened.includes(weekday));
};

/** Of a table's "week 4, Friday, deadlift: off" nothing is left to do. */
function tellOff(now: Now, line: PlanLine): boolean {
  const [name, off] = line.marks.slice(-2);
  const isOff =
    line.role === 'day' &&
    now.weeks !== undefined &&
    name?.tag === 'exercise' &&
    off?.tag === 'title' &&
    isRestDay(off.text) &&
    /^\s*[:–-]\s*$/u.test(line.text.slice(name.end, off.start));
  if (!isOff) return false;
  const weekdays = listTexts(line, 'day').flatMap((day) => readWeekdays(day));
  const head = onWeekdays(weekdays);
  const saying = { of: [name.text], isOff: true };
  now.facts.push({ weeks: now.weeks, head, line, is: 'said', saying, isHeard: true });
  return true;
}

/** "Mon/Wed/Fri, deadlift only on Wed" below all that is done */
function placeOnly({ facts }: Now, line: PlanLine): boolean {
  const [name, day] = line.marks.slice(-2);
  const isOnly =
    line.role === 'rule' &&
    name?.tag === 'exercise' &&
    day?.tag === 'day' &&
    ONLY.test(line.text.slice(name.end, day.start));
  const free = facts.filter((fact) => fact.is === 'work' && !fact.head && !fact.when);
  const own = free.filter((fact) =>
    listWork([fact]).some(({ called }) => isCalled(called, name?.text ?? '')),
  );
  const all = line.marks.slice(0, -2).flatMap(({ tag, text }) => (tag === 'day' ? readWeekdays(text) : []));
  if (!isOnly) return false;
  const toHead = (weekdays: readonly number[]) => onWeekdays(weekdays);
  const [some, every] = [toHead(readWeekdays(day.text)), toHead(all)];
  for (const fact of free) fact.head = own.includes(fact) ? some : every;
  return true;
}

/** "Leave Thursday out in week 2", "week 6: just Monday" and "no 2x10" tell what a week does without. What else the line says is left. */
export function tellDaysLeft(now: Now, line: PlanLine): PlanLine {
  if (tellOff(now, line) || placeOnly(now, line)) return { ...line, role: 'talk', text: '', marks: [] };
  if (!hasTag(line, 'week') || (line.role !== 'week' && line.role !== 'rule')) return line;
  const days = line.marks.filter(({ tag }) => tag === 'day');
  const off = days.filter(({ start }) => NO.test(line.text.slice(0, start)));
  const only = days.filter(
    ({ start, end }) =>
      ONLY.test(line.text.slice(0, start)) || /^\s+(?:only|solo)\W*$/i.test(line.text.slice(end)),
  );
  const weeks = cutHeads(line)
    .map((clause) => findWeeks(clause, now.lastWeek))
    .find(Boolean);
  const sets = listSetsOff(line);
  const [first, last] = [sets[0], sets[1]];
  const free = listFree(now);
  const named = [...off, ...only].flatMap(({ text }) => readWeekdays(text));
  // "Mon, Wed and Fri" are given to sessions later.
  const areFree = weeks !== undefined && named.length > 0 && named.every((weekday) => free.includes(weekday));
  const weekdays = free.filter((weekday) => named.includes(weekday) === only.length > 0);
  if (areFree) tell(now, line, { weeks }, { is: 'often', often: { weekdays, isOnly: true } });
  const others = [...off.map(({ text }) => text), ...only.map(({ text }) => `everything but ${text}`)];
  const of = [...(first && last ? [line.text.slice(first.start, last.end)] : []), ...(areFree ? [] : others)];
  if (of.length > 0) tell(now, line, { weeks }, { is: 'said', saying: { of, isOff: true } });
  // "No Thursday" is no other change.
  const steps = off.flatMap((day) => {
    const before = line.marks[line.marks.indexOf(day) - 1];
    return before?.tag === 'step' ? before : [];
  });
  const told = new Set([...sets, ...off, ...only, ...steps]);
  return { ...line, marks: line.marks.filter((mark) => !told.has(mark)) };
}
