import type { OrgSchedule, ScheduleSlot, SlotBooking } from '@corvanta/shared/src/gyms/OrgSchedule';
import { canMarkNoShow, removeBookingLine } from '@corvanta/shared/src/gyms/slotWording';
import { useState } from 'react';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { BookingChanges } from './useBookingChanges';

interface BookingMenuProps {
  slot: ScheduleSlot;
  /** Null while nobody is asked about. */
  booking: SlotBooking | null;
  schedule: OrgSchedule;
  hasDesk: boolean;
  canEdit: boolean;
  changes: BookingChanges;
  onClose: () => void;
}

/** What can be done about one booking. */
export function BookingMenu({
  slot,
  booking,
  schedule,
  hasDesk,
  canEdit,
  changes,
  onClose,
}: BookingMenuProps) {
  const { t } = useLocalization();
  const [shown, setShown] = useState(booking);
  if (booking && booking !== shown) setShown(booking);
  if (!shown) return null;
  const { name, status, forgiven } = shown;
  const waitlisted = status === 'WAITLISTED';
  const isDropped = status === 'LATE_CANCEL' || status === 'NO_SHOW';
  const { autoPromote, lateCancelHr } = schedule.rules;
  const line = t(removeBookingLine(name, slot, { waitlisted, autoPromote }));
  return (
    <SheetMenu
      visible={booking !== null}
      onClose={onClose}
      title={name}
      items={[
        hasDesk &&
          canMarkNoShow(slot, shown, schedule) && {
            icon: 'eye-off-outline',
            title: t('Didn’t come'),
            onPress: () =>
              changes.changeBooking(shown, { status: 'NO_SHOW' }, t('{name} didn’t come', { name })),
          },
        hasDesk &&
          isDropped &&
          !forgiven && {
            icon: 'heart-outline',
            title: t('Let it go'),
            onPress: () =>
              changes.changeBooking(shown, { forgiven: true }, t('{name} owes nothing for it', { name })),
          },
        canEdit &&
          !isDropped && {
            icon: 'close-circle-outline',
            title: waitlisted ? t('Take off the waitlist') : t('Take the booking back'),
            destructive: true,
            confirm: {
              title: waitlisted
                ? t('Take {name} off the waitlist?', { name })
                : t('Take {name}’s booking back?', { name }),
              message: line,
              confirmLabel: waitlisted ? t('Take off') : t('Take back'),
            },
            onPress: () => changes.removeBooking(shown, false),
          },
        canEdit &&
          status === 'BOOKED' &&
          !shown.checkedIn &&
          lateCancelHr > 0 && {
            icon: 'time-outline',
            title: t('Cancelled late'),
            destructive: true,
            confirm: {
              title: t('Record a late cancellation?'),
              message: t('{line} What a late cancellation costs here is charged.', { line }),
              confirmLabel: t('Record it'),
            },
            onPress: () => changes.removeBooking(shown, true),
          },
      ]}
    />
  );
}
