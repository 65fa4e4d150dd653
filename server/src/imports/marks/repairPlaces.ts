import { WEEKDAY } from '../tables/cellWords.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

const BLOCK = /^\W*(?:block|phase|stage|cycle|month|bloque|fase|etapa|ciclo|mes)\s*\d\W*$/iu;
const has = ({ marks }: MarkedLine, ...tags: readonly Tag[]) => marks.some(({ tag }) => tags.includes(tag));

/** "Block 1 (4 weeks): squats 3x12" begins weeks, and no day. */
function openBlock(line: MarkedLine, isOneOfSeveral = false): MarkedLine {
  const { role, marks } = line;
  const [first, next, ...others] = marks;
  const isLong = next?.tag === 'often' && /weeks?|semanas?/i.test(next.text);
  const isBlock =
    first && ['title', 'day', 'number'].includes(first.tag) && BLOCK.test(first.text) && role !== 'rule';
  if (!isBlock || !(isLong || isOneOfSeveral || role === 'week')) return line;
  return { ...line, role: 'week', marks: [{ ...first, tag: 'week' }, ...(next ? [next] : []), ...others] };
}

const UNTIL = /(?<!\p{L})(?:until|till?|hasta\s+que)\s[^.,;]*$/iu;
const OF = /(?<!\p{L})(?<!despu[eé]s\s)(?<!antes\s)(?:of|de)\s+$/iu;
const EACH_DAY = /^\W*(?:each|every|cada)\s+(?:day|d[ií]a)\W*$/iu;
const ENDS_IN_EACH = /\s+(?:every|cada)$/iu;
const LAST_WEEK = /^\W*(?:the\s+|la\s+)?(?:final|last|[uú]ltima)\s+(?:week|semana)\W*$/iu;
const AND_SO_ON = /^\W*(?:and\s+so\s+on|y\s+as[ií]\s+sucesivamente)/iu;

/** "Until Fridays stall" and "the main lift of each day" name no day on which something is done. */
function dropAside(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  if (role !== 'rule') return line;
  const kept = marks.filter(({ tag, text: said, start }) => {
    const before = text.slice(0, start);
    return tag !== 'day' || !(UNTIL.test(before) || (OF.test(before) && EACH_DAY.test(said)));
  });
  return {
    ...line,
    marks: kept.map((mark, index): Mark => {
      const [before, next] = [kept[index - 1], kept[index + 1]];
      if (mark.tag === 'often' && LAST_WEEK.test(mark.text)) return { ...mark, tag: 'week' };
      // "Next week, and so on"
      if (mark.tag === 'often' && AND_SO_ON.test(text.slice(mark.end)))
        return { ...mark, text: 'every week' };
      // "On Saturday every other week"
      const [each = ''] = (mark.tag === 'day' && next?.tag === 'often' && ENDS_IN_EACH.exec(mark.text)) || [];
      if (each) return { ...mark, end: mark.end - each.length, text: mark.text.slice(0, -each.length) };
      const [left = ''] =
        (mark.tag === 'often' && before?.tag === 'day' && ENDS_IN_EACH.exec(before.text)) || [];
      return left ? { ...mark, text: `${left.trim()} ${mark.text}` } : mark;
    }),
  };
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

const WEEKEND = /\(\s*(?:(?:at|on)\s+the\s+)?(weekend|fin\s+de\s+semana|finde)\s*\)/iu;

/** "Home (weekend)" */
function findWeekend(line: MarkedLine): MarkedLine {
  const found = line.role === 'day' && !has(line, 'day') ? WEEKEND.exec(line.text) : null;
  const [all = '', text = ''] = found ?? [];
  const start = (found?.index ?? 0) + all.indexOf(text);
  return found
    ? { ...line, marks: [...line.marks, { tag: 'day', text, start, end: start + text.length }] }
    : line;
}

const DONE_ON_DAYS = /^(?:abs?|core|abdominales|abdomen|mobility|movilidad|stretch\p{L}*|estiramientos)$/iu;

const PART_OF_BODY =
  /^(?:chest|back|legs?|arms?|shoulders?|core|glutes?|push|pull|upper|lower|pecho|espalda|piernas?|brazos?|hombros?|gl[uú]teos?|empuje|tir[oó]n|torso)$/iu;

/** "Mon chest - dips 3x10" calls the day so. */
function nameDay(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const [day, name, next] = marks;
  const isName =
    role === 'day' &&
    day?.tag === 'day' &&
    name?.tag === 'exercise' &&
    next?.tag === 'exercise' &&
    PART_OF_BODY.test(name.text) &&
    /^\s*[-–:]\s*$/.test(text.slice(name.end, next.start));
  return isName
    ? { ...line, marks: marks.map((mark) => (mark === name ? { ...mark, tag: 'title' } : mark)) }
    : line;
}

/** "Abs Mon, Wed, Fri 3x15" names what is done. */
function nameWork(line: MarkedLine): MarkedLine {
  if (has(line, 'exercise') || !has(line, 'day') || !has(line, ...AIMS)) return line;
  return {
    ...line,
    marks: line.marks.map((mark) =>
      mark.tag === 'title' && DONE_ON_DAYS.test(mark.text) ? { ...mark, tag: 'exercise' } : mark,
    ),
  };
}

/** "Run 1: 5 min run, 2 min walk" is called by its number. */
function nameNumbered(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const at = marks.findIndex(
    ({ tag, text: said, start }, index) =>
      tag === 'day' &&
      /^\d$/.test(said) &&
      marks[index - 1]?.tag === 'exercise' &&
      !text.slice(marks[index - 1]?.end, start).trim(),
  );
  const [name, number] = [marks[at - 1], marks[at]];
  if (!name || !number) return line;
  if (!marks.slice(at).some(({ tag }) => tag === 'exercise'))
    return { ...line, marks: marks.filter((mark) => mark !== number) };
  const title: Mark = {
    tag: 'title',
    text: text.slice(name.start, number.end),
    start: name.start,
    end: number.end,
  };
  return { ...line, marks: [...marks.slice(0, at - 1), title, ...marks.slice(at + 1)] };
}

const LIST = new RegExp(
  String.raw`(?<!\p{L})${WEEKDAY}(?:\s*(?:[,/&+]|and|y)\s*(?:(?:and|y|on|los?|el)\s+)*${WEEKDAY})+(?!\p{L})`,
  'iu',
);
const NO_PLAN =
  /\?|(?<!\p{L})(?:not|no|never|can['’]?t|except|instead|last|was|were|did|thanks|gracias|nunca|pasad[oa])(?!\p{L})/iu;
const OFTEN =
  /(?<!\p{L})(?:(?:once|twice|(?:(?:\d\s*[-–]\s*)?\d|two|three|four|five|six)\s*(?:x|times|days|sessions))\s+(?:an?|per|each|every)\s+week|(?:(?:\d\s*[-–]\s*)?\d|una|dos|tres|cuatro|cinco)\s+(?:veces|vez|d[ií]as|sesiones)\s+(?:por|a\s+la)\s+semana)(?!\p{L})/iu;
const OF_WEEK = /week|wk|semana/i;

/** "For homework, twice a week please (Tues and Sat would be good)" says when, if no other line does. */
function hearTalk<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const told = lines.filter(({ role }) => role !== 'talk');
  const hasDays = told.some((line) => has(line, 'day') || /^\W*d(?:ay|[ií]a)/iu.test(line.text));
  const saysOften = told.some(({ marks }) =>
    marks.some(({ tag, text }) => tag === 'often' && OF_WEEK.test(text) && !/weeks|semanas/i.test(text)),
  );
  if (hasDays && saysOften) return lines;
  const firstWork = lines.findIndex(({ role }) => role === 'work' || role === 'week');
  let isHeard = false;
  return lines.map((line, index) => {
    if (line.role !== 'talk' || isHeard || NO_PLAN.test(line.text) || firstWork < 0) return line;
    const days = hasDays ? null : LIST.exec(line.text);
    const often = saysOften || hasDays || index > firstWork ? null : OFTEN.exec(line.text);
    const found = days ?? often;
    if (!found) return line;
    isHeard = true;
    const [text] = found;
    const mark: Mark = {
      tag: days ? 'day' : 'often',
      text,
      start: found.index,
      end: found.index + text.length,
    };
    return { ...line, role: 'rule', marks: [mark] };
  });
}

const RUN_OF_DAY = new RegExp(
  String.raw`^\W*(${WEEKDAY})\s*[:–-]\s*(\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les)?|mins?|minutos))(?!\p{L})[\s,]*(.*)$`,
  'iu',
);

/** "Sunday: 22k, and pick it up for the last 4" is no talk. */
function hearRun<Line extends MarkedLine>(line: Line): Line {
  const { text } = line;
  const [all, day = '', way = '', note = ''] = (line.role === 'talk' && RUN_OF_DAY.exec(text)) || [];
  if (!all) return line;
  const mark = (tag: Tag, said: string, from: number): Mark => {
    const start = text.indexOf(said, from);
    return { tag, text: said, start, end: start + said.length };
  };
  const head = mark('day', day, 0);
  const run = mark(/min/i.test(way) ? 'time' : 'distance', way, head.end);
  return { ...line, role: 'day', marks: [head, run, ...(note ? [mark('note', note, run.end)] : [])] };
}

const NUMBERED_DAY = /^\W*(?:day|d[ií]a|session|sesi[oó]n)\s*\d/iu;
const HEADED = new RegExp(String.raw`^\W*${WEEKDAY}\s*[:–-]`, 'iu');
const SEVERAL_DAYS = new RegExp(
  String.raw`^\W*${WEEKDAY}\s*(?:[,/&+–-]|and|to|y|a)\s*(?:los\s+)?${WEEKDAY}`,
  'iu',
);
const IS_OF_LIFT: ReadonlySet<Tag> = new Set(['best', 'note', 'day']);

/** Which week or day a line is about, where its words or its neighbours leave no doubt. */
export function repairPlaces<Line extends MarkedLine & { isApart: boolean }>(
  found: readonly Line[],
): readonly Line[] {
  const lines = found.map((line) => ({
    ...line,
    ...findWeekend(countRounds(nameNumbered(nameDay(nameWork(dropAside(openBlock(line))))))),
  }));
  const isHeaded = ({ role, text }: Line) => role === 'day' && HEADED.test(text);
  // "Squat (max 120) - Monday"
  const isLiftOfDay = ({ role, marks }: Line) =>
    ['work', 'rule', 'title'].includes(role) &&
    marks.length > 1 &&
    (marks[0]?.tag === 'exercise' || marks[1]?.tag === 'best') &&
    marks.at(-1)?.tag === 'day' &&
    marks.every(({ tag }, index) => index === 0 || IS_OF_LIFT.has(tag));
  const areBlocks = lines.some(
    ({ role, marks: [first, next] }) =>
      role === 'week' && BLOCK.test(first?.text ?? '') && next?.tag === 'often',
  );
  const areLiftsOfDays = lines.filter(isLiftOfDay).length > 1;
  const placed = lines.map((written, index): Line => {
    const line = lines.some(({ role }) => role === 'day') ? hearRun(written) : written;
    const { role, text, marks, isApart } = line;
    if (areLiftsOfDays && isLiftOfDay(line))
      return {
        ...line,
        role: 'day',
        marks: marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'exercise' } : mark)),
      };
    // "Block 3: lunges 3x10" below "Block 2 (2 weeks)"
    if (areBlocks && role !== 'week' && BLOCK.test(marks[0]?.text ?? ''))
      return { ...line, ...openBlock(line, true) };
    // "Sat: 2 h, 15 min more each week" among other days
    if (role === 'rule' && HEADED.test(text) && has(line, ...AIMS) && lines.some(isHeaded))
      return { ...line, role: 'day' };
    // "Mon to Fri" below "Day 1" to "Day 5"
    const isSchedule =
      role === 'day' &&
      marks.every(({ tag }) => tag === 'day') &&
      SEVERAL_DAYS.test(text) &&
      lines
        .slice(0, index)
        .some((one) => one.role === 'day' && one.marks.some((mark) => NUMBERED_DAY.test(mark.text)));
    if (isSchedule) return { ...line, role: 'rule' };
    // "Lunges 3x8, rows 3x10, same again" below "Fri"
    const above = lines[index - 1];
    const isBelowHead =
      role === 'day' &&
      !isApart &&
      above?.role === 'day' &&
      above.marks.every(({ tag }) => tag === 'day' || tag === 'title') &&
      has(line, 'exercise') &&
      has(line, 'sets') &&
      !has(line, 'day', 'title', 'number', 'week');
    return isBelowHead
      ? {
          ...line,
          role: 'work',
          marks: marks.map((mark) => (mark.tag === 'same' ? { ...mark, tag: 'note' } : mark)),
        }
      : line;
  });
  return hearTalk(placed);
}
