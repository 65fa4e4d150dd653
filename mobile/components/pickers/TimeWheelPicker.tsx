import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { spacing } from '../type/tokens';
import { WheelPicker } from './WheelPicker';

interface TimeWheelPickerProps {
  hours: number;
  minutes: number;
  onHoursChange: (hours: number) => void;
  onMinutesChange: (minutes: number) => void;
  /** The minute wheel offers multiples of this. */
  minuteStep?: number | undefined;
  /** The shorter form inside a field. */
  compact?: boolean | undefined;
}

const minutesBy = (step: number) =>
  Array.from({ length: Math.ceil(60 / step) }, (_, index) => ({
    value: index * step,
    label: String(index * step).padStart(2, '0'),
  }));

/** Two wheels: hours, written as all times of day are, and minutes. */
export function TimeWheelPicker({
  hours,
  minutes,
  onHoursChange,
  onMinutesChange,
  minuteStep = 5,
  compact = false,
}: TimeWheelPickerProps) {
  const { t, language } = useLocalization();
  const dayHours = useMemo(
    () =>
      Array.from({ length: 24 }, (_, hour) => ({
        value: hour,
        label: formatDate(new Date(2000, 0, 1, hour), language, { hour: 'numeric' }),
      })),
    [language],
  );
  const steps = useMemo(() => minutesBy(minuteStep), [minuteStep]);
  const visibleRows = compact ? 3 : 5;
  return (
    <View style={styles.wheels}>
      <WheelPicker
        accessibilityLabel={t('Hours')}
        items={dayHours}
        selectedValue={hours}
        onValueChange={onHoursChange}
        visibleRows={visibleRows}
      />
      <WheelPicker
        accessibilityLabel={t('Minutes')}
        items={steps}
        selectedValue={Math.floor(minutes / minuteStep) * minuteStep}
        onValueChange={onMinutesChange}
        visibleRows={visibleRows}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', gap: spacing.xs } });
