import type { Mark, MarkedLine } from './tags.ts';

const isWithin = (mark: Mark, start: number, end: number) => mark.start < end && mark.end > start;
const inOrder = (marks: readonly Mark[]) => marks.toSorted((one, other) => one.start - other.start);

/** The line with one mark in place of all that its words held. */
function putMark(line: MarkedLine, mark: Mark, ...further: readonly Mark[]): MarkedLine {
  const others = line.marks.filter((one) => !isWithin(one, mark.start, mark.end));
  return { ...line, marks: inOrder([...others, ...further, mark]) };
}

const NEARLY =
  /(?<!\p{L})(?:to\s+|al?\s+)?(?:near(?:ly)?|close|almost|just\s+(?:short|before)|casi|cerca)(?:\s+(?:to|of|al?|del?))?\s+(?:failure|fallo)(?!\p{L})/iu;

/** "3 sets to near failure" leaves one in the tank. */
function sayNearly(line: MarkedLine): MarkedLine {
  const found = NEARLY.exec(line.text);
  if (!found || !['work', 'day', 'more'].includes(line.role)) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  const isTold = line.marks.some(({ tag, text }) => tag === 'effort' && /\d/.test(text));
  return putMark(
    line,
    { tag: 'note', text: found[0], start, end },
    ...(isTold ? [] : [{ tag: 'effort' as const, text: 'RPE 9', start, end: start }]),
  );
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

const NEGATED = /(?<!\p{L})(?:nothing|not|no|without|nada|sin)\s+$/iu;
const OF_MAX =
  /max|m[aá]x|(?<!\p{L})(?:\d?\s?rm|tms?|prs?|pbs?|best|record|r[eé]cord|marca|ftp|css|tested?)(?!\p{L})/iu;

/** Neither is "nothing heavy" a heavy day, nor "ladies 8-12 kg" anybody's maximum. */
const withoutOthers = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.filter(
    ({ tag, start }) =>
      !(tag === 'title' && line.role === 'day' && NEGATED.test(line.text.slice(0, start))) &&
      !(tag === 'best' && line.role === 'title' && !OF_MAX.test(line.text)),
  ),
});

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

const READINGS = [sayNearly, holdSeconds, countSteps, noteWayUp, nameSome, withoutOthers, sayGoals];

/** What words mean that stand beside those that were marked. */
export const rereadSaid = <Line extends MarkedLine>(line: Line): Line => ({
  ...line,
  ...READINGS.reduce<MarkedLine>((held, read) => read(held), line),
});
