import type { GoalInstance } from './GoalInstance.ts';
import { isAutomatic } from './isAutomatic.ts';

/** The profile of people who have none. */
export const EMPTY_GUID = '00000000-0000-0000-0000-000000000000';

export interface GoalPermissions {
  canManage: boolean;
  canLeave: boolean;
  /** Off their list, by deleting or by leaving it. */
  canRemove: boolean;
  canShare: boolean;
  /** It is one of their goals. */
  canTrack: boolean;
  /** By hand. */
  canLogProgress: boolean;
}

type Owned = Pick<
  GoalInstance,
  'ownerCreatorProfileId' | 'ownerProfile' | 'isOwner' | 'isMember' | 'isCoachAssigned' | 'trackingSource'
>;

const knownId = (id: string | null | undefined) => {
  const text = id?.trim();
  return text && text !== EMPTY_GUID ? text : null;
};

/** What a person may do with a goal. Known ids decide who owns it, the server's word where one is missing. */
export function getGoalPermissions(goal: Owned, viewerCreatorProfileId: string): GoalPermissions {
  const viewer = knownId(viewerCreatorProfileId);
  const owner = knownId(goal.ownerCreatorProfileId) ?? knownId(goal.ownerProfile?.creatorProfileId);
  const isOwner = viewer && owner ? viewer === owner : goal.isOwner === true;
  const isMember = goal.isMember === true;
  const isCoached = goal.isCoachAssigned === true;
  const canManage = !isCoached && isOwner;
  const canLeave = !isCoached && isMember && !isOwner;
  const canTrack = isCoached ? isMember && !isOwner : isOwner || isMember;
  return {
    canManage,
    canLeave,
    canRemove: canManage || canLeave,
    canShare: !isCoached,
    canTrack,
    canLogProgress: canTrack && !isAutomatic(goal),
  };
}
