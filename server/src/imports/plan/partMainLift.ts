/*
 * Turns a line about the main lift with its weeks into a heading of role 'part' and one 'week'
 * line for each week mark. A piece runs from its week mark to the start of the next.
 */
import { cutLine } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

export const MAIN_LIFT =
  /^\W*(?:the\s+|el\s+)?(?:main|principal|b[aá]sico|ejercicio\s+principal|levantamiento\s+principal|first\s+(?:lift|exercise)|primer\s+ejercicio)(?:\s+(?:lifts?|exercises?|movements?|sets|work|(?:of|on|in)\s+(?:the|each|every)\s+(?:day|session|workout)|(?:each|every)\s+day|del\s+d[ií]a|de\s+cada\s+(?:d[ií]a|sesi[oó]n)))*\W*$/i;

/** "First lift of the day: weeks 1-2 4x8, weeks 3-4 4x6" */
export function partMainLift(line: PlanLine): PlanLine[] {
  // The order of marks matters: the heading must come first and a week directly after it, or the
  // line stays whole.
  const [head, week] = line.marks;
  const weeks = line.marks.filter(({ tag }) => tag === 'week');
  if (!head || !['of', 'title'].includes(head.tag) || week?.tag !== 'week' || !MAIN_LIFT.test(head.text))
    return [line];
  return [
    { ...cutLine(line, 0, week.start), role: 'part' },
    ...weeks.map(({ start }, index) => ({
      ...cutLine(line, start, weeks[index + 1]?.start),
      role: 'week' as const,
      isApart: false,
    })),
  ];
}
