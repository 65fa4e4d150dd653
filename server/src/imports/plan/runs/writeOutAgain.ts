import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import { listNumbers } from '../../values/numbers.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import { partHeads } from '../lines/partHeads.ts';
import type { PlanLine } from '../Told.ts';
import { MOVES } from './writeOutChoices.ts';

const SAME = /(?<!\p{L})(?:same|repeat|igual|lo\s+mismo|repite|repetimos|repetir)(?!\p{L})/iu;
/** "Week 2" and "next week", and not the "week 1" of "same as week 1" */
const WEEK =
  /(?<!(?:as|like|than|of|que|de)\s+(?:in\s+)?(?:la\s+)?)(?<!\p{L})(?:(?:weeks?\s+after(?:\s+(?:that|next))?|(?:next|following)\s+week|semana\s+(?:siguiente|que\s+viene)|(?:pr[oó]xima|siguiente)\s+semana)|(?:week|wk|semana|sem)\.?\s*(\d{1,2})(?!\d|\s*(?:[-–,&]|and|y)\s*\d))(?!\p{L})/giu;
const MODEL = /(?<!\p{L})(?:as|like|que|de)\s+(?:in\s+)?(?:(?:the\s+)?(?:week|wk|semana)|la)\s+(\d{1,2})/iu;
const STEP =
  /\+\s*\d|(?<!\p{L})(?:add|only|just|without|drop|skip|deload|s[oó]lo|sin|quita|more|extra|less|fewer|longer|shorter|m[aá]s|menos|a[nñ]ad\p{L}*|sum\p{L}*|sub\p{L}*|half|mitad)(?!\p{L})/iu;
/** "8x500", "7 x 3 min", "2h30" and "14 km" */
const AMOUNT =
  /(?<![\d:.,])(?:(\d{1,2})\s*[x×]\s*)?(\d{1,2}\s*h(?:\s*\d\d)?|\d+(?:[.,]\d+)?(?:\s*(?:km?|mi(?:les?|n\p{L}*)?|m|h(?:ours?|rs?|oras?)|s(?:ec\p{L}*)?|['’"]))?)(?![\p{L}\d:/%])/giu;

/** What a session is made of: "8 x" and "500 m", or "12 km" alone. */
export interface Part {
  line: PlanLine;
  weekdays: readonly number[];
  sets?: Mark | undefined;
  way: Mark;
}

const WAYS: ReadonlySet<string> = new Set(['time', 'distance', 'reps']);
const isOfRun = (name: string) => MOVES.test(name) || isPartOfSession(name, true);

/** Whether there is nothing but runs, rides and swims. */
export const areRuns = (sessions: readonly PlanLine[]) =>
  sessions.length > 0 &&
  sessions.every(
    (line) =>
      !hasTag(line, 'reps', 'load') &&
      // "8x50 m crawl"
      (hasTag(line, 'distance') || listTexts(line, 'exercise').every(isOfRun)),
  );

/** What a session is mainly made of: its repeats, or the only way that it tells. */
export function findPart(line: PlanLine, weekdays: readonly number[]): Part | undefined {
  const isMoved = hasTag(line, 'distance') || listTexts(line, 'exercise').every((name) => MOVES.test(name));
  if (hasTag(line, 'load') || !isMoved) return undefined;
  const at = line.marks.findIndex(
    ({ tag }, index) => tag === 'sets' && WAYS.has(line.marks[index + 1]?.tag ?? ''),
  );
  const [sets, way] = [line.marks[at], line.marks[at + 1]];
  if (sets && way) return { line, weekdays, sets, way };
  const [only, ...others] = line.marks.filter(({ tag }) => WAYS.has(tag));
  return only && others.length === 0 ? { line, weekdays, way: only } : undefined;
}

export function replaceMark<Line extends PlanLine>(line: Line, mark: Mark, text: string): Line {
  const more = text.length - (mark.end - mark.start);
  const marks = line.marks.map((one) =>
    one === mark
      ? { ...one, text, end: one.end + more }
      : one.start >= mark.end
        ? { ...one, start: one.start + more, end: one.end + more }
        : one,
  );
  return { ...line, text: line.text.slice(0, mark.start) + text + line.text.slice(mark.end), marks };
}

const isTimed = (text: string) => /h|min|s(?:ec)?$|['’"]/iu.test(text);
const minutesOf = ({ way }: Part) => (listNumbers(way.text)[0] ?? 0) * (/h/i.test(way.text) ? 60 : 1);

/** The sessions with "5 x 5 on Wed" or "2h30" instead of what they tell. Undefined where nobody can tell which is meant. */
function changeSessions(sessions: readonly PlanLine[], said: string): PlanLine[] | undefined {
  const [amount, ...others] = said.matchAll(AMOUNT);
  if (!amount) return /\d/.test(said) ? undefined : [...sessions];
  const [, count, way = ''] = amount;
  const [wanted] = listWeekdays(said);
  let weekdays: readonly number[] = [];
  const parts = sessions.flatMap((line) => {
    const own = listTexts(line, 'day').flatMap(readWeekdays);
    if (own.length > 0) weekdays = own;
    return findPart(line, weekdays) ?? [];
  });
  const isBare = /^[\d.,]+$/.test(way);
  const alike = parts.filter(
    (part) =>
      Boolean(part.sets) === Boolean(count) &&
      (wanted ? part.weekdays.includes(wanted) : isBare || isTimed(part.way.text) === isTimed(way)),
  );
  // "And 3 h" is said of the longest.
  const [part, next] = alike.toSorted((one, other) => minutesOf(other) - minutesOf(one));
  const isOpen = next && (count || minutesOf(next) === minutesOf(part ?? next));
  // "12 hills" is no way.
  if (others.length > 0 || !part || isOpen || (isBare && !count && !wanted)) return undefined;
  // "5 x 5" are minutes where "4 x 5 min" were done before.
  const text = isBare ? part.way.text.replace(/\d+(?:[.,]\d+)?/, way) : way;
  const moved = replaceMark(part.line, part.way, text);
  const changed = part.sets && count ? replaceMark(moved, part.sets, count) : moved;
  return sessions.map((line) => (line === part.line ? changed : line));
}

/** "Week 1: Tue 30 min, Sun 60 min" tells two. */
const listSessions = (line: PlanLine, isBelow: boolean): PlanLine[] =>
  ['day', 'week'].includes(line.role)
    ? partHeads(line).flatMap((part): PlanLine[] => {
        const day = part.marks.find(({ tag }) => tag === 'day');
        return day ? [{ ...cutLine(part, day.start), role: 'day' }] : [];
      })
    : isBelow && ['work', 'more', 'part'].includes(line.role)
      ? [line]
      : [];

export const toHead = (line: PlanLine, week: number): PlanLine => {
  const text = `Week ${week}`;
  return {
    ...line,
    role: 'week',
    text,
    marks: [{ tag: 'week', text, start: 0, end: text.length }],
    isFurther: false,
  };
};

/** The weeks of "next week the same but 8x500, the week after 9x500". None where nobody can tell what is changed in them. */
function readAgain({ text }: PlanLine, last: number, weeks: ReadonlyMap<number, PlanLine[]>) {
  const told = new Map<number, PlanLine[]>();
  const starts = [...text.matchAll(WEEK)];
  let before = last;
  for (const [at, { 0: name, 1: number, index }] of starts.entries()) {
    const said = text.slice(index + name.length, starts[at + 1]?.index);
    const [reference = '', model] = MODEL.exec(said) ?? [];
    const known = (model ? weeks.get(Number(model)) : (told.get(before) ?? weeks.get(before))) ?? [];
    const sessions = said
      .replace(reference, '')
      .split(/[,;]|\s(?:and|y|but|pero)\s/iu)
      .reduce<PlanLine[] | undefined>((held, part) => held && changeSessions(held, part), known);
    if (!sessions?.length || STEP.test(said) || !/\d/.test(said)) return new Map<number, PlanLine[]>();
    before = Number(number ?? before + 1);
    told.set(before, sessions);
  }
  return told;
}

/** "Next week the same but 8x500 and 14 km on Sunday" with all that is run in that week. */
export function writeOutAgain(lines: readonly PlanLine[]): PlanLine[] {
  const weeks = new Map<number, PlanLine[]>([[1, []]]);
  let [last, isSame, first]: [number, boolean, PlanLine | undefined] = [1, false, undefined];
  const written = lines.flatMap((line): PlanLine[] => {
    const isAgain =
      ['week', 'rule', 'talk'].includes(line.role) &&
      (SAME.test(line.text) || (isSame && line.isFurther)) &&
      !hasTag(line, 'load') &&
      listTexts(line, 'exercise').every(isOfRun);
    const told = isAgain ? readAgain(line, last, weeks) : new Map<number, PlanLine[]>();
    isSame = told.size > 0;
    for (const [week, sessions] of told) weeks.set((last = week), sessions);
    if (isSame)
      return [...told].flatMap(([week, sessions]) => [
        toHead(line, week),
        ...sessions.map((one) => ({ ...one, isApart: false, isFurther: false })),
      ]);
    const [number] = line.role === 'week' ? listTexts(line, 'week').flatMap(listNumbers) : [];
    if (number) weeks.set((last = number), []);
    const own = listSessions(line, (weeks.get(last)?.length ?? 0) > 0);
    if (own.length > 0 && !hasTag(line, 'week') && last === 1) first ??= line;
    weeks.get(last)?.push(...own);
    return [line];
  });
  const isNamed = written.some(({ text, role }) => role === 'week' && /^\D*1(?!\d)/.test(text));
  // What stands above "next week" is the first.
  return written.length === lines.length || isNamed
    ? written
    : written.flatMap((line) => (line === first ? [toHead(line, 1), line] : line));
}
