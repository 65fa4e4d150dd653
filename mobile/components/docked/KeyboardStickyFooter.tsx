import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardInset } from '#/platform/keyboard/keyboardInset';
import { useHoldsDockedTop } from './useDockedRowTop';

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
  const [height, setHeight] = useState(0);
  useHoldsDockedTop(height);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[clearance, style]}
    >
      {children}
    </Animated.View>
  );
}
