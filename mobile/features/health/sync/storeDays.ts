import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { optional } from '#/db/optional';
import { syncWaterGoalFromMl } from '#/features/goals/goal-records/syncWaterGoalFromMl';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { requireHealthOwner } from '../access/healthOwner';
import type { CountedDays } from './countedDays';
import type { DatedMetrics, ReadMetrics } from './readDailyMetrics';

/** Water is missing here: what was logged in the app is unknown to the platform. */
const CORRECTED = ['steps', 'activeEnergyKcal', 'distanceMeters'] as const;

const getStoredDay = async (date: string) => (await optional.getLocalDailyActivityByDate(date))?.activity;

/**
 * Adds zeros for what the platform counted before and no longer holds, such as steps of an app that was removed. What
 * could not be read stays, and so does what another device has counted.
 */
export async function addZeroCorrections(
  { rows, okMetrics }: Pick<ReadMetrics, 'rows' | 'okMetrics'>,
  counted: CountedDays,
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
      const gone = missing.filter(
        (metric) => (stored?.[metric] ?? 0) > 0 && stored?.[metric] === counted[date]?.[metric],
      );
      if (gone.length === 0) continue;
      byDate.set(date, { ...row, date, ...Object.fromEntries(gone.map((metric) => [metric, 0])) });
    } catch (error) {
      reportHealthSyncFailure('daily-metric-zero-correction-read', error, { date });
    }
  }
  return [...byDate.values()];
}

/** Resolves to how many days hold anything. Only figures that this device has counted itself are lowered. */
export async function storeDays(
  creatorProfileId: string,
  rows: readonly DatedMetrics[],
  counted: CountedDays = {},
): Promise<number> {
  if (rows.length === 0) return 0;
  requireHealthOwner(creatorProfileId);
  await optional.upsertDailyMetricsForDates(
    creatorProfileId,
    rows.map(({ date, ...metrics }) => ({
      activityDate: date,
      metrics: { ...metrics, source: 'HEALTH_CONNECT' },
      known: counted[date] ?? {},
    })),
  );
  return rows.length;
}

/** Stores days, and tells water goals of what was drunk beside the app. */
export async function storeDaysAndWater(
  creatorProfileId: string,
  rows: readonly DatedMetrics[],
  counted: CountedDays,
) {
  const risen: { date: string; waterMl: number }[] = [];
  for (const { date, waterMl = 0 } of rows) {
    if (waterMl > 0 && waterMl > ((await getStoredDay(date))?.waterMl ?? 0)) risen.push({ date, waterMl });
  }
  await storeDays(creatorProfileId, rows, counted);
  for (const { date, waterMl } of risen) {
    requireHealthOwner(creatorProfileId);
    await syncWaterGoalFromMl(creatorProfileId, date, waterMl);
  }
}
