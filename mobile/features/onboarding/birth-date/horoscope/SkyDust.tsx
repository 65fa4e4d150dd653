import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { DUST_COLOR, STARS } from './stars.table';

const FIELD_HEIGHT = 196;

/** Stars that twinkle together. */
export function SkyDust({ width, reducedMotion }: { width: number; reducedMotion: boolean }) {
  const light = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return light.set(1);
    light.set(withRepeat(withTiming(0.55, { duration: 2200 }), -1, true));
    return () => cancelAnimation(light);
  }, [light, reducedMotion]);
  const twinkling = useAnimatedStyle(() => ({ opacity: light.value }));
  if (width <= 0) return null;
  return (
    <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.sky, twinkling]}>
      {STARS.map(([x, y, size, opacity]) => (
        <View
          key={x}
          style={[
            styles.star,
            {
              left: x * width,
              top: y * FIELD_HEIGHT,
              width: size,
              height: size,
              borderRadius: size / 2,
              opacity,
            },
          ]}
        />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sky: { pointerEvents: 'none' },
  star: { position: 'absolute', backgroundColor: DUST_COLOR },
});
