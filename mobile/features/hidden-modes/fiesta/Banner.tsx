import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { BannerStep } from './FiestaScript';

const SPRING = { stiffness: 160, damping: 11, mass: 1 };

/** The words of the moment. Each of them jumps in anew. */
export function Banner({ step }: { step: BannerStep }) {
  const arrival = useSharedValue(0);
  useEffect(() => {
    arrival.set(0);
    arrival.set(withSpring(1, SPRING));
  }, [arrival, step]);
  const style = useAnimatedStyle(() => ({
    opacity: arrival.get(),
    transform: [{ scale: 0.6 + 0.4 * arrival.get() }],
  }));
  const glow = { color: step.color, textShadowColor: step.color, textShadowRadius: 18 };
  return (
    <Animated.View style={[styles.banner, style]}>
      <Text variant="numberHero" align="center" style={glow}>
        {step.text}
      </Text>
      {step.sub && (
        <Text variant="h3" align="center" style={styles.sub}>
          {step.sub}
        </Text>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: '36%',
    left: spacing.lg,
    right: spacing.lg,
    gap: spacing.md,
    pointerEvents: 'none',
  },
  sub: { color: '#ffffff' },
});
