/*
 * Corrects marks whose numbers were read as the wrong thing. repairCounts first lets nameActivity,
 * readMaxes and readTools settle the role of the line, then passes it through REPAIRS, where each
 * step gets the marks the one before it returned. Many steps compare a mark with its neighbours
 * and the text between them, so marks have to stay in text order and their offsets have to fit the
 * text. The steps build new marks and leave the given line unchanged.
 */
import type { Mark, MarkedLine } from './tags.ts';

/** Who sprints does so several times, and who squeezes holds it. */
const MOVED = /sprint|run|jog|bike|row|swim|jump|skip|sled|carry|walk|corr|salt|bici/i;
/**
 * The lookbehind keeps "3x10x5 s" from being entered at its second number and read as ten holds.
 */
const HOLD =
  /(?<![\d.,x×])(\d{1,2})\s*[x×]\s*(\d{1,2})[\s-]*(?:s|secs?|seconds?|segs?|segundos?)(?!\p{L})(?:\s+holds?(?!\p{L}))?/iu;
/**
 * Both limits must be met: "10 x 5 s" is held, while "3 x 10 s" has too few repeats and "10 x 30
 * s" lasts too long. Without a match the empty count becomes 0 and fails here too.
 */
const LEAST_HOLDS = 8;
const LONGEST_HOLD = 10;

/** "Quad squeeze 10 x 5 s hold" is done ten times, and held for 5 seconds. */
function readHolds({ role, text, marks }: MarkedLine): readonly Mark[] {
  const found = HOLD.exec(text);
  const [said = '', count = '', seconds] = found ?? [];
  const start = found?.index ?? 0;
  const end = start + said.length;
  const isHeld = Number(count) >= LEAST_HOLDS && Number(seconds) <= LONGEST_HOLD && !MOVED.test(text);
  const others = marks.filter((mark) => mark.end <= start || mark.start >= end);
  // Sets or reps elsewhere in the line already count the work, and a second count would contradict
  // them.
  if (role !== 'work' || !isHeld || others.some(({ tag }) => tag === 'sets' || tag === 'reps')) return marks;
  const hold = said.replace(/^\d+\s*[x×]\s*/, '');
  // In "Quad squeeze 10 x 5 s hold" the match runs from 13 to 26, so the reps "10" take 13 to 15
  // and the note "5 s hold" takes 18 to 26.
  const holds: readonly Mark[] = [
    { tag: 'reps', text: count, start, end: start + count.length },
    { tag: 'note', text: hold, start: end - hold.length, end },
  ];
  return [...others, ...holds].toSorted((one, other) => one.start - other.start);
}

/** "Leave a couple of reps in the tank" tells of no sets. */
function joinEfforts({ text, marks }: MarkedLine): readonly Mark[] {
  return marks.flatMap((mark, index) => {
    const [before, next] = [marks[index - 1], marks[index + 1]];
    // Asked twice for the same pair, once from the count, which is then dropped, and once from the
    // effort, which then takes in its words. Both have to agree, or the count would be lost or
    // told twice.
    const isCount = (one: Mark | undefined, effort: Mark | undefined) =>
      one !== undefined &&
      effort?.tag === 'effort' &&
      ['sets', 'reps'].includes(one.tag) &&
      /^(?:reps?|in\s|en\s|left|repes?|repeticiones)/i.test(effort.text) &&
      /^\s*(?:of|de)?\s*$/i.test(text.slice(one.end, effort.start));
    if (isCount(mark, next)) return [];
    // With "a couple" at 6 to 14 and "reps in the tank" at 18 to 34, the effort now runs from 6 to
    // 34.
    return isCount(before, mark)
      ? { ...mark, start: before?.start ?? 0, text: text.slice(before?.start, mark.end) }
      : mark;
  });
}

const STRETCH = /^(\d+\s*min\p{L}*)(\s+(?:of\s+|de\s+)?)(stretch\p{L}*|estir\p{L}*)/iu;

/** "15 min stretch after" is no rest. */
const partStretches = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark): Mark[] => {
    const [, time = '', gap = '', name = ''] = (mark.tag === 'rest' && STRETCH.exec(mark.text)) || [];
    // The name starts behind the time and the gap: in "15 min stretch after" that is 6 + 1, so
    // "stretch" begins 7 characters into the mark. The words after it get no mark.
    const start = mark.start + time.length + gap.length;
    return name
      ? [
          { tag: 'time', text: time, start: mark.start, end: mark.start + time.length },
          { tag: 'exercise', text: name, start, end: start + name.length },
        ]
      : [mark];
  });

/**
 * The digit, point and comma in the lookahead stop a shorter match: without them "130%" would give
 * 13, and "102.5%" would give 102.
 */
const WEIGHT = /^\d{2,3}(?:[.,]\d+)?(?![\d:.,]|\s*(?:%|(?:s|secs?|min|rpe|k|km|m|w|watts?)(?!\p{L})))/iu;

/** "1 @ 130 with a pause": behind an @ a number is a weight, whatever comes after it. */
const readBehindSign = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark): Mark[] => {
    const isBehind = ['note', 'clock'].includes(mark.tag) && /\d\s*@\s*$/.test(text.slice(0, mark.start));
    const [weight = ''] = (isBehind && WEIGHT.exec(mark.text)) || [];
    if (!weight) return [mark];
    // What follows the weight keeps its old tag, and its start is counted from the end because the
    // space is cut. In "1 @ 130 with a pause" the load takes 4 to 7 and the note 8 to 20.
    const left = mark.text.slice(weight.length).trimStart();
    return [
      { tag: 'load', text: weight, start: mark.start, end: mark.start + weight.length },
      ...(left ? [{ ...mark, text: left, start: mark.end - left.length }] : []),
    ];
  });

/** "4x50 as 25 drill, 25 swim" is as far as its first number says. */
const cutWays = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => {
    const [, way = ''] =
      (mark.tag === 'distance' && /^(\d+\s*\p{L}*)\s+(?:as|como)\s/iu.exec(mark.text)) || [];
    return way ? { ...mark, text: way, end: mark.start + way.length } : mark;
  });

const EXCEPT =
  /^\s*(?:except(?:\s+for)?|but|apart\s+from|salvo|menos|excepto)\s+(?:(?:the|el|la|los|las)\s+)?$/i;
const ALL = /^(?:all|everything|todos?|todas?)$/i;

/** "On all except the push-ups" means the others, and "all except press, which has 12 kg" tells of both. */
const joinExceptions = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, index): Mark[] => {
    // The exception has to be the last mark. With a weight behind it, it has work of its own and
    // stays apart.
    const isExcepted = (all: Mark | undefined, one: Mark | undefined) =>
      one === marks.at(-1) &&
      all?.tag === 'of' &&
      ALL.test(all.text) &&
      (one?.tag === 'exercise' || one?.tag === 'title') &&
      EXCEPT.test(text.slice(all.end, one.start));
    const next = marks[index + 1];
    // The text is put together anew, without the article and with "except" in either language, so
    // it can differ from the words its range covers.
    if (next && isExcepted(mark, next))
      return [{ ...mark, end: next.end, text: `${mark.text} except ${next.text}` }];
    return isExcepted(marks[index - 1], mark) ? [] : [mark];
  });

const FED = /(?<!\p{L})(?:eat|drink|sip|fuel|gels?|come|bebe)\s+$/iu;

/** "5 x as many as you can in 30 s", "last set drop x2" and "eat every 30 min" tell how a set is done. */
const noteManners = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark, index): Mark => {
    const before = marks[index - 1];
    // For the first mark there is no end before it, and the gap is all the text from the start of
    // the line.
    const gap = text.slice(before?.end, mark.start);
    const isWithin =
      ['rest', 'time'].includes(mark.tag) &&
      before?.tag === 'reps' &&
      !/\d/.test(before.text) &&
      /^\s*(?:en|in)\s*$/i.test(gap);
    // The kind mark stays in the list, and the note that starts with it overlaps it.
    const isDrop =
      mark.tag === 'reps' && before?.tag === 'kind' && /drop/i.test(before.text) && /^\s*x\s*$/i.test(gap);
    const isFed = mark.tag === 'clock' && FED.test(text.slice(0, mark.start));
    // The words between the marks go into the note: "in 30 s" begins at its "in", and "eat every
    // 30 min" at its "eat".
    const start = isDrop ? before.start : mark.start - gap.trimStart().length;
    return isWithin || isDrop || isFed
      ? { ...mark, tag: 'note', start, text: text.slice(start, mark.end) }
      : mark;
  });

const ACTIVITY = /^\W*((?:assault\s+|air\s+|echo\s+)?(?:ski|row|bike|run|swim|jog|skip)(?:\s?erg)?)\s+\d/i;

/** "Ski 500 m" below "row 500 m" is something else. */
function nameActivity<Line extends MarkedLine>(line: Line): Line {
  const [, name] = (line.role === 'more' && ACTIVITY.exec(line.text)) || [];
  if (!name || line.marks.some(({ tag }) => tag === 'exercise')) return line;
  // ACTIVITY allows no word before the name, so the first place it is found is the right one, and
  // the mark can go in front without sorting.
  const start = line.text.indexOf(name);
  const mark: Mark = { tag: 'exercise', text: name, start, end: start + name.length };
  return { ...line, role: 'work', marks: [mark, ...line.marks] };
}

const TOOL = /^(?:kettlebells?|kbs?|dumbbells?|dbs?|mancuernas?|pesas?(?:\s+rusas?)?|barbell|barra)$/i;

/** "Kettlebell 24 kg" above a circuit is what it is done with. */
function readTools<Line extends MarkedLine>(line: Line): Line {
  const [name, ...loads] = line.marks;
  // A tool without loads stays work. The length is checked because every() holds for an empty
  // list.
  const isTool =
    line.role === 'work' &&
    name?.tag === 'exercise' &&
    TOOL.test(name.text) &&
    loads.length > 0 &&
    loads.every(({ tag }) => tag === 'load');
  return isTool ? { ...line, role: 'part', marks: loads } : line;
}

const MAXES =
  /^\W*(?:(?:my|your|current|tus?|mis?)\s+)*(?:1\s?rms?|max(?:es)?|training\s+max(?:es)?|m[aá]ximos?|marcas|tms?|prs?|pbs?)(?!\p{L})/iu;

/** "1RMs: bench 100, squat 140" is nothing to lift today. */
function readMaxes<Line extends MarkedLine>(line: Line): Line {
  // More than one mark is asked for, and a set, rep or time among them means there is something to
  // do, so the line stays work.
  const areMaxes =
    line.role === 'work' &&
    MAXES.test(line.text) &&
    line.marks.length > 1 &&
    line.marks.every(({ tag }) => ['exercise', 'load', 'best', 'note'].includes(tag));
  return areMaxes
    ? {
        ...line,
        role: 'rule',
        marks: line.marks.map((mark): Mark => (mark.tag === 'load' ? { ...mark, tag: 'best' } : mark)),
      }
    : line;
}

/** "10 swings 1 goblet squat" counts both. */
const countEach = ({ role, text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, at): readonly Mark[] => {
    const [first, before] = [marks[0], marks[at - 1]];
    const isListed =
      role === 'work' && first?.tag === 'reps' && mark.tag === 'exercise' && before?.tag === 'exercise';
    const [, count = ''] = (isListed && /^\s*(\d{1,3})\s+$/.exec(text.slice(before.end, mark.start))) || [];
    // Searching back from the exercise finds the nearest count. In "10 swings 1 goblet squat" that
    // is the 1 at 10, and not the first digit of "10".
    const start = text.lastIndexOf(count, mark.start - 1);
    return count ? [{ tag: 'reps', text: count, start, end: start + count.length }, mark] : [mark];
  });

const MOST_SETS = 6;

/** "Thrusters 4x10" are four sets, and no 4 kg. */
const readSchemes = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark, at): Mark => {
    const [before, next, behind] = [marks[at - 1], marks[at + 1], marks[at + 2]];
    // A load or sets behind the reps leaves the number as it is, and so does a 7, which is above
    // MOST_SETS.
    const isScheme =
      mark.tag === 'load' &&
      /^\d$/.test(mark.text) &&
      Number(mark.text) <= MOST_SETS &&
      before?.tag === 'exercise' &&
      next?.tag === 'reps' &&
      /^\s*[x×]\s*$/i.test(text.slice(mark.end, next.start)) &&
      behind?.tag !== 'load' &&
      behind?.tag !== 'sets';
    return isScheme ? { ...mark, tag: 'sets' } : mark;
  });

/** In "20 min al terminar" nothing is counted. */
const withoutJoining = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.filter(({ tag, text }) => !(tag === 'reps' && /^(?:al|to)$/i.test(text)));

/**
 * withoutJoining stands early because a removed mark changes which marks are neighbours for the
 * steps after it.
 */
const REPAIRS = [
  readSchemes,
  withoutJoining,
  cutWays,
  joinEfforts,
  partStretches,
  readHolds,
  readBehindSign,
  joinExceptions,
  noteManners,
  countEach,
];

/** Numbers that look like sets or rests, and say something else. */
export const repairCounts = <Line extends MarkedLine>(line: Line): Line =>
  REPAIRS.reduce(
    (held, repair) => ({ ...held, marks: repair(held) }),
    readTools(readMaxes(nameActivity(line))),
  );
