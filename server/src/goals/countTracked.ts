import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { TrackedRecord } from '@corvanta/shared/src/goals/trackedValues';
import { trackedValues } from '@corvanta/shared/src/goals/trackedValues';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import type { Change } from '../Change.ts';
import type { ServerContext } from '../context.ts';
import { openSyncRows, type SyncRows } from '../sync/syncRows.ts';
import { readProgress } from './progressRows.ts';
import { daysOf, openTrackedRecords, type TrackedSource } from './trackedRecords.ts';

/** Counts those of a person's goals anew that fill themselves. Only days that come out otherwise are written. */
export const countTrackedGoals = (
  context: ServerContext,
  userId: string,
  isMeant: (goal: GoalInstance) => boolean = () => true,
) => countGoals(context, userId, isMeant);

/** Counts the days anew that these changes touch: a record that was moved touches two, an open workout none. */
export function countChanges(
  context: ServerContext,
  userId: string,
  source: TrackedSource,
  changes: readonly Change[],
) {
  const days = new Set(
    changes
      .flatMap(({ before, after }) => [before, after])
      .flatMap((text) => (text === null ? [] : daysOf(source, text))),
  );
  const isMeant = ({ trackingSource }: GoalInstance) => trackingSource === source;
  if (days.size > 0) countGoals(context, userId, isMeant, days);
}

function countGoals(
  context: ServerContext,
  userId: string,
  isMeant: (goal: GoalInstance) => boolean,
  days?: ReadonlySet<string>,
) {
  const rows = openSyncRows(context);
  const tracked = openTrackedRecords(context);
  const records = new Map<TrackedSource, TrackedRecord[]>();
  for (const goal of rows.readAll(userId, 'goal_instances')) {
    const source = goal.trackingSource ?? 'MANUAL';
    if (source === 'MANUAL' || !isMeant(goal)) continue;
    const recorded = records.get(source) ?? tracked.read(userId, source, days);
    records.set(source, recorded);
    writeCounted(rows, userId, goal, recorded, days);
  }
}

/** Without days, the records are all there are. With them, what stands on other days keeps its value. */
function writeCounted(
  rows: SyncRows,
  userId: string,
  goal: GoalInstance,
  records: TrackedRecord[],
  days?: ReadonlySet<string>,
) {
  const before = new Map(
    readProgress(rows, userId, goal.goalInstanceId).flatMap((entry) =>
      entry.sourceKey && (days?.has(entry.entryDate) ?? true)
        ? [[entry.creatorGoalProgressId, entry] as const]
        : [],
    ),
  );
  for (const counted of trackedValues(goal, records)) {
    const creatorGoalProgressId = idOf(userId, goal, counted.sourceKey ?? '');
    const known = before.get(creatorGoalProgressId);
    before.delete(creatorGoalProgressId);
    if (known?.value === counted.value && known.entryDate === counted.entryDate) continue;
    const entry: GoalProgressEntry = { ...counted, creatorGoalProgressId };
    rows.put(userId, 'goal_progress', creatorGoalProgressId, JSON.stringify(entry));
  }
  for (const id of before.keys()) rows.remove(userId, 'goal_progress', id);
}

/** The same entry gets the same id each time it is counted. */
const idOf = (userId: string, { goalInstanceId }: GoalInstance, sourceKey: string) =>
  nameBasedUuid(goalInstanceId.replaceAll('-', '').padEnd(32, '0'), `${userId}/${sourceKey}`);
