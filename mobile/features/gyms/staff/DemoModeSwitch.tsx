import { updateOrg } from '@corvanta/shared/src/api/client/updateOrg.generated';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { useSWRConfig } from 'swr';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { toast } from '#/components/toast/toast';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getMyGymsQueryKey } from '#/lib/api/hooks/useGetMyGyms.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Shows everybody at a gym an invented crowd, so that the app can be explained there. */
export function DemoModeSwitch({ gym }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const { mutate } = useSWRConfig();
  const { guard, isBusy } = useSubmitGuard();
  const change = (demoMode: boolean) =>
    guard(async () => {
      try {
        await updateOrg(gym.org.orgId, { demoMode });
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Could not update demo mode. Try again.')));
        return;
      }
      await mutate(getMyGymsQueryKey()).catch(reportUnexpected);
    });
  return (
    <Card padding="p-0">
      <SettingsSwitchRow
        title={t('Demo mode')}
        description={t('Simulated crowd and classes for everyone at this gym.')}
        value={gym.demoMode ?? false}
        onValueChange={(isOn) => void change(isOn)}
        disabled={isBusy}
      />
    </Card>
  );
}
