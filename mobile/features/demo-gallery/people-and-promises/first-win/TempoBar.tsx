import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';

export const ACCENT = '#EF4444';

const SPRING = { mass: 0.6, damping: 15, stiffness: 180 };
const FIRST_HEIGHT = 6;

interface TempoBarProps {
  index: number;
  height: number;
  filled: boolean;
}

export function TempoBar({ index, height, filled }: TempoBarProps) {
  const { borderLight } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const shown = useSharedValue(reducedMotion ? height : FIRST_HEIGHT);
  useEffect(() => {
    shown.set(reducedMotion ? height : withSpring(height, SPRING));
  }, [height, reducedMotion, shown]);
  const growing = useAnimatedStyle(() => ({ height: shown.value }));
  return (
    <Animated.View
      {...(!reducedMotion && { entering: FadeIn.delay(55 * index).duration(220) })}
      style={[
        styles.bar,
        { backgroundColor: filled ? colorWithOpacity(ACCENT, 0.85) : borderLight },
        growing,
      ]}
    />
  );
}

const styles = StyleSheet.create({ bar: { flex: 1, borderRadius: 5 } });
