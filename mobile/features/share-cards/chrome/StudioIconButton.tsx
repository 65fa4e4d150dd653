import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon, type IconName } from '#/components/type/Icon';
import { STUDIO } from './studioColors';

export const STUDIO_BUTTON_SIZE = 44;

interface StudioIconButtonProps {
  icon: IconName;
  iconSize?: number;
  /** Draws something else than the icon, in this colour. */
  renderIcon?: ((color: string) => ReactNode) | undefined;
  /** "bare" where the button stands on a ground of its own. */
  surface?: 'glass' | 'bare';
  active?: boolean | undefined;
  disabled?: boolean | undefined;
  accessibilityLabel: string;
  onPress: () => void;
}

export function StudioIconButton({
  icon,
  iconSize = 22,
  renderIcon,
  surface = 'glass',
  active = false,
  disabled = false,
  accessibilityLabel,
  onPress,
}: StudioIconButtonProps) {
  const color = active ? STUDIO.activeText : STUDIO.text;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected: active, disabled }}
      disabled={disabled}
      haptic="selection"
      onPress={onPress}
      style={[styles.button, styles[surface], active && styles.active, disabled && styles.disabled]}
    >
      {renderIcon?.(color) ?? <Icon name={icon} size={iconSize} color={color} />}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: {
    width: STUDIO_BUTTON_SIZE,
    height: STUDIO_BUTTON_SIZE,
    borderRadius: STUDIO_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  glass: {
    backgroundColor: STUDIO.glass,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: STUDIO.glassBorder,
  },
  bare: {},
  active: { backgroundColor: STUDIO.active },
  disabled: { opacity: 0.35 },
});
