import { use } from 'react';
import { StyleSheet } from 'react-native';
import type { ImpactWeight } from '#/platform/haptics/haptics';
import { PressableOpacity, type PressableOpacityProps } from './PressableOpacity';
import { OnPictureContext, PictureGround } from './PictureGround';
import { firePressHaptic } from './pressHaptics';

export interface IconHitboxButtonProps extends Omit<PressableOpacityProps, 'haptic'> {
  haptic?: 'none' | 'selection' | ImpactWeight | undefined;
}

/** A button for an icon or a short label whose touch area reaches beyond what is drawn. */
export function IconHitboxButton({
  haptic = 'selection',
  hitSlop = 12,
  onPress,
  style,
  accessibilityRole = 'button',
  children,
  ...props
}: IconHitboxButtonProps) {
  const isOnPicture = use(OnPictureContext);
  return (
    <PressableOpacity
      {...props}
      hitSlop={hitSlop}
      accessibilityRole={accessibilityRole}
      onPress={(event) => {
        firePressHaptic(haptic);
        onPress?.(event);
      }}
      style={(state) => [styles.centred, typeof style === 'function' ? style(state) : style]}
    >
      {isOnPicture && <PictureGround />}
      {children}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
