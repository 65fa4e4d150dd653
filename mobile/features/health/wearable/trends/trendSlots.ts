import type { WearableHealthDay } from '@corvanta/shared/src/health/WearableHealth';
import { metricValue, type WearableMetric } from '@corvanta/shared/src/health/wearableSnapshot';
import { clamp } from '@corvanta/shared/src/utils/clamp';

/** One date of a chart. */
export interface TrendSlot {
  date: string;
  /** Null when nothing was measured. */
  value: number | null;
  /** Where a range begins. */
  low?: number | null;
}

export function toTrendSlots(
  days: readonly WearableHealthDay[],
  dates: readonly string[],
  metric: WearableMetric,
  lowMetric?: WearableMetric,
): TrendSlot[] {
  const byDate = new Map(days.map((day) => [day.date, day]));
  return dates.map((date) => {
    const day = byDate.get(date);
    return {
      date,
      value: day ? metricValue(day, metric) : null,
      ...(day && lowMetric && { low: metricValue(day, lowMetric) }),
    };
  });
}

/** How high a bar is and how far it is raised, as shares of the chart. */
export function barShape({ value, low }: TrendSlot, top: number) {
  const end = clamp((value ?? 0) / top, 0, 1);
  const start = Math.min(clamp((low ?? 0) / top, 0, 1), end);
  return { height: end - start, bottom: start };
}

export const averageOf = (slots: readonly TrendSlot[]): number | null => {
  const values = slots.flatMap(({ value }) => value ?? []);
  return values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : null;
};
