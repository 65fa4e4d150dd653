import { beginsDay, IS_EASIER } from './cellWords.ts';
import { toColumn } from './tableRows.ts';

/** "3" of "Week 3", and "4 (deload)" of "Week 4 (deload)". */
export function toWeek(head: string): string | undefined {
  const [, number, more = ''] =
    /^(?:week|wk|w|semana|sem|s)s?\.?\s*(\d+(?:\s*[-–]\s*\d+)?)\b[\s:.-]*(.*)$/i.exec(head) ?? [];
  return number && (toColumn(more) ? number : `${number} ${more}`.trim());
}

/** "Deload" behind "Week 3" is the fourth. */
export const numberEasierWeeks = (heads: readonly string[], weeks: readonly (string | undefined)[]) =>
  weeks.map((week, index) => {
    const before = /\d+$/.exec(weeks[index - 1] ?? '')?.[0];
    return week ?? (before && IS_EASIER.test(heads[index] ?? '') ? `${Number(before) + 1} deload` : week);
  });

export const toWeekLine = (week: string | undefined) => week && `Week ${week}`;

/** "Monday", "Day 1" or "Push", and not the head "Day". */
export const isDayHead = (head: string) =>
  beginsDay(head) && !/^(?:day|rest|session|workout|d[ií]a|descanso|sesi[oó]n)s?$/i.test(head);

export const SESSION =
  /\b(?:runs?|rides?|swims?|speed|intervals?|tempo|long|easy|recovery|rodaje|series|tirada|carrera|suave|larg[oa])\b/i;

/** "Deadlift" is one, and "Lift" isn't. */
export const isLift = (head: string) =>
  /^\p{L}[\p{L}\s-]{2,}$/iu.test(head) &&
  !/^(?:exercise|movement|lift|workout)s?$/i.test(head) &&
  (toColumn(head) ?? 'name') === 'name';
