import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

interface BrickProps {
  color: string;
  /** When the colour goes on, and how long it takes. */
  delay?: number;
  duration?: number;
  reduceMotion: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const outCubic = Easing.out(Easing.cubic);
const COVER_MS = 420;
/** By then the colour covers everything. */
const BUILD_MS = 544;

/** A block of colour sweeps over the place, and leaves its content there. */
export function Brick({
  color,
  delay = BUILD_MS + 40,
  duration = 460,
  reduceMotion,
  style,
  children,
}: BrickProps) {
  const covered = useSharedValue(0);
  const left = useSharedValue(0);
  const [isBuilt, setBuilt] = useState(false);
  useEffect(() => {
    if (reduceMotion) return;
    covered.set(withTiming(1, { duration: COVER_MS, easing: outCubic }));
    left.set(withDelay(delay, withTiming(1, { duration, easing: outCubic })));
    const timer = setTimeout(setBuilt, BUILD_MS, true);
    return () => clearTimeout(timer);
  }, [covered, delay, duration, left, reduceMotion]);
  const sweeping = useAnimatedStyle(() => ({
    left: `${100 * left.value}%`,
    width: `${100 * (covered.value - left.value)}%`,
  }));
  return (
    <View style={[styles.place, style]}>
      {(isBuilt || reduceMotion) && children}
      {!reduceMotion && <Animated.View style={[styles.colour, { backgroundColor: color }, sweeping]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden' },
  colour: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
});
