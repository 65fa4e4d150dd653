/*
 * Draws a square icon button whose label is passed on for accessibility and not shown as text.
 */
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon, type IconName } from '#/components/type/Icon';

interface RackButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /**
   * Left out or undefined, it counts as false. When true, it blocks presses, is announced as a
   * state and fades the button.
   */
  disabled?: boolean | undefined;
}

export const RackButton = ({ icon, label, onPress, disabled = false }: RackButtonProps) => (
  <IconHitboxButton
    accessibilityLabel={label}
    accessibilityState={{ disabled }}
    disabled={disabled}
    hitSlop={6}
    onPress={onPress}
    style={[styles.button, disabled && styles.off]}
  >
    <Icon name={icon} size={22} color="text" />
  </IconHitboxButton>
);

const styles = StyleSheet.create({ button: { width: 40, height: 40 }, off: { opacity: 0.35 } });
