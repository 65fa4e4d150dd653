import { passToBegin } from '@corvanta/shared/src/gyms/classes/passToBegin';
import { gymClock } from '@corvanta/shared/src/gyms/gymClock';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGymColors } from '../marks/useGymColors';
import { useMyGymsActions } from '../data/useMyGymsActions';

/** Tells the gym that the member has come, or goes. */
export function CheckInButton({ gym }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const { checkIn, checkOut } = useMyGymsActions();
  const { fill, ink } = useGymColors(gym.org);
  const { guard, isBusy } = useSubmitGuard();
  /** The pass whose days would begin with it. */
  const [begun, setBegun] = useState<string | null>(null);
  const { org, checkedInAt } = gym;
  const isIn = Boolean(checkedInAt);
  const name = org.shortName || org.name;
  const change = () =>
    guard(async () => {
      setBegun(null);
      try {
        await (isIn ? checkOut : checkIn)(org.orgId);
        haptics.success();
      } catch (failure) {
        toast.error(
          coachingErrorMessage(
            failure,
            isIn ? t('Couldn’t check you out. Try again.') : t('Couldn’t check you in. Try again.'),
          ),
        );
      }
    });
  const press = () => {
    const hasClass = gym.todayClasses?.some(({ myBookingStatus }) => myBookingStatus === 'BOOKED');
    const { date } = gymClock(gym.crowd, new Date());
    const pass = isIn || hasClass ? undefined : passToBegin(gym.passes, date);
    if (pass) setBegun(pass.name);
    else void change();
  };
  return (
    <>
      <Button
        size="sm"
        variant={isIn ? 'outline' : 'secondary'}
        title={isIn ? t('Check out') : t('Check in')}
        accessibilityLabel={
          isIn ? t('Check out of {gym}', { gym: name }) : t('Check in to {gym}', { gym: name })
        }
        loading={isBusy}
        onPress={press}
        {...(!isIn && { textColor: ink })}
        style={!isIn && { backgroundColor: fill }}
      />
      <ConfirmDialog
        open={begun !== null}
        title={t('Check in to {gym}?', { gym: name })}
        description={t('The days of “{pass}” begin today. Checking out doesn’t give them back.', {
          pass: begun ?? '',
        })}
        confirmText={t('Check in')}
        onConfirm={change}
        onClose={() => setBegun(null)}
      />
    </>
  );
}
