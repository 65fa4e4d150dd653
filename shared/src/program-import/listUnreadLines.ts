import type { CanonicalProgram } from './CanonicalProgram.ts';

const SETS =
  /\d\s*(?:[x×*]\s*\d|sets?\b|series?\b|reps?\b|repeticiones|kgs?\b|lbs?\b|%|secs?\b|seg\b|mins?\b|minut)|\bx\s*\d/i;

/** A rest that holds for all, and how often a circuit is done, were read. The line is kept all the same. */
const SAID_OF_ALL =
  /\b(?:rest|descans[oae]|rounds?|rondas?|vueltas?|work|weeks?|semanas?|between|entre|tms?|maxes|1rms?|starting weights?)\b/i;

const listLines = (text: string | null | undefined) =>
  (text ?? '')
    .split('\n')
    .filter((line) => SETS.test(line) && (!SAID_OF_ALL.test(line) || /\dx\d/i.test(line)));

/** What stands above all days of a plan, and asks for sets that nobody could make out. */
export const listUnreadLines = ({ programDescription }: CanonicalProgram): string[] =>
  listLines(programDescription);

/** Whether a line that asks for sets became a note. */
export const hasUnreadLines = (program: CanonicalProgram): boolean =>
  listUnreadLines(program).length > 0 ||
  program.programWeeks.some((week) =>
    week.workoutProgramDays?.some((day) => listLines(day.workoutDescription).length > 0),
  );
