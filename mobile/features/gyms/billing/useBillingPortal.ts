import { createMyGymBillingPortal } from '@corvanta/shared/src/api/client/createMyGymBillingPortal.generated';
import { toast } from '#/components/toast/toast';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { openStripePage } from '#/features/payments/openStripePage';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMyGymsActions } from '../data/useMyGymsActions';

/** The page on which members look after what they pay to a gym. What they do there may change what they can book, too. */
export function useBillingPortal(orgId: string) {
  const { t } = useLocalization();
  const { refreshGym } = useMyGymsActions();
  const { guard, isBusy } = useSubmitGuard();
  const open = () =>
    guard(async () => {
      try {
        await openStripePage((await createMyGymBillingPortal(orgId)).data.url);
        await refreshGym(orgId);
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t open the payment page. Try again.')));
      }
    });
  return { open, isBusy };
}
