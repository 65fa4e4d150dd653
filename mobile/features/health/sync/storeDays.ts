import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { optional } from '#/db/optional';
import { syncWaterGoalFromMl } from '#/features/goals/goal-records/syncWaterGoalFromMl';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { requireHealthOwner } from '../access/healthOwner';
import type { DatedMetrics, MetricKey, ReadMetrics } from './readDailyMetrics';

/** Water is missing here: what was logged in the app is unknown to the platform. */
const CORRECTED: readonly MetricKey[] = ['steps', 'activeEnergyKcal', 'distanceMeters'];

const getStoredDay = async (date: string) => (await optional.getLocalDailyActivityByDate(date))?.activity;

/**
 * Adds zeros for what the platform no longer holds and the app still does, such as steps of an app that was removed.
 * What could not be read stays.
 */
export async function addZeroCorrections(
  { rows, okMetrics }: Pick<ReadMetrics, 'rows' | 'okMetrics'>,
  startDate: string,
  endDate: string,
): Promise<DatedMetrics[]> {
  const byDate = new Map(rows.map((row) => [row.date, row]));
  const corrected = CORRECTED.filter((metric) => okMetrics.has(metric));
  for (let date = startDate; date <= endDate; date = addDaysYmd(date, 1)) {
    const row = byDate.get(date);
    const missing = corrected.filter((metric) => row?.[metric] === undefined);
    if (missing.length === 0) continue;
    try {
      const stored = await getStoredDay(date);
      const gone = missing.filter((metric) => (stored?.[metric] ?? 0) > 0);
      if (gone.length === 0) continue;
      byDate.set(date, { ...row, date, ...Object.fromEntries(gone.map((metric) => [metric, 0])) });
    } catch (error) {
      reportHealthSyncFailure('daily-metric-zero-correction-read', error, { date });
    }
  }
  return [...byDate.values()];
}

/** Resolves to how many days hold anything. */
export async function storeDays(creatorProfileId: string, rows: readonly DatedMetrics[]): Promise<number> {
  if (rows.length === 0) return 0;
  requireHealthOwner(creatorProfileId);
  await optional.upsertDailyMetricsForDates(
    creatorProfileId,
    rows.map(({ date, waterMl, ...metrics }) => ({
      activityDate: date,
      metrics: { ...metrics, source: 'HEALTH_CONNECT' },
      leastWaterMl: waterMl,
    })),
  );
  return rows.length;
}

/** Stores days, and tells water goals of what was drunk beside the app. */
export async function storeDaysAndWater(creatorProfileId: string, rows: readonly DatedMetrics[]) {
  const risen: { date: string; waterMl: number }[] = [];
  for (const { date, waterMl = 0 } of rows) {
    if (waterMl > 0 && waterMl > ((await getStoredDay(date))?.waterMl ?? 0)) risen.push({ date, waterMl });
  }
  await storeDays(creatorProfileId, rows);
  for (const { date, waterMl } of risen) {
    requireHealthOwner(creatorProfileId);
    await syncWaterGoalFromMl(creatorProfileId, date, waterMl);
  }
}
