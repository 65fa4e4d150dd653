import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { AIMS, type Mark } from '../../marks/tags.ts';
import { beginsDay } from '../../tables/cellWords.ts';
import { isRestDay, NAMED_DAYS, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const toMark = (tag: Mark['tag'], text: string, start: number): Mark => ({
  tag,
  text,
  start,
  end: start + text.length,
});

const isWeekday = ({ tag, text }: Mark) => tag === 'day' && readWeekdays(text).length > 0;
const isBareDay = ({ role, marks }: PlanLine) => role === 'day' && marks.length > 0 && marks.every(isWeekday);
const isBelow = (line: PlanLine | undefined): line is PlanLine =>
  line !== undefined && !line.isApart && !line.marks.some(isWeekday);

/** "Push" and "rest day, or a walk" right below "Monday" tell what kind of day it is, and "strength: squat 5x5" what is done. */
function joinDayHeads(lines: readonly PlanLine[]): readonly PlanLine[] {
  const joined: PlanLine[] = [];
  const isHead = (line: PlanLine | undefined): line is PlanLine =>
    isBelow(line) && (line.role === 'day' || (isRestDay(line.text) && line.role !== 'work'));
  for (const [index, line] of lines.entries()) {
    const above = joined.at(-1);
    // Several of them are the weeks of a table.
    const isOnly = isHead(line) && !isHead(lines[index + 1]);
    if (!above || !isBareDay(above) || !isOnly) joined.push(line);
    else if (hasTag(line, 'exercise') && hasTag(line, ...AIMS)) joined.push({ ...line, role: 'work' });
    else {
      const said = line.text.trim();
      const text = `${above.text.replace(/[\s:]+$/, '')}: ${said}`;
      joined.splice(-1, 1, {
        ...above,
        text,
        marks: [...above.marks, toMark('title', said, text.length - said.length)],
      });
    }
  }
  return joined;
}

const IS_DONE: ReadonlySet<string> = new Set(['work', 'more', 'part']);
const DAY_LIST = new RegExp(String.raw`(?<!\p{L})${NAMED_DAYS}(?!\p{L})`, 'giu');
const LABEL = /^\W*((?:[\p{L}\d&+/]+\s){0,3}[\p{L}\d&+/]+)\s*:/u;
const HEAD = /^\W*((?:[\p{L}\d&+/]+\s){0,3}[\p{L}\d&+/]+)\W*$/u;

/** What a session is called by that begins with this line. */
function readLabel(line: PlanLine, next: PlanLine | undefined): string | undefined {
  if (line.marks.some(isWeekday) || !['day', 'part', 'title', 'work'].includes(line.role)) return undefined;
  const [, label] = LABEL.exec(line.text) ?? [];
  if (label && hasTag(line, 'exercise') && (line.isApart || line.role === 'day')) return label;
  const isHead = line.role !== 'work' && next?.role === 'work' && !hasTag(line, 'rounds', 'clock', ...AIMS);
  return isHead ? HEAD.exec(line.text)?.[1] : undefined;
}

const escape = (text: string) => text.replaceAll(/[+/&]/g, String.raw`\$&`);

/** "Push Mon + Thu, pull Tue + Fri" and "upper on Monday, lower on Tuesday" plan sessions that are written down elsewhere. */
function readSchedule({ role, text, marks }: PlanLine, labels: readonly string[]): Mark[] {
  if (role === 'work' || role === 'talk' || !marks.some(({ tag }) => tag === 'title')) return [];
  const days = [...text.matchAll(DAY_LIST)].map(({ 0: said, index }) => toMark('day', said, index));
  if (days.length < 2) return [];
  const titles = labels.flatMap((label) =>
    [...text.matchAll(new RegExp(String.raw`(?<![\p{L}\d])${escape(label)}(?![\p{L}\d])`, 'giu'))].map(
      ({ 0: said, index }) => toMark('title', said, index),
    ),
  );
  const isLeft = ({ start, end }: Mark) => titles.every((one) => one.start >= end || one.end <= start);
  const areAll = marks.every(
    (mark) => ['title', 'day', 'exercise'].includes(mark.tag) === false || isWeekday(mark) || !isLeft(mark),
  );
  if (!areAll || new Set(titles.map((title) => title.text.toLowerCase())).size < 2) return [];
  const others = marks.filter(({ tag }) => !['title', 'day', 'exercise', 'same'].includes(tag));
  return [...titles, ...days, ...others].toSorted((a, b) => a.start - b.start);
}

/** "Gym day B:" is a session as "gym day A:" is one. */
const isSibling = (label: string, others: readonly (string | undefined)[]): boolean => {
  const [, stem = ''] = /^(.*\S)\s+(?:\d|[A-F])$/i.exec(label) ?? [];
  return stem !== '' && others.some((other) => other !== label && other?.startsWith(`${stem} `));
};

/** Sessions that a line below or above them gives their days, and that line as what it is. */
function openPlanned(lines: readonly PlanLine[]): readonly PlanLine[] {
  const labels = lines.map((line, index) => readLabel(line, lines[index + 1]));
  const known = [...new Set(labels.flatMap((label) => label?.toLowerCase() ?? []))];
  const schedules = lines.map((line) => (known.length > 1 ? readSchedule(line, known) : []));
  const planned = new Set(
    schedules.flat().flatMap(({ tag, text }) => (tag === 'title' ? text.toLowerCase() : [])),
  );
  const heads = labels.filter((_label, index) => lines[index]?.role === 'day');
  return lines.map((line, index): PlanLine => {
    const marks = schedules[index] ?? [];
    if (marks.length > 0) return { ...line, role: 'rule', marks };
    const label = labels[index];
    const isSession = label && (planned.has(label.toLowerCase()) || isSibling(label, heads));
    if (!isSession || line.role === 'day') return line;
    const title = toMark('title', label, line.text.indexOf(label));
    return { ...line, role: 'day', marks: [title, ...line.marks.filter(({ start }) => start >= title.end)] };
  });
}

/** "Lunes, miércoles y viernes" below sessions that are only counted are their days, and "leg day" below the only one is its name. */
function settleLast(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isDone = (line: PlanLine | undefined) => line !== undefined && IS_DONE.has(line.role);
  const isHead = (line: PlanLine, index: number) => line.role === 'day' && isDone(lines[index + 1]);
  const hasHeads = lines.some((line, index) => isHead(line, index) && !line.marks.some(isWeekday));
  return lines.map((line, index) => {
    const isLast =
      line.role === 'day' &&
      !lines.slice(index + 1).some(({ role }) => role === 'day' || IS_DONE.has(role)) &&
      lines.slice(0, index).some(({ role }) => role === 'work');
    if (!isLast) return line;
    const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
    if (isBareDay(line) && weekdays.length > 1 && hasHeads) return { ...line, role: 'rule' };
    const isName = line.marks.every(({ tag }) => tag === 'title') && !lines.some(isHead);
    return isName ? { ...line, role: 'title' } : line;
  });
}

/** "Weeks 1-2: Mon, Wed, Fri" and "weeks 3-4: Mon, Tue, Thu, Fri" above or below all that is done */
function planWeeks(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isPlanned = ({ role, marks }: PlanLine, index: number) => {
    const next = lines[index + 1];
    const days = marks.filter(isWeekday).flatMap(({ text }) => readWeekdays(text));
    const isAbove = next !== undefined && IS_DONE.has(next.role) && !next.isApart;
    return (
      role === 'week' &&
      !isAbove &&
      days.length > 1 &&
      marks.some(({ tag }) => tag === 'week') &&
      marks.every((mark) => mark.tag === 'week' || isWeekday(mark))
    );
  };
  return lines.map((line, index) => (isPlanned(line, index) ? { ...line, role: 'rule' } : line));
}

const toWords = (text: string) => text.toLowerCase().replaceAll(/^[^\p{L}\d]+|[^\p{L}\d]+$/gu, '');

/** "Intervals" above its weeks is the Tuesday that "Tuesday: intervals" has named, and so has a week of its own each time. */
function placeBlocks(lines: readonly PlanLine[]): readonly PlanLine[] {
  const days = lines.flatMap((line) => {
    const day = line.role === 'day' ? line.marks.findLast(isWeekday) : undefined;
    const said = toWords(line.text.slice(day?.end));
    return day && said ? [{ line, day, said }] : [];
  });
  const blocks = lines.map((line, index) =>
    lines[index + 1]?.role === 'week' && !line.marks.some(isWeekday)
      ? days.find(({ said }) => said === toWords(line.text))
      : undefined,
  );
  return lines.flatMap((line, index) => {
    const own = blocks[index];
    if (!own) return blocks.some((block) => block?.line === line) ? [] : line;
    const text = `${own.day.text}: ${line.text.trim()}`;
    const marks = [
      toMark('day', own.day.text, 0),
      toMark('title', line.text.trim(), own.day.text.length + 2),
    ];
    return { ...line, role: 'day', text, marks };
  });
}

/** "Day 1 glutes" above its exercises names none itself. */
const nameParts = (line: PlanLine, next: PlanLine | undefined): PlanLine =>
  line.role === 'day' && next?.role === 'work' && !next.isApart && !hasTag(line, 'sets', 'load', ...AIMS)
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'exercise' && beginsDay(mark.text) ? { ...mark, tag: 'title' } : mark,
        ),
      }
    : line;

/** What the sessions are called by, and on which days they are, where that stands in a line of its own. */
export const nameSessions = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  settleLast(openPlanned(joinDayHeads(placeBlocks(planWeeks(lines))))).map((line, index, all) =>
    nameParts(line, all[index + 1]),
  );
