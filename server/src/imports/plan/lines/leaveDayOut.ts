/*
 * Recasts a line that says to skip one weekday in one week as a rule with just two marks, the week
 * and a step. Other marks the line had are replaced.
 */
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const WEEKDAY = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\p{L}*`;
const SKIP = String.raw`(?:leave(?:\s+out)?|skip|drop|miss|no|don['’]?t\s+do|without|quita|s[aá]ltate|no\s+hagas|sin)`;
const WEEK = String.raw`(?:(?:the|la)\s+)?(?:(?:we?e?k|semana)\s+\d{1,2}|(?:last|final|[uú]ltima)\s+(?:week|semana)|race\s+week|semana\s+de\s+(?:la\s+)?carrera)`;
const DAY = String.raw`(?:(?:the|your|el|los|del?)\s+)*(?<day>${WEEKDAY})(?:['’]s)?(?:\s+(?:session|run|ride|workout|gym|one))?(?:\s+out)?`;
const IN = String.raw`(?:(?:in|on|for|en)\s+)?`;
/**
 * Both patterns are anchored at each end, so a line that says anything more is left alone. They
 * share their group names, which lets one destructuring serve either word order.
 */
const LEFT_OUT = [
  new RegExp(String.raw`^\W*${SKIP}\s+${DAY}\s+${IN}(?<week>${WEEK})\W*$`, 'iu'),
  new RegExp(String.raw`^\W*${IN}(?<week>${WEEK})\W+${SKIP}\s+${DAY}\W*$`, 'iu'),
];

/** "Leave Saturday out in week 4" and "race week: skip Saturday" are "no Saturday in week 4". */
export function leaveDayOut(line: PlanLine): PlanLine {
  const { day, week } = LEFT_OUT.map((one) => one.exec(line.text)?.groups).find(Boolean) ?? {};
  if (!day || !week) return line;
  const [first, second] = [line.text.indexOf(week), line.text.indexOf(day)];
  const marks: Mark[] = [
    { tag: 'week', text: week, start: first, end: first + week.length },
    { tag: 'step', text: `no ${day}`, start: second, end: second + day.length },
  ];
  // The week may stand before or behind the day, so the marks are sorted back into the order of
  // the text.
  return { ...line, role: 'rule', marks: marks.toSorted((one, other) => one.start - other.start) };
}
