import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { reporter } from '#/lib/reporting/reporter';
import { healthPlatform } from '#/platform/health/health';
import type { HealthPermission } from '#/platform/health/healthPlatform';
import { isGranted } from '../access/healthPermissions';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { importActivities, readFitnessActivitiesFromHealth } from './activityImport';
import { backfillHistoricalDailyMetrics } from './backfillDays';
import { keepCountedDays, readCountedDays } from './countedDays';
import { requireHealthOwner } from '../access/healthOwner';
import { lastHealthSync } from './lastHealthSync';
import { type DatedMetrics, readDailyMetricsRange } from './readDailyMetrics';
import { addZeroCorrections, storeDaysAndWater } from './storeDays';

const DAY_MS = 86_400_000;
const RECENT_DAYS = 7;
const MOST_DAYS = 90;
/** Watches hand over what they recorded when their phone is near, often a day late. */
const LATE_DAYS = 2;
/** The platform opens no more than this when access is new. */
const FIRST_DAYS = 30;

export interface HealthSyncResult {
  ran: boolean;
  /** Today as it was read. */
  dailyMetrics: DatedMetrics | null;
  activitiesImported: number;
  reason?: 'no-profile' | 'no-permission' | 'account-changed' | 'activity-import-failed' | 'in-flight';
}

export const notRun = (reason: HealthSyncResult['reason'] & string): HealthSyncResult => ({
  ran: false,
  dailyMetrics: null,
  activitiesImported: 0,
  reason,
});

/** The first day to read: the last week, and further back after a longer absence. */
export function windowStart(lastSyncMs: number, nowMs: number): string {
  const today = toLocalYmd(new Date(nowMs));
  const sinceLast = toLocalYmd(new Date(lastSyncMs - LATE_DAYS * DAY_MS));
  const recent = addDaysYmd(today, -RECENT_DAYS);
  const earliest = addDaysYmd(today, -MOST_DAYS);
  const start = sinceLast < recent ? sinceLast : recent;
  return start > earliest ? start : earliest;
}

/** Brings the days and the workouts of the health platform into the app. Rejects when another person has signed in. */
export async function syncHealthData(creatorProfileId: string): Promise<HealthSyncResult> {
  const now = Date.now();
  const today = toLocalYmd(new Date(now));
  const last = lastHealthSync.getSnapshot()[creatorProfileId] ?? now - FIRST_DAYS * DAY_MS;
  const granted = await healthPlatform.getGrantedPermissions();

  const startDate = windowStart(last, now);
  const days = await readDailyMetricsRange(startDate, today, granted);
  reporter.addBreadcrumb({
    category: 'health.sync',
    level: 'info',
    message: 'daily-metrics-read-complete',
    data: { startDate, endDate: today, rowCount: days.rows.length, successfulMetrics: [...days.okMetrics] },
  });
  const recently = addDaysYmd(today, -RECENT_DAYS);
  const older = days.rows.filter(({ date }) => date < recently);
  const recent = days.rows.filter((row) => !older.includes(row));
  const counted = await readCountedDays(creatorProfileId);
  const corrected = await addZeroCorrections({ ...days, rows: recent }, counted, recently, today);
  await storeDaysAndWater(creatorProfileId, [...older, ...corrected], counted);
  await keepCountedDays(creatorProfileId, counted, corrected, recently);

  const imported = await bringActivities(creatorProfileId, Math.min(last, now - LATE_DAYS * DAY_MS), granted);
  if (days.isRead && imported !== null) {
    requireHealthOwner(creatorProfileId);
    lastHealthSync.update((all) => ({ ...all, [creatorProfileId]: now }));
  }
  void backfillHistoricalDailyMetrics(creatorProfileId);
  return {
    ran: true,
    dailyMetrics: days.rows.some(({ date }) => date === today)
      ? (corrected.find(({ date }) => date === today) ?? null)
      : null,
    activitiesImported: imported ?? 0,
    ...(imported === null && { reason: 'activity-import-failed' }),
  };
}

/** Null when the workouts could not be read or sent, so that the next sync tries them again. */
async function bringActivities(
  creatorProfileId: string,
  sinceMs: number,
  granted: readonly HealthPermission[],
): Promise<number | null> {
  if (!isGranted(granted, { accessType: 'read', recordType: 'ExerciseSession' })) return 0;
  try {
    const activities = await readFitnessActivitiesFromHealth(new Date(sinceMs).toISOString());
    return activities.length === 0 ? 0 : await importActivities(creatorProfileId, activities);
  } catch (error) {
    requireHealthOwner(creatorProfileId);
    reportHealthSyncFailure('fitness-activities-read', error);
    return null;
  }
}
