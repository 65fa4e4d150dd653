/*
 * Decides whether lines that open with a number, a letter or a title are whole sessions, and gives
 * those the role "day". The readings are tried from top to bottom and the first that fits returns
 * at once, so their order matters and no two are ever combined. Each needs support from more than
 * the line itself, such as a count, a sibling or a rule that names it. Where none fits, the lines
 * come back unchanged.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import { inDigits } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

const LETTER = /^\W*([A-F])\W*$/;
/**
 * The lookbehind keeps the 2 of "12 days" from counting, and one word may stand between, as in "3
 * gym sessions".
 */
const SESSIONS =
  /(?<!\d)([2-6])\s+(?:\p{L}+\s+)?(?:sessions?|workouts?|days?|sesiones|entrenos|d[ií]as)(?!\p{L})/iu;
const NUMBERED_LETTER = /^\W*[A-D][1-4]\W*$/;
const LETTERED = /^\W*\p{L}+\s+[A-D]\W*$/u;
const IN_TURN = /^\W*[A-D](?:\W+[A-D])+\W*$/;
const ROUTINE = /^\W*(?:rutina|routine|workout|entreno|session|sesi[oó]n)\s*\d\W*$/iu;

/** "A: squats, dips" and "B: lunges, rows" are two sessions where a plan takes them in turn, and else two exercises in a row. */
export function letterDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  // LETTER has no i flag, so a small "a" is no session letter.
  const letterOf = ({ marks: [first] }: PlanLine) =>
    first && ['number', 'title'].includes(first.tag) ? LETTER.exec(first.text)?.[1] : undefined;
  const isSession = (line: PlanLine) =>
    ['work', 'day'].includes(line.role) && letterOf(line) !== undefined && hasTag(line, 'exercise');
  // "Rutina 1: 4 rondas de 10 sentadillas"
  const isRoutine = ({ role, marks }: PlanLine) =>
    ['work', 'part', 'day'].includes(role) && ROUTINE.test(marks[0]?.text ?? '') && marks.length > 1;
  // A single numbered routine proves nothing, so it takes two before any becomes a day.
  if (lines.filter(isRoutine).length > 1)
    return lines.map((line) =>
      isRoutine(line)
        ? {
            ...line,
            role: 'day' as const,
            marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'day' as const } : mark)),
          }
        : line,
    );
  // "3 sessions this week:", and below it "1) squat 3x10, bench 3x10", "2) 5k run", "3) ..."
  const counted = lines.filter(({ role, marks: [first] }) => role === 'work' && first?.tag === 'number');
  // Lines that name no count give 0, which can't equal a list of two or more.
  const said = lines.flatMap(({ role, text }) =>
    ['talk', 'rule', 'title'].includes(role) ? Number(SESSIONS.exec(inDigits(text))?.[1] ?? 0) : [],
  );
  // The lines must be numbered 1, 2, 3 in order, be as many as the text says, and be the only work
  // in the plan. One of them must also hold two exercises: "3 days" above "1) squat", "2) bench",
  // "3) row" remains a plain list.
  const areSessions =
    counted.length > 1 &&
    said.includes(counted.length) &&
    counted.every(({ marks: [first] }, at) =>
      new RegExp(String.raw`^\W*${at + 1}\W*$`).test(first?.text ?? ''),
    ) &&
    counted.some(({ marks }) => marks.filter(({ tag }) => tag === 'exercise').length > 1) &&
    lines.every((line) => line.role !== 'day' && (line.role !== 'work' || counted.includes(line)));
  if (areSessions)
    return lines.map((line) => {
      const at = counted.indexOf(line);
      const [first, ...others] = line.marks;
      return at < 0 || !first
        ? line
        : {
            ...line,
            role: 'day' as const,
            marks: [{ ...first, tag: 'day', text: `Day ${at + 1}` }, ...others],
          };
    });
  // "A1: squat 5x3, bench 3x10" and "B1: press 5x3, deadlift 3x10" are whole sessions, and no supersets.
  const isWhole = (line: PlanLine) =>
    ['work', 'day'].includes(line.role) &&
    line.marks.filter(({ tag }) => tag === 'sets').length > 1 &&
    line.marks.filter(({ tag }) => tag === 'exercise').length > 1;
  // One line such as "A2: bench 3x10", with a single exercise, is enough to leave all of them as
  // supersets.
  const numbered = lines.filter(({ marks: [first] }) => first && NUMBERED_LETTER.test(first.text));
  if (numbered.length > 1 && numbered.every(isWhole))
    return lines.map((line) =>
      numbered.includes(line)
        ? {
            ...line,
            role: 'day' as const,
            marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'title' as const } : mark)),
          }
        : line,
    );
  // "Week A: Mon push, Thu pull" places "Push: dips 3x8".
  const placed = lines
    .filter(({ role }) => role === 'week')
    .flatMap((line) => (hasTag(line, 'day') ? listTexts(line, 'title') : []))
    .map((title) => title.toLowerCase());
  // Titles are compared in lower case on both sides, so "Push" meets "push".
  const isPlaced = ({ role, marks: [first] }: PlanLine) =>
    role === 'work' && first?.tag === 'title' && placed.includes(first.text.toLowerCase());
  if (lines.some(isPlaced))
    return lines.map((line) => (isPlaced(line) ? { ...line, role: 'day' as const } : line));
  const sessions = lines.filter(isSession);
  const turns = lines.filter(({ role }) => role === 'rule').flatMap((line) => listTexts(line, 'title'));
  // Asked only of sessions, whose letter is known. For a line without one, a title that is no
  // single letter would match, since both sides would be undefined.
  const isInTurn = (line: PlanLine) => turns.some((title) => LETTER.exec(title)?.[1] === letterOf(line));
  // "Strength A" and "Strength B" above their lists, and "week 1 A B A, week 2 B A B" below
  const isLettered = ({ role, marks: [first, ...others] }: PlanLine) =>
    ['title', 'part'].includes(role) && others.length === 0 && LETTERED.test(first?.text ?? '');
  if (turns.some((title) => IN_TURN.test(title)) && lines.filter(isLettered).length > 1)
    return lines.map((line) => (isLettered(line) ? { ...line, role: 'day' as const } : line));
  // All or nothing: if A and B are named in the rules and C is not, none of the three becomes a
  // day.
  if (sessions.length < 2 || !sessions.every(isInTurn)) return lines;
  return lines.map((line) =>
    sessions.includes(line)
      ? {
          ...line,
          role: 'day' as const,
          marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'title' as const } : mark)),
        }
      : line,
  );
}
