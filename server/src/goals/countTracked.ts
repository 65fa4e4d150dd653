import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { TrackedRecord } from '@corvanta/shared/src/goals/trackedValues';
import { trackedValues } from '@corvanta/shared/src/goals/trackedValues';
import { addDaysYmd, isYmd } from '@corvanta/shared/src/utils/localDay';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import type { Change } from '../database/Change.ts';
import type { ServerContext } from '../context.ts';
import { openSyncRows, type SyncRows } from '../sync/syncRows.ts';
import { dayOfPerson } from '../account/dayOfPerson.ts';
import { readProgress } from './progressRows.ts';
import { daysOf, openTrackedRecords, type TrackedSource } from './trackedRecords.ts';

/** Counts those of a person's goals anew that fill themselves. Only days that come out otherwise are written. */
export const countTrackedGoals = (
  context: ServerContext,
  userId: string,
  isMeant: (goal: GoalInstance) => boolean = () => true,
) => countGoals(context, userId, isMeant);

/** Counts anew what activities have given, by which each value learns whose data it is. All stay on their days. */
export const creditTrackedGoals = (context: ServerContext, userId: string) =>
  countGoals(context, userId, ({ trackingSource }) => trackingSource === 'ACTIVITY', { moved: new Set() });

/** Counts the days anew that these changes touch: a record that was moved touches two, an open workout none. */
export function countChanges(
  context: ServerContext,
  userId: string,
  source: TrackedSource,
  changes: readonly Change[],
) {
  const dayOf = dayOfPerson(context, userId);
  const days = new Set<string>();
  const moved = new Set<string>();
  for (const { id, before, after } of changes) {
    const [old, next] = [before, after].map((text) => (text === null ? [] : daysOf(source, text, dayOf)));
    // A device may have written anything.
    for (const day of [...(old ?? []), ...(next ?? [])].filter(isYmd)) days.add(day);
    if (old?.join() !== next?.join()) moved.add(id);
  }
  const isMeant = ({ trackingSource }: GoalInstance) => trackingSource === source;
  if (days.size > 0) countGoals(context, userId, isMeant, { days: withNeighbours(days), moved });
}

/** What was counted in another time zone may stand a day beside. */
const withNeighbours = (days: ReadonlySet<string>) =>
  new Set([...days].flatMap((day) => [addDaysYmd(day, -1), day, addDaysYmd(day, 1)]));

/** Which days are counted, or else all, and which records have another time than before. */
interface Touched {
  days?: ReadonlySet<string>;
  moved: ReadonlySet<string>;
}

function countGoals(
  context: ServerContext,
  userId: string,
  isMeant: (goal: GoalInstance) => boolean,
  touched?: Touched,
) {
  const rows = openSyncRows(context);
  const tracked = openTrackedRecords(context);
  const records = new Map<TrackedSource, TrackedRecord[]>();
  for (const goal of rows.readAll(userId, 'goal_instances')) {
    const source = goal.trackingSource ?? 'MANUAL';
    if (source === 'MANUAL' || !isMeant(goal)) continue;
    const recorded = records.get(source) ?? tracked.read(userId, source, touched?.days);
    records.set(source, recorded);
    writeCounted(rows, userId, goal, recorded, touched);
  }
}

/** What stands on days that aren't counted keeps its value, and a record that wasn't moved its day. */
function writeCounted(
  rows: SyncRows,
  userId: string,
  goal: GoalInstance,
  records: TrackedRecord[],
  touched?: Touched,
) {
  const known = new Map(
    readProgress(rows, userId, goal.goalInstanceId).flatMap((entry) =>
      entry.sourceKey ? [[entry.creatorGoalProgressId, entry] as const] : [],
    ),
  );
  const left = new Set(
    [...known].flatMap(([id, { entryDate }]) => ((touched?.days?.has(entryDate) ?? true) ? id : [])),
  );
  const movedKeys = new Set(
    [...(touched?.moved ?? [])].map((id) => `${goal.trackingSource?.toLowerCase()}:${id}`),
  );
  for (const counted of trackedValues(goal, records)) {
    const creatorGoalProgressId = idOf(userId, goal, counted.sourceKey ?? '');
    const before = known.get(creatorGoalProgressId);
    left.delete(creatorGoalProgressId);
    const isMoved = !before || !touched || movedKeys.has(counted.sourceKey ?? '');
    const entryDate = isMoved ? counted.entryDate : before.entryDate;
    const isSame =
      before?.value === counted.value &&
      before.shownValue === counted.shownValue &&
      before.entryDate === entryDate &&
      (before.sourceAttribution ?? null) === (counted.sourceAttribution ?? null);
    if (isSame) continue;
    const entry: GoalProgressEntry = { ...counted, entryDate, creatorGoalProgressId };
    rows.put(userId, 'goal_progress', creatorGoalProgressId, JSON.stringify(entry));
  }
  for (const id of left) rows.remove(userId, 'goal_progress', id);
}

/** The same entry gets the same id each time it is counted. */
const idOf = (userId: string, { goalInstanceId }: GoalInstance, sourceKey: string) =>
  nameBasedUuid(goalInstanceId.replaceAll('-', '').padEnd(32, '0'), `${userId}/${sourceKey}`);
