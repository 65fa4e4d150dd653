import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';

const BEAT_MS = 600;
const SUCCESS_MS = 650;
const SIZE = 96;

/** A tick that lands when a recording is saved. */
export function SavedBeatOverlay() {
  const { success, background } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const beat = useSharedValue(reducedMotion ? 1 : 0);
  useEffect(() => {
    beat.set(withTiming(1, { duration: reducedMotion ? 0 : BEAT_MS, easing: Easing.out(Easing.back(1.6)) }));
    const timer = setTimeout(haptics.success, reducedMotion ? 0 : SUCCESS_MS);
    return () => clearTimeout(timer);
  }, [beat, reducedMotion]);
  const landed = useAnimatedStyle(() => ({
    opacity: Math.min(1, beat.value * 2),
    transform: [{ scale: beat.value }],
  }));
  return (
    <View aria-hidden style={styles.place}>
      <Animated.View style={[styles.tick, { backgroundColor: success }, landed]}>
        <Icon name="checkmark" size={SIZE * 0.6} color={background} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  tick: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
});
