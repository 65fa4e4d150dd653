/*
 * Turns exercise marks on each line into names of what is really done, and turns the rest into
 * notes, joined names or nothing. Jokes are dropped first. Each remaining line then runs through a
 * chain of passes, innermost call first, in which every pass gets the line the one before
 * returned. The passes share no state, but their order counts: pieces are joined before the last
 * pass splits lists of lifts. Most of them measure the gap between two marks in the line's text,
 * so start and end have to keep pointing into that text.
 */
import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import { holdsActivity, isActivity } from '../../../names/isActivity.ts';
import { BASICS, COMPOUNDS, IS_LIFT } from '../../../names/lifts.ts';
import { isPartOfSession } from '../../../names/nameExercise.ts';
import type { IsExercise } from '../../../values/Reading.ts';
import type { PlanLine } from '../../Fact.ts';
import { tellWhen } from '../../facts/Now.ts';
import { noteOthers } from './noteOthers.ts';
import { wholeNames } from './wholeNames.ts';

/** The lines with a name for each exercise, and with none for what only looks like one. */
export const mendNames = (lines: readonly PlanLine[], isExercise: IsExercise): readonly PlanLine[] =>
  lines
    .filter((line) => !isJoke(line, isExercise))
    .map((line) =>
      partNames(
        joinObjects(
          joinGait(
            noteStroke(
              noteTold(
                noteOthers(
                  wholeNames(sayHow(joinNotes(noteAim(line), isExercise), isExercise), isExercise),
                  isExercise,
                ),
                isExercise,
              ),
              isExercise,
            ),
          ),
        ),
        isExercise,
      ),
    );

/** "Then crawl to the car", with a laugh */
const isJoke = (line: PlanLine, isExercise: IsExercise): boolean =>
  line.isInJest === true &&
  line.role === 'work' &&
  !hasTag(line, ...SETS, 'load', 'rest') &&
  !listTexts(line, 'exercise').some((name) => isExercise(name) || holdsActivity(name));

/**
 * Only these verbs behind "to" open an aim, so "chest to bar" keeps its whole name. Everything up
 * to the end of the mark goes with it.
 */
const AIM = /\s+(?:just\s+)?to\s+(?:flush|warm|cool|finish|loosen|get|wake|recover|shake|end)(?!\p{L}).*$/iu;
/** "The bike to flush the legs" is a bike. */
const noteAim = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.flatMap((mark): Mark[] => {
    const [aim = ''] = (mark.tag === 'exercise' && AIM.exec(mark.text)) || [];
    const end = mark.end - aim.length;
    const name = { ...mark, end, text: mark.text.slice(0, mark.text.length - aim.length) };
    // "The bike to flush the legs" at 0-26 has an aim of 18 characters with its leading space: the
    // name ends at 8, and the note runs from 9 to 26, past that space.
    return aim ? [name, { tag: 'note', text: aim.trim(), start: end + 1, end: mark.end }] : [mark];
  }),
});

const ITS = /^\s+(?:the|your|tus?|el|la|los|las)\s+$/iu;

const AND = /^\s*(?:\+|&|and|n)\s*$/iu;
/** "Clean + press" */
const areOneLift = (before: Mark, gap: string, { text }: Mark): boolean =>
  AND.test(gap) &&
  /(?:^|\s)cleans?$/i.test(before.text) &&
  /^(?:push\s+)?(?:press|jerk)(?:e?s)?$/i.test(text);

/** "Stretch your calves" is one thing to do, and so is "clean + press". */
const joinObjects = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.reduce<Mark[]>((joined, mark) => {
    // This is the mark as joined so far, so a third piece can still be added to two that have
    // become one.
    const before = joined.at(-1);
    const isObject =
      mark.tag === 'exercise' &&
      before?.tag === 'exercise' &&
      (ITS.test(line.text.slice(before.end, mark.start)) ||
        areOneLift(before, line.text.slice(before.end, mark.start), mark));
    // The text is cut from the line again, which brings in the words between the two marks and
    // keeps it in step with start and end.
    return isObject
      ? [...joined.slice(0, -1), { ...before, end: mark.end, text: line.text.slice(before.start, mark.end) }]
      : [...joined, mark];
  }, []),
});

/**
 * These are stems and match inside longer words too: a title such as "warm-up" stays a title.
 */
const AROUND = /warm|cool|down|main|calent|vuelta|enfri/i;

/** "Drill: 4 x 50 catch-up" and "pull 4 x 100 with paddles" are swum, and the words around tell how. */
function noteStroke(line: PlanLine, isExercise: IsExercise): PlanLine {
  const [part, ...others] = line.marks;
  const way = others.find(({ tag }) => tag === 'distance');
  const isPart = (part?.tag === 'exercise' || part?.tag === 'title') && isPartOfSession(part.text, true);
  // With reps, a time or a second distance, it is no longer clear what the words belong to, so the
  // line stays as it is.
  if (!isPart || !way || hasTag(line, 'reps', 'time') || listTexts(line, 'distance').length > 1) return line;
  // A leading title becomes a note, but a leading exercise stays, as it is what is swum. Of the
  // later exercises, only unknown ones behind the distance tell how.
  const isHow = (mark: Mark) =>
    mark === part
      ? mark.tag === 'title' && !AROUND.test(mark.text)
      : mark.tag === 'exercise' && mark.start > way.end && !isExercise(mark.text) && !isActivity(mark.text);
  return { ...line, marks: line.marks.map((mark) => (isHow(mark) ? { ...mark, tag: 'note' } : mark)) };
}

const GAIT = /^(?:walk|jog|run)(?:n?ing|ging)?$/i;

const ON_IT = /^\s+on\s+(?:the|an?)\s+$/i;

/** "Treadmill, 5 min, brisk walk" and "walk 5 min on the treadmill" are done once. */
function joinGait(line: PlanLine): PlanLine {
  const at = line.marks.findIndex(({ tag, text }) => tag === 'exercise' && /^treadmill$/i.test(text));
  // Without a treadmill, at is -1, and with one in front it is 0. Either way the gap is undefined
  // and the first case is passed over.
  const [gait, gap] = [line.marks.slice(0, at).findLast(({ tag }) => tag === 'exercise'), line.marks[at - 1]];
  // In "walk 5 min on the treadmill" the gap is measured from "5 min", while the name goes to
  // "walk". That mark becomes "treadmill walk" but keeps the position of "walk", so its text is no
  // longer a copy of the line.
  if (gait && gap && GAIT.test(gait.text) && ON_IT.test(line.text.slice(gap.end, line.marks[at]?.start)))
    return {
      ...line,
      marks: line.marks.flatMap((mark, index) =>
        index === at ? [] : mark === gait ? { ...mark, text: `treadmill ${mark.text}` } : mark,
      ),
    };
  const [first, last, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  const end = line.marks.findIndex((mark) => mark === last);
  const isWay =
    last && others.length === 0 && holdsActivity(last.text) && GAIT.test(last.text.split(' ').at(-1) ?? '');
  // An amount at or behind the second name makes it a bout of its own, which must not shrink to a
  // note.
  if (!isWay || !/^treadmill$/i.test(first?.text ?? '') || hasTag({ marks: line.marks.slice(end) }, ...SETS))
    return line;
  const before = line.marks[end - 1];
  // A note right before the gait, with nothing but space between, is taken in: "brisk" and "walk"
  // become the one note "brisk walk", and two marks are replaced instead of one.
  const isOne = before?.tag === 'note' && !line.text.slice(before.end, last.start).trim();
  const { start } = isOne ? before : last;
  const note: Mark = { tag: 'note', text: line.text.slice(start, last.end), start, end: last.end };
  return { ...line, marks: line.marks.toSpliced(isOne ? end - 1 : end, isOne ? 2 : 1, note) };
}

const SEVERAL = /\s+(?:and|y|&|\+|ss)\s+/iu;
const isLift = (name: string, isExercise: IsExercise) =>
  isExercise(name) || IS_LIFT.test(name) || COMPOUNDS.test(name);

/** "Flyes and pushdowns" and "squat bench row" are no single exercise, and "curl and press" is one. */
function partNames(line: PlanLine, isExercise: IsExercise): PlanLine {
  const marks = line.marks.flatMap((mark): Mark[] => {
    if (mark.tag !== 'exercise' || isExercise(mark.text)) return [mark];
    const words = mark.text.split(SEVERAL);
    const names = words.length > 1 ? words : mark.text.split(/\s+/);
    // With a joining word, each part must be a lift and end in "s", unless "ss" stands between
    // them: "curl and press" stays whole. Without one, every single word must be a basic lift, as
    // in "squat bench row".
    const areSeveral =
      names.length > 1 &&
      (words.length > 1
        ? names.every((name) => isLift(name, isExercise) && (/s$/i.test(name) || /\sss\s/i.test(mark.text)))
        : names.every((name) => BASICS.test(name)));
    // Counts from the start of the mark and moves behind each name found, so a name said twice is
    // found at its second place.
    let from = 0;
    return areSeveral
      ? names.flatMap((name, index) => {
          const start = mark.start + mark.text.indexOf(name, from);
          const end = start + name.length;
          const gap = line.text.slice(mark.start + from, start);
          // In "dips ss rows" from 0, "rows" starts at 8, so the turn covers 5-7, with one space
          // on either side. Names joined by "and" get no turn.
          const turn: Mark = { tag: 'turn', text: 'ss', start: start - 3, end: start - 1 };
          from = end - mark.start;
          return [...(index > 0 && /\sss\s/i.test(gap) ? [turn] : []), { ...mark, text: name, start, end }];
        })
      : [mark];
  });
  return { ...line, marks };
}

/** "Pain up to 4 out of 10 is fine" and "5 seconds on the way down" */
const IS_HOW =
  /(?<!\p{L})(?:pain|aches?|hurts?|(?:way|seconds?|secs?)\s+(?:down|up)|dolor|duel\p{L}*|molest\p{L}*)(?!\p{L})/iu;
/**
 * One or two words may well be a name nobody knows yet, so they aren't taken for a remark.
 */
const IS_ONLY_NAME = /^\W*\S+(?:\s\S+)?\W*$/u;

/** "Slowly please, 3 seconds down" and "pain up to 4 out of 10 is fine", behind an exercise, name no other one. */
function sayHow(line: PlanLine, isExercise: IsExercise): PlanLine {
  // Words like "pain" or "way down" are enough by themselves. Any other line needs an unknown
  // exercise, more than two words, no time unless there is a tempo, and nothing that tells when.
  const isHow =
    line.isFurther === true &&
    line.role === 'work' &&
    !hasTag(line, 'sets', 'reps', 'distance', 'load', 'rounds') &&
    !listTexts(line, 'exercise').some((name) => isExercise(name) || isActivity(name)) &&
    (IS_HOW.test(line.text) ||
      (hasTag(line, 'exercise') &&
        (!hasTag(line, 'time') || hasTag(line, 'tempo')) &&
        !IS_ONLY_NAME.test(line.text) &&
        !tellWhen(line)));
  // With its marks gone, the line gives the later passes nothing to work on.
  return isHow ? { ...line, role: 'more', marks: [] } : line;
}

/**
 * Counted in words: "lean forward and swing the arm" has six and is told, while a second name of
 * two words stays an exercise.
 */
const LEAST_TOLD = 3;

/** "Elbow tucked in with a rolled towel" is one note, whatever its end is taken for. */
const joinNotes = (line: PlanLine, isExercise: IsExercise): PlanLine => ({
  ...line,
  marks: line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    // The gap must be exactly one space, so a comma keeps the two apart. An exercise must already
    // stand ahead, or the line could lose its only name.
    const isEnd =
      before?.tag === 'note' &&
      mark.tag === 'exercise' &&
      line.text.slice(before.end, mark.start) === ' ' &&
      joined.some(({ tag }) => tag === 'exercise') &&
      !isLift(mark.text, isExercise) &&
      !holdsActivity(mark.text);
    return isEnd
      ? [...joined.slice(0, -1), { ...before, end: mark.end, text: line.text.slice(before.start, mark.end) }]
      : [...joined, mark];
  }, []),
});

/** "Pendulum: lean forward and swing the arm" is one exercise, and how it's done. */
function noteTold(line: PlanLine, isExercise: IsExercise): PlanLine {
  const [name, told, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  // With a third exercise the line is more likely a list, so nothing is changed. A dash needs a
  // space before it, but a colon doesn't.
  const isTold =
    line.role === 'work' &&
    name &&
    told &&
    others.length === 0 &&
    /^(?:\s*:|\s+[-–—])\s*$/.test(line.text.slice(name.end, told.start)) &&
    told.text.split(/\s+/).length >= LEAST_TOLD &&
    !isLift(told.text, isExercise);
  return isTold
    ? { ...line, marks: line.marks.map((mark) => (mark === told ? { ...mark, tag: 'note' } : mark)) }
    : line;
}
