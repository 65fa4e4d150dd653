import { WEEKDAY } from '../tables/cellWords.ts';
import { listNumbers } from '../values/numbers.ts';
import { hearRun, hearTalk } from './hearTalk.ts';
import { hasTag } from './MarkedLine.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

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

const AROUND_EACH =
  /(?<!\p{L})(?:(?:after|before|at\s+the\s+end\s+of|end|finish)\s+(?:each|every|all)\s+(?:gym\s+)?(?:sessions?|workouts?|days?)|(?:despu[eé]s|antes|al\s+final)\s+de\s+cada\s+(?:sesi[oó]n|entreno|entrenamiento|d[ií]a))(?!\p{L})/iu;

/** "Core after every session: plank 3x45 s" is no day of its own. */
const frameEach = (line: MarkedLine): MarkedLine =>
  ['day', 'work', 'part'].includes(line.role) &&
  AROUND_EACH.test(line.text) &&
  hasTag(line, 'exercise') &&
  hasTag(line, ...AIMS) &&
  !hasTag(line, 'day')
    ? { ...line, role: 'rule' }
    : line;

const LISTED_DAYS =
  /^\W*((?:days?|sessions?|workouts?|d[ií]as?|sesi[oó]n(?:es)?)\s+\d(?:\s*(?:\/|,|&|\+|and|y)\s*\d)+)\W*$/iu;

/** "Sessions 1 and 3" */
function openListed(line: MarkedLine): MarkedLine {
  const [, text = ''] = LISTED_DAYS.exec(line.text) ?? [];
  const start = line.text.indexOf(text);
  return text
    ? { ...line, role: 'day', marks: [{ tag: 'day', text, start, end: start + text.length }] }
    : line;
}

const UNTIL = /(?<!\p{L})(?:until|till?|hasta\s+que)\s[^.,;]*$/iu;
const OF = /(?<!\p{L})(?<!despu[eé]s\s)(?<!antes\s)(?:of|de)\s+$/iu;
const EACH_DAY = /^\W*(?:each|every|cada)\s+(?:day|d[ií]a)\W*$/iu;
const ENDS_IN_EACH = /\s+(?:every|cada)$/iu;
const LAST_WEEK = /^\W*(?:the\s+|la\s+)?(?:final|last|[uú]ltima)\s+(?:week|semana)\W*$/iu;
const EVERY_FEW =
  /^\W*(?:every|each|cada)\s+(?:[3-8](?:th)?|three|four|five|six|tres|cuatro|cinco|seis)\s+(?:weeks?|semanas?)\W*$/iu;
const isLighter = ({ tag, text }: Mark) => tag === 'step' && /de-?load|descarga|light|easy|suave/i.test(text);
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
      // "Every 4 weeks a deload"
      if (mark.tag === 'often' && EVERY_FEW.test(mark.text) && kept.some(isLighter))
        return { ...mark, tag: 'week' };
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
  const found = line.role === 'day' && !hasTag(line, 'day') ? WEEKEND.exec(line.text) : null;
  const [all = '', text = ''] = found ?? [];
  const start = (found?.index ?? 0) + all.indexOf(text);
  return found
    ? { ...line, marks: [...line.marks, { tag: 'day', text, start, end: start + text.length }] }
    : line;
}

const DONE_ON_DAYS = /^(?:abs?|core|abdominales|abdomen|mobility|movilidad|stretch\p{L}*|estiramientos)$/iu;

const PART_OF_BODY =
  /^(?:chest|back|legs?|arms?|shoulders?|core|glutes?|push|pull|upper|lower|pecho|espalda|piernas?|brazos?|hombros?|gl[uú]teos?|empuje|tir[oó]n|torso)$/iu;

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

/** "As above but long run 13k" opens no day. */
const changeAbove = (line: MarkedLine): MarkedLine =>
  line.role === 'day' && line.marks[0]?.tag === 'same' && !hasTag(line, 'day', 'title', 'number')
    ? { ...line, role: 'rule' }
    : line;

const TIME_OF_DAY = /^(?:mornings?|evenings?|afternoons?|lunch(?:time)?|ma[nñ]anas?|tardes?|noches?)$/iu;

/** "Morning (every day): cat cow x10" */
function nameTime(line: MarkedLine): MarkedLine {
  const { role, marks } = line;
  const [name, day, ...others] = marks;
  const isNamed =
    ['work', 'day'].includes(role) &&
    name?.tag === 'exercise' &&
    TIME_OF_DAY.test(name.text) &&
    day?.tag === 'day' &&
    others.some(({ tag }) => tag === 'exercise');
  return isNamed ? { ...line, role: 'day', marks: [{ ...name, tag: 'title' }, day, ...others] } : line;
}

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
  if (hasTag(line, 'exercise') || !hasTag(line, 'day') || !hasTag(line, ...AIMS)) return line;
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

const NUMBERED_DAY = /^\W*(?:day|d[ií]a|session|sesi[oó]n)\s*\d/iu;
const IN_TURN =
  /^\W*(?:(?:the|las)\s+)?(first|next|following|then|last|final|primeras|siguientes|pr[oó]ximas|[uú]ltimas)\s+(\d{1,2}|\p{L}+)\s+(?:weeks|semanas)\W*$/iu;

/** "First 4 weeks", "next 4 weeks" and "last 2 weeks" above what is done then */
function countWeeks<Line extends MarkedLine & { isApart: boolean }>(lines: readonly Line[]): readonly Line[] {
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

const HEADED = new RegExp(String.raw`^\W*${WEEKDAY}\s*[:–-]`, 'iu');
const SEVERAL_DAYS = new RegExp(
  String.raw`^\W*${WEEKDAY}\s*(?:[,/&+–-]|and|to|y|a)\s*(?:los\s+)?${WEEKDAY}`,
  'iu',
);
const IS_OF_LIFT: ReadonlySet<Tag> = new Set(['best', 'note', 'day']);

const toName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^\p{L}\d\s]+/gu, '')
    .trim();

const REPAIRS: readonly ((line: MarkedLine) => MarkedLine)[] = [
  (line) => openBlock(line),
  dropAside,
  nameWork,
  nameDay,
  nameNumbered,
  countRounds,
  findWeekend,
  joinWeek,
  frameEach,
  nameTime,
  nameWeeks,
  changeAbove,
  openListed,
];

/** Which week or day a line is about, where its words or its neighbours leave no doubt. */
export function repairPlaces<Line extends MarkedLine & { isApart: boolean }>(
  found: readonly Line[],
): readonly Line[] {
  const lines = found.map((line) => ({
    ...line,
    ...REPAIRS.reduce<MarkedLine>((held, repair) => repair(held), line),
  }));
  const isHeaded = ({ role, text }: Line) => role === 'day' && HEADED.test(text);
  // "Squat (max 120) - Monday"
  const isLiftOfDay = ({ role, marks }: Line) =>
    ['work', 'rule', 'title'].includes(role) &&
    marks.length > 1 &&
    (marks[0]?.tag === 'exercise' || marks[1]?.tag === 'best') &&
    marks.at(-1)?.tag === 'day' &&
    marks.every(({ tag }, index) => index === 0 || IS_OF_LIFT.has(tag));
  // "Week 1: 2 days (Mon and Thu)", "week 2: 3 days", and below them what is done "each day"
  const isCount = ({ role, marks }: Line) =>
    role === 'week' && marks.length > 1 && marks.every(({ tag }) => ['week', 'often', 'day'].includes(tag));
  const areCounted = lines.filter((line) => isCount(line) && hasTag(line, 'day')).length > 1;
  const areBlocks = lines.some(
    ({ role, marks: [first, next] }) =>
      role === 'week' && BLOCK.test(first?.text ?? '') && next?.tag === 'often',
  );
  const areLiftsOfDays = lines.filter(isLiftOfDay).length > 1;
  const heads = new Set(lines.flatMap(({ isApart, text }) => (isApart ? toName(text) : [])));
  // "Gym Monday and Thursday, run Saturday" above "Gym" and "Run"
  const isPlan = (line: Line) =>
    ['rule', 'day'].includes(line.role) &&
    line.marks.filter(({ tag }) => tag === 'day').length > 1 &&
    !hasTag(line, ...AIMS, 'sets') &&
    line.marks.some(({ tag, text }) => (tag === 'title' || tag === 'exercise') && heads.has(toName(text)));
  const planned = new Set(
    lines.flatMap((line) =>
      isPlan(line)
        ? line.marks.flatMap(({ tag, text }) => (tag === 'title' || tag === 'exercise' ? toName(text) : []))
        : [],
    ),
  );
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
    if (role === 'rule' && HEADED.test(text) && hasTag(line, ...AIMS) && lines.some(isHeaded))
      return { ...line, role: 'day' };
    const next = lines[index + 1];
    const isAbove = ['work', 'part', 'more'].includes(next?.role ?? '');
    if (areCounted && isCount(line)) return { ...line, role: 'rule' };
    if (areCounted && role === 'day' && marks[0]?.tag === 'day' && EACH_DAY.test(marks[0].text))
      return { ...line, role: 'work', marks: marks.slice(1) };
    if (isPlan(line)) {
      const isHeadOf = (mark: Mark) => mark.tag === 'exercise' && heads.has(toName(mark.text));
      return {
        ...line,
        role: 'rule',
        marks: marks.map((mark) => (isHeadOf(mark) ? { ...mark, tag: 'title' } : mark)),
      };
    }
    if (
      ['work', 'part'].includes(role) &&
      isApart &&
      isAbove &&
      !next?.isApart &&
      planned.has(toName(text))
    ) {
      const title = text.trim().replace(/\W+$/, '');
      return { ...line, role: 'day', marks: [{ tag: 'title', text: title, start: 0, end: title.length }] };
    }
    // "Mon, Wed and Fri do this:" beside other days
    const isHead =
      role === 'rule' && isAbove && /:\s*$/.test(text) && marks.every(({ tag }) => tag === 'day');
    if (isHead && marks.length > 0 && lines.some((one) => one.role === 'day'))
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
      hasTag(line, 'exercise') &&
      hasTag(line, 'sets') &&
      !hasTag(line, 'day', 'title', 'number', 'week');
    return isBelowHead
      ? {
          ...line,
          role: 'work',
          marks: marks.map((mark) => (mark.tag === 'same' ? { ...mark, tag: 'note' } : mark)),
        }
      : line;
  });
  return hearTalk(countWeeks(placed));
}
