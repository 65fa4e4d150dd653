/*
 * Decides which lines head a week or a day and which are work, by reading them beside their
 * neighbours. repairHeads first runs three passes over the whole list, because short weeks,
 * lettered exercises and weekday lines are known by the other lines of their kind. It then goes
 * line by line, settles weeks and days, turns muscles and sessions into titles, and picks the
 * final role. Neighbours are read as the three passes left them, and not as this last step changes
 * them.
 */
import { cutDays } from './rereadSaid.ts';
import { repairWeeks } from './repairWeeks.ts';
import { WEEKDAY } from '../tables/cellWords.ts';
import type { Unit } from './toUnits.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

const WEEKS = /(?<!\p{L})(?:we?e?ks?|semanas?|sem)(?!\p{L})/iu;
const ADDS = /(?<!\p{L})(?:add|plus|a[ñn]ade|a[ñn]adimos|suma)\W*$/iu;

/**
 * A sign has to follow the number, so "W1 squat" does not count as a week.
 */
const SHORT_WEEK = /^\W*w(\d{1,2})\s*[:.)–-]/i;

/** "W1:" and "W2:" are weeks, as "S1" and "S2" are. */
function nameShortWeeks<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const numbers = new Set(lines.flatMap(({ text }) => SHORT_WEEK.exec(text)?.[1] ?? []));
  // The set holds different numbers, so one "W1:", or the same one twice, is not enough to show
  // that weeks are counted.
  if (numbers.size < 2) return lines;
  return lines.map((line) =>
    line.role === 'day' && SHORT_WEEK.test(line.text)
      ? {
          ...line,
          role: 'week',
          marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'week' } : mark)),
        }
      : line,
  );
}

/** Above "B1. dips" and "C. plank", "A. squat 3x5" is the first exercise, and no day. */
function numberFirst<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // A "B" anywhere in the list shows that letters number exercises. Without it, "A" may name a day
  // and keeps its title.
  const isNumbered = lines.some(({ marks: [first] }) => first?.tag === 'number' && /^\W*B/.test(first.text));
  const isFirst = ({ role, marks: [first, second, ...others] }: Line) =>
    role === 'day' &&
    first?.tag === 'title' &&
    /^\W*A\W*$/.test(first.text) &&
    second?.tag === 'exercise' &&
    others.some(({ tag }) => AIMS.includes(tag));
  return lines.map((line) =>
    isNumbered && isFirst(line)
      ? {
          ...line,
          role: 'work',
          marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'number' } : mark)),
        }
      : line,
  );
}

/**
 * isFurther and isApart tell whether the line below belongs to the one above it: nameWeekdays
 * reads the first and callBySession the second.
 */
type PlacedLine = MarkedLine & Pick<Unit, 'isFurther' | 'isApart'>;

const ON_WEEKDAY = new RegExp(String.raw`^\W*(?:(?:on|el|los)\s+)?(${WEEKDAY})\s*:\s+`, 'iu');
/**
 * Only a distance fills the group, and nameWeekdays tells "5 km" from "45 minutes" by that.
 */
const AMOUNT =
  /(?<![\d.,])\d+(?:[.,]\d+)?\s*(?:(?:mins?|minutes?|minutos?|h|hrs?|hours?|horas?)|(km?|kil[oó]met\p{L}+|miles?|millas?))(?!\p{L})/iu;
/**
 * A number behind the word makes it a pause, as in "Rest 90 s", and no day off.
 */
const ONLY_REST = /^(?:rest|off|descanso|libre)(?!\p{L}|\s+\d)/iu;

/** Beside "Monday: 5 km easy", "Wednesday: 45 minutes with the club, you'll be fine" is no talk. */
function nameWeekdays<Line extends PlacedLine>(lines: readonly Line[]): readonly Line[] {
  if (lines.filter(({ text }) => ON_WEEKDAY.test(text)).length < 2) return lines;
  return lines.map((line, index) => {
    const { role, text, marks } = line;
    const next = lines[index + 1];
    const [head = '', day = ''] = ON_WEEKDAY.exec(text) ?? [];
    // every() also holds without marks, so a rule that is only a weekday and some words can head
    // the work below it.
    const isAbove =
      next?.isFurther === true &&
      next.role === 'work' &&
      marks.every(({ tag }) => tag === 'day' || tag === 'title');
    const isTold = marks.some(({ tag }) => AIMS.includes(tag)) && !marks.some(({ tag }) => tag === 'step');
    if (!day || (role !== 'talk' && role !== 'rule')) return line;
    // Marks that already tell of an amount are kept as they are, and only the role changes.
    if (isTold || (isAbove && role === 'rule')) return { ...line, role: 'day' };
    // An amount is looked for in the whole line, but a rest only right behind the weekday, where
    // it is all the day holds.
    const [said, way] = AMOUNT.exec(text) ?? ONLY_REST.exec(text.slice(head.length)) ?? [];
    if (!said || marks.length > 0) return line;
    const start = text.indexOf(said, head.length);
    // The words on both sides lose their outer signs and spaces, and a side with nothing left
    // gives no note.
    const [before, behind] = [text.slice(head.length, start), text.slice(start + said.length)].map((words) =>
      words.replace(/^\W+|\W+$/gu, ''),
    );
    const tag = !/^\d/.test(said) ? 'title' : way ? 'distance' : 'time';
    const find = (tag: Tag, words = '', from = 0): Mark[] => {
      const place = text.indexOf(words, from);
      return words ? [{ tag, text: words, start: place, end: place + words.length }] : [];
    };
    // "Wednesday: 45 minutes with the club" gives the day at 0 to 9, the time at 11 to 21 and a
    // note from 22. Each search starts behind the part before it, so a repeated word is not found
    // too early. Behind a rest no note is made.
    const named = [
      ...find('day', day),
      ...find('note', before, head.length),
      ...find(tag, said, start),
      ...find('note', tag === 'title' ? '' : behind, start + said.length),
    ];
    return { ...line, role: 'day', marks: named };
  });
}

/** Heads that say when something is done, though they say more besides. */
export const repairHeads = <Line extends PlacedLine>(all: readonly Line[]): Line[] =>
  nameWeekdays(numberFirst(nameShortWeeks(all))).map((written, index, lines) => {
    // "Start light."
    if (written.role === 'day' && written.marks.length === 0) return { ...written, role: 'talk' };
    // A line like the two above it is work already, and the repairs of weeks and days are skipped,
    // since they are meant for heads.
    const line = isLikeAbove(written, lines[index - 1], lines[index - 2])
      ? { ...written, role: 'work' }
      : { ...written, ...cutDays(repairWeeks(asList(written))) };
    const named = callByMuscles(callBySession(line, lines[index + 1]), lines[index + 1]);
    // These run from the inside out: week marks first, then days, then the title. withWholeTitle
    // counts the exercises that are left, so callByMuscles has to have made its titles before.
    const marks = withWholeTitle(line, withOneDay(line, withWeeksAlone(named)));
    // The line goes in with the marks it had before they were renamed, because its tags are
    // compared with lines further down that are not renamed either.
    if (isFirstDay(line, lines.slice(index + 1))) return { ...line, role: 'day', marks };
    const isHead =
      marks.some(({ tag }) => tag === 'week') &&
      (isFirstOfPhases(line, lines.slice(index + 1)) || isAddedLater(line, lines[index + 1]));
    // Only weeks and titles stay in a week's head. Other marks would be work that belongs to no
    // day.
    return isHead
      ? { ...line, role: 'week', marks: marks.filter(({ tag }) => tag === 'week' || tag === 'title') }
      : { ...line, marks };
  });

/** "Exercises: squat, rows and dips" is no day of its own. */
const asList = (line: MarkedLine): MarkedLine => {
  const [first, next] = line.marks;
  const isList =
    line.role === 'day' &&
    first?.tag === 'title' &&
    next?.tag === 'exercise' &&
    /^(?:exercises|moves|ejercicios)$/i.test(first.text);
  return isList ? { ...line, role: 'work', marks: line.marks.slice(1) } : line;
};

/**
 * Two lines are alike when they have the same tags in the same order, whatever their words say.
 */
const tagsOf = ({ marks }: MarkedLine) => marks.map(({ tag }) => tag).join();

/** "Deadlift (max 150) - Friday" says the same of a lift as the two lines above. */
const isLikeAbove = (line: MarkedLine, ...above: readonly (MarkedLine | undefined)[]): boolean =>
  line.role === 'rule' &&
  line.marks.length > 1 &&
  line.marks[0]?.tag === 'exercise' &&
  above.every((one) => one?.role === 'work' && tagsOf(one) === tagsOf(line));

/**
 * The whole mark has to be a muscle, so "chest press" remains an exercise.
 */
export const MUSCLES =
  /^(?:chest|back|shoulders?|delts?|arms?|legs?|quads?|ham(?:string)?s|glutes?|bi(?:cep)?s?|tri(?:cep)?s?|pecho|espalda|hombros?|brazos?|piernas?|gl[uú]teos?|femoral(?:es)?|cu[aá]driceps|b[ií]ceps|tr[ií]ceps)$/iu;

const SESSION = /^(?:hiit|circuito?|metcon|tabata)$/iu;
/** "Tuesday: HIIT 20 min" above what is done in these, and "Thursday: HIIT 20 min, same as Tuesday", name the day. */
function callBySession(line: MarkedLine, next: PlacedLine | undefined): MarkedLine {
  const isNamed = line.marks.some(({ tag, text }) => tag === 'exercise' && SESSION.test(text));
  const isSame = line.marks.some(({ tag }) => tag === 'same');
  const isAbove = next !== undefined && !next.isApart && ['work', 'part'].includes(next.role);
  // With a second exercise in the line the session is one of several things to do, and does not
  // name the day.
  const isOnly = line.marks.filter(({ tag }) => tag === 'exercise').length === 1;
  if (line.role !== 'day' || !isNamed || !isOnly || !(isSame || isAbove)) return line;
  // The length of the session goes too, since no exercise is left in the line for it to measure.
  const marks = line.marks.filter(({ tag }) => tag !== 'time');
  return {
    ...line,
    marks: marks.map((mark) => (mark.tag === 'exercise' ? { ...mark, tag: 'title' } : mark)),
  };
}

/** "Monday: glutes and hamstrings" above exercises, and "Monday: chest - bench 4x10", name the day. */
function callByMuscles({ role, text, marks }: MarkedLine, next: MarkedLine | undefined): readonly Mark[] {
  if (role !== 'day') return marks;
  // With amounts in the line, a muscle is a title only before a dash or colon and an exercise, as
  // "chest" is in "chest - bench 4x10". Without them, the line below has to be work.
  const isDone = marks.some(({ tag }) => AIMS.includes(tag) || tag === 'sets');
  const isHead = (mark: Mark, at: number) => {
    const behind = marks[at + 1];
    if (mark.tag !== 'exercise' || !MUSCLES.test(mark.text)) return false;
    return isDone
      ? behind?.tag === 'exercise' && /^\s*[:–—-]\s*$/.test(text.slice(mark.end, behind.start))
      : next?.role === 'work';
  };
  const named = marks.map((mark, at): Mark => (isHead(mark, at) ? { ...mark, tag: 'title' } : mark));
  return named.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    // Marks are compared by identity: a mark that was just made a title is a copy and not in the
    // old list. So a new title can join the one before it, while two titles that were there from
    // the start stay apart.
    const isListed =
      before?.tag === 'title' &&
      mark.tag === 'title' &&
      !marks.includes(mark) &&
      /^\s*(?:,|\/|&|\+|y|and)\s*$/i.test(text.slice(before.end, mark.start));
    // "Monday: glutes and hamstrings" has new titles at 8 to 14 and 19 to 29, which become one
    // from 8 to 29.
    return isListed
      ? [...joined.slice(0, -1), { ...before, end: mark.end, text: text.slice(before.start, mark.end) }]
      : [...joined, mark];
  }, []);
}

/** In "Friday (upper body and abs)" and "day 1 (chest, abs)" nothing is done yet. */
function withWholeTitle({ role, text }: MarkedLine, marks: readonly Mark[]): readonly Mark[] {
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const [title, name] = [marks[at - 1], marks[at]];
  // A comma joins only inside a bracket, where "and" does so anywhere. A second exercise, or any
  // mark of an amount, means that something is done, and then the title stays short.
  const isPart =
    role === 'day' &&
    name &&
    title?.tag === 'title' &&
    (/^\s*(?:y|and|&|\+)\s*$/i.test(text.slice(title.end, name.start)) ||
      (/\(\s*$/.test(text.slice(0, title.start)) && /^\s*,\s*$/.test(text.slice(title.end, name.start)))) &&
    marks.every(({ tag }) => ['title', 'exercise', 'day', 'number'].includes(tag)) &&
    marks.filter(({ tag }) => tag === 'exercise').length === 1;
  // In "Friday (upper body and abs)" the title grows from 8 to 18 into 8 to 26, and the exercise
  // is removed.
  return isPart
    ? marks
        .filter((mark) => mark !== name)
        .map((mark) =>
          mark === title ? { ...mark, end: name.end, text: text.slice(mark.start, name.end) } : mark,
        )
    : marks;
}

/**
 * The length is checked because every() would also hold for a line without marks.
 */
const isBareTitle = ({ marks }: MarkedLine): boolean =>
  marks.length > 0 && marks.every(({ tag }) => tag === 'title');

/** "Chest" above its exercises is a day where "legs" is one further down, and so is "upper - Monday & Thursday". */
const isFirstDay = (line: MarkedLine, [next, ...others]: readonly MarkedLine[]): boolean =>
  line.role === 'title' &&
  next?.role === 'work' &&
  others.some((other) => other.role === 'day' && tagsOf(other) === tagsOf(line)) &&
  (tagsOf(line) === 'title,day' ||
    (isBareTitle(line) &&
      !others.some(({ role, marks }) => role === 'day' && marks.some(({ tag }) => tag === 'day'))));

/** In "Block 2 (weeks 4-6)" only the weeks are some. */
function withWeeksAlone(marks: readonly Mark[]): Mark[] {
  const isSaid = ({ tag, text }: Mark) => tag === 'week' && WEEKS.test(text) && /\d/.test(text);
  const isTitled = marks.some(({ tag }) => tag === 'title');
  // A week mark without a word for weeks becomes a title only if another one has both the word and
  // a number, and the line has a title already. Otherwise it may be the only sign of a week and is
  // kept.
  return marks.some(isSaid) && isTitled
    ? marks.map((mark) => (mark.tag === 'week' && !WEEKS.test(mark.text) ? { ...mark, tag: 'title' } : mark))
    : [...marks];
}

/** "On Friday or Saturday" is one of them. */
const withOneDay = ({ text }: MarkedLine, marks: readonly Mark[]): Mark[] =>
  marks.filter((mark, index) => {
    // The mark before is taken from the full list, so in "Monday or Tuesday or Friday" both later
    // days go and Monday stays.
    const before = marks[index - 1];
    const isOther = mark.tag === 'day' && before?.tag === 'day';
    return !(isOther && /^\s*(?:or|o)\s*$/i.test(text.slice(before.end, mark.start)));
  });

/** "Foundations (weeks 1-3)" names the plan and its first weeks, where further ones follow. */
const isFirstOfPhases = ({ role, marks }: MarkedLine, below: readonly MarkedLine[]): boolean =>
  role === 'title' &&
  marks.some(({ tag, text }) => tag === 'week' && /\d\s*[-–]\s*\d/.test(text)) &&
  below.some(
    (line) => line.role === 'week' && line.marks.some(({ tag, text }) => tag === 'week' && /\d/.test(text)),
  );

/** "From week three, reduce to twice a day and add:" */
const isAddedLater = ({ role, text }: MarkedLine, next: MarkedLine | undefined): boolean =>
  role === 'rule' && ADDS.test(text) && next?.role === 'work';
