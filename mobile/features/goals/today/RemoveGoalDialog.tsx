import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { deleteGoal, leaveGoal } from '#/features/goals/goal-records/goalChanges';
import { removalLoss } from '#/features/goals/goal-records/removalLoss';
import { useGoalFailureText } from '#/features/goals/goal-records/useGoalFailureText';
import { useGoalsIdentity } from '#/features/goals/goal-records/useGoalsIdentity';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';

interface RemoveGoalDialogProps {
  /** The goal that was dropped into the bin. */
  goal: GoalInstance | null;
  onClose: () => void;
}

/** Asks before a goal goes with its history. */
export function RemoveGoalDialog({ goal, onClose }: RemoveGoalDialogProps) {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const toText = useGoalFailureText();
  const canLeave = goal !== null && getGoalPermissions(goal, creatorProfileId).canLeave;
  const remove = async () => {
    onClose();
    if (!goal) return;
    try {
      await (canLeave ? leaveGoal : deleteGoal)(goal.goalInstanceId, creatorProfileId);
      triggerBackgroundSync(optional.syncDatabase);
    } catch (error) {
      toast.error(canLeave ? t('Couldn’t leave this goal') : t('Couldn’t delete this goal'), toText(error));
    }
  };
  return (
    <ConfirmDialog
      open={goal !== null}
      destructive
      title={canLeave ? t('Leave this goal?') : t('Delete this goal?')}
      description={goal ? t(removalLoss(goal, creatorProfileId)) : ''}
      confirmText={canLeave ? t('Leave') : t('Delete')}
      onClose={onClose}
      onConfirm={remove}
    />
  );
}
