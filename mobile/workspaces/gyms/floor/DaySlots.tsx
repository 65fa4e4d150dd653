import type { ScheduleSlot } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { heldPlaces, slotCoachLabel } from '@corvanta/shared/src/gyms/classes/slotWording';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DaySlotsProps {
  slots: readonly ScheduleSlot[];
  onPress: (slot: ScheduleSlot) => void;
}

/** One day's classes: how full each is, and who is there already. */
export function DaySlots({ slots, onPress }: DaySlotsProps) {
  const { t } = useLocalization();
  return (
    <View>
      {slots.map((slot, place) => {
        const { title, capacity } = slot;
        const held = heldPlaces(slot);
        const time = t(formatMinuteClock(slot.startMinutes));
        const counts = {
          booked: held.length,
          capacity,
          count: held.filter(({ checkedIn }) => checkedIn).length,
        };
        return (
          <View key={`${slot.slotId} ${slot.date}`}>
            {place > 0 && <Separator />}
            <PressableOpacity
              accessibilityRole="button"
              accessibilityLabel={t('{title} at {time}, {booked} of {capacity} booked', {
                title,
                time,
                booked: counts.booked,
                capacity,
              })}
              haptic="selection"
              onPress={() => onPress(slot)}
              style={styles.row}
            >
              <View style={styles.time}>
                <Text variant="label" style={styles.digits}>
                  {time}
                </Text>
                <Text variant="caption" color="textTertiary">
                  {t('{count} min', { count: slot.durationMin })}
                </Text>
              </View>
              <View style={styles.texts}>
                <Text variant="label" numberOfLines={2}>
                  {title}
                </Text>
                <Text variant="bodySmall" color="textSecondary">
                  {slot.cancelled
                    ? t('Cancelled')
                    : [slotCoachLabel(slot), slot.room].filter(Boolean).join(' · ')}
                </Text>
                <Text variant="caption" color="textTertiary" style={styles.digits}>
                  {t('{booked}/{capacity} booked · {count} in', counts)}
                </Text>
              </View>
              <Icon name="chevron-forward" size={18} color="textTertiary" />
            </PressableOpacity>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
  },
  time: { width: 74 },
  digits: { fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
});
