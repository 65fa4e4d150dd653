import { formatUnitQty } from '@corvanta/shared/src/nutrition/formatUnitQty';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PortionCounterProps {
  /** What is counted. */
  name: string;
  quantity: number;
  accent: string;
  onAdd: () => void;
  onTake: () => void;
  /** No more go in. */
  isFull?: boolean | undefined;
}

/** Adds a first portion of something, and then counts it up and down. */
export function PortionCounter({
  name,
  quantity,
  accent,
  onAdd,
  onTake,
  isFull = false,
}: PortionCounterProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const add = { icon: 'add' as const, color: accent, isOff: isFull, onPress: onAdd };
  if (quantity === 0) return <StepButton {...add} label={t('Add {food}', { food: name })} />;
  return (
    <View style={[styles.counter, { backgroundColor: surface }]}>
      <StepButton
        icon={quantity > 1 ? 'remove' : 'trash-outline'}
        label={t('Less {food}', { food: name })}
        color={accent}
        onPress={onTake}
      />
      <Text variant="label" align="center" accessibilityLiveRegion="polite" style={styles.quantity}>
        {formatUnitQty(quantity)}
      </Text>
      <StepButton {...add} label={t('More {food}', { food: name })} />
    </View>
  );
}

interface StepButtonProps {
  icon: IconName;
  label: string;
  color: string;
  isOff?: boolean;
  onPress: () => void;
}

function StepButton({ icon, label, color, isOff = false, onPress }: StepButtonProps) {
  const { surface } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={label}
      accessibilityState={{ disabled: isOff }}
      disabled={isOff}
      haptic="light"
      hitSlop={4}
      onPress={onPress}
      style={[styles.button, { backgroundColor: surface }, isOff && styles.off]}
    >
      <Icon name={icon} size={20} color={color} />
    </PressableOpacity>
  );
}

const SIZE = 36;

const styles = StyleSheet.create({
  counter: { flexDirection: 'row', alignItems: 'center', borderRadius: SIZE / 2 },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.35 },
  // Two digits fit, so that the buttons stay under the finger.
  quantity: { minWidth: 24, fontVariant: ['tabular-nums'] },
});
