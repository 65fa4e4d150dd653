import type { ScheduleSlot } from '@corvanta/shared/src/gyms/OrgSchedule';
import { heldPlaces, slotCoachLabel } from '@corvanta/shared/src/gyms/slotWording';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** One day's classes: how full each is, and who is there already. */
export function DaySlots({ slots, onPress }: { slots: readonly ScheduleSlot[]; onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <View>
      {slots.map((slot, place) => {
        const { title, capacity } = slot;
        const held = heldPlaces(slot);
        const time = formatMinuteClock(slot.startMinutes);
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
              onPress={onPress}
              style={styles.row}
            >
              <Text variant="label" style={styles.time}>
                {time}
              </Text>
              <View style={styles.texts}>
                <Text variant="label" numberOfLines={1}>
                  {title}
                </Text>
                <Text variant="caption" color="textSecondary" numberOfLines={1}>
                  {slot.cancelled
                    ? t('Cancelled')
                    : [slotCoachLabel(slot), slot.room].filter(Boolean).join(' · ')}
                </Text>
              </View>
              <Text variant="caption" color="textSecondary" style={styles.counts}>
                {t('{booked}/{capacity} booked · {count} in', counts)}
              </Text>
            </PressableOpacity>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  time: { width: 66, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
  // Narrow phones have it in two lines, so that the class keeps its name.
  counts: { maxWidth: '36%', textAlign: 'right', fontVariant: ['tabular-nums'] },
});
