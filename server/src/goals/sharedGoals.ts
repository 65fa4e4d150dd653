import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { findAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openFollows } from '../people/follows.ts';
import { Refusal } from '../refusal.ts';
import { openSyncRows, type SyncRow } from '../sync/syncRows.ts';
import { openInvites } from './invites.ts';

const TABLE = 'goal_instances';

export function toGoal({ payload }: SyncRow): GoalInstance {
  const goal = JSON.parse(payload) as Omit<GoalInstance, 'cadence'> & Partial<GoalInstance>;
  return { ...goal, cadence: goal.cadence ?? 'DAILY' };
}

const isOwners = (row: SyncRow) => toGoal(row).isOwner !== false;

/** Goals that people keep together. The owner has the goal, and every other member a copy of it. */
export function openSharedGoals(context: ServerContext) {
  const rows = openSyncRows(context);
  const follows = openFollows(context);
  const invites = openInvites(context);

  const findOwners = (goalInstanceId: string) => rows.listCopies(TABLE, goalInstanceId).find(isOwners);

  /** The goal as this person sees it. */
  function viewedBy(userId: string, row: SyncRow): GoalInstance {
    const people = rows.listCopies(TABLE, row.id);
    const owner = findAccount(context, { column: 'user_id', value: row.userId });
    return {
      ...toGoal(row),
      ...(owner && {
        ownerCreatorProfileId: owner.creatorProfileId,
        ownerProfile: { ...toCreatorProfile(owner), creatorProfileId: owner.creatorProfileId },
      }),
      isOwner: row.userId === userId,
      isMember: people.some((person) => person.userId === userId),
      memberCount: people.length,
    };
  }

  function isVisible(userId: string, row: SyncRow): boolean {
    const { visibility = 'PRIVATE' } = toGoal(row);
    return (
      visibility === 'PUBLIC' ||
      (visibility === 'FOLLOWERS' && follows.isFollowing(userId, row.userId)) ||
      rows.listCopies(TABLE, row.id).some((person) => person.userId === userId) ||
      invites.isInvited(userId, row.id)
    );
  }

  /** Brings everybody's copy up to date, their devices with it. */
  function share(goalInstanceId: string) {
    const owner = findOwners(goalInstanceId);
    if (!owner) return;
    for (const { userId, id, payload } of rows.listCopies(TABLE, goalInstanceId)) {
      const next = JSON.stringify(viewedBy(userId, owner));
      if (next !== payload) rows.put(userId, TABLE, id, next);
    }
  }

  return {
    findOwners,
    viewedBy,
    share,

    /** A goal that the caller may not see is as good as none. */
    requireVisible(userId: string, goalInstanceId: string): SyncRow {
      const row = findOwners(goalInstanceId);
      if (!row || !isVisible(userId, row)) {
        throw new Refusal(404, 'This goal is no longer available.', 'unknown_goal');
      }
      return row;
    },

    /** What others may look at: never a private goal, whoever else was invited to it. */
    listVisible: (userId: string) =>
      rows
        .listEverybodys(TABLE)
        .filter((row) => isOwners(row) && (toGoal(row).visibility ?? 'PRIVATE') !== 'PRIVATE')
        .filter((row) => isVisible(userId, row)),

    addMember(userId: string, owner: SyncRow): GoalInstance {
      const isMember = rows.findLive(userId, TABLE, owner.id) !== undefined;
      if (!isMember) rows.put(userId, TABLE, owner.id, JSON.stringify({ ...toGoal(owner), isOwner: false }));
      share(owner.id);
      return viewedBy(userId, owner);
    },

    /** Takes the member's own days along. */
    removeMember(userId: string, goalInstanceId: string) {
      rows.remove(userId, TABLE, goalInstanceId);
      share(goalInstanceId);
    },

    /** The owner has deleted the goal, so nobody has it any more. */
    end(goalInstanceId: string) {
      for (const { userId } of rows.listCopies(TABLE, goalInstanceId))
        rows.remove(userId, TABLE, goalInstanceId);
    },
  };
}
