/*
 * Reads daily totals from the health platform, one query per metric, and merges them into one row
 * per local day. The table of metrics pairs each record type with a function that brings the
 * platform's answer into a common shape of date and total. Only metrics with read permission are
 * asked, all at once, and each handles its own failure. The result keeps apart a metric that
 * answered with nothing and one that failed, which callers need before they correct a figure to
 * zero.
 */
import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { healthPlatform } from '#/platform/health/health';
import type { HealthPermission, HealthRange } from '#/platform/health/healthPlatform';
import { isGranted } from '../access/healthPermissions';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';

export type MetricKey = 'steps' | 'activeEnergyKcal' | 'distanceMeters' | 'waterMl';

/** What the health platform counted on one local day. A metric is absent when there was none of it. */
export type DatedMetrics = { date: string } & { [Metric in MetricKey]?: number };

export interface ReadMetrics {
  rows: DatedMetrics[];
  /** The metrics that could be read. */
  okMetrics: ReadonlySet<MetricKey>;
  /** False when the platform should have answered and didn't. */
  isRead: boolean;
}

type DayTotals = { date: string; total: number }[];

const totals = {
  steps: {
    recordType: 'Steps',
    read: async (range: HealthRange): Promise<DayTotals> =>
      (await healthPlatform.aggregateByDay('Steps', range)).map(({ startTime, result }) => ({
        date: dayOf(startTime),
        total: result.COUNT_TOTAL,
      })),
  },
  activeEnergyKcal: {
    recordType: 'ActiveCaloriesBurned',
    read: async (range: HealthRange): Promise<DayTotals> =>
      (await healthPlatform.aggregateByDay('ActiveCaloriesBurned', range)).map(({ startTime, result }) => ({
        date: dayOf(startTime),
        total: result.ACTIVE_CALORIES_TOTAL.inKilocalories,
      })),
  },
  distanceMeters: {
    recordType: 'Distance',
    read: async (range: HealthRange): Promise<DayTotals> =>
      (await healthPlatform.aggregateByDay('Distance', range)).map(({ startTime, result }) => ({
        date: dayOf(startTime),
        total: result.DISTANCE.inMeters,
      })),
  },
  waterMl: {
    recordType: 'Hydration',
    read: async (range: HealthRange): Promise<DayTotals> =>
      (await healthPlatform.aggregateByDay('Hydration', range)).map(({ startTime, result }) => ({
        date: dayOf(startTime),
        total: result.VOLUME_TOTAL.inMilliliters,
      })),
  },
} as const;

const METRICS = Object.keys(totals) as MetricKey[];
const dayOf = (startTime: string) => toLocalYmd(new Date(startTime));

/** Adds up each local day from the first to the last. Never rejects. */
export async function readDailyMetricsRange(
  startDate: string,
  endDate: string,
  granted: readonly HealthPermission[],
): Promise<ReadMetrics> {
  // The end is the start of the day after endDate, so that endDate counts in full: from the 1st to
  // the 7th, the range ends where the 8th begins.
  const range = {
    startTime: parseYmd(startDate).toISOString(),
    endTime: parseYmd(addDaysYmd(endDate, 1)).toISOString(),
  };
  const asked = METRICS.filter((metric) =>
    isGranted(granted, { accessType: 'read', recordType: totals[metric].recordType }),
  );
  const rows = new Map<string, DatedMetrics>();
  const okMetrics = new Set<MetricKey>();
  // Each callback catches its own error, so one failing metric neither rejects the whole nor loses
  // what the others read.
  await Promise.all(
    asked.map(async (metric) => {
      const { recordType, read } = totals[metric];
      try {
        const days = await read(range);
        // Added even if no day follows. An answer without days means that there was none, and
        // addZeroCorrections relies on that.
        okMetrics.add(metric);
        for (const { date, total } of days) {
          // Metrics finish in any order and share the rows, so each one spreads what is already
          // there. No await lies between get and set, so none overwrites another. A distance of
          // 5234.6 becomes 5235, and a total of 0 leaves the metric absent.
          if (total > 0) rows.set(date, { ...rows.get(date), date, [metric]: Math.round(total) });
        }
      } catch (error) {
        const context = { metric, recordType, startDate, endDate };
        reportHealthSyncFailure('daily-metric-range-read', error, context);
      }
    }),
  );
  // One answer out of four is enough for isRead, and so is having had nothing to ask. Only when
  // all that were asked failed is it false, and syncHealthData then leaves its last sync time as
  // it was. Rows come in the order in which they were first filled, not sorted by date.
  return { rows: [...rows.values()], okMetrics, isRead: asked.length === 0 || okMetrics.size > 0 };
}
