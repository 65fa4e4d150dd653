import type { GoalInstanceVisibilityEnum } from '@corvanta/shared/src/api/valueSets/goalInstanceVisibilityEnum.generated';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { openAccess } from '../access/access.ts';
import type { Relation } from '../access/relations.table.ts';
import { findAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import type { SyncRow } from '../sync/SyncRow.ts';

const TABLE = 'goal_instances';

const SHOWN_TO: Record<GoalInstanceVisibilityEnum, Relation | null> = {
  PRIVATE: null,
  INVITE_ONLY: null,
  FOLLOWERS: 'follower',
  PUBLIC: 'everybody',
};

export function toGoal({ payload }: SyncRow): GoalInstance {
  const goal = JSON.parse(payload) as Omit<GoalInstance, 'cadence'> & Partial<GoalInstance>;
  return { ...goal, cadence: goal.cadence ?? 'DAILY' };
}

const isOwners = (row: SyncRow) => toGoal(row).isOwner !== false;

/** Goals that people keep together. The owner has the goal, and every other member a copy of it. */
export function openSharedGoals(context: ServerContext) {
  const rows = openSyncRows(context);
  const access = openAccess(context);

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

  const isVisible = (callerId: string, row: SyncRow): boolean =>
    access.may(callerId, 'see', {
      subject: 'goals',
      userId: row.userId,
      recordId: row.id,
      shownTo: SHOWN_TO[toGoal(row).visibility ?? 'PRIVATE'],
    });

  /** Brings everybody's copy up to date, their devices with it. Without its owner's, nobody has the goal any more. */
  function share(goalInstanceId: string) {
    const owner = findOwners(goalInstanceId);
    const copies = rows.listCopies(TABLE, goalInstanceId);
    // A coach's goal is the client's alone, who may not change it.
    if (!owner && copies.some((row) => toGoal(row).isCoachAssigned)) return;
    for (const { userId, id, payload } of copies) {
      const next = owner && JSON.stringify(viewedBy(userId, owner));
      if (next === undefined) rows.remove(userId, TABLE, id);
      else if (next !== payload) rows.put(userId, TABLE, id, next);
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

    addMember(userId: string, owner: SyncRow) {
      if (rows.findLive(userId, TABLE, owner.id)) return;
      rows.put(userId, TABLE, owner.id, JSON.stringify({ ...toGoal(owner), isOwner: false }));
    },
  };
}
