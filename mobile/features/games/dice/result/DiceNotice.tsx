import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';

export interface Notice {
  /** Grows each time that something is said; 0 before the first. */
  count: number;
  text: string;
  /** It shakes its head. */
  isShaken: boolean;
}

const SPRING = { mass: 1, damping: 11, stiffness: 240 };
const SHAKES = [
  [-7, 55],
  [7, 70],
  [-5, 70],
  [4, 70],
  [0, 60],
] as const;

/** A word over the dice that goes by itself. */
export function DiceNotice({ notice }: { notice: Notice }) {
  const { text, background } = useThemeColors();
  const isStill = useReducedMotion();
  const opacity = useSharedValue(0);
  const scale = useSharedValue(1);
  const offset = useSharedValue(0);
  const latest = useLatest({ isShaken: notice.isShaken, isStill });
  useEffect(() => {
    if (notice.count === 0) return;
    const now = latest.current;
    // With less motion the system would go straight to the end, which nobody sees.
    opacity.set(
      withSequence(
        ReduceMotion.Never,
        withTiming(1, { duration: 110 }),
        withDelay(1050, withTiming(0, { duration: 240 })),
      ),
    );
    if (now.isStill) return;
    scale.set(withSequence(withTiming(0.86, { duration: 0 }), withSpring(1, SPRING)));
    offset.set(
      now.isShaken ? withSequence(...SHAKES.map(([to, duration]) => withTiming(to, { duration }))) : 0,
    );
  }, [latest, notice.count, offset, opacity, scale]);
  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: offset.get() }, { scale: scale.get() }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.notice, { backgroundColor: text }, style]}>
      <Text variant="label" color={background}>
        {notice.text}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    top: spacing.lg,
    alignSelf: 'center',
    zIndex: 5,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: 999,
    pointerEvents: 'none',
  },
});
