import type { GoalConfig } from '@corvanta/shared/src/goals/GoalConfig';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalLayout } from '@corvanta/shared/src/goals/GoalLayout';
import type { GoalProgressEntry, LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { readGoal } from '@corvanta/shared/src/goals/readGoal';
import type { QuickTask } from '@corvanta/shared/src/goals/QuickTask';
import { mirrorServerRecord, type PulledChanges, type Stored } from '../createLocalNutritionTable';
import { database } from '../database';
import { payloadTables } from '../payloadTables';
import { type Condition, where } from '../record/clauses';
import type { Live } from '../record/live';
import { prepareBatchUpdate, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';
export const localGoalConfig = payloadTables.goal_configs;
export const localGoalInstance = payloadTables.goal_instances;
export const localGoalProgress = payloadTables.goal_progress;
export const localGoalLayout = payloadTables.goal_layouts;
export const localQuickTask = payloadTables.quick_tasks;

export const observeLocalGoalConfigs = () => localGoalConfig.observeAll();
export const upsertLocalGoalConfig = (config: Stored<GoalConfig>) => localGoalConfig.upsert(config);

/** Without those that no screen could show, in the same order on all devices of a person. */
export const observeLocalGoalInstances = () =>
  localGoalInstance
    .observeAll()
    .map((goals) =>
      goals
        .flatMap((goal) => readGoal(goal) ?? [])
        .toSorted((one, other) => (ageKey(one) < ageKey(other) ? -1 : 1)),
    );
const ageKey = ({ startDate = '', goalInstanceId }: GoalInstance) => `${startDate} ${goalInstanceId}`;
export const upsertLocalGoalInstance = (instance: Stored<GoalInstance>) => localGoalInstance.upsert(instance);
/** The owner deletes the goal. */
export const deleteLocalGoalInstance = (goalInstanceId: string) =>
  localGoalInstance.softDelete(goalInstanceId);
/** The server has already removed the person from the goal, so nothing is pushed. */
export const markLocalGoalInstanceDeleted = (goalInstanceId: string) =>
  localGoalInstance.applySyncChanges({ deleted: [goalInstanceId] });
export const mirrorSyncedGoalInstance = (instance: GoalInstance) =>
  mirrorServerRecord(localGoalInstance, instance);

const LOGGED_DAY = ['goal_instance_id', 'entry_date', 'source_key', 'value', 'logged_at'] as const;

const queryDays = (...conditions: Condition<'goal_instance_id'>[]) =>
  database.get('goal_progress').query(where('deleted_at', '=', 0), ...conditions);

/** What was logged, of one goal or of all, without what a list doesn't need. */
export const observeLocalGoalProgress = (goalInstanceId?: string): Live<LoggedDay[]> =>
  queryDays(
    ...(goalInstanceId === undefined ? [] : [where('goal_instance_id', '=', goalInstanceId)]),
  ).observeOnlyColumns(LOGGED_DAY);

/** The same for each of many goals. One question reads them all at first, and later each is read by itself. */
export function observeDaysOfGoals(
  goalInstanceIds: readonly string[],
): ReadonlyMap<string, Live<LoggedDay[]>> {
  const readAll = async () =>
    groupBy(
      await queryDays(where('goal_instance_id', 'in', goalInstanceIds)).fetchOnlyColumns(LOGGED_DAY),
      ({ goalInstanceId }) => goalInstanceId,
    );
  let all: ReturnType<typeof readAll> | undefined;
  return new Map(
    goalInstanceIds.map((id) => [
      id,
      queryDays(where('goal_instance_id', '=', id)).observeOnlyColumns(
        LOGGED_DAY,
        async () => (await (all ??= readAll())).get(id) ?? [],
      ),
    ]),
  );
}

/** What a goal has got since a day, with whom to credit for it. */
export const observeGoalCredits = (goalInstanceId: string, since: string) =>
  localGoalProgress.observeWhere([
    where('goal_instance_id', '=', goalInstanceId),
    where('entry_date', '>=', since),
  ]);

export const fetchGoalProgressForInstance = (goalInstanceId: string) =>
  localGoalProgress.fetchWhere([where('goal_instance_id', '=', goalInstanceId)]);
export const deleteLocalGoalProgress = (id: string) => localGoalProgress.softDelete(id);

/** Changes the entry with this id as it is stored at that moment. */
export const changeLocalGoalProgress = (
  id: string,
  change: (stored: Stored<GoalProgressEntry> | null, isDeleted: boolean) => Stored<GoalProgressEntry> | null,
) => localGoalProgress.change([id], (stored, _id, isDeleted) => change(stored, isDeleted));

/** What the user logged for a day, newest first, without the values of automatic sources. */
export async function fetchManualGoalProgress(
  goalInstanceId: string,
  day: string,
): Promise<Stored<GoalProgressEntry>[]> {
  const entries = await localGoalProgress.fetchWhere([
    where('goal_instance_id', '=', goalInstanceId),
    where('entry_date', '=', day),
  ]);
  return entries
    .filter(({ sourceKey }) => !sourceKey)
    .sort((a, b) => compareTexts(b.loggedAt ?? '', a.loggedAt ?? ''));
}

const compareTexts = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1);

/** Takes the progress of deleted instances with them. */
export async function applyLocalGoalInstanceSyncChanges(changes: PulledChanges): Promise<void> {
  await localGoalInstance.applySyncChanges(changes);
  const deletedIds = toIds(changes.deleted ?? []);
  if (deletedIds.length === 0) return;
  const gone = await database
    .get('goal_instances')
    .query(
      where('goal_instance_id', 'in', deletedIds),
      where('deleted_at', '>', 0),
      where('local_sync_status', '=', 'synced'),
    )
    .fetch();
  const goneIds = toIds(gone.map(({ goalInstanceId }) => goalInstanceId));
  if (goneIds.length > 0) await database.write(() => tombstoneGoalProgressForInstances(goneIds));
}

/**
 * Removes the entries whose instance is missing, and returns how many. Run it only after a complete pull, because an
 * instance that hasn't arrived yet looks the same.
 */
export const repairOrphanedLocalGoalProgress = () =>
  database.write(async () => {
    const orphans = await database.fetchRaw<{ id: string }>(
      `SELECT DISTINCT goal_instance_id AS id FROM goal_progress
       WHERE deleted_at = 0 AND goal_instance_id <> ''
       AND goal_instance_id NOT IN (SELECT goal_instance_id FROM goal_instances WHERE deleted_at = 0)`,
    );
    return tombstoneGoalProgressForInstances(orphans.map(({ id }) => id));
  });

/** Call it inside a write. Nothing is pushed, because the server removed the entries together with their instance. */
async function tombstoneGoalProgressForInstances(goalInstanceIds: readonly string[]): Promise<number> {
  const entries = await database
    .get('goal_progress')
    .query(where('deleted_at', '=', 0), where('goal_instance_id', 'in', goalInstanceIds))
    .fetch();
  const now = surroundings.now();
  await database.batch(entries.map((row) => prepareBatchUpdate(row, toTombstone('synced', now))));
  return entries.length;
}

const toIds = (ids: readonly string[]) => [...new Set(ids.map((id) => id.trim()))].filter(Boolean);

export const observeLocalGoalLayouts = () => localGoalLayout.observeAll('updated_at');
export const upsertLocalGoalLayout = (layout: Stored<GoalLayout>) => localGoalLayout.upsert(layout);
export const observeLocalQuickTasks = () => localQuickTask.observeAll('updated_at');
export const upsertLocalQuickTask = (task: Stored<QuickTask>) => localQuickTask.upsert(task);
export const deleteLocalQuickTask = (quickTaskId: string) => localQuickTask.softDelete(quickTaskId);
