import type { DailyActivity } from '../../health/DailyActivity.ts';
import { addDaysYmd } from '../../utils/localDay.ts';

export type StepRange = 'day' | 'week' | 'month';

/** How many stretches of each length a chart shows. */
const COUNTS: Record<StepRange, number> = { day: 14, week: 12, month: 12 };

export interface StepStretch {
  /** Its first day. */
  from: string;
  /** Steps a day, on average over the days that were counted. Null without any. */
  value: number | null;
}

/** Steps by day, or on an average day of each week or month, up to today. */
export function stepStretches(
  days: readonly Pick<DailyActivity, 'activityDate' | 'steps'>[],
  range: StepRange,
  today: string,
): StepStretch[] {
  const steps = new Map(days.map((day) => [day.activityDate, day.steps ?? 0]));
  const starts = startsOf(range, today);
  return starts.map((from, place) => {
    const end = starts[place + 1] ?? addDaysYmd(today, 1);
    const counted: number[] = [];
    for (let day = from; day < end; day = addDaysYmd(day, 1)) {
      const count = steps.get(day) ?? 0;
      if (count > 0) counted.push(count);
    }
    const sum = counted.reduce((all, count) => all + count, 0);
    return { from, value: counted.length > 0 ? Math.round(sum / counted.length) : null };
  });
}

function startsOf(range: StepRange, today: string): string[] {
  const count = COUNTS[range];
  if (range === 'month') {
    const [year = 0, month = 1] = today.split('-').map(Number);
    return Array.from({ length: count }, (_none, place) =>
      new Date(Date.UTC(year, month - count + place, 1)).toISOString().slice(0, 10),
    );
  }
  const days = range === 'week' ? 7 : 1;
  return Array.from({ length: count }, (_none, place) => addDaysYmd(today, (place - count + 1) * days)).map(
    (day) => (range === 'week' ? addDaysYmd(day, -6) : day),
  );
}
