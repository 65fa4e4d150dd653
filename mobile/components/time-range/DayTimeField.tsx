import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayText } from '#/lib/localization/dayText';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TimeWheelPicker } from '../pickers/TimeWheelPicker';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { PressableOpacity } from '../press/PressableOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { calendarDaysBetween, shiftDay, withTimeOfDay } from './dayTime';

interface DayTimeFieldProps {
  label: string;
  value: Date;
  onChange: (value: Date) => void;
  now: Date;
}

/** One instant, as a day to step through and a time of day that opens two wheels. */
export function DayTimeField({ label, value, onChange, now }: DayTimeFieldProps) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [isOpen, setOpen] = useState(false);
  const daysAgo = calendarDaysBetween(value, now);
  const day = daysAgo === 0 ? t('Today') : daysAgo === 1 ? t('Yesterday') : dayText(value, language);
  const time = value.toLocaleTimeString(toDeviceLocale(language), { hour: 'numeric', minute: '2-digit' });
  return (
    <View style={[styles.field, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}>
      <View style={styles.row}>
        <Text variant="label" color="textSecondary" style={styles.label}>
          {label}
        </Text>
        <View style={styles.when}>
          <IconHitboxButton
            accessibilityLabel={t('{field}: Previous day', { field: label })}
            hitSlop={0}
            onPress={() => onChange(shiftDay(value, -1))}
            style={styles.step}
          >
            <Icon name="chevron-back" size={18} color="textSecondary" />
          </IconHitboxButton>
          <Text
            align="center"
            maxFontSizeMultiplier={1.2}
            style={styles.day}
            accessibilityLiveRegion="polite"
          >
            {day}
          </Text>
          <IconHitboxButton
            accessibilityLabel={t('{field}: Next day', { field: label })}
            accessibilityState={{ disabled: daysAgo <= 0 }}
            disabled={daysAgo <= 0}
            hitSlop={0}
            onPress={() => onChange(shiftDay(value, 1))}
            style={styles.step}
          >
            <Icon name="chevron-forward" size={18} color={daysAgo <= 0 ? 'border' : 'textSecondary'} />
          </IconHitboxButton>
          <PressableOpacity
            accessibilityLabel={`${label}: ${time}`}
            accessibilityState={{ expanded: isOpen }}
            haptic="selection"
            hitSlop={{ top: 4, bottom: 4 }}
            onPress={() => setOpen(!isOpen)}
            style={[styles.time, { backgroundColor: colors.card, borderRadius: themeShape.radii.sm }]}
          >
            <Text
              variant="label"
              align="center"
              color={isOpen ? 'primaryText' : 'text'}
              maxFontSizeMultiplier={1.2}
              style={styles.digits}
            >
              {time}
            </Text>
          </PressableOpacity>
        </View>
      </View>
      {isOpen && (
        <TimeWheelPicker
          compact
          minuteStep={1}
          hours={value.getHours()}
          minutes={value.getMinutes()}
          onHoursChange={(hours) => onChange(withTimeOfDay(value, hours, value.getMinutes()))}
          onMinutesChange={(minutes) => onChange(withTimeOfDay(value, value.getHours(), minutes))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
  // On narrow phones the label has a line of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 48 },
  label: { flexGrow: 1 },
  when: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  step: { width: 44, height: 44 },
  day: { minWidth: 72 },
  // All rows have the same width, so that the buttons are aligned.
  time: {
    minWidth: 92,
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    marginLeft: spacing.sm,
  },
  digits: { fontVariant: ['tabular-nums'] },
});
