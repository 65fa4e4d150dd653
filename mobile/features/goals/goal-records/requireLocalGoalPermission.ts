import { type GoalPermissions, getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { localGoalInstance } from '#/db/goals/goalTables';
import { where } from '#/db/record/clauses';
import { GoalRefusal } from './GoalRefusal';

export const findLocalGoal = async (goalInstanceId: string) =>
  (await localGoalInstance.fetchWhere([where('goal_instance_id', '=', goalInstanceId)]))[0];

/** The goal as it is stored, or a `GoalRefusal` when the person may not do that with it. */
export async function requireLocalGoalPermission(
  goalInstanceId: string,
  creatorProfileId: string,
  permission: keyof GoalPermissions,
) {
  const goal = await findLocalGoal(goalInstanceId);
  if (!goal) throw new GoalRefusal(phrase('This goal is no longer available.'));
  if (getGoalPermissions(goal, creatorProfileId)[permission]) return goal;
  throw new GoalRefusal(
    goal.isCoachAssigned
      ? phrase('Your coach manages this goal. You can log progress for manual goals.')
      : phrase('Only the goal owner can change or delete this goal.'),
  );
}
