import { isWithin, putMark } from './putMark.ts';
import { RUN_READINGS } from './rereadRuns.ts';
import type { Mark, MarkedLine } from './tags.ts';

const NEARLY =
  /(?<!\p{L})(?:to\s+|al?\s+)?(?:near(?:ly)?|close|almost|just\s+(?:short|before)|casi|cerca)(?:\s+(?:to|of|al?|del?))?\s+(?:failure|fallo)(?!\p{L})/iu;

/** "3 sets to near failure" leaves one in the tank. */
function sayNearly(line: MarkedLine): MarkedLine {
  const found = NEARLY.exec(line.text);
  // "Weeks 5 to 7 go close to failure"
  const isOfWeek = ['rule', 'week'].includes(line.role) && line.marks.some(({ tag }) => tag === 'week');
  if (!found || !(isOfWeek || ['work', 'day', 'more'].includes(line.role))) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  const isTold = line.marks.some(({ tag, text }) => tag === 'effort' && /\d/.test(text));
  return putMark(
    line,
    { tag: 'note', text: found[0], start, end },
    ...(isTold ? [] : [{ tag: 'effort' as const, text: 'RPE 9', start, end: start }]),
  );
}

const COUNT = String.raw`(?:\d(?:\s*(?:-|–|(?:or|to|o|a)\s)\s*\d)?|one|two|three|una?|dos|tres)`;
/** "Where you could have done 3 more reps" and "con el que podrías hacer 2 más" */
const COULD = new RegExp(
  String.raw`(?<!\p{L})(?:could(?:['’]ve|\s+have)?|able\s+to|podr[ií]as|puedas)\s+(?:still\s+|a[uú]n\s+|todav[ií]a\s+|haber\s+)?(?:done|do|manage|get|hecho|hacer)\s+(${COUNT})\s+(?:(?:reps?|repes|repetici\p{L}+)\s+)?(?:more|m[aá]s)(?!\p{L}|\s+(?:sets?|rounds?|series|vueltas?|min\p{L}*|km|than|que|if|si))(?:\s+reps?(?!\p{L}))?(?!\s+(?:than|if|si)(?!\p{L}))`,
  'iu',
);
/** Once that is so, something changes. */
const ONCE =
  /(?<!(?:stop|finish|end|para|termina|acaba)\s)(?<!\p{L})(?:if|when(?:ever)?|once|until|till?|si|cuando|hasta\s+que)\s+(?:\p{L}+\s+){0,5}$/iu;

/** Who could do 2 more reps has them left. */
function sayLeft(line: MarkedLine): MarkedLine {
  const found = ['talk', 'title'].includes(line.role) ? null : COULD.exec(line.text);
  if (!found || ONCE.test(line.text.slice(0, found.index))) return line;
  const [said, count] = found;
  return putMark(line, {
    tag: 'effort',
    text: `${count} left`,
    start: found.index,
    end: found.index + said.length,
  });
}

const SLOWED =
  /(?<!\p{L})(?:slow\p{L}*|control\p{L}*|lower\p{L}*|(?:way|go|going)\s+down|bajada|baja(?:r|ndo)?|lent[oa])(?!\p{L})/iu;
const FEW_SECONDS =
  /^(?:\d(?:\s*-\s*\d)?|two|three|four|dos|tres|cuatro)\s*(?:s|secs?|seconds?|segs?|segundos?)$/iu;

/** "Slow on the way down, 3 seconds" is no set of 3 seconds. */
function sayTempo(line: MarkedLine & { isApart?: boolean }): MarkedLine {
  const isTempo =
    ['more', 'rule', 'work'].includes(line.role) &&
    SLOWED.test(line.text) &&
    line.marks.some(({ tag, text }) => tag === 'time' && FEW_SECONDS.test(text)) &&
    line.marks.every(({ tag }) => tag === 'time' || tag === 'note');
  if (!isTempo) return line;
  return line.isApart ? { ...line, role: 'talk', marks: [] } : asRemark(line);
}

const OTHERWISE = /[,\s]+(?:or|o)\s+\d+(?:\s*(?:min|sec|seg)?\p{L}*)?\s+(?:if|when|si|cuando)\s/iu;

/** "Rest 3 min, or 5 if the last set was hard" tells one rest, and no sets. */
function restFirst(line: MarkedLine): MarkedLine {
  const end = line.marks[0]?.tag === 'rest' ? (OTHERWISE.exec(line.text)?.index ?? Infinity) : Infinity;
  return { ...line, marks: line.marks.filter(({ start }) => start < end) };
}

const LONGEST =
  /(?<!\p{L})(?:max(?:imum)?|m[aá]x(?:imo)?|at\s+most|como\s+mucho)\.?\s+(?:of\s+|de\s+)?\d{1,3}\s*(?:min\p{L}*|h|hrs?|hours?|horas?)(?!\p{L})/iu;

/** "4 days and max 45 min" is nobody's best, and no time of an exercise. */
function withoutLongest(line: MarkedLine): MarkedLine {
  const found =
    line.role === 'rule' && !line.marks.some(({ tag }) => tag === 'exercise')
      ? LONGEST.exec(line.text)
      : null;
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  return {
    ...line,
    marks: line.marks.filter((mark) => !(['best', 'time'].includes(mark.tag) && isWithin(mark, start, end))),
  };
}

const HELD = /^[\s-]*(?:s|secs?|seconds?|seg\p{L}*)(?!\p{L})/iu;

/** "5 x 20 second holds" */
function holdSeconds(line: MarkedLine): MarkedLine {
  const reps = line.marks.find(
    ({ tag, text, end }) =>
      (tag === 'reps' || tag === 'time') && /^\d+$/.test(text) && HELD.test(line.text.slice(end)),
  );
  if (!reps) return line;
  const end = reps.end + (HELD.exec(line.text.slice(reps.end))?.[0].length ?? 0);
  return putMark(line, { tag: 'time', start: reps.start, end, text: line.text.slice(reps.start, end) });
}

/** "Farmer carry 3 x 40 steps" */
function countSteps(line: MarkedLine): MarkedLine {
  const at = line.marks.findIndex(
    ({ tag, text }, place) =>
      place > 1 &&
      tag === 'exercise' &&
      /^(?:steps|pasos)$/i.test(text) &&
      /\d$/.test(line.text.slice(0, line.marks[place]?.start).trimEnd()),
  );
  const [count, steps] = [line.marks[at - 1], line.marks[at]];
  if (!count || !steps || !['distance', 'reps'].includes(count.tag)) return line;
  return {
    ...line,
    marks: line.marks.map((mark) =>
      mark === count ? { ...mark, tag: 'reps' } : mark === steps ? { ...mark, tag: 'note' } : mark,
    ),
  };
}

/** "Squats: warm up with the bar, then 60, then 80, then 3 sets of 5 at 95" */
function noteWayUp(line: MarkedLine): MarkedLine {
  const name = line.marks.findIndex(({ tag }) => tag === 'exercise');
  const sets = line.marks.findIndex(({ tag }, at) => at > name && tag === 'sets');
  const before = line.marks.slice(name + 1, Math.max(0, sets));
  const isWayUp =
    line.role === 'work' &&
    name >= 0 &&
    before.some(({ tag }) => tag === 'load') &&
    before.every(({ tag }) => ['load', 'note', 'kind'].includes(tag)) &&
    line.marks.slice(sets).some(({ tag }) => tag === 'load') &&
    /(?:then|luego|despu[eé]s)\s*$/iu.test(line.text.slice(0, line.marks[sets]?.start));
  const [first, last] = [before[0], before.at(-1)];
  if (!isWayUp || !first || !last) return line;
  return putMark(line, {
    tag: 'note',
    start: first.start,
    end: last.end,
    text: line.text.slice(first.start, last.end),
  });
}

const SOME =
  /(?<=(?<!\p{L})(?:some|a\s+bit\s+of|a\s+little|algo\s+de|un\s+poco\s+de)\s+)(?:core|abs|stretching|mobility|cardio|abdominales|movilidad)(?!\p{L})/iu;

/** "Rows 3x10 and some core, your choice, 5 mins" */
function nameSome(line: MarkedLine): MarkedLine {
  const found = line.role === 'work' ? SOME.exec(line.text) : undefined;
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  const isTimed = line.marks.some((mark) => ['rest', 'time'].includes(mark.tag) && mark.start > end);
  if (!found || !isTimed || line.marks.some((mark) => mark.tag === 'exercise' && isWithin(mark, start, end)))
    return line;
  const named = putMark(line, { tag: 'exercise', text: found[0], start, end });
  return {
    ...named,
    marks: named.marks.map((mark) =>
      mark.tag === 'rest' && mark.start > end ? { ...mark, tag: 'time' } : mark,
    ),
  };
}

/** "Strength, not the day before a hard session" */
const REFUSED = /[,;(–-]\s*(?:not|never|no|nunca)\s[^,;()]*$/iu;
const NEGATED = /(?<!\p{L})(?:nothing|not|no|without|nada|sin)\s+$/iu;
const OF_MAX =
  /max|m[aá]x|(?<!\p{L})(?:\d?\s?rm|tms?|prs?|pbs?|best|record|r[eé]cord|marca|ftp|css|tested?)(?!\p{L})/iu;

/** Neither is "nothing heavy" a heavy day, nor "ladies 8-12 kg" anybody's maximum. */
const withoutOthers = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.filter(
    ({ tag, start }) =>
      !(tag === 'title' && line.role === 'day' && NEGATED.test(line.text.slice(0, start))) &&
      !(tag === 'title' && line.role === 'title' && REFUSED.test(line.text.slice(0, start))) &&
      !(tag === 'best' && line.role === 'title' && !OF_MAX.test(line.text)),
  ),
});

const OF_EFFORT =
  /(?<!\p{L})(?:ftp|css|vam|lthr|(?:max|threshold|m[aá]x)\.?\s*(?:hr|fc|pulse)|watts?|vatios)(?!\p{L})|\d\s*w(?!\p{L})/iu;

/** Watts are ridden and no weight, and stay where they were written. */
function keepWatts(line: MarkedLine): MarkedLine {
  const isOfEffort = (mark: Mark) => mark.tag === 'best' && OF_EFFORT.test(mark.text);
  if (!line.marks.some(isOfEffort)) return line;
  const { text } = line;
  return line.role === 'title'
    ? { ...line, marks: [{ tag: 'title', text, start: 0, end: text.length }] }
    : { ...line, marks: line.marks.map((mark) => (isOfEffort(mark) ? { ...mark, tag: 'note' } : mark)) };
}

/** What is lifted on the day of a competition is none of a session's weights. */
const ATTEMPT =
  /^\W*(?:(?:my|your|the|planned|goal|tu|el|la)\s+)*(?:openers?|openings?|(?:first|second|third|1st|2nd|3rd)\s+attempts?|attempts|(?:primer|segundo|tercer)\s+intento|intentos)(?!\p{L})/iu;

/** The line as a remark that changes no sets. */
const asRemark = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: [{ tag: 'note', text: line.text.trim(), start: 0, end: line.text.length }],
});

const sayAttempts = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' && ATTEMPT.test(line.text) ? asRemark(line) : line;

const FOOD =
  /(?<!\p{L})(?:gels?|carbs?|electrolytes?|sips?|hydrate|hydration|fuel(?:ling)?|geles|hidrat\p{L}*|avituall\p{L}*)(?!\p{L})/iu;
const CLAUSE = /[^,;.]+(?:[,;.](?!\s|$)[^,;.]*)*/g;

/** "Take gels at 45 and 90 min" tells no times of a run. */
function noteFood(line: MarkedLine): MarkedLine {
  if (!FOOD.test(line.text) || ['talk', 'title'].includes(line.role)) return line;
  return [...line.text.matchAll(CLAUSE)].reduce((held, { 0: clause, index }) => {
    const text = clause.trim();
    const start = index + clause.indexOf(text);
    const end = start + text.length;
    const isOther = line.marks.some((mark) => mark.tag === 'exercise' && isWithin(mark, start, end));
    return FOOD.test(text) && /\d/.test(text) && !isOther
      ? putMark(held, { tag: 'note', text, start, end })
      : held;
  }, line);
}

const HARD_REPS =
  /(?<!\p{L})(?:last|final|[uú]ltimas?)\s+(?:\p{L}+\s+)?(?:reps?|repetic\p{L}*)\s.*(?:hard|tough|difficult|challeng|struggl|fight|cost|cuest|dif[ií]cil)/iu;
const CHOSEN =
  /(?<!\p{L})(?:pick|choose|find|elige|escoge|busca)\s+(?:an?\s+|un\s+)?(?:weight|something|load|peso|algo)\s.*(?<!\p{L})(?:can|could|lets?|allows?|puedas|podr[ií]as|permita)(?!\p{L})/iu;

/** "The last two reps should be hard" tells how heavy it is, and changes no repetitions. */
const sayFeeling = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' &&
  (HARD_REPS.test(line.text) || CHOSEN.test(line.text)) &&
  !line.marks.some(({ tag }) => ['effort', 'sets', 'rest', 'day'].includes(tag))
    ? asRemark(line)
    : line;

const BAND = /(?<!\p{L})(?:bands?|gomas?|bandas?|ligas?)(?!\p{L})/iu;

/** "The first two weeks with the red band, the next three with the black one" is followed by whoever reads it. */
const sayBands = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' &&
  BAND.test(line.text) &&
  line.marks.filter(({ tag }) => tag === 'week').length > 1 &&
  !line.marks.some(({ tag }) => ['sets', 'reps', 'time', 'load', 'day'].includes(tag))
    ? asRemark(line)
    : line;

const GOAL =
  /(?<!\p{L})(?:see\s+if|goal|aim|so\s+(?:that\s+)?you\s+can|until\s+you\s+can|a\s+ver\s+si|objetivo|hasta\s+que)(?!\p{L})/iu;

/** "Then see if I can do 5 pull-ups in a row" asks for none. */
function sayGoals(line: MarkedLine): MarkedLine {
  const name = line.marks.find(({ tag }) => tag === 'exercise');
  const isGoal =
    line.role === 'rule' &&
    name &&
    GOAL.test(line.text.slice(0, name.start)) &&
    line.marks.every(({ tag }) => ['exercise', 'reps', 'time', 'distance', 'note'].includes(tag));
  return isGoal ? { ...line, role: 'talk', marks: [] } : line;
}

const EACH_DAY = /^(?:every|each|cada)\s+(?:day|d[ií]a)$|^(?:todos\s+los\s+d[ií]as|daily)$/iu;

/** "Assistance every day: 50 dips, 50 rows" is no day of its own. */
function sayDaily(line: MarkedLine): MarkedLine {
  const days = line.marks.filter(({ tag }) => tag === 'day');
  const isDaily =
    line.role === 'day' &&
    days.length === 1 &&
    days.every(({ text }) => EACH_DAY.test(text)) &&
    line.marks.some(({ tag }) => tag === 'exercise') &&
    line.marks.some(({ tag }) => tag === 'reps' || tag === 'time');
  return isDaily ? { ...line, role: 'rule', marks: line.marks.filter(({ tag }) => tag !== 'title') } : line;
}

const CONDITION = /^\W*(?:if|when|once|whenever|si|cuando)\s/iu;

/** "If the wall sits get easy build up to 45 seconds" says when something changes, and no work. */
const sayConditions = (line: MarkedLine): MarkedLine =>
  line.role === 'work' && CONDITION.test(line.text) && line.marks.every(({ tag }) => tag === 'note')
    ? { ...line, role: 'talk', marks: [] }
    : line;

const DAY = String.raw`(?:(?:mon|tues?|wed(?:nes)?|thu(?:r?s)?|fri|sat(?:ur)?|sun)(?:days?)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?!\p{L})`;
const DAYS = new RegExp(String.raw`(?<!\p{L})${DAY}(?:\s*(?:,|/|&|and|y)\s*${DAY})+`, 'iu');

/** "Gym, Tuesday and Friday" is called "Gym". */
export function cutDays(line: MarkedLine): MarkedLine {
  const found = line.role === 'title' ? DAYS.exec(line.text) : null;
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  const title = line.marks.find((mark) => mark.tag === 'title' && isWithin(mark, start, end));
  if (!found || !title) return line;
  const text = line.text.slice(title.start, start).replace(/[\s,:(–-]+$/u, '');
  const days: Mark = { tag: 'day', text: found[0], start, end };
  return text ? putMark(line, days, { ...title, text, end: title.start + text.length }) : putMark(line, days);
}

const READINGS = [
  ...RUN_READINGS,
  sayDaily,
  sayNearly,
  sayLeft,
  sayTempo,
  restFirst,
  withoutLongest,
  holdSeconds,
  countSteps,
  noteWayUp,
  nameSome,
  withoutOthers,
  keepWatts,
  cutDays,
  noteFood,
  sayAttempts,
  sayFeeling,
  sayBands,
  sayGoals,
  sayConditions,
];

/** What words mean that stand beside those that were marked. */
export const rereadSaid = <Line extends MarkedLine>(line: Line): Line => ({
  ...line,
  ...READINGS.reduce<MarkedLine>((held, read) => read(held), line),
});
