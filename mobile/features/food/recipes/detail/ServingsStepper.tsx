import { formatUnitQty } from '@corvanta/shared/src/nutrition/formatUnitQty';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ServingsStepperProps {
  servings: number;
  onChange: (servings: number) => void;
  step: number;
}

const MOST_SERVINGS = 50;

/** More or fewer servings. */
export function ServingsStepper({ servings, onChange, step }: ServingsStepperProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.stepper}>
      <StepBtn
        icon="remove"
        label={t('Fewer servings')}
        disabled={servings <= step}
        onPress={() => onChange(Math.max(step, servings - step))}
      />
      <View accessibilityLiveRegion="polite" style={styles.value}>
        <Text variant="numberSmall">{formatUnitQty(servings)}</Text>
        <Text variant="tabLabel" color="textSecondary">
          {servings === 1 ? t('serving') : t('servings')}
        </Text>
      </View>
      <StepBtn
        icon="add"
        label={t('More servings')}
        disabled={servings >= MOST_SERVINGS}
        onPress={() => onChange(servings + step)}
      />
    </View>
  );
}

interface StepBtnProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function StepBtn({ icon, label, disabled, onPress }: StepBtnProps) {
  const { surface } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic="light"
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, { backgroundColor: surface }, disabled && styles.off]}
    >
      <Icon name={icon} size={20} color="primary" />
    </PressableOpacity>
  );
}

const SIZE = 36;

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  value: { minWidth: 54, alignItems: 'center' },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.4 },
});
