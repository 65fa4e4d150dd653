import type { DailyActivity, DailyMetrics } from '@corvanta/shared/src/health/DailyActivity';
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { addDrink } from '@corvanta/shared/src/health/joinDailyActivities';
import { createRowReader } from './createRowReader';
import { database } from './database';
import { payloadTables } from './payloadTables';
import { sortBy, where } from './record/clauses';
import type { Live } from './record/live';
import { parseJsonSafely, toEpochMs, toSyncStatus } from './rowFunctions';
import type { LocalRow } from './schema';
import { surroundings } from './surroundings';
import type { LocalSyncStatus } from './syncTypes';

type ActivityRow = LocalRow<'daily_activities'>;

export const localDailyActivity = payloadTables.daily_activities;

const activityRows = database.get('daily_activities');
const OBSERVED = ['payload', 'updated_at', 'local_sync_status'] as const;

export interface LocalDailyActivityDetail {
  activity: DailyActivity;
  localSyncStatus: LocalSyncStatus;
  isDirty: boolean;
}

function toListItem(row: ActivityRow): LocalDailyActivityDetail | null {
  const activity = parseJsonSafely<DailyActivity>(row.payload);
  const localSyncStatus = toSyncStatus(row.localSyncStatus);
  return activity && { activity, localSyncStatus, isDirty: localSyncStatus !== 'synced' };
}

/** Every live day, the latest first. */
export const observeLocalDailyActivitiesDetailed = (): Live<LocalDailyActivityDetail[]> =>
  activityRows
    .query(where('deleted_at', '=', 0), sortBy('activity_date', 'desc'))
    .observeWithColumns(OBSERVED)
    .map(createRowReader(toListItem));

const dayQuery = (day: string) =>
  activityRows.query(
    where('activity_date', '=', day),
    where('deleted_at', '=', 0),
    sortBy('updated_at', 'desc'),
  );
const firstItem = ([row]: ActivityRow[]) => (row ? toListItem(row) : null);

export const observeLocalDailyActivityByDate = (day: string): Live<LocalDailyActivityDetail | null> =>
  dayQuery(day).observeWithColumns(OBSERVED).map(firstItem);

export const getLocalDailyActivityByDate = async (day: string): Promise<LocalDailyActivityDetail | null> =>
  firstItem(await dayQuery(day).fetch());

interface MeasuredDay {
  activityDate: string;
  metrics: { [Metric in keyof DailyMetrics]?: DailyMetrics[Metric] | undefined };
  /**
   * What the same source gave the last time. A larger figure than that came from elsewhere, such as another device, and is
   * not lowered. Without this, every figure is taken over.
   */
  known?: DailyMetrics | undefined;
}

/** Merges new measurements into each day. Days that don't change are not written. */
export async function upsertDailyMetricsForDates(
  creatorProfileId: string,
  days: readonly MeasuredDay[],
): Promise<void> {
  const measured = new Map<string, MeasuredDay>();
  for (const { activityDate, metrics, known } of days) {
    const id = dailyActivityIdFor(creatorProfileId, activityDate);
    // A day may be listed twice. The second entry is merged into the first.
    measured.set(id, {
      activityDate,
      metrics: { ...measured.get(id)?.metrics, ...stripUndefined(metrics) },
      known: known ?? measured.get(id)?.known,
    });
  }
  if (measured.size === 0) return;
  await localDailyActivity.change([...measured.keys()], (stored, id) => {
    const { activityDate = '', metrics = {}, known } = measured.get(id) ?? {};
    const changed = Object.entries(metrics).filter(([key, value]) => {
      const name = key as keyof DailyMetrics;
      const before = stored?.[name];
      const isElsewhere = known && before !== known[name] && Number(before) > Number(value);
      return before !== value && !isElsewhere;
    });
    if (stored && changed.length === 0) return null;
    return {
      ...stored,
      dailyActivityId: id,
      creatorProfileId,
      activityDate,
      ...(Object.fromEntries(changed) as DailyMetrics),
      measuredAt: after(stored?.measuredAt),
    };
  });
}

/** Now, but never before the last time, which a device whose clock is ahead may have set. */
const after = (last: string | undefined) =>
  new Date(Math.max(surroundings.now(), toEpochMs(last) + 1)).toISOString();

const stripUndefined = (metrics: MeasuredDay['metrics']): DailyMetrics =>
  Object.fromEntries(Object.entries(metrics).filter(([, value]) => value !== undefined));

/** Adds millilitres to a day. A negative amount removes some, down to 0. */
export const addWaterForDate = (
  creatorProfileId: string,
  activityDate: string,
  millilitres: number,
): Promise<void> =>
  localDailyActivity.change([dailyActivityIdFor(creatorProfileId, activityDate)], (stored, id) => ({
    ...stored,
    dailyActivityId: id,
    creatorProfileId,
    activityDate,
    ...addDrink(stored ?? {}, surroundings.newRecordId(), millilitres),
  }));
