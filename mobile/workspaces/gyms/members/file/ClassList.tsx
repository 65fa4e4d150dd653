/*
 * Draws a titled list of a member's bookings, each with the class title and a line of date, start
 * time and how the booking stands. Bookings appear in the order given, with a separator between
 * them but none above the first. An empty list leaves the title on its own, so whether to show it
 * at all is up to the caller.
 */
import type { MemberBooking } from '@corvanta/shared/src/gyms/members/MemberFile';
import { dateLabel } from '@corvanta/shared/src/gyms/gymLabels';
import { classHistoryWord, droppedWords } from '@corvanta/shared/src/gyms/classes/pastBookingWords';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Classes of a member, ahead or past. */
export function ClassList({ title, bookings }: { title: string; bookings: readonly MemberBooking[] }) {
  const { t } = useLocalization();
  return (
    <View>
      <Text variant="labelSmall" color="textSecondary">
        {title}
      </Text>
      {bookings.map((booking, place) => {
        // Late cancels and no-shows take their words from droppedWords; any other status goes
        // through classHistoryWord. A booking without a date simply starts with the time, since
        // the empty part is filtered out before the dots are put in.
        const isDropped = booking.status === 'LATE_CANCEL' || booking.status === 'NO_SHOW';
        return (
          <View key={booking.bookingId}>
            {place > 0 && <Separator />}
            <View style={styles.row}>
              <Text variant="label" numberOfLines={1}>
                {booking.title}
              </Text>
              <Text variant="caption" color="textSecondary">
                {[
                  booking.date && t(dateLabel(booking.date)),
                  t(formatMinuteClock(booking.startMinutes)),
                  t(isDropped ? droppedWords(booking) : classHistoryWord(booking)),
                ]
                  .filter(Boolean)
                  .join(' · ')}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: spacing.sm, gap: 2 } });
