import { StyleSheet, View } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { PressableOpacity } from '../press/PressableOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { adjustableProps } from './adjustableProps';
import { toStep } from './toStep';

interface NumberStepperProps {
  value: number;
  min?: number | undefined;
  max?: number | undefined;
  step?: number | undefined;
  /** The value with its unit, such as "45 min". */
  format?: ((value: number) => string) | undefined;
  onChange: (value: number) => void;
  accessibilityLabel: string;
  testID?: string | undefined;
}

/** A number between minus and plus, for a value that is a few steps away. */
export function NumberStepper({
  value,
  min = 0,
  max = Infinity,
  step = 1,
  format = String,
  onChange,
  accessibilityLabel,
  testID,
}: NumberStepperProps) {
  const { colors, themeShape } = useMobileTheme();
  const valueAfter = (direction: 1 | -1) => toStep(value + direction * step, { min, max, step });
  const take = (direction: 1 | -1) => {
    const next = valueAfter(direction);
    if (next === value) return;
    haptics.selection();
    onChange(next);
  };
  return (
    <View
      testID={testID}
      {...adjustableProps({ label: accessibilityLabel, text: format(value), onStep: take })}
      aria-valuemin={min}
      {...(Number.isFinite(max) && { 'aria-valuemax': max })}
      aria-valuenow={value}
      style={[styles.stepper, { borderRadius: themeShape.radii.md, backgroundColor: colors.surface }]}
    >
      <StepButton icon="remove" isOff={valueAfter(-1) === value} onPress={() => take(-1)} />
      <Text variant="label" align="center" numberOfLines={1} style={styles.value}>
        {format(value)}
      </Text>
      <StepButton icon="add" isOff={valueAfter(1) === value} onPress={() => take(1)} />
    </View>
  );
}

interface StepButtonProps {
  icon: 'add' | 'remove';
  isOff: boolean;
  onPress: () => void;
}

/** Screen readers and keyboards turn the whole stepper, so that it is one stop for them. */
const StepButton = ({ icon, isOff, onPress }: StepButtonProps) => (
  <PressableOpacity
    aria-hidden
    accessible={false}
    tabIndex={-1}
    disabled={isOff}
    onPress={onPress}
    style={styles.button}
  >
    <Icon name={icon} size={20} color={isOff ? 'textTertiary' : 'text'} style={isOff && styles.off} />
  </PressableOpacity>
);

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.5 },
  // Wide enough for three digits: the buttons stay under the finger while the value grows.
  value: { minWidth: spacing['2xl'], fontVariant: ['tabular-nums'] },
});
