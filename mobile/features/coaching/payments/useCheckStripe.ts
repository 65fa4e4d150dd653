import { refreshCoachStripeStatus } from '@corvanta/shared/src/api/client/refreshCoachStripeStatus.generated';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { useRefreshCoaching } from '../data/useRefreshCoaching';

/** Has the card processor asked whether a coach can be paid by now, and says when it doesn't know yet. */
export function useCheckStripe() {
  const { t } = useLocalization();
  const headers = coachingHeaders(useCoachingAccountId());
  const { refreshAllCoachingReads } = useRefreshCoaching();
  return async () => {
    const { ready } = (await refreshCoachStripeStatus(headers)).data;
    await refreshAllCoachingReads();
    if (!ready) toast.info(t('Stripe is still checking. Try again in a few minutes.'));
  };
}
