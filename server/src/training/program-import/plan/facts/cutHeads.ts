import { cutLine } from '../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

/** What a line says of some weeks or of a day: "Tue 5 km" of "week 1: Tue 5 km, Thu 8 km". */
export interface Clause {
  weeks: readonly Mark[];
  days: readonly Mark[];
  titles: readonly Mark[];
  /** What stands behind them. */
  said: PlanLine;
}

/** "Week 4 is your easy week" names one. */
const isHead = ({ tag, text }: Mark) =>
  (tag === 'week' && !/^\W*(?:weeks?|semanas?)\W*$/i.test(text)) || tag === 'day' || tag === 'title';
/** Numbers of a list say nothing by themselves. */
const hasWeight = ({ tag }: Mark) => tag !== 'number';

/** "First week every day, after that Monday and Thursday" */
export const THEN =
  /(?<!\p{L})(?:after\s+that|(?:there)?after(?:wards)?\W*$|afterwards|then|luego|despu[eé]s)(?!\p{L})/iu;

interface Part {
  heads: Mark[];
  said: Mark[];
}

const isWeekday = ({ text }: Mark): boolean => readWeekdays(text).length > 0;

/** "Mon push, tue pull" are two days, and "Day 1 (Tuesday)" and "Wednesday: back and chest" are one each. */
function beginsAnew({ heads, said }: Part, mark: Mark, next: Mark | undefined): boolean {
  if (said.some(hasWeight)) return mark.tag !== 'title' || next?.tag === 'day';
  const last = heads.at(-1);
  // "Legs on Wed and Sat, Sunday off"
  if (heads[0]?.tag === 'title' && last && isWeekday(last) && isWeekday(mark)) return true;
  // "Friday A, and the week after start with B"
  const isNextWeek = mark.tag === 'week' && last?.tag === 'title' && heads.some(({ tag }) => tag === 'day');
  // "Day 1 - Push (Mon)" is dated by its end, and "Day 1 rest, Tuesday legs" is not.
  const isDate = isWeekday(mark) && next?.tag !== 'title' && !heads.some(isWeekday);
  return isNextWeek || (!isDate && heads.some(({ tag }) => tag === mark.tag) && last?.tag !== mark.tag);
}

const ON = /^\s*(?:on|el|los|del|de\s+los)\s+(?:the\s+)?$/iu;
const IN = /^\s*(?:(?:in|on|for|during|en|durante)\s+)?(?:the\s+|la\s+)?$/iu;
const AND = /(?:,|;|:|\(|(?<!\p{L})(?:and|but|y|pero))\s*(?:\p{L}+\s+)?$/iu;

/** "A new max on Monday and skip everything else" */
const BEGINS = /^\s*,?\s*(?:and|but|y|pero)(?!\p{L})/iu;
/** "Skip all of that in week 4, that's the easy week" */
const LEAVES_OUT = /^\W*(?:no|skip|leave|drop|salta|quita|deja)(?!\p{L})\D*$/iu;

const isAllOf = (marks: readonly Mark[], tag: Tag): boolean => marks.every((mark) => mark.tag === tag);

/** "6 in week 1, 8 in week 2" and "squat Monday, dips and rows Thursday" name each behind what it tells. */
const areBehind = ([first, ...others]: readonly Part[]): boolean =>
  others.length > 1 &&
  !others.at(-1)?.said.some(hasWeight) &&
  (others.every(({ heads }) => isAllOf(heads, 'day')) ||
    (others.every(({ heads }) => isAllOf(heads, 'week')) &&
      first?.said.some(({ tag }) => SETS.includes(tag)) === true));

/** "The same, but 8x400 m, and 12 km on Sunday" and "add 5 kg a week, deload in week 4": the last words before are about it. */
function takeBefore({ text }: PlanLine, parts: Part[]): readonly Part[] {
  if (areBehind(parts)) return parts;
  for (const [at, part] of parts.entries()) {
    const before = parts[at - 1];
    const [head, end] = [part.heads[0], before?.said.at(-1)];
    if (!before || !head || !end) continue;
    // "Wednesdays 20 min run, 25 min from week 4"
    const times = before.said.filter(({ tag }) => tag === 'time');
    if (head.tag === 'week' && end.tag === 'time' && times.length === 2) {
      part.said.push(...before.said.splice(-1));
      continue;
    }
    const gap = text.slice(end.end, head.start);
    const isBehind =
      head.tag === 'day'
        ? before.heads.length > 0 &&
          // "Week 2: none, race Saturday"
          (ON.test(gap) || (end.tag === 'exercise' && !gap.trim())) &&
          (!part.said.some(hasWeight) || BEGINS.test(text.slice(head.end, part.said[0]?.start)))
        : (end.tag === 'step' || end.tag === 'same' || LEAVES_OUT.test(before.said[0]?.text ?? '')) &&
          IN.test(gap);
    const from = before.said.findLastIndex(({ start }, index) =>
      AND.test(text.slice(before.said[index - 1]?.end, start)),
    );
    if (!isBehind || !(from > 0 || head.tag === 'week' || end.tag === 'step')) continue;
    if (head.tag === 'day' && part.said.length > 0)
      parts.splice(at + 1, 0, { heads: [], said: part.said.splice(0) });
    part.said.unshift(...before.said.splice(Math.max(0, from)));
  }
  return parts;
}

/** "25 min on Tuesday and Thursday, and on Sunday 5 km": the first days are those of what stands before them. */
const partDays = (parts: readonly Part[]): Part[] =>
  parts.flatMap((part, index) => {
    const before = parts[index - 1];
    const [first, ...others] = part.heads;
    const isParted =
      before?.heads.every(({ tag }) => tag !== 'day') &&
      part.said.some(hasWeight) &&
      others.length > 0 &&
      part.heads.every(isWeekday);
    return before && first && isParted
      ? [
          { heads: [first], said: before.said.splice(0) },
          { heads: others, said: part.said },
        ]
      : [part];
  });

/** "The first week 2 sets of each, 3 from then on" */
function partAmounts({ heads, said }: Part): Part[] {
  const [now, then, ...others] = said.filter(({ tag }) => tag !== 'of');
  return then && others.length === 0 && now?.tag === then.tag
    ? [
        { heads: [], said: said.filter((mark) => mark !== then) },
        { heads, said: [then] },
      ]
    : [{ heads, said }];
}

const AMOUNTS: ReadonlySet<Tag> = new Set(['load', 'sets', 'reps', 'effort', 'often']);

/** "35 kg for the first three weeks, then 40 kg" and "2 sets the first week, 3 after that" go on behind these weeks. */
function goOnThen({ text, role }: PlanLine, found: readonly Part[]): readonly Part[] {
  const [first, second] = found.length === 1 && role === 'rule' ? found.flatMap(partAmounts) : found;
  const [week, then] = [second?.heads[0], second?.said[0]];
  const isThen =
    first?.heads.length === 0 &&
    week?.tag === 'week' &&
    second?.said.every(({ tag }) => AMOUNTS.has(tag)) &&
    THEN.test(text.slice(week.end));
  if (!isThen || !then || !second) return found;
  const { start } = then;
  const after = `after ${listNumbers(week.text).at(-1) ?? 1} weeks`;
  return [
    { heads: [week], said: first.said },
    { heads: [{ tag: 'week', text: after, start, end: start }], said: second.said },
  ];
}

const UNTIL = /(?<!\p{L})(?:until|till?|through|hasta)\s+(?:the\s+|la\s+)?$/iu;

/** "Until week 4" are the first four. */
const nameWeeks = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) => {
    const isEnd = mark.tag === 'week' && UNTIL.test(line.text.slice(0, mark.start));
    const [last] = isEnd ? listNumbers(mark.text) : [];
    return last ? { ...mark, text: `weeks 1-${last}` } : mark;
  }),
});

/** Each part begins with the first of its heads. */
function partLine({ text, marks }: PlanLine): Part[] {
  const parts: Part[] = [{ heads: [], said: [] }];
  for (const [index, mark] of marks.entries()) {
    const open = parts.at(-1) ?? { heads: [], said: [] };
    const isThen = THEN.test(text.slice(marks[index - 1]?.end, mark.start));
    if (!isHead(mark)) open.said.push(mark);
    else if (isThen || beginsAnew(open, mark, marks[index + 1])) parts.push({ heads: [mark], said: [] });
    else if (!open.said.some(hasWeight)) open.heads.push(mark);
  }
  return parts;
}

/** The weeks and the days of each part. "4 rounds the first two weeks, 6 rounds in weeks 3 and 4" names them behind what is done. */
function listPlaces(parts: readonly Part[]): readonly (readonly Mark[])[] {
  const [first = { heads: [], said: [] }, ...behind] = parts;
  // "On Sunday run 12 km in the first week and 14 km in the second"
  // "Weeks 1 and 2 also 3x10 curls on Monday and 3x12 dips on Friday"
  const areOf = (own: Tag, other: Tag) =>
    isAllOf(first.heads, own) && behind.every(({ heads }) => isAllOf(heads, other));
  // "Wednesdays intervals: week 1 6x800, week 2 off" names them ahead.
  const areAhead =
    isAllOf(first.said, 'exercise') && behind.some(({ said }) => said.some(({ tag }) => SETS.includes(tag)));
  const isBehind =
    behind.length > 0 &&
    !areAhead &&
    (first.heads.length === 0 || areOf('day', 'week') || areOf('week', 'day')) &&
    isAllOf(behind.at(-1)?.said ?? [], 'of');
  return isBehind ? behind.map(({ heads }) => [...first.heads, ...heads]) : parts.map(({ heads }) => heads);
}

/** What a part says stands behind its heads, or ahead of them. */
function cutSaid(line: PlanLine, parts: readonly Part[], index: number): PlanLine {
  const [{ heads, said } = { heads: [], said: [] }, next] = parts.slice(index);
  const [head, first] = [heads[0], said[0]];
  if (head && first && first.start < head.start) return cutLine(line, first.start, said.at(-1)?.end);
  const from = heads.at(-1)?.end ?? (index > 0 ? first?.start : 0);
  const ends = [next?.heads[0], next?.said[0]].flatMap((mark) => mark?.start ?? []);
  return cutLine(line, from ?? 0, Math.min(...ends, line.text.length));
}

/** Parts a line at the weeks and the days that it names. */
export function cutHeads(written: PlanLine): Clause[] {
  const line = nameWeeks(written);
  const parts = goOnThen(line, partDays(takeBefore(line, partLine(line))));
  let weeks: readonly Mark[] = [];
  return listPlaces(parts).map((heads, index) => {
    const of = (tag: Tag) => heads.filter((mark) => mark.tag === tag);
    if (of('week').length > 0) weeks = of('week');
    return { weeks, days: of('day'), titles: of('title'), said: cutSaid(line, parts, index) };
  });
}
