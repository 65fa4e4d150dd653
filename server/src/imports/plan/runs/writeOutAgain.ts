import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import { partHeads } from '../lines/partHeads.ts';
import type { PlanLine } from '../Told.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import { MOVES } from './writeOutChoices.ts';
import { writeWords } from './writeWords.ts';

const SAME = /(?<!\p{L})(?:same|repeat|igual|lo\s+mismo|repite|repetimos|repetir)(?!\p{L})/iu;
/** "Week 2" and "next week", and not the "week 1" of "same as week 1". */
const WEEK =
  /(?<!(?:as|like|than|of|que|de)\s+(?:in\s+)?(?:la\s+)?)(?<!\p{L})(?:(?:and\s+|y\s+)?(?:the\s+|la\s+)?(?:weeks?\s+after(?:\s+(?:that|next))?|(?:next|following)\s+week|semana\s+(?:siguiente|que\s+viene)|(?:pr[oó]xima|siguiente)\s+semana)|(?:week|wk|semana|sem)\.?\s*\d{1,2}(?!\d|\s*(?:[-–,&]|and|y)\s*\d))(?!\p{L})/giu;
const MODEL =
  /(?<!\p{L})(?:as|like|que|de)\s+(?:in\s+)?(?:(?:the\s+)?(?:week|wk|semana)|la)\s+(\d{1,2})(?!\s*(?:km?|min|m|x|h)(?!\p{L}))/iu;
const STEP =
  /\+\s*\d|(?<!\p{L})(?:add|only|just|without|drop|skip|deload|s[oó]lo|sin|quita|more|extra|less|fewer|longer|shorter|m[aá]s|menos|a[nñ]ad\p{L}*|sum\p{L}*|sub\p{L}*|half|mitad)(?!\p{L})/iu;
/** "8x500", "7 x 3 min", "2h30" and "14 km" */
const AMOUNT =
  /(?<![\d:.,])(?:(\d{1,2})\s*[x×]\s*)?(\d{1,2}\s*h(?:\s*\d\d)?|\d+(?:[.,]\d+)?(?:\s*(?:km?|mi(?:les?|n\p{L}*)?|m|h(?:ours?|rs?|oras?)|s(?:ec\p{L}*)?|['’"]))?)(?![\p{L}\d:/%])/giu;

/** "10 hills" are as long as they were. */
const COUNTED =
  /(?<![\d:.,]|[x×]\s*)(\d{1,2})\s+(?:hills?|reps|repeats|intervals|efforts|lengths|series|cuestas|repeticiones)(?!\p{L})/giu;
const AS_BEFORE = '0';

/** What a week does otherwise: "8x500" and "14 km" on Sunday. */
interface Change {
  sets?: string | undefined;
  way: string;
  weekday?: number | undefined;
}

/** What a session is made of: "8 x" and "500 m", or "12 km" alone. */
export interface Part {
  line: PlanLine;
  weekdays: readonly number[];
  sets?: Mark | undefined;
  way: Mark;
}

const WAYS: ReadonlySet<string> = new Set(['time', 'distance', 'reps']);

/** "Wed 5 x 5, Sat 2h30", "5 x 5 on Wed and 2h30 Sat" and "8x500 and 14 km on Sunday" */
function listChanges(written: string): Change[] | undefined {
  const text = written.replaceAll(COUNTED, `$1 x ${AS_BEFORE}`);
  const amounts = [...text.matchAll(AMOUNT)];
  if (amounts.length === 0 || /\d/.test(text.replaceAll(AMOUNT, ''))) return undefined;
  const ends = amounts.map(({ index, 0: said }) => index + said.length);
  const before = amounts.map(({ index }, at) => text.slice(ends[at - 1] ?? 0, index));
  const behind = text.slice(ends.at(-1));
  // "Sunday 14 km", and not "on Wednesday and 14 km"
  const isAhead = (gap: string) =>
    listWeekdays(gap).length === 1 && !/(?:,|\s(?:and|y))\s*$/iu.test(gap.trimEnd().concat(' '));
  return amounts.map(([, sets, way = ''], at): Change => {
    const own = before[at] ?? '';
    const next = before[at + 1] ?? behind;
    const isNextAhead = at + 1 < amounts.length && isAhead(next) && /(?:,|(?:and|y)\s)/iu.test(next);
    const [weekday] = isAhead(own) ? listWeekdays(own) : isNextAhead ? [] : listWeekdays(next);
    return { sets, way, weekday };
  });
}

/** What a session is mainly made of: its repeats, or the only way that it tells. */
export function findPart(line: PlanLine, weekdays: readonly number[]): Part | undefined {
  // "8x50 m crawl" is swum.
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

const isTimed = (text: string) => /h|min|s(?:ec)?$|['’"]/iu.test(text);
const amountOf = ({ way }: Part) => (listNumbers(way.text)[0] ?? 0) * (/h/i.test(way.text) ? 60 : 1);

/** The part that "7 x 3 min" or "2h30" is said instead of. */
function findMeant(parts: readonly Part[], { sets, way, weekday }: Change): Part | undefined {
  const alike = parts.filter(
    (part) => Boolean(part.sets) === Boolean(sets) && (!weekday || part.weekdays.includes(weekday)),
  );
  if (weekday || alike.length < 2) return alike[0];
  const isBare = /^\d+$/.test(way);
  const ofKind = alike.filter((part) => isBare || isTimed(part.way.text) === isTimed(way));
  // "And 3 h" is said of the longest.
  const [first, second] = ofKind.toSorted((one, other) => amountOf(other) - amountOf(one));
  if (!sets) return first && second && amountOf(first) === amountOf(second) ? undefined : first;
  const same = ofKind.filter((part) => listNumbers(part.way.text)[0] === listNumbers(way)[0]);
  return ofKind.length === 1 ? ofKind[0] : same.length === 1 ? same[0] : undefined;
}

/** "5 x 5" are minutes where "4 x 5 min" were done before. */
const withUnit = (way: string, before: string) =>
  way === AS_BEFORE ? before : /^[\d.,]+$/.test(way) ? before.replace(/\d+(?:[.,]\d+)?/, way) : way;

export function replaceMark<Line extends PlanLine>(line: Line, mark: Mark, text: string): Line {
  const more = text.length - (mark.end - mark.start);
  const moved = line.marks.map((one) =>
    one === mark
      ? { ...one, text, end: one.end + more }
      : one.start >= mark.end
        ? { ...one, start: one.start + more, end: one.end + more }
        : one,
  );
  return { ...line, text: line.text.slice(0, mark.start) + text + line.text.slice(mark.end), marks: moved };
}

/** The sessions of a week with what another does otherwise. Undefined where nobody can tell which are meant. */
function changeSessions(sessions: readonly PlanLine[], changes: readonly Change[]): PlanLine[] | undefined {
  let weekdays: readonly number[] = [];
  const parts = sessions.flatMap((line) => {
    const own = listTexts(line, 'day').flatMap(readWeekdays);
    if (own.length > 0) weekdays = own;
    return findPart(line, weekdays) ?? [];
  });
  const meant = new Map<PlanLine, PlanLine>();
  for (const change of changes) {
    const part = findMeant(parts, change);
    if (!part || meant.has(part.line)) return undefined;
    const { line, sets, way } = part;
    const moved = replaceMark(line, way, withUnit(change.way, way.text));
    meant.set(line, sets && change.sets ? replaceMark(moved, sets, change.sets) : moved);
  }
  return sessions.map((line) => meant.get(line) ?? line);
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

/** Whether there is nothing but runs, rides and swims. */
export const areRuns = (sessions: readonly PlanLine[]) =>
  sessions.length > 0 &&
  sessions.every(
    (line) =>
      !hasTag(line, 'reps', 'load') &&
      // "8x50 m crawl"
      (hasTag(line, 'distance') || listTexts(line, 'exercise').every(isOfRun)),
  );
const isOfRun = (name: string) => MOVES.test(name) || isPartOfSession(name, true);

export const toHead = (line: PlanLine, week: number, said = ''): PlanLine => {
  const name = `Week ${week}`;
  const text = said ? `${name}: ${said}` : name;
  const title: Mark[] = said
    ? [{ tag: 'title', text: said, start: text.length - said.length, end: text.length }]
    : [];
  return {
    ...line,
    role: 'week',
    text,
    marks: [{ tag: 'week', text: name, start: 0, end: name.length }, ...title],
    isFurther: false,
  };
};

const ONLY =
  /(?:(\d|two|three|four|five|dos|tres|cuatro|cinco)\s+(?:weeks|semanas)[^.]*?(?:then|luego|despu[eé]s)[^.]*?(?:week|semana)|(?:week|wk|semana)\s*(\d{1,2}))[^.\d]*?(?:only|just|s[oó]lo)\s+(.+)$/iu;

const MORE =
  /\s*(?:and|plus|y|\+)\s+(?:an?|one|una?)\s+(\d+\s*min\p{L}*)\s+(?:easy\s+)?(spin|ride|run|jog|swim|row|rodaje|trote)(?!\p{L})/iu;

/** "3 weeks, then an easy week with just the Sat and Sun rides" leaves out the other days in the fourth. */
function writeOnly(
  line: PlanLine,
  sessions: readonly PlanLine[],
): { week: number; left: PlanLine[] } | undefined {
  const [, count = '', week = '', written = ''] = ONLY.exec(line.text) ?? [];
  const [more = '', way = '', name = ''] = MORE.exec(written) ?? [];
  const said = written.replace(more, '');
  const numbers = /(?:days?|runs?|rides?|d[ií]as?)\s+(\d(?:\s*(?:,|&|and|y)\s*\d)*)/iu.exec(said)?.[1] ?? '';
  const weekdays = readWeekdays(said.replace(numbers, ''));
  if (!said || /\d/.test(said.replace(numbers, '')) || !areRuns(sessions)) return undefined;
  let isMeant = false;
  const left = sessions.filter((session) => {
    const days = listTexts(session, 'day');
    if (days.length > 0)
      isMeant = numbers
        ? days.flatMap(listNumbers).some((one) => listNumbers(numbers).includes(one))
        : days.flatMap(readWeekdays).some((one) => weekdays.includes(one));
    return isMeant;
  });
  // One more session comes on a day that is free now.
  const free = sessions.find((session) => hasTag(session, 'day', 'time') && !left.includes(session));
  const day = free?.marks.find(({ tag }) => tag === 'day');
  if (way && free && day)
    left.push(
      writeWords(
        { ...free, text: day.text },
        [{ ...day, start: 0, end: day.text.length }],
        [['time', way], ' ', ['exercise', name]],
      ),
    );
  const number = Number(week) || (listNumbers(inDigits(count))[0] ?? 0) + 1;
  return left.length > 0 && number > 1 ? { week: number, left } : undefined;
}

/** "Next week the same but 8x500 and 14 km on Sunday" with all that is run in that week. */
export function writeOutAgain(lines: readonly PlanLine[]): PlanLine[] {
  const weeks = new Map<number, PlanLine[]>([[1, []]]);
  let [last, isSame, first]: [number, boolean, PlanLine | undefined] = [1, false, undefined];
  const written = lines.flatMap((line): PlanLine[] => {
    const only = ['week', 'rule', 'talk'].includes(line.role)
      ? writeOnly(line, weeks.get(last) ?? [])
      : undefined;
    if (only) {
      weeks.set((last = only.week), only.left);
      return [toHead(line, last), ...only.left.map((one) => ({ ...one, isApart: false, isFurther: false }))];
    }
    const isOpen = !weeks.get(last)?.length;
    const starts = [...line.text.matchAll(WEEK)].map(({ 0: { length }, index }) => ({ index, length }));
    // "Same but 8x400 m" below "week 2"
    if (starts.length === 0 && isOpen && last > 1) starts.push({ index: 0, length: 0 });
    const isAgain = starts.length > 0 && (SAME.test(line.text) || (isSame && line.isFurther));
    isSame = false;
    const sessions =
      isAgain &&
      ['week', 'rule', 'talk'].includes(line.role) &&
      !hasTag(line, 'load') &&
      listTexts(line, 'exercise').every(isOfRun)
        ? writeWeeks(line, starts, last, weeks)
        : [];
    isSame = sessions.length > 0;
    if (isSame) {
      last = Math.max(...weeks.keys());
      return sessions;
    }
    const [number] = listTexts(line, 'week').flatMap(listNumbers);
    if (number && line.role === 'week') weeks.set((last = number), []);
    const own = listSessions(line, (weeks.get(last)?.length ?? 0) > 0);
    if (own.length > 0 && !hasTag(line, 'week') && last === 1) first ??= line;
    weeks.get(last)?.push(...own);
    return [line];
  });
  const isNamed = written.some(
    (line) => line.role === 'week' && listTexts(line, 'week').flatMap(listNumbers)[0] === 1,
  );
  // What stands above "next week" is the first.
  return written.length === lines.length || isNamed
    ? written
    : written.flatMap((line) => (line === first ? [toHead(line, 1), line] : line));
}

/** The weeks of a line. None where nobody can tell what is changed in them. */
function writeWeeks(
  { text, ...line }: PlanLine,
  starts: readonly { index: number; length: number }[],
  above: number,
  weeks: Map<number, PlanLine[]>,
): PlanLine[] {
  const told = new Map<number, PlanLine[]>();
  const open = new Set<number>();
  let last = above;
  for (const [at, { index, length }] of starts.entries()) {
    const said = text.slice(index + length, starts[at + 1]?.index);
    const [reference = '', model] = MODEL.exec(said) ?? [];
    const changes = listChanges(said.replace(reference, ''));
    const number = length === 0 ? last : (listNumbers(text.slice(index, index + length))[0] ?? last + 1);
    const known = model ? weeks.get(Number(model)) : (told.get(last) ?? weeks.get(last));
    const before = known?.length ? known : weeks.get(last - 1);
    if (!before || STEP.test(said) || !/\d/.test(said)) return [];
    const sessions = changes && changeSessions(before, changes);
    if (!sessions && !areRuns(before)) return [];
    if (!sessions) open.add(number);
    told.set((last = number), sessions ?? [...before]);
  }
  for (const [week, sessions] of told) weeks.set(week, sessions);
  return [...told].flatMap(([week, sessions]) => [
    // What nobody can place is told as it stands.
    toHead({ text, ...line }, week, open.has(week) ? text.trim() : ''),
    ...sessions.map((one) => ({ ...one, isApart: false, isFurther: false })),
  ]);
}
