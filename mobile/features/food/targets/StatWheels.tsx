import {
  convertBodyWeightFromKg,
  getBodyWeightInputBounds,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { safeConvert } from '@corvanta/shared/src/training/measurements/safeConvert';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { wheelNumbers } from '#/components/pickers/wheelNumbers';
import { WheelPicker } from '#/components/pickers/WheelPicker';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type BodyStat, STAT_LABELS } from './statValues';

interface StatWheelsProps {
  stat: BodyStat;
  value: number;
  system: MeasurementSystem;
  visibleRows?: number | undefined;
  onChange: (value: number) => void;
}

const AGES = { from: 13, to: 100 };
const HEIGHTS = { metric: { from: 120, to: 230 }, imperial: { from: 47, to: 91 } };

/** Wheels in the person's units for one number about their body. */
export function StatWheels({ stat, value, system, visibleRows = 3, onChange }: StatWheelsProps) {
  const { t } = useLocalization();
  const look = { visibleRows, accessibilityLabel: t(STAT_LABELS[stat]) };
  if (stat === 'weightKg' || stat === 'goalWeightKg') {
    return <WeightWheels {...{ value, system, onChange }} {...look} />;
  }
  if (stat === 'heightCm') return <HeightWheel {...{ value, system, onChange }} {...look} />;
  return (
    <View style={styles.wheels}>
      <WheelPicker {...look} items={AGE_ITEMS} selectedValue={value} onValueChange={onChange} />
    </View>
  );
}

const AGE_ITEMS = wheelNumbers(AGES.from, AGES.to);

interface WheelsProps extends Omit<StatWheelsProps, 'stat'> {
  accessibilityLabel: string;
}

function HeightWheel({ value, system, onChange, ...look }: WheelsProps) {
  const isImperial = system === 'imperial';
  const items = useMemo(() => {
    const { from, to } = HEIGHTS[system];
    return wheelNumbers(from, to, (height) =>
      formatHeight(isImperial ? safeConvert(height, 'in', 'cm') : height, system),
    );
  }, [isImperial, system]);
  return (
    <View style={styles.wheels}>
      <WheelPicker
        {...look}
        items={items}
        selectedValue={Math.round(isImperial ? safeConvert(value, 'cm', 'in') : value)}
        onValueChange={(height) =>
          onChange(isImperial ? roundTo(safeConvert(height, 'in', 'cm'), 1) : height)
        }
      />
    </View>
  );
}

const TENTHS = Array.from({ length: 10 }, (_none, tenth) => ({ value: tenth, label: `.${tenth}` }));

/** Pounds are fine enough without a tenth. */
function WeightWheels({ value, system, onChange, ...look }: WheelsProps) {
  const { t } = useLocalization();
  const isImperial = system === 'imperial';
  const items = useMemo(() => {
    const { minimum, maximum } = getBodyWeightInputBounds(system);
    return wheelNumbers(minimum, maximum, (weight) => (isImperial ? `${weight} lbs` : `${weight}`));
  }, [isImperial, system]);
  const shown = roundTo(convertBodyWeightFromKg(value, system), isImperial ? 0 : 1);
  const whole = Math.floor(shown);
  const tenth = Math.round((shown - whole) * 10);
  if (isImperial) {
    return (
      <View style={styles.wheels}>
        <WheelPicker
          {...look}
          items={items}
          selectedValue={whole}
          onValueChange={(pounds) => onChange(roundTo(safeConvert(pounds, 'lb', 'kg'), 2))}
        />
      </View>
    );
  }
  const choose = (kilograms: number, tenths: number) => onChange(roundTo(kilograms + tenths / 10, 1));
  return (
    <View style={styles.wheels}>
      <WheelPicker
        {...look}
        items={items}
        selectedValue={whole}
        onValueChange={(next) => choose(next, tenth)}
      />
      <WheelPicker
        {...look}
        accessibilityLabel={t('Tenths of a kilogram')}
        items={TENTHS}
        selectedValue={tenth}
        onValueChange={(next) => choose(whole, next)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', gap: spacing.sm } });
