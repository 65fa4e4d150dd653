import { formatQuantity } from '@corvanta/shared/src/food-engine/formatQuantity';
import { stepDown, stepUp } from '@corvanta/shared/src/food-engine/stepDown';
import type { Quantity } from '@corvanta/shared/src/food-engine/types';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface AmountStepperProps {
  /** Whose amount it is. */
  name: string;
  qty: Quantity;
  onChange: (qty: Quantity) => void;
}

/** An amount with a button for less and one for more, in steps that suit its unit. */
export function AmountStepper({ name, qty, onChange }: AmountStepperProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { amount, unit } = qty;
  return (
    <View style={[styles.stepper, { backgroundColor: surface }]}>
      <IconHitboxButton
        accessibilityLabel={t('Less {food}', { food: name })}
        hitSlop={6}
        onPress={() => onChange({ unit, amount: stepDown(unit, amount) })}
        style={styles.step}
      >
        <Icon name="remove" size={18} color="text" />
      </IconHitboxButton>
      <Text variant="labelSmall" align="center" style={styles.amount} accessibilityLiveRegion="polite">
        {t(formatQuantity(qty))}
      </Text>
      <IconHitboxButton
        accessibilityLabel={t('More {food}', { food: name })}
        hitSlop={6}
        onPress={() => onChange({ unit, amount: stepUp(unit, amount) })}
        style={styles.step}
      >
        <Icon name="add" size={18} color="text" />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: 999 },
  step: { width: 32, height: 36 },
  // An amount of one digit leaves the buttons where they are.
  amount: { minWidth: 28, fontVariant: ['tabular-nums'] },
});
