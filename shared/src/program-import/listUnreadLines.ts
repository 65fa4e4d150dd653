import type { CanonicalProgram } from './CanonicalProgram.ts';

const SETS =
  /\d\s*(?:[x×*]\s*\d|sets?\b|series?\b|reps?\b|repeticiones|kgs?\b|lbs?\b|%|secs?\b|seg\b|mins?\b|minut|k(?:m|ms)?\b|m\b|metros|met(?:er|re)s|mi(?:les?)?\b|yards?)|\bx\s*\d/i;

/** A rest that holds for all, and how often a circuit is done, were read, and a time cap asks for nothing. */
const SAID_OF_ALL =
  /\b(?:rest|descans[oae]s?|rounds?|rondas?|vueltas?|work|duration|total|cap|ice|duraci[oó]n|hielo|weeks?|semanas?|between|entre|tms?|maxes|1rms?|starting weights?)\b/i;

const listLines = (text: string | null | undefined) =>
  (text ?? '')
    .split('\n')
    .filter((line) => SETS.test(line) && (!SAID_OF_ALL.test(line) || /\dx\d/i.test(line)));

/** "Add 5 lb each workout" */
const STEP =
  /(?:\+|\b(?:add(?:ing)?|increases?|raise|(?:go(?:es)? )?up|suben?|subir|suma|a[nñ]ade|aumentan?)\b).*\d.*(?:(?:each|every|per|a|cada|por)\s+(?:\w+\s+)?(?:week|workout|session|time|semana|sesi[oó]n|entreno)|weekly)|\b(?:each|every|cada)\s.*\b(?:add|increase|sube|suma|a[nñ]ade|aumenta)\b.*\d|\b(?:week|semana)\s+\d.*\b(?:add|increase|sube|suma|a[nñ]ade|aumenta)\b.*\d/i;
const APPLIED = /\b(?:each|cada) (?:week|workout|semana|entreno)\b|\b(?:every|cada) \d (?:weeks|semanas)\b/;

/** Sets, and not "the 5x5 lifts" */
const ASKS_FOR_SETS = /\dx\d+(?!\d|\s+(?:lifts?|exercises?|ejercicios?))/i;

/** What stands above all days of a plan, and asks for sets or more weight that nobody could make out. */
export function listUnreadLines({ programDescription, programWeeks }: CanonicalProgram): string[] {
  const unread = new Set(listLines(programDescription));
  const isGrowing = programWeeks.some((week) =>
    week.workoutProgramDays?.some((day) =>
      day.workoutData?.some(({ exerciseNotes }) => APPLIED.test(exerciseNotes ?? '')),
    ),
  );
  return (programDescription ?? '')
    .split('\n')
    .filter((line) => (STEP.test(line) && !ASKS_FOR_SETS.test(line) ? !isGrowing : unread.has(line)));
}

/** Whether a line that asks for sets became a note. */
export const hasUnreadLines = (program: CanonicalProgram): boolean =>
  listUnreadLines(program).length > 0 ||
  program.programWeeks.some((week) =>
    week.workoutProgramDays?.some((day) => listLines(day.workoutDescription).length > 0),
  );
