import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';

interface StepButtonProps {
  icon: IconName;
  accessibilityLabel: string;
  accent: string;
  filled?: boolean | undefined;
  compact?: boolean | undefined;
  onPress: () => void;
}

/** A round button that changes a value by a step. */
export function StepButton({
  icon,
  accessibilityLabel,
  accent,
  filled = false,
  compact = false,
  onPress,
}: StepButtonProps) {
  const { border, textSecondary } = useThemeColors();
  const size = compact ? 36 : 44;
  return (
    <PressableOpacity
      accessibilityLabel={accessibilityLabel}
      haptic="light"
      hitSlop={(48 - size) / 2}
      onPress={onPress}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2, borderColor: filled ? accent : border },
      ]}
    >
      <Icon name={icon} size={size * 0.5} color={filled ? accent : textSecondary} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
});
