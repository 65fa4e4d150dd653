import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { optional } from '#/db/optional';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { createCustomGoal, deleteGoal, updateGoalInstance } from '../goal-records/goalChanges';
import { useGoalFailureText } from '../goal-records/useGoalFailureText';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { type GoalForm, readNewForm, withForm } from './goalForm';

/** Saves the editor's goal on the device, or deletes it, and leaves the editor. */
export function useSaveGoal(editing: GoalInstance | undefined, opened: GoalForm, onDone: () => void) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorProfileId } = useGoalsIdentity();
  const { alertProps, showAlert } = useAlertDialog();
  const toText = useGoalFailureText();
  const { guard, isBusy } = useSubmitGuard();

  const run = (title: string, work: () => Promise<unknown>, leave: () => void) =>
    guard(async () => {
      try {
        await work();
        triggerBackgroundSync(optional.syncDatabase);
        onDone();
        leave();
      } catch (error) {
        showAlert({ title, description: toText(error) });
      }
    });

  const store = (form: GoalForm) => {
    if (editing) return updateGoalInstance(withForm(editing, opened, form), creatorProfileId);
    const { cadence, target, visibility, allowJoin, theme, ...config } = readNewForm(form);
    return createCustomGoal(
      creatorProfileId,
      { ...config, defaultCadence: cadence, defaultTarget: target },
      { visibility, allowJoin, ...(theme && { theme }) },
    );
  };
  return {
    isBusy,
    alertProps,
    save: (form: GoalForm) =>
      run(
        t('Couldn’t save this goal'),
        () => store(form),
        () => (editing ? navigation.goBack() : navigation.popToTop()),
      ),
    remove: () =>
      run(
        t('Couldn’t delete this goal'),
        async () => editing && deleteGoal(editing.goalInstanceId, creatorProfileId),
        () => navigation.popToTop(),
      ),
  };
}
