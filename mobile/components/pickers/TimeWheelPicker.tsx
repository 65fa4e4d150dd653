import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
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

const entries = (count: number, step: number) =>
  Array.from({ length: Math.ceil(count / step) }, (_, index) => ({
    value: index * step,
    label: String(index * step).padStart(2, '0'),
  }));

const HOURS = entries(24, 1);

/** Two wheels: hours and minutes. */
export function TimeWheelPicker({
  hours,
  minutes,
  onHoursChange,
  onMinutesChange,
  minuteStep = 5,
  compact = false,
}: TimeWheelPickerProps) {
  const { t } = useLocalization();
  const steps = useMemo(() => entries(60, minuteStep), [minuteStep]);
  const visibleRows = compact ? 3 : 5;
  return (
    <View style={styles.wheels}>
      <WheelPicker
        accessibilityLabel={t('Hours')}
        items={HOURS}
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
