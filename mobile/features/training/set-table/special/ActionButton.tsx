import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';

interface ActionButtonProps {
  icon: IconName;
  color: string;
  onPress?: (() => void) | undefined;
  accessibilityLabel: string;
  disabled?: boolean | undefined;
}

/** A round button of a special card. */
export const ActionButton = ({
  icon,
  color,
  onPress,
  accessibilityLabel,
  disabled = false,
}: ActionButtonProps) =>
  onPress && (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={6}
      onPress={onPress}
      style={[styles.button, { opacity: disabled ? 0.35 : 1 }]}
    >
      <Icon name={icon} size={17} color={color} />
    </PressableOpacity>
  );

const styles = StyleSheet.create({
  button: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
