import { listTexts } from '../marks/MarkedLine.ts';
import { isRestDay } from './heads.ts';
import { isCalledSo } from './isCalledSo.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { PlanLine } from './Told.ts';

const LEAST_DAYS = 3;
const DAYS_A_WEEK = 7;

/** "Upper A, lower A, rest, upper B, lower B" is the order of a week. */
export function orderDays(week: PlanWeek, rules: readonly PlanLine[]) {
  const find = (title: string) =>
    week.days.find(
      ({ head, entries }) => entries.length > 0 && isCalledSo(`${head.name} ${head.title}`, title),
    );
  const order = rules
    .filter((line) => line.role === 'rule' && line.marks.every(({ tag }) => tag === 'title'))
    .map((line) => listTexts(line, 'title'))
    .find(
      (titles) => titles.length >= LEAST_DAYS && titles.every((title) => isRestDay(title) || find(title)),
    );
  if (!order || week.days.some(({ head }) => head.weekdays.length > 0)) return;
  const rest: PlanDay = { head: { weekdays: [], title: 'Rest', name: '' }, notes: [], entries: [] };
  // "PPL rest PPL rest" is a day longer than a week.
  const isOver = order.length > DAYS_A_WEEK && isRestDay(order.at(-1) ?? '');
  week.days = (isOver ? order.slice(0, -1) : order).map((title) => structuredClone(find(title) ?? rest));
}
