import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import { IS_LIFT } from '../../names/lifts.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { readReps } from '../../values/readAmounts.ts';
import type { PlanLine } from '../Told.ts';

/** What is done in turn, with what is said of each, and apart from what comes before it. */
export const partPairs = (line: PlanLine, isExercise: IsExercise): PlanLine[] =>
  hasTag(line, 'turn', 'rounds')
    ? partTurn(line).map((one) => shareReps(partNames(one, isExercise)))
    : [partNames(line, isExercise, BOTH)];

const THEN = /(?<!\p{L})(?:then|after\s+that|luego|despu[eé]s)(?!\p{L})/iu;

/** "Squats 4x10, then superset curls with dips" has two exercises in its superset. */
function partTurn(line: PlanLine): PlanLine[] {
  const turn = line.marks.find(({ tag }) => tag === 'turn');
  const names = line.marks.filter(({ tag }) => tag === 'exercise');
  // "Curls 4x10 + dips 4x10 as a superset, rows 3x12"
  const isDone =
    turn && (names[1]?.end ?? Infinity) <= turn.start && /^\s*[,;.]/.test(line.text.slice(turn.end));
  if (isDone && names.some(({ start }) => start > turn.end))
    return [cutLine(line, 0, turn.end), { ...cutLine(line, turn.end), role: 'work', isApart: true }];
  const before = line.marks.findLast(({ end }) => end <= (turn?.start ?? 0));
  const isLater = turn && before && THEN.test(line.text.slice(before.end, turn.start));
  if (!isLater || !line.marks.some(({ tag, end }) => tag === 'exercise' && end <= before.end)) return [line];
  return [
    // "Sunday: bike 90 min, then straight into a run" still begins the day.
    { ...cutLine(line, 0, before.end), role: ['day', 'week'].includes(line.role) ? line.role : 'work' },
    { ...cutLine(line, before.end), role: 'work', isApart: false },
  ];
}

/** "Incline dumbbells with pull-ups" in a superset are two exercises, and "clean and jerk" is one. */
function partNames(line: PlanLine, isExercise: IsExercise, pair = PAIR): PlanLine {
  const marks = line.marks.flatMap((mark) => {
    const [, first = '', between = '', second = ''] =
      (mark.tag === 'exercise' && !isExercise(mark.text) && pair.exec(mark.text)) || [];
    const isLift = (name: string) => isExercise(name) || IS_LIFT.test(name);
    if (!isLift(first) || !isLift(second)) return mark;
    const start = mark.start + first.length + between.length;
    return [
      { ...mark, text: first, end: mark.start + first.length },
      { ...mark, text: second, start },
    ];
  });
  return { ...line, marks };
}
/** "Flyes and pushdowns 3x15", and not "step-up with curl" */
const BOTH = /^(.+?)(\s+(?:and|y|&)\s+)(.+)$/i;
const PAIR = /^(.+?)(\s+(?:with|and|con|y|&|\+)\s+)(.+)$/i;

/** "Curls with dips, 4 rounds, 12 and 10" are 12 curls and 10 dips in each round. */
function shareReps(line: PlanLine): PlanLine {
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise');
  const [reps, ...others] = line.marks.filter(({ tag }) => tag === 'reps');
  const each = /\s(?:and|y|then)\s/i.test(reps?.text ?? '') ? readReps(reps?.text ?? '').each : [];
  const isShared = exercises.length > 1 && each.length === exercises.length && others.length === 0;
  if (!isShared) return line;
  const marks = line.marks.flatMap((mark) => {
    const own = each[exercises.indexOf(mark)];
    if (mark === reps) return [];
    return own === undefined
      ? mark
      : [mark, { tag: 'reps' as const, text: String(own ?? 'max'), start: mark.end, end: mark.end }];
  });
  return { ...line, marks };
}
