import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';

interface StepButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  disabled: boolean;
}

export function StepButton({ icon, label, onPress, disabled }: StepButtonProps) {
  const { border } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic="selection"
      onPress={onPress}
      style={[styles.button, { borderColor: border }, disabled && styles.off]}
    >
      <Icon name={icon} size={22} color="textSecondary" />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 46,
    height: 46,
    borderRadius: 23,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.35 },
});
