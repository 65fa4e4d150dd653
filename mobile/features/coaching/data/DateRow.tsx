import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { CalendarDatePicker } from '#/components/week/CalendarDatePicker';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DateRowProps {
  label: string;
  /** YYYY-MM-DD. */
  value: string | null;
  minDate?: string | undefined;
  /** What else the calendar shows: the first and the last day of several. */
  range?: { start: string | null; end: string | null } | undefined;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (day: string) => void;
}

/** A day that was chosen, with its calendar below while it is open. */
export function DateRow({ label, value, minDate, range, isOpen, onToggle, onChange }: DateRowProps) {
  const { t, language } = useLocalization();
  const shown = value
    ? calendarDayText(value, language, { weekday: 'short', day: 'numeric', month: 'short' })
    : t('No date yet');
  return (
    <View>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('{label}. {value}', { label, value: shown })}
        accessibilityState={{ expanded: isOpen }}
        onPress={onToggle}
        style={styles.row}
      >
        <View style={styles.texts}>
          <Text variant="bodySmall" color="textTertiary">
            {label}
          </Text>
          <Text variant="label" color={value ? 'text' : 'textTertiary'}>
            {shown}
          </Text>
        </View>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color="textTertiary" />
      </PressableOpacity>
      {isOpen && <CalendarDatePicker value={value} range={range} minDate={minDate} onChange={onChange} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 52 },
  texts: { flex: 1 },
});
