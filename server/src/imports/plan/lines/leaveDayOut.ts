import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const WEEKDAY = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\p{L}*`;
const LEFT_OUT = new RegExp(
  String.raw`^\W*(?:leave|skip|drop|miss|quita|s[aá]ltate)\s+(?:the\s+|el\s+)?(${WEEKDAY})(?:['’]s)?(?:\s+(?:session|run|workout|gym|one))?(?:\s+out)?\s+(?:(?:in|on|for|en)\s+)?((?:the\s+|la\s+)?(?:(?:we?e?k|semana)\s+\d{1,2}|(?:last|[uú]ltima)\s+(?:week|semana)))\W*$`,
  'iu',
);

/** "Leave Saturday out in week 4" is "no Saturday in week 4". */
export function leaveDayOut(line: PlanLine): PlanLine {
  const [, day, week] = LEFT_OUT.exec(line.text) ?? [];
  if (!day || !week) return line;
  const start = line.text.lastIndexOf(week);
  const marks: Mark[] = [
    { tag: 'step', text: `no ${day}`, start: 0, end: line.text.indexOf(day) + day.length },
    { tag: 'week', text: week, start, end: start + week.length },
  ];
  return { ...line, role: 'rule', marks };
}
