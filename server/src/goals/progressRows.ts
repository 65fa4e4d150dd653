import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { SyncRow } from '../sync/SyncRow.ts';
import type { SyncRows } from '../sync/syncRows.ts';

/** The days that a person has kept of a goal, as they are stored. */
export const listProgress = (rows: SyncRows, userId: string, goalInstanceId: string): SyncRow[] =>
  rows.listWith(userId, 'goal_progress', [goalInstanceId]);

/** The same as others may know it. */
export const toShownProgress = ({ shownValue, ...entry }: GoalProgressEntry): GoalProgressEntry => ({
  ...entry,
  value: shownValue ?? entry.value,
});

export const readProgress = (rows: SyncRows, userId: string, goalInstanceId: string): GoalProgressEntry[] =>
  listProgress(rows, userId, goalInstanceId).map(({ payload }) => JSON.parse(payload) as GoalProgressEntry);
