import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SLIDE_MS } from './useSlideMotion';

interface SlideProgressProps {
  count: number;
  index: number;
  reduceMotion: boolean;
}

/** Which slide shows, and how long it will. */
export const SlideProgress = ({ count, index, reduceMotion }: SlideProgressProps) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: count }, (_, slide) => (
      <View
        key={slide}
        style={[
          styles.segment,
          {
            width: slide === index ? 18 : 6,
            backgroundColor: slide < index ? '#FFFFFF' : 'rgba(255,255,255,0.38)',
          },
        ]}
      >
        {slide === index && <Fill reduceMotion={reduceMotion} />}
      </View>
    ))}
  </View>
);

function Fill({ reduceMotion }: { reduceMotion: boolean }) {
  const filled = useSharedValue(reduceMotion ? 1 : 0);
  useEffect(() => {
    filled.set(reduceMotion ? 1 : withTiming(1, { duration: SLIDE_MS, easing: Easing.linear }));
  }, [filled, reduceMotion]);
  const style = useAnimatedStyle(() => ({ width: `${100 * filled.value}%` }));
  return <Animated.View style={[styles.fill, style]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, paddingBottom: 5 },
  segment: { height: 3, borderRadius: 2, overflow: 'hidden' },
  fill: { height: 3, backgroundColor: '#FFFFFF' },
});
