/*
 * Corrects the role and marks of single lines that name, list or order training days. Each repair
 * takes a line and gives back either the same line or a changed copy, so they can be chained.
 * DAY_REPAIRS sets their order, which counts because several of them ask whether a day or exercise
 * mark is there, and earlier ones may have added it.
 */
import { AIMS, type Mark, type MarkedLine } from './tags.ts';
import { hasTag } from './MarkedLine.ts';

/**
 * These words are not enough by themselves: frameEach also wants an exercise and one of AIMS, and
 * a day mark keeps the line as it is.
 */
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

/**
 * At least two single digits are needed and nothing but signs may follow, so "Day 1" and "Days 1
 * and 3 legs" do not match.
 */
const LISTED_DAYS =
  /^\W*((?:days?|sessions?|workouts?|d[ií]as?|sesi[oó]n(?:es)?)\s+\d(?:\s*(?:\/|,|&|\+|and|y)\s*\d)+)\W*$/iu;

/** "Sessions 1 and 3" */
function openListed(line: MarkedLine): MarkedLine {
  const [, text = ''] = LISTED_DAYS.exec(line.text) ?? [];
  const start = line.text.indexOf(text);
  // The new day mark replaces all the marks the line had.
  return text
    ? { ...line, role: 'day', marks: [{ tag: 'day', text, start, end: start + text.length }] }
    : line;
}

const WEEKEND = /\(\s*(?:(?:at|on)\s+the\s+)?(weekend|fin\s+de\s+semana|finde)\s*\)/iu;

/** "Home (weekend)" */
function findWeekend(line: MarkedLine): MarkedLine {
  const found = line.role === 'day' && !hasTag(line, 'day') ? WEEKEND.exec(line.text) : null;
  const [all = '', text = ''] = found ?? [];
  // The place of the word inside the match is added to the place of the match: in "Home (weekend)"
  // that is 5 + 1, so the day takes 6 to 13.
  const start = (found?.index ?? 0) + all.indexOf(text);
  return found
    ? { ...line, marks: [...line.marks, { tag: 'day', text, start, end: start + text.length }] }
    : line;
}

const DONE_ON_DAYS = /^(?:abs?|core|abdominales|abdomen|mobility|movilidad|stretch\p{L}*|estiramientos)$/iu;

const PART_OF_BODY =
  /^(?:chest|back|legs?|arms?|shoulders?|core|glutes?|push|pull|upper|lower|pecho|espalda|piernas?|brazos?|hombros?|gl[uú]teos?|empuje|tir[oó]n|torso)$/iu;

/** "As above but long run 13k" opens no day. */
const changeAbove = (line: MarkedLine): MarkedLine =>
  line.role === 'day' && line.marks[0]?.tag === 'same' && !hasTag(line, 'day', 'title', 'number')
    ? { ...line, role: 'rule' }
    : line;

const ODD_DAYS = /^\W*((?:odd|even)(?:\s+numbered)?\s+days|d[ií]as\s+(?:im)?pares)(?!\p{L})/iu;

/** "Odd days: 20 squats, 15 press-ups, 3 rounds" */
function openOddDays(line: MarkedLine): MarkedLine {
  const [, text = ''] = (hasTag(line, 'exercise') && ODD_DAYS.exec(line.text)) || [];
  if (!text) return line;
  const start = line.text.indexOf(text);
  const day: Mark = { tag: 'day', text, start, end: start + text.length };
  // Marks that begin before the end of the day's words are dropped, as they would read parts of
  // "Odd days" a second time.
  return { ...line, role: 'day', marks: [day, ...line.marks.filter((mark) => mark.start >= day.end)] };
}

const ROUNDS = /^\d+\s*(?:rounds|vueltas|rondas)$/iu;
/** "15 press-ups, 20 dips, 3 rounds" */
const nameRounds = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'reps' && ROUNDS.test(mark.text) ? { ...mark, tag: 'rounds' } : mark,
  ),
});

const REST = /^(?:rest|off|descanso)$/iu;
const LEAST_SESSIONS = 4;
/**
 * Titles of an order span the whole line, since a word such as "push" from "PPL" has no place of
 * its own in the text. Their ranges overlap, and their text is not what the range covers.
 */
const toTitle = (title: string, { length }: string): Mark => ({
  tag: 'title',
  text: title,
  start: 0,
  end: length,
});
const SPLIT = /^\W*(?:(?:PPL|UL|rest|off|descanso)[\s,./|-]*){2,}$/iu;

/** "Upper / lower / rest / upper / lower" and "PPL rest PPL" are the order of a week. */
function findOrder(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const parts = text.split(/\s+[|/>→-]\s+|,\s*/u).map((part) => part.trim());
  // Four parts with a rest among them look like a week, where "chest, back" may be one session.
  // Any mark other than a title means there is work in the line.
  const isOrder =
    role !== 'talk' &&
    parts.length >= LEAST_SESSIONS &&
    parts.some((part) => REST.test(part)) &&
    parts.every((part) => /^\p{L}+(?:\s\p{L}+)?$/u.test(part)) &&
    marks.every(({ tag }) => tag === 'title');
  if (isOrder) return { ...line, role: 'rule', marks: parts.map((part) => toTitle(part, text)) };
  // The capitals are required here, though SPLIT ignores case. A line of nothing but rest words
  // stops here too.
  if (!SPLIT.test(text) || !/PPL|UL/.test(text)) return line;
  // "PPL rest PPL" becomes seven titles: push, pull, legs, rest, push, pull, legs.
  const titles = (text.match(/PPL|UL|\p{L}{3,}/giu) ?? []).flatMap((word) =>
    /^PPL$/i.test(word) ? ['push', 'pull', 'legs'] : /^UL$/i.test(word) ? ['upper', 'lower'] : word,
  );
  return {
    ...line,
    role: 'rule',
    marks: titles.map((title) => toTitle(title, text)),
  };
}

const TIME_OF_DAY = /^(?:mornings?|evenings?|afternoons?|lunch(?:time)?|ma[nñ]anas?|tardes?|noches?)$/iu;

/** "Morning (every day): cat cow x10" */
function nameTime(line: MarkedLine): MarkedLine {
  const { role, marks } = line;
  const [name, day, ...others] = marks;
  // An exercise has to follow the time and the day, or the line would open a day with nothing in
  // it.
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
  // The first three marks must be the day, the part of the body and an exercise behind a dash or
  // colon. Without that sign "chest" could belong to the exercise.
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
  // A line that already has an exercise needs no name. Without a day and one of AIMS, "Abs" may
  // well be a heading and stays a title.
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
  // If nothing is found the index is -1, both lookups below give undefined, and the line is
  // returned as it was.
  const at = marks.findIndex(
    ({ tag, text: said, start }, index) =>
      tag === 'day' &&
      /^\d$/.test(said) &&
      marks[index - 1]?.tag === 'exercise' &&
      !text.slice(marks[index - 1]?.end, start).trim(),
  );
  const [name, number] = [marks[at - 1], marks[at]];
  if (!name || !number) return line;
  // With no exercise behind the number there is nothing for a title to head, so the run stays the
  // exercise and only the number goes.
  if (!marks.slice(at).some(({ tag }) => tag === 'exercise'))
    return { ...line, marks: marks.filter((mark) => mark !== number) };
  const title: Mark = {
    tag: 'title',
    text: text.slice(name.start, number.end),
    start: name.start,
    end: number.end,
  };
  // In "Run 1: 5 min run, 2 min walk" the title "Run 1" takes 0 to 5 and replaces both the
  // exercise and the number.
  return { ...line, marks: [...marks.slice(0, at - 1), title, ...marks.slice(at + 1)] };
}

/**
 * findWeekend comes before frameEach and changeAbove, as the day mark it adds keeps both from
 * making the line a rule. openListed comes last and overwrites the marks of a line it matches.
 */
export const DAY_REPAIRS: readonly ((line: MarkedLine) => MarkedLine)[] = [
  nameWork,
  nameDay,
  nameNumbered,
  findWeekend,
  frameEach,
  nameTime,
  changeAbove,
  openOddDays,
  nameRounds,
  findOrder,
  openListed,
];
