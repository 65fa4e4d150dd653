import type { DailyActivity, DailyMetrics } from '@corvanta/shared/src/health/DailyActivity';
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { createRowReader } from './createRowReader';
import { database } from './database';
import { getPendingRowKeys } from './getPendingRowKeys';
import { readPulledRecords } from './readPulledRecords';
import { sortBy, where } from './record/clauses';
import type { Live } from './record/live';
import type { Change, Prepared } from './record/types';
import {
  parseJsonSafely,
  prepareBatchUpdate,
  prepareSave,
  toEpochMs,
  toIsoOrNull,
  toSyncStatus,
} from './rowFunctions';
import type { LocalRow, LocalTables } from './schema';
import { collectSentChanges, isSettledBy } from './sentChanges';
import { surroundings } from './surroundings';
import type { LocalSyncStatus, PendingPushChanges, PendingSelection } from './sync/types';

type ActivityRow = LocalRow<'daily_activities'>;

const activityRows = database.get('daily_activities');
const OBSERVED = ['payload', 'updated_at', 'local_sync_status'] as const;

export interface LocalDailyActivityDetail {
  activity: DailyActivity;
  localSyncStatus: LocalSyncStatus;
  isDirty: boolean;
}

function toListItem(row: ActivityRow): LocalDailyActivityDetail | null {
  const activity = parseActivity(row);
  const localSyncStatus = toSyncStatus(row.localSyncStatus);
  return activity && { activity, localSyncStatus, isDirty: localSyncStatus !== 'synced' };
}

const parseActivity = ({ payload }: ActivityRow) => parseJsonSafely<DailyActivity>(payload);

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
}

/** Lays what was measured over what each day already has. Days that do not change are not written. */
export async function upsertDailyMetricsForDates(
  creatorProfileId: string,
  days: readonly MeasuredDay[],
): Promise<void> {
  if (days.length === 0) return;
  await database.write(() => mergeMetrics(creatorProfileId, days));
}

/** Adds millilitres to a day; a negative amount takes them back, down to none. */
export const addWaterForDate = (creatorProfileId: string, day: string, millilitres: number): Promise<void> =>
  database.write(async () => {
    const id = dailyActivityIdFor(creatorProfileId, day);
    const row = (await getRowsByIds([id])).get(id);
    const total = (row && parseActivity(row)?.waterMl) ?? 0;
    const waterMl = Math.max(0, total + millilitres);
    await mergeMetrics(creatorProfileId, [{ activityDate: day, metrics: { waterMl } }]);
  });

/** Needs a write around it. */
async function mergeMetrics(creatorProfileId: string, days: readonly MeasuredDay[]): Promise<void> {
  const measured = days.map((day) => ({
    ...day,
    id: dailyActivityIdFor(creatorProfileId, day.activityDate),
  }));
  const rows = await getRowsByIds(measured.map(({ id }) => id));
  const merged = new Map<string, { record: DailyActivity; row: ActivityRow | undefined }>();
  for (const { id, activityDate, metrics } of measured) {
    const row = rows.get(id);
    // A day may be listed twice: the second merges over the first.
    const stored = merged.get(id)?.record ?? (row && parseActivity(row));
    const given = stripUndefined(metrics);
    if (
      stored &&
      Object.entries(given).every(([name, value]) => stored[name as keyof DailyMetrics] === value)
    ) {
      continue;
    }
    const record = {
      ...stored,
      dailyActivityId: id,
      creatorProfileId,
      activityDate,
      ...given,
      serverUpdatedAt: stored?.serverUpdatedAt ?? null,
    };
    merged.set(id, { record, row });
  }
  await database.batch(
    [...merged.values()].map(({ record, row }) =>
      prepareSave(activityRows, row, hydrateRow(record, row ? 'pending_update' : 'pending_create')),
    ),
  );
}

const stripUndefined = (metrics: MeasuredDay['metrics']): DailyMetrics =>
  Object.fromEntries(Object.entries(metrics).filter(([, value]) => value !== undefined));

export interface DailyActivitySyncRecord {
  dailyActivityId: string;
  updatedAt: string | null;
  payloadJson: string;
}

export type PendingDailyActivityChanges = PendingPushChanges<DailyActivitySyncRecord>;

export async function getPendingDailyActivitySyncChanges(
  selection?: PendingSelection,
): Promise<PendingDailyActivityChanges> {
  const pending: PendingDailyActivityChanges = { created: [], updated: [], deleted: [] };
  const waiting = await getPendingRowKeys('daily_activities', 'daily_activity_id', selection);
  for (const row of await activityRows.query(where('id', 'in', waiting)).fetch()) {
    const { dailyActivityId, localSyncStatus, payload } = row;
    if (localSyncStatus === 'pending_delete') {
      pending.deleted.push(dailyActivityId);
      continue;
    }
    const updatedAt = parseActivity(row)?.serverUpdatedAt ?? toIsoOrNull(row.updatedAt);
    const list = localSyncStatus === 'pending_create' ? pending.created : pending.updated;
    list.push({ dailyActivityId, updatedAt, payloadJson: payload });
  }
  return pending;
}

/** Settles the accepted rows that are still as they were sent. */
export async function markDailyActivitySynced(accepted: Partial<PendingDailyActivityChanges>): Promise<void> {
  const sent = collectSentChanges(accepted, ({ dailyActivityId }) => dailyActivityId);
  if (sent.size === 0) return;
  await database.write(async () => {
    const rows = [...(await getRowsByIds([...sent.keys()])).values()];
    await database.batch(
      rows
        .filter((row) => isSettledBy(sent.get(row.dailyActivityId), row))
        .map((row) => prepareBatchUpdate(row, (change) => (change.localSyncStatus = 'synced'))),
    );
  });
}

export interface PulledDailyActivities {
  updated?: readonly { updatedAt?: string | null; payloadJson?: string | null }[];
  deleted?: readonly string[];
}

/** Stores what the server sent. A day with an unsent change keeps it, whatever the versions. */
export async function applyDailyActivitySyncChanges({
  updated = [],
  deleted = [],
}: PulledDailyActivities): Promise<void> {
  const pulled = readPulledRecords<DailyActivity>(updated, ({ dailyActivityId }) => dailyActivityId);
  const deletedIds = deleted.filter(Boolean);
  if (pulled.length === 0 && deletedIds.length === 0) return;

  await database.write(async () => {
    const rows = await getRowsByIds([...pulled.map(({ dailyActivityId }) => dailyActivityId), ...deletedIds]);
    const isUnsent = (row: ActivityRow | undefined) => row && toSyncStatus(row.localSyncStatus) !== 'synced';
    const changes = pulled.flatMap((record): Prepared[] => {
      const row = rows.get(record.dailyActivityId);
      return isUnsent(row) ? [] : [prepareSave(activityRows, row, hydrateRow(record, 'synced'))];
    });
    const now = surroundings.now();
    const deletions = deletedIds.flatMap((id) => {
      const row = rows.get(id);
      if (!row || isUnsent(row)) return [];
      return prepareBatchUpdate(row, (change) => {
        change.deletedAt = now;
        change.localSyncStatus = 'synced';
      });
    });
    await database.batch([...changes, ...deletions]);
  });
}

async function getRowsByIds(ids: readonly string[]): Promise<Map<string, ActivityRow>> {
  const rows = await activityRows.query(where('daily_activity_id', 'in', ids)).fetch();
  return new Map(rows.map((row) => [row.dailyActivityId, row]));
}

type ActivityChange = Change<LocalTables['daily_activities']['columns']>;

const hydrateRow =
  (activity: DailyActivity, status: LocalSyncStatus): ActivityChange =>
  (row) => {
    row.dailyActivityId = activity.dailyActivityId;
    row.activityDate = activity.activityDate;
    row.steps = activity.steps ?? null;
    row.waterMl = activity.waterMl ?? null;
    row.activeEnergyKcal = activity.activeEnergyKcal ?? null;
    row.exerciseMinutes = activity.exerciseMinutes ?? null;
    row.standMinutes = activity.standMinutes ?? null;
    row.distanceMeters = activity.distanceMeters ?? null;
    row.source = activity.source ?? null;
    row.updatedAt = (status === 'synced' && toEpochMs(activity.updatedAt)) || surroundings.now();
    row.deletedAt = 0;
    row.localSyncStatus = status;
    row.payload = JSON.stringify(activity);
  };
