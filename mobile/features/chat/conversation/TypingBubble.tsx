import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Text } from '#/components/type/Text';
import { useChatLook } from './useChatLook';

const ROUND_MS = 1100;

interface TypingBubbleProps {
  label: string;
  /** The label can be read beside the dots, too. */
  isSaid?: boolean;
}

/** Somebody is writing. */
export function TypingBubble({ label, isSaid = false }: TypingBubbleProps) {
  const { textTertiary, borderLight } = useThemeColors();
  const { theirs } = useChatLook();
  const reducedMotion = useReducedMotion();
  const time = useSharedValue(0);
  useEffect(() => {
    if (!reducedMotion) time.set(withRepeat(withTiming(1, { duration: ROUND_MS }), -1));
    return () => time.set(0);
  }, [reducedMotion, time]);
  return (
    <Animated.View
      entering={FadeIn.duration(160)}
      accessibilityLabel={label}
      role="status"
      style={[styles.bubble, { backgroundColor: theirs, borderColor: borderLight }]}
    >
      {[0, 1, 2].map((place) => (
        <Dot key={place} place={place} time={time} color={textTertiary} />
      ))}
      {isSaid && (
        <Text aria-hidden variant="bodySmall" color="textSecondary" style={styles.label}>
          {label}
        </Text>
      )}
    </Animated.View>
  );
}

function Dot({ place, time, color }: { place: number; time: { value: number }; color: string }) {
  const style = useAnimatedStyle(() => {
    const phase = (time.value - place * 0.15 + 1) % 1;
    const lift = phase < 0.4 ? Math.sin((phase / 0.4) * Math.PI) : 0;
    return { opacity: 0.5 + 0.5 * lift, transform: [{ translateY: -4 * lift }] };
  });
  return (
    <Animated.View style={style}>
      <View style={[styles.dot, { backgroundColor: color }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    height: 36,
    marginTop: spacing.sm,
    marginLeft: spacing.md,
    paddingHorizontal: spacing.md,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  label: { marginLeft: spacing.xs },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
