import { useLocalization } from '#/lib/localization/useLocalization';
import { GoalRefusal } from './GoalRefusal';

/** Says why a goal stays as it is. */
export function useGoalFailureText() {
  const { t } = useLocalization();
  return (error: unknown) => {
    if (error instanceof GoalRefusal) return t(error.reason);
    console.warn('[Goals] A change failed:', error);
    return t('Please try again.');
  };
}
