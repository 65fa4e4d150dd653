import { cancelOrgScheduleBooking } from '@corvanta/shared/src/api/client/cancelOrgScheduleBooking.generated';
import { updateOrgScheduleBooking } from '@corvanta/shared/src/api/client/updateOrgScheduleBooking.generated';
import type { BookingChange, ScheduleSlot, SlotBooking } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { useRef, useState } from 'react';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { toast } from '#/components/toast/toast';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { passIfGone } from '#/lib/client/apiErrors';
import { useRefreshOrg } from '../data/useRefreshOrg';

export type BookingChanges = ReturnType<typeof useBookingChanges>;

/** What the desk does with those who have booked a class, one thing at a time. */
export function useBookingChanges(orgId: string, slot: ScheduleSlot) {
  const { t } = useLocalization();
  const refresh = useRefreshOrg(orgId);
  const [busyId, setBusyId] = useState<string | null>(null);
  const isBusy = useRef(false);

  const run = async ({ bookingId }: SlotBooking, send: () => Promise<unknown>, fallback: string) => {
    // A second press would take back what is gone already, and call that a failure.
    if (isBusy.current) return false;
    isBusy.current = true;
    setBusyId(bookingId);
    try {
      await send();
      haptics.selection();
      return true;
    } catch (failure) {
      haptics.error();
      toast.error(coachingErrorMessage(failure, fallback));
      return false;
    } finally {
      isBusy.current = false;
      setBusyId(null);
    }
  };
  const change = (booking: SlotBooking, changes: BookingChange, fallback: string) =>
    run(booking, () => updateOrgScheduleBooking(orgId, slot.slotId, booking.bookingId, changes), fallback);

  return {
    busyId,
    toggleCheckIn: async (booking: SlotBooking) => {
      const isDone = await change(booking, { checkedIn: !booking.checkedIn }, t('Could not update check-in'));
      if (isDone) await refresh();
    },
    changeBooking: async (booking: SlotBooking, changes: BookingChange, done: string) => {
      if (!(await change(booking, changes, t('Couldn’t change that booking. Try again.')))) return;
      toast.info(done);
      await refresh();
    },
    removeBooking: async (booking: SlotBooking, late: boolean) => {
      const isDone = await run(
        booking,
        () =>
          cancelOrgScheduleBooking(orgId, slot.slotId, booking.bookingId, late ? { late: true } : undefined, {
            once: {},
          }).catch(passIfGone),
        t('Couldn’t take that booking back. Try again.'),
      );
      if (!isDone) return;
      const { name } = booking;
      toast.success(
        late ? t('{name} cancelled late', { name }) : t('{name} is off {title}', { name, title: slot.title }),
      );
      await refresh();
    },
  };
}
