import { bookingActions } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { OrgSchedule, ScheduleSlot, SlotBooking } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { heldPlaces, sessionNote, slotCoachLabel } from '@corvanta/shared/src/gyms/classes/slotWording';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { ShareBar } from '#/components/stats/ShareBar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BookingMenu } from './BookingMenu';
import { BookingRow } from './BookingRow';
import { useBookingChanges } from './useBookingChanges';

interface SlotCardProps {
  org: LiveOrg;
  schedule: OrgSchedule;
  slot: ScheduleSlot;
  isOpen: boolean;
  onToggle: () => void;
  onBook: () => void;
  onEdit: () => void;
  onDate: () => void;
}

/** A class: how full it is, and opened, who comes. */
export function SlotCard({ org, schedule, slot, isOpen, onToggle, onBook, onEdit, onDate }: SlotCardProps) {
  const { t } = useLocalization();
  const { title, capacity, waitlist, cancelled } = slot;
  const can = (permission: string) => viewerCan(org.viewer, permission);
  const [hasDesk, canEdit] = [can(ORG_PERMISSION.desk), can(ORG_PERMISSION.timetableEdit)];
  const actionsOf = (booking: SlotBooking) => bookingActions(slot, booking, schedule, { hasDesk, canEdit });
  const held = heldPlaces(slot);
  const inCount = held.filter(({ checkedIn }) => checkedIn).length;
  const note = sessionNote(slot);
  const time = t(formatMinuteClock(slot.startMinutes));
  const bookings = useBookingChanges(org.orgId, slot);
  const [asked, setAsked] = useState<SlotBooking | null>(null);
  return (
    <Card padding="p-0">
      <PressableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        accessibilityLabel={t('{title} at {time}, {booked} of {capacity} booked', {
          title,
          time,
          booked: held.length,
          capacity,
        })}
        haptic="selection"
        onPress={onToggle}
        style={styles.head}
      >
        <View style={styles.top}>
          <View style={styles.texts}>
            <Text variant="labelSmall" color="textSecondary" style={styles.digits}>
              {t('{time} · {count} min', { time, count: slot.durationMin })}
            </Text>
            <Text
              variant="h4"
              numberOfLines={2}
              color={cancelled ? 'textTertiary' : 'text'}
              style={cancelled && styles.off}
            >
              {title}
            </Text>
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {[slotCoachLabel(slot), slot.room].filter(Boolean).join(' · ')}
            </Text>
          </View>
          {!cancelled && <Places booked={held.length} capacity={capacity} waiting={waitlist.length} />}
        </View>
        {note && (
          <View style={styles.note}>
            <Icon name="information-circle-outline" size={16} color={cancelled ? 'error' : 'textSecondary'} />
            <Text variant="bodySmall" color={cancelled ? 'error' : 'textSecondary'} style={styles.texts}>
              {t(note)}
            </Text>
          </View>
        )}
        {!isOpen && held.length > 0 && (
          <AvatarStack
            people={held.map(({ bookingId, name, photoUrl }) => ({ key: bookingId, name, uri: photoUrl }))}
            max={6}
            size={28}
          />
        )}
      </PressableOpacity>
      {isOpen && (
        <View style={styles.body}>
          <Separator />
          {held.length > 0 && inCount > 0 && (
            <Text variant="labelSmall" color="success">
              {t('{count} of {booked} here', { count: inCount, booked: held.length })}
            </Text>
          )}
          {slot.roster.map((booking) => (
            <BookingRow
              key={booking.bookingId}
              booking={booking}
              spotLabel={slot.spotLabel}
              hasDesk={hasDesk && !cancelled}
              isBusy={bookings.busyId === booking.bookingId}
              isDisabled={bookings.busyId !== null}
              // Nobody comes to a later day's class now.
              onToggle={
                (booking.checkedIn ? booking.isHere : !slot.date || slot.date <= schedule.today)
                  ? () => void bookings.toggleCheckIn(booking)
                  : undefined
              }
              onMore={actionsOf(booking).length > 0 ? () => setAsked(booking) : undefined}
            />
          ))}
          {slot.roster.length === 0 && !cancelled && (
            <Text color="textSecondary">{t('Nobody has booked it yet.')}</Text>
          )}
          {waitlist.length > 0 && (
            <Text variant="labelSmall" color="textSecondary">
              {t('Waitlist')}
            </Text>
          )}
          {waitlist.map((booking, place) => (
            <BookingRow
              key={booking.bookingId}
              booking={booking}
              place={place + 1}
              hasDesk={false}
              isBusy={false}
              isDisabled={bookings.busyId !== null}
              onMore={actionsOf(booking).length > 0 ? () => setAsked(booking) : undefined}
            />
          ))}
          {hasDesk && !cancelled && (
            <Button
              variant="secondary"
              icon="person-add-outline"
              title={held.length >= capacity ? t('Put on the waitlist') : t('Book somebody')}
              onPress={onBook}
            />
          )}
          {canEdit && !slot.ended && (
            <View style={styles.buttons}>
              {slot.date && (
                <Button flex={1} size="sm" variant="secondary" title={t('This date only')} onPress={onDate} />
              )}
              <Button
                flex={1}
                size="sm"
                variant="secondary"
                title={t('Edit class')}
                accessibilityLabel={t('Edit {title}', { title })}
                onPress={onEdit}
              />
            </View>
          )}
        </View>
      )}
      <BookingMenu
        slot={slot}
        booking={asked}
        actionsOf={actionsOf}
        changes={bookings}
        onClose={() => setAsked(null)}
      />
    </Card>
  );
}

function Places({ booked, capacity, waiting }: { booked: number; capacity: number; waiting: number }) {
  const { t } = useLocalization();
  const { primaryButton, success, surface } = useThemeColors();
  const isFull = booked >= capacity;
  return (
    <View style={styles.places}>
      <Text variant="numberSmall">
        {booked}
        <Text variant="bodySmall" color="textSecondary">
          {` / ${capacity}`}
        </Text>
      </Text>
      <View style={styles.bar}>
        <ShareBar
          segments={[
            { key: 'booked', share: booked, color: isFull ? success : primaryButton },
            { key: 'free', share: Math.max(0, capacity - booked), color: surface },
          ]}
        />
      </View>
      {waiting > 0 && (
        <Text variant="caption" color="textSecondary">
          {t('{count} waiting', { count: waiting })}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.md, padding: spacing.lg, outlineOffset: -3, borderRadius: spacing.lg },
  top: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  digits: { fontVariant: ['tabular-nums'] },
  off: { textDecorationLine: 'line-through' },
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  body: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  places: { alignItems: 'flex-end', gap: spacing.xs },
  bar: { width: 64 },
});
