import { EMPTY_GUID } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { isGoneFailure } from '#/lib/client/apiErrors';

type Status = 'skipped' | 'preserved' | 'updated' | 'removed';

interface Operations {
  /** The goal as the server has it for this person now. */
  fetchInstance: (goalInstanceId: string) => Promise<GoalInstance | null | undefined>;
  mirrorInstance: (goal: GoalInstance) => Promise<unknown>;
  discardInstance: (goalInstanceId: string) => Promise<unknown>;
}

const idOf = (text: string | null | undefined) => {
  const id = text?.trim() ?? '';
  return id === EMPTY_GUID ? '' : id;
};

/** Whether the device's goal is a copy of somebody else's. A coach's goal is the client's own, with all its days. */
export function isMirroredSharedGoal(goal: GoalInstance, viewerCreatorProfileId: string): boolean {
  if (!goal.goalInstanceId || goal.isCoachAssigned) return false;
  if (goal.isOwner === false && goal.isMember === true) return true;
  const viewer = idOf(viewerCreatorProfileId);
  const owner = idOf(goal.ownerCreatorProfileId ?? goal.ownerProfile?.creatorProfileId);
  return goal.isOwner !== true && viewer !== '' && owner !== '' && owner !== viewer;
}

/** Brings a copy up to date, or drops it. Only the server's word drops it. */
export async function reconcileMirroredSharedGoal(
  goal: GoalInstance,
  viewerCreatorProfileId: string,
  { fetchInstance, mirrorInstance, discardInstance }: Operations,
): Promise<Status> {
  if (!isMirroredSharedGoal(goal, viewerCreatorProfileId)) return 'skipped';
  const { goalInstanceId } = goal;
  try {
    const current = await fetchInstance(goalInstanceId);
    if (current?.goalInstanceId !== goalInstanceId) return 'preserved';
    if (current.isOwner || current.isMember) {
      await mirrorInstance(current);
      return 'updated';
    }
    if (current.isOwner !== false || current.isMember !== false) return 'preserved';
  } catch (failure) {
    if (!isGoneFailure(failure)) return 'preserved';
  }
  await discardInstance(goalInstanceId);
  return 'removed';
}
