import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { spacing } from '../type/tokens';
import { DayPill } from './DayPill';
import type { DayRingValue } from './DayRing';

export interface WeekRowProps {
  firstDay: string;
  today: string;
  selectedDate: string;
  onSelectDate: (day: string) => void;
  disableFuture: boolean;
  dayRings?: Readonly<Record<string, DayRingValue>> | undefined;
  accent?: string | undefined;
  shadow: boolean;
}

/** Seven days, each a pill with its initial above its number. */
export const WeekRow = ({ firstDay, ...row }: WeekRowProps) => (
  <View style={styles.row}>
    {Array.from({ length: 7 }, (_, index) => addDaysYmd(firstDay, index)).map((day) => (
      <Day key={day} day={day} {...row} />
    ))}
  </View>
);

type DayProps = Omit<WeekRowProps, 'firstDay'> & { day: string };

function Day({ day, today, selectedDate, onSelectDate, disableFuture, dayRings, accent, shadow }: DayProps) {
  const { language } = useLocalization();
  const isSelected = day === selectedDate;
  const isFuture = day > today;
  const isOff = isFuture && disableFuture;
  const name = { weekday: 'long', day: 'numeric', month: 'long' } as const;
  return (
    <DayPill
      {...{ day, isSelected, accent, shadow }}
      isToday={day === today}
      isQuiet={isFuture}
      ring={dayRings?.[day]}
      accessibilityRole="button"
      accessibilityLabel={formatDate(parseYmd(day), language, name)}
      accessibilityState={{ selected: isSelected, disabled: isOff }}
      disabled={isOff}
      onPress={() => onSelectDate(day)}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: spacing.xs },
});
