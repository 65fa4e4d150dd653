import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CHAT_ACCENT } from '#/features/chat/conversation/useChatLook';

interface TapRingProps {
  loop: SharedValue<number>;
  /** When in the loop it appears, and when it is gone. */
  from: number;
  to: number;
}

/** Marks a press on the stage. */
export function TapRing({ loop, from, to }: TapRingProps) {
  const spread = useAnimatedStyle(() => ({
    opacity: interpolate(loop.value, [from, from + 0.15 * (to - from), to], [0, 0.55, 0], 'clamp'),
    transform: [{ scale: interpolate(loop.value, [from, to], [0.55, 2.1], 'clamp') }],
  }));
  return <Animated.View style={[styles.ring, spread]} />;
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 2,
    borderColor: CHAT_ACCENT,
    pointerEvents: 'none',
  },
});
