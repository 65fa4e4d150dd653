import { endCoachingRelationship } from '@corvanta/shared/src/api/client/endCoachingRelationship.generated';
import { restoreCoachingDemoClients } from '@corvanta/shared/src/api/client/restoreCoachingDemoClients.generated';
import { COACHING_TOASTS } from '@corvanta/shared/src/coaching/coachingCopy';
import { toast } from '#/components/toast/toast';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Adds made-up clients, and takes them off again. Both resolve when the coach's lists know of it. */
export function useDemoClients() {
  const { t } = useLocalization();
  const { refreshWithForms } = useRefreshCoaching();
  const refresh = () => refreshWithForms().catch(reportUnexpected);

  /** All who are missing without a key. */
  const add = async (demoKey: string | null) => {
    try {
      await restoreCoachingDemoClients({ demoKey });
    } catch (failure) {
      toast.error(coachingErrorMessage(failure, t('Couldn’t add the demo clients. Try again.')));
      return;
    }
    haptics.success();
    toast.success(t(COACHING_TOASTS.demoClientsAdded));
    await refresh();
  };

  const remove = async (relationshipIds: readonly string[]) => {
    try {
      for (const id of relationshipIds) await endCoachingRelationship(id);
      haptics.success();
      toast.success(t(COACHING_TOASTS.demoClientsRemoved));
    } catch (failure) {
      toast.error(coachingErrorMessage(failure, t('Couldn’t remove the demo clients. Try again.')));
    }
    await refresh();
  };
  return { add, remove };
}
