import type { Once } from '@corvanta/shared/src/api/client';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { CHANGED_ELSEWHERE } from './syncRunPlan';
import type { ShownPlan } from './useShownPlan';

/** Saves plans and tells why one can't be. Resolves to whether what was edited is settled: saved, or out of date. */
export function useSavePlan(shown: ShownPlan, savedPlanId: string) {
  const { t } = useLocalization();
  const { isAuthenticated } = useAuth();
  const { guard, isBusy } = useSubmitGuard();

  const save = async (work: (once: Once) => Promise<unknown>): Promise<boolean> => {
    const refusal = !isAuthenticated
      ? t('Sign in to save a plan.')
      : shown.at === 'other' && savedPlanId && !shown.saved
        ? t('Load this saved run plan before saving changes.')
        : null;
    if (refusal) {
      toast.info(refusal);
      return false;
    }
    return (await guard((once) => tryToSave(() => work(once)))) ?? false;
  };
  const tryToSave = async (work: () => Promise<unknown>) => {
    try {
      await work();
      return true;
    } catch (failure) {
      const isOutdated = getFailureStatus(failure) === 409;
      toast.error(isOutdated ? t(CHANGED_ELSEWHERE) : t('Your plan could not be saved. Please try again.'));
      if (isOutdated && shown.at === 'other') await shown.reload();
      return isOutdated;
    }
  };
  return { isBusy, save };
}
