import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressTarget } from '#/components/press/PressTarget';

interface WindowButtonProps {
  /** Without it the button is a drawing. */
  onPress?: (() => void) | undefined;
  label: string;
  hint: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const REACH = { top: 9, bottom: 9, left: 3, right: 3 };

/** One of the small buttons of a window's frame. */
export const WindowButton = ({ onPress, label, hint, style, children }: WindowButtonProps) =>
  onPress ? (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      haptic="light"
      hitSlop={REACH}
      onPress={onPress}
      style={style}
    >
      {children}
    </PressTarget>
  ) : (
    <View aria-hidden style={style}>
      {children}
    </View>
  );
