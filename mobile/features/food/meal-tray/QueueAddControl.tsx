import { lineStartCount } from '@corvanta/shared/src/nutrition/defaultFoodLineSpec';
import { formatUnitQty } from '@corvanta/shared/src/nutrition/formatUnitQty';
import type { MealLineSpec, TrayContext } from '@corvanta/shared/src/nutrition/MealLine';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { mealQueue } from './mealQueue';
import { mealTray } from './tray/trays';

interface QueueAddControlProps {
  spec: MealLineSpec;
  /** Moves the whole tray to this meal. */
  ctx?: TrayContext | undefined;
  accent: string;
}

/** Puts something into the tray, and then counts it up and down. */
export function QueueAddControl({ spec, ctx, accent }: QueueAddControlProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const quantity = useStorePart(mealTray, () => mealQueue.quantityFor(spec.lineKey));
  const add = (by: number) => mealQueue.bump(spec, by, ctx);
  const { name } = spec;
  if (quantity === 0) {
    return (
      <StepButton
        icon="add"
        label={t('Add {food}', { food: name })}
        color={accent}
        onPress={() => add(lineStartCount(spec))}
      />
    );
  }
  return (
    <View style={[styles.counter, { backgroundColor: surface }]}>
      <StepButton
        icon={quantity > 1 ? 'remove' : 'trash-outline'}
        label={t('Less {food}', { food: name })}
        color={accent}
        onPress={() => add(-Math.min(1, quantity))}
      />
      <Text variant="label" align="center" accessibilityLiveRegion="polite" style={styles.quantity}>
        {formatUnitQty(quantity)}
      </Text>
      <StepButton icon="add" label={t('More {food}', { food: name })} color={accent} onPress={() => add(1)} />
    </View>
  );
}

interface StepButtonProps {
  icon: IconName;
  label: string;
  color: string;
  onPress: () => void;
}

function StepButton({ icon, label, color, onPress }: StepButtonProps) {
  const { surface } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={label}
      haptic="light"
      hitSlop={4}
      onPress={onPress}
      style={[styles.button, { backgroundColor: surface }]}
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
  // Two digits fit, so that the buttons stay under the finger.
  quantity: { minWidth: 24, fontVariant: ['tabular-nums'] },
});
