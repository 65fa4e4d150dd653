import { readWeekdays } from '../../../values/readWeekdays.ts';
import { cutLine, hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';
import { EVENTS } from '../../facts/readHead.ts';

/** "…, comp on Saturday", "then it's race day" and "Sunday 10k race!" */
const EVENT = new RegExp(
  String.raw`(?<lead>^|[,;:.()–-]\s*|(?<!\p{L})(?:then|and|plus|luego|y)\s+|\s)(?:(?:it['’]?s|is|the|your|our|first|last|big|es|la|el|tu)\s+)*(?<name>(?:\d[\d.]*\s?k\p{L}*\s+)?(?:${EVENTS})(?:\s+day)?)(?!\p{L})`,
  'giu',
);
const ON = /^\s*(?:(?:is|on|the|this|el|este)\s+)*$/iu;
const OF = /^\s*(?:of|in|de|en|,)?\s*$/iu;

/** Tells what a line leads to as a day of its own: "25 min twice, then race day on Sunday" has two. */
function partEvent(line: PlanLine): { own: PlanLine[]; event?: PlanLine } {
  const isHead = line.role === 'week' || line.role === 'day';
  const found = isHead || hasTag(line, 'week') ? [...line.text.matchAll(EVENT)].at(-1) : undefined;
  if (!found) return { own: [line] };
  const { lead = '', name = '' } = found.groups ?? {};
  const end = found.index + found[0].length;
  const behind = line.marks.filter(({ start }) => start >= end);
  const gaps = behind.map(({ start }, index) => line.text.slice(behind[index - 1]?.end ?? end, start));
  const isPlaced = behind.every(({ tag }, index) =>
    index === 0 ? tag === 'day' && ON.test(gaps[0] ?? '') : tag === 'week' && OF.test(gaps[index] ?? ''),
  );
  if (!isPlaced || /[\p{L}\d]/u.test(line.text.slice(behind.at(-1)?.end ?? end))) return { own: [line] };
  const at = end - name.length;
  const title: Mark = { tag: 'title', text: name, start: at, end };
  const before = line.marks.filter((mark) => mark.end <= at);
  const last = before.at(-1);
  // "Sat: comp" and "week 4: race" say no more than that.
  if (behind.length === 0 && (last?.tag === 'day' || last?.tag === 'week'))
    return { own: [{ ...line, marks: [...before, title] }] };
  if (behind.length === 0 && !/\p{L}/u.test(lead)) return { own: [line] };
  const own = endLine(line, found.index);
  const event = cutLine({ ...line, marks: [title, ...behind] }, found.index);
  const [week] = hasTag(event, 'week') ? [] : before.filter(({ tag }) => tag === 'week');
  return {
    own: own.marks.length > 0 ? [own] : [],
    event: {
      ...event,
      role: week || hasTag(event, 'week') ? 'week' : 'day',
      marks: [...(week ? [{ ...week, start: 0, end: 0 }] : []), ...event.marks],
    },
  };
}

/** The line up to there, also if that is within its title. */
function endLine(line: PlanLine, to: number): PlanLine {
  const marks = line.marks
    .filter(({ start }) => start < to)
    .map((mark) => ({ ...mark, end: Math.min(mark.end, to) }))
    .map((mark) => ({ ...mark, text: line.text.slice(mark.start, mark.end).replace(/[\s,(–-]+$/, '') }));
  return cutLine({ ...line, marks }, 0, to);
}

const ONLY_EVENT = new RegExp(
  String.raw`^\W*(?:the\s+|your\s+|our\s+|la\s+|el\s+)?(?<name>${EVENTS})(?:\s+day(?!\s+is))?\s+(?:(?:is|on|the|this|last|es|el|este|[uú]ltimo)\s+)*(?<day>[\p{L}]{3,10})\W*$`,
  'iu',
);

/** "Comp Saturday." behind the last week, and "match on the last Sunday!" at the end */
function tellEvent(line: PlanLine, above: PlanLine | undefined): PlanLine {
  const { name, day } = ONLY_EVENT.exec(line.text)?.groups ?? {};
  if ((line.role !== 'talk' && line.role !== 'rule') || !name || !day || readWeekdays(day).length !== 1)
    return line;
  const [week] = line.isFurther && above ? listTexts(above, 'week') : [];
  const markAt = (tag: Mark['tag'], text: string): Mark => {
    const start = line.text.indexOf(text);
    return { tag, text, start, end: start + text.length };
  };
  return {
    ...line,
    role: 'week',
    marks: [
      { tag: 'week', text: week ?? 'the end', start: 0, end: 0 },
      markAt('title', name),
      markAt('day', day),
    ],
  };
}

/** What a plan leads to has a day of its own, and comes last if it's told above all weeks. */
export function partEvents(lines: readonly PlanLine[]): readonly PlanLine[] {
  const later: PlanLine[] = [];
  const told = lines.flatMap((written, index) => {
    const line = tellEvent(written, lines[index - 1]);
    const { own, event } = line === written ? partEvent(line) : { own: [line] };
    const isAhead = line.role === 'title' || line.role === 'rule';
    if (event && isAhead) later.push(event);
    return event && !isAhead ? [...own, event] : own;
  });
  return [...told, ...later];
}
