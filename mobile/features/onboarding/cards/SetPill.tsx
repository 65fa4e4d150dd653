import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

interface SetPillProps {
  /** The colour of a set that is still to be done. */
  track: string;
  delay: number;
  reduceMotion: boolean;
}

const DONE = '#22C55E';

/** A set that is done after a while. */
export function SetPill({ track, delay, reduceMotion }: SetPillProps) {
  const done = useSharedValue(reduceMotion ? 1 : 0);
  useEffect(() => {
    const motion = { duration: 220, easing: Easing.out(Easing.cubic) };
    done.set(reduceMotion ? 1 : withDelay(delay, withTiming(1, motion)));
  }, [delay, done, reduceMotion]);
  const filling = useAnimatedStyle(() => ({ opacity: done.value, transform: [{ scaleX: done.value }] }));
  return (
    <View style={[styles.pill, { backgroundColor: track }]}>
      <Animated.View style={[styles.fill, filling]} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { width: 16, height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: DONE },
});
