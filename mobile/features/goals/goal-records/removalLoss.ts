import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { phrase } from '@corvanta/shared/src/localization/phrase';

/** What somebody loses with a goal that they take off their list, and what the others keep. */
export function removalLoss(goal: GoalInstance, creatorProfileId: string) {
  if (getGoalPermissions(goal, creatorProfileId).canLeave) return phrase('Your days in it are deleted.');
  const { memberCount = 1 } = goal;
  return memberCount > 1
    ? phrase('Your days go with it. The others keep theirs.')
    : phrase('Its history goes with it.');
}
