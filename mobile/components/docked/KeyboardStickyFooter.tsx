import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardInset } from '#/platform/keyboard/keyboardInset';

/** A footer that rides on top of the on-screen keyboard. */
export function KeyboardStickyFooter({
  children,
  style,
}: {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardInset();
  const clearance = useAnimatedStyle(() => ({ paddingBottom: Math.max(keyboard.value, bottom) }));
  return <Animated.View style={[clearance, style]}>{children}</Animated.View>;
}
