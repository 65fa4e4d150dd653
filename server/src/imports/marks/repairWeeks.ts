import { listNumbers } from '../values/numbers.ts';
import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine } from './tags.ts';

const BLOCK = /^\W*(?:level|nivel|block|phase|stage|cycle|month|bloque|fase|etapa|ciclo|mes)\s*\d\W*$/iu;

/** "Block 1 (4 weeks): squats 3x12" begins weeks, and no day. */
function openBlock(line: MarkedLine, isOneOfSeveral = false): MarkedLine {
  const { role, marks } = line;
  const [first, next, ...others] = marks;
  const isLong = (next?.tag === 'often' || next?.tag === 'week') && /weeks?|semanas?/i.test(next.text);
  const isBlock =
    first && ['title', 'day', 'number'].includes(first.tag) && BLOCK.test(first.text) && role !== 'rule';
  if (!isBlock || !(isLong || isOneOfSeveral || role === 'week')) return line;
  return { ...line, role: 'week', marks: [{ ...first, tag: 'week' }, ...(next ? [next] : []), ...others] };
}

/** "Week" and "A" are one name. */
function joinWeek(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const at = marks.findIndex(
    ({ tag, text: said, end }, index) =>
      tag === 'week' &&
      /^(?:week|semana|block|phase|bloque|fase)$/i.test(said) &&
      marks[index + 1]?.tag === 'title' &&
      /^(?:[A-D]|\d)$/i.test(marks[index + 1]?.text ?? '') &&
      !text.slice(end, marks[index + 1]?.start).trim(),
  );
  const [week, letter] = [marks[at], marks[at + 1]];
  if (!week || !letter) return line;
  const whole: Mark = { ...week, end: letter.end, text: text.slice(week.start, letter.end) };
  return { ...line, marks: [...marks.slice(0, at), whole, ...marks.slice(at + 2)] };
}

const ORDINAL_WEEK =
  /^(.*(?:primera|segunda|tercera|cuarta|quinta|sexta|first|second|third|fourth|fifth|sixth)\s+(?:semana|week))\s+(\d)$/iu;
const COUNTED = /^\s*(vueltas|rondas|rounds|series|sets)(?!\p{L})/iu;

/** "From the third week 4 rounds" */
function countRounds(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const week = marks.find((mark) => mark.tag === 'week' && ORDINAL_WEEK.test(mark.text));
  const [, name = '', count = ''] = ORDINAL_WEEK.exec(week?.text ?? '') ?? [];
  const [unit = '', said = ''] = COUNTED.exec(text.slice(week?.end)) ?? [];
  if (!week || !unit) return line;
  const end = week.end + unit.length;
  const number: Mark = {
    tag: /serie|set/i.test(said) ? 'sets' : 'rounds',
    text: `${count}${unit}`,
    start: week.end - count.length,
    end,
  };
  const others = marks.filter(({ start }) => start >= end);
  return {
    ...line,
    marks: [
      ...marks.filter((mark) => mark.end <= week.start),
      { ...week, text: name, end: week.start + name.length },
      number,
      ...others,
    ],
  };
}

const AIM_OF_WEEKS =
  /^(?:accumulation|intensification|hypertrophy|strength|power|peak(?:ing)?|reali[sz]ation|base|build|volume|hipertrofia|fuerza|potencia|acumulaci[oó]n|intensificaci[oó]n|volumen)$/iu;

/** "Weeks 5-8 intensification 4x6" */
const nameWeeks = (line: MarkedLine): MarkedLine =>
  line.role === 'week' && line.marks[0]?.tag === 'week'
    ? {
        ...line,
        marks: line.marks.map((mark, at) =>
          at === 1 && mark.tag === 'exercise' && AIM_OF_WEEKS.test(mark.text)
            ? { ...mark, tag: 'title' }
            : mark,
        ),
      }
    : line;

const IN_TURN =
  /^\W*(?:(?:the|las)\s+)?(first|next|following|then|last|final|primeras|siguientes|pr[oó]ximas|[uú]ltimas)\s+(\d{1,2}|\p{L}+)\s+(?:weeks|semanas)\W*$/iu;

/** "First 4 weeks", "next 4 weeks" and "last 2 weeks" above what is done then */
export function countWeeks<Line extends MarkedLine & { isApart: boolean }>(
  lines: readonly Line[],
): readonly Line[] {
  let last = 0;
  const areSeveral = lines.filter(({ text }) => IN_TURN.test(text)).length > 1;
  return lines.map((line, index) => {
    const next = lines[index + 1];
    const [, , count = ''] = (areSeveral && next && !next.isApart && IN_TURN.exec(line.text)) || [];
    const [weeks] = listNumbers(count);
    if (!weeks) return line;
    const text = `Weeks ${last + 1}-${last + weeks}`;
    last += weeks;
    return { ...line, role: 'week', marks: [{ tag: 'week', text, start: 0, end: line.text.length }] };
  });
}

/** "Block 3: lunges 3x10" below "block 2 (2 weeks)" begins weeks, too. */
export function openBlocks<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const areBlocks = lines.some(
    ({ role, marks: [first, next] }) =>
      role === 'week' && BLOCK.test(first?.text ?? '') && next?.tag === 'often',
  );
  return lines.map((line) =>
    areBlocks && line.role !== 'week' && BLOCK.test(line.marks[0]?.text ?? '')
      ? { ...line, ...openBlock(line, true) }
      : line,
  );
}

const EACH_DAY = /^\W*(?:each|every|cada)\s+(?:day|d[ií]a)\W*$/iu;

/** "Week 1: 2 days (Mon and Thu)" and "week 2: 3 days" only tell when that is done which stands below "each day". */
export function countDays<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const isCount = ({ role, marks }: Line) =>
    role === 'week' && marks.length > 1 && marks.every(({ tag }) => ['week', 'often', 'day'].includes(tag));
  if (lines.filter((line) => isCount(line) && hasTag(line, 'day')).length < 2) return lines;
  return lines.map((line) => {
    if (isCount(line)) return { ...line, role: 'rule' };
    const [first, ...others] = line.marks;
    const isOfAll = line.role === 'day' && first?.tag === 'day' && EACH_DAY.test(first.text);
    return isOfAll ? { ...line, role: 'work', marks: others } : line;
  });
}

export const WEEK_REPAIRS: readonly ((line: MarkedLine) => MarkedLine)[] = [
  (line) => openBlock(line),
  countRounds,
  joinWeek,
  nameWeeks,
];
