import { leaveOrg } from '@corvanta/shared/src/api/client/leaveOrg.generated';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { useSWRConfig } from 'swr';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGymsStore } from '#/features/gyms/world/gymsStore';
import { toast } from '#/components/toast/toast';
import { getMyOrgsQueryKey } from '#/lib/api/hooks/useGetMyOrgs.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { passIfGone } from '#/lib/client/apiErrors';

/** Ends the viewer's own seat. Whoever also trains at the gym stays a member. */
export function useLeaveTeam({ orgId, name, shortName }: LiveOrg) {
  const { t } = useLocalization();
  const { mutate } = useSWRConfig();
  const { openPersonal } = useGymsStore();
  return async () => {
    try {
      await leaveOrg(orgId, { once: {} }).catch(passIfGone);
    } catch (failure) {
      toast.error(t('Couldn’t leave the team'), coachingErrorMessage(failure, t('Try again in a moment.')));
      return;
    }
    haptics.success();
    openPersonal();
    toast.success(
      t('You left {gym}', { gym: shortName || name }),
      t('An owner or admin can invite you back any time.'),
    );
    await mutate(getMyOrgsQueryKey()).catch(reportUnexpected);
  };
}
