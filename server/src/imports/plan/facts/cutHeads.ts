import { cutLine } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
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
/** Numbers of a list and choices say nothing by themselves. */
const hasWeight = ({ tag }: Mark) => tag !== 'or' && tag !== 'number';

/** "First week every day, after that Monday and Thursday" */
export const THEN =
  /(?<!\p{L})(?:after\s+that|(?:there)?after(?:wards)?\W*$|afterwards|then|luego|despu[eé]s)(?!\p{L})/iu;

interface Part {
  heads: Mark[];
  said: Mark[];
}

/** "Mon push, tue pull" are two days, and "Day 1 (Tuesday)" and "Wednesday: back and chest" are one each. */
const beginsAnew = (
  { heads, said }: Part,
  mark: Mark,
  next: Mark | undefined,
  gap: string,
  behind: string,
): boolean => {
  if (said.some(hasWeight)) return mark.tag !== 'title' || next?.tag === 'day';
  // "Gym on Tuesday (legs) and Thursday (arms)"
  if (mark.tag === 'title' && /^\s*\($/.test(gap)) return false;
  // "Friday A, and the week after start with B"
  if (mark.tag === 'week' && heads.some(({ tag }) => tag === 'day') && heads.at(-1)?.tag === 'title')
    return true;
  const last = heads.at(-1);
  // "Legs on Wed and Sat, Sunday off", and "Sunday you sleep"
  if (
    heads[0]?.tag === 'title' &&
    last?.tag === 'day' &&
    isWeekday(last) &&
    isWeekday(mark) &&
    (next ?? IS_TOLD.test(behind))
  )
    return true;
  // "Day 1 = Monday, Day 2 = Thursday"
  const days = heads.filter(({ tag }) => tag === 'day');
  if (mark.tag === 'day' && last?.tag === 'day' && isWeekday(last) !== isWeekday(mark))
    return days.some(isWeekday) && !days.every(isWeekday);
  return heads.some(({ tag }) => tag === mark.tag) && last?.tag !== mark.tag;
};
const IS_TOLD = /^\s+(?:is|are|you|we|es|son|toca|te|se)\s/iu;
const isWeekday = ({ text }: Mark): boolean => readWeekdays(text).length > 0;

const ON = /^\s*(?:on|el|los|del|de\s+los)\s+(?:the\s+)?$/iu;
const IN = /^\s*(?:(?:in|on|for|during|en|durante)\s+)?(?:the\s+|la\s+)?$/iu;
const AND = /(?:,|;|:|\(|(?<!\p{L})(?:and|but|y|pero))\s*(?:\p{L}+\s+)?$/iu;

/** "A new max on Monday and skip everything else" */
const BEGINS = /^\s*,?\s*(?:and|but|y|pero)(?!\p{L})/iu;

/** "Skip all of that in week 4, that's the easy week" */
const isLeftOut = ([first, ...others]: readonly Mark[]): boolean =>
  first?.tag === 'step' &&
  /^\W*(?:no|skip|leave|drop|salta|quita|deja)(?!\p{L})\D*$/iu.test(first.text) &&
  others.length > 0 &&
  others.every(({ tag }) => tag === 'of' || tag === 'exercise');

/** "The same, but 8x400 m, and 12 km on Sunday" and "add 5 kg a week, deload in week 4": the last words before are about it. */
function takeBefore({ text }: PlanLine, parts: Part[]) {
  const [first, ...others] = parts;
  // "6 in week 1, 8 in week 2, back to 6 in week 3" names each behind what it tells.
  const areBehind =
    others.length > 1 &&
    first?.heads.length === 0 &&
    first.said.some(({ tag }) => tag === 'sets' || tag === 'rounds' || tag === 'reps') &&
    others.every(({ heads }) => heads.every(({ tag }) => tag === 'week')) &&
    !others.at(-1)?.said.some(hasWeight);
  // "Week 1: walk 5 miles on Saturday, stairs on Tuesday, squats 3x8 on Thursday"
  const areDaysBehind =
    others.length > 1 &&
    first !== undefined &&
    first.heads.every(({ tag }) => tag === 'week') &&
    first.said.some(hasWeight) &&
    others.every(({ heads }) => heads.length > 0 && heads.every(({ tag }) => tag === 'day')) &&
    !others.at(-1)?.said.some(hasWeight);
  if (areBehind || areDaysBehind) return;
  for (const [at, part] of parts.entries()) {
    const before = parts[at - 1];
    const [head, end] = [part.heads[0], before?.said.at(-1)];
    if (!before || !head || !end) continue;
    // "Wednesdays 20 min run, 25 min from week 4"
    const isOther =
      head.tag === 'week' &&
      part.said.length === 0 &&
      before.heads.some(({ tag }) => tag === 'day') &&
      (end.tag === 'time' || end.tag === 'distance') &&
      before.said.filter(({ tag }) => tag === end.tag).length === 2 &&
      IN.test(text.slice(end.end, head.start));
    if (isOther) {
      part.said.push(...before.said.splice(-1));
      continue;
    }
    const gap = text.slice(end.end, head.start);
    const isBehind =
      head.tag === 'day'
        ? before.heads.length > 0 &&
          // "Week 2: none, race Saturday", and not "squat Monday, dips and rows Thursday"
          (ON.test(gap) || (end.tag === 'exercise' && !gap.trim() && parts[0]?.heads.length !== 0)) &&
          (!part.said.some(hasWeight) || BEGINS.test(text.slice(head.end, part.said[0]?.start)))
        : head.tag === 'week' &&
          (end.tag === 'step' || end.tag === 'same' || isLeftOut(before.said)) &&
          IN.test(gap);
    const from = before.said.findLastIndex(
      ({ start }, index) => index > 0 && AND.test(text.slice(before.said[index - 1]?.end, start)),
    );
    if (!isBehind || !(from > 0 || head.tag === 'week' || end.tag === 'step')) continue;
    if (head.tag === 'day' && part.said.length > 0)
      parts.splice(at + 1, 0, { heads: [], said: part.said.splice(0) });
    part.said.unshift(...before.said.splice(Math.max(0, from)));
  }
}

/** "25 min on Tuesday and Thursday, and on Sunday 5 km": the first days are those of what stands before them. */
function partDays(parts: readonly Part[]): Part[] {
  return parts.flatMap((part, index) => {
    const before = parts[index - 1];
    const [first, ...others] = part.heads;
    const isParted =
      before !== undefined &&
      before.said.some(hasWeight) &&
      !before.heads.some(({ tag }) => tag === 'day') &&
      part.said.some(hasWeight) &&
      others.length > 0 &&
      part.heads.every((head) => head.tag === 'day' && isWeekday(head));
    if (!first || !isParted) return [part];
    return [
      { heads: [first], said: before.said.splice(0) },
      { heads: others, said: part.said },
    ];
  });
}

/** "The first week 2 sets of each, 3 from then on" */
function partAmounts({ heads, said }: Part): Part[] {
  const amounts = said.filter(({ tag }) => tag !== 'of');
  const [now, then, ...others] = amounts;
  return now && then && others.length === 0 && now.tag === then.tag
    ? [
        { heads: [], said: said.filter((mark) => mark !== then) },
        { heads, said: [then] },
      ]
    : [{ heads, said }];
}

/** "35 kg for the first three weeks, then 40 kg" and "2 sets the first week, 3 after that" go on behind these weeks. */
function goOnThen({ text, role }: PlanLine, found: readonly Part[]): readonly Part[] {
  const parts = found.length === 1 && role === 'rule' ? found.flatMap(partAmounts) : found;
  const [first, second, ...others] = parts;
  const [week, then] = [second?.heads[0], second?.said[0]];
  const isThen =
    others.length === 0 &&
    first?.heads.length === 0 &&
    first.said.some(hasWeight) &&
    week?.tag === 'week' &&
    second?.heads.length === 1 &&
    then !== undefined &&
    second.said.every(({ tag }) => ['load', 'sets', 'reps', 'effort', 'often'].includes(tag)) &&
    THEN.test(text.slice(week.end));
  if (!isThen) return found;
  const after: Mark = {
    tag: 'week',
    text: `after ${listNumbers(week.text).at(-1) ?? 1} weeks`,
    start: then.start,
    end: then.start,
  };
  return [
    { heads: [week], said: first.said },
    { heads: [after], said: second.said },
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

/** Parts a line at the weeks and the days that it names. */
export function cutHeads(written: PlanLine): Clause[] {
  const line = nameWeeks(written);
  const found: Part[] = [{ heads: [], said: [] }];
  for (const [index, mark] of line.marks.entries()) {
    const open = found.at(-1) ?? { heads: [], said: [] };
    if (!isHead(mark)) open.said.push(mark);
    else if (
      beginsAnew(
        open,
        mark,
        line.marks[index + 1],
        line.text.slice(line.marks[index - 1]?.end, mark.start),
        line.text.slice(mark.end),
      ) ||
      (open.heads.length > 0 && THEN.test(line.text.slice(line.marks[index - 1]?.end, mark.start)))
    )
      found.push({ heads: [mark], said: [] });
    else if (!open.said.some(hasWeight)) open.heads.push(mark);
  }
  takeBefore(line, found);
  const parts = goOnThen(line, partDays(found));
  // "4 rounds the first two weeks, 6 rounds in weeks 3 and 4" names them behind what is done.
  // "On Sunday run 12 km in the first week and 14 km in the second"
  // "Weeks 1 and 2 also 3x10 curls on Monday and 3x12 dips on Friday"
  const [first, ...behind] = parts;
  const isAllOf = (heads: readonly Mark[], tag: Mark['tag']) => heads.every((head) => head.tag === tag);
  const areBehind = (own: Mark['tag'], other: Mark['tag']) =>
    first !== undefined &&
    isAllOf(first.heads, own) &&
    first.said.some(hasWeight) &&
    behind.every(({ heads }) => isAllOf(heads, other));
  // "Wednesdays intervals: week 1 6x800, week 2 off" names them ahead.
  const areAhead =
    first?.said.every(({ tag }) => tag === 'exercise') === true &&
    behind.some(({ said }) => said.some(({ tag }) => SETS.includes(tag)));
  const isBehind =
    first !== undefined &&
    behind.length > 0 &&
    !areAhead &&
    // "Every week: Tue 5 miles, Sat long run"
    !(first.heads.length === 0 && first.said.every(({ tag }) => tag === 'often') && first.said.length > 0) &&
    (first.heads.length === 0 || areBehind('day', 'week') || areBehind('week', 'day')) &&
    !behind.at(-1)?.said.some((mark) => hasWeight(mark) && mark.tag !== 'of');
  const places = isBehind
    ? behind.map(({ heads }) => [...first.heads, ...heads])
    : parts.map(({ heads }) => heads);
  let weeks: readonly Mark[] = [];
  return places.map((heads, index) => {
    const of = (tag: Mark['tag']) => heads.filter((mark) => mark.tag === tag);
    if (of('week').length > 0) weeks = of('week');
    const own = parts[index]?.heads ?? [];
    const said = parts[index]?.said ?? [];
    const ahead = said[0] && own[0] && said[0].start < own[0].start ? said[0] : undefined;
    const from = ahead ? ahead.start : (own.at(-1)?.end ?? (index > 0 ? (said[0]?.start ?? 0) : 0));
    const next = parts[index + 1];
    const to = ahead
      ? said.at(-1)?.end
      : Math.min(...[next?.heads[0], next?.said[0]].flatMap((mark) => mark?.start ?? []), line.text.length);
    return { weeks, days: of('day'), titles: of('title'), said: cutLine(line, from, to) };
  });
}
