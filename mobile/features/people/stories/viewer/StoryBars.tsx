import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useLatest } from '#/hooks/useLatest';

interface StoryBarsProps {
  count: number;
  index: number;
  /** Names the frame on show: each begins anew. */
  frameKey: string;
  durationMs: number;
  isRunning: boolean;
  onEnd: () => void;
}

/** How many frames there are, and how much of this one is over. */
export const StoryBars = ({ count, index, frameKey, ...clock }: StoryBarsProps) => (
  <View aria-hidden style={styles.bars}>
    {Array.from({ length: count }, (_none, place) => (
      <View key={place} style={styles.bar}>
        {place < index && <View style={styles.full} />}
        {place === index && <RunningBar key={frameKey} {...clock} />}
      </View>
    ))}
  </View>
);

type RunningBarProps = Pick<StoryBarsProps, 'durationMs' | 'isRunning' | 'onEnd'>;

/** It is also the clock that leads on. */
function RunningBar({ durationMs, isRunning, onEnd }: RunningBarProps) {
  const part = useSharedValue(0);
  const done = useRef(0);
  const latestEnd = useLatest(onEnd);
  useEffect(() => {
    if (!isRunning) return undefined;
    const left = durationMs * (1 - done.current);
    const from = performance.now();
    // Nobody is shown movement here, but time.
    part.set(withTiming(1, { duration: left, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
    const timer = setTimeout(() => latestEnd.current(), left);
    return () => {
      clearTimeout(timer);
      done.current = Math.min(1, done.current + (performance.now() - from) / durationMs);
      cancelAnimation(part);
      part.set(done.current);
    };
  }, [durationMs, isRunning, latestEnd, part]);
  const grown = useAnimatedStyle(() => ({ width: `${part.get() * 100}%` }));
  return <Animated.View style={[styles.full, grown]} />;
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', gap: 4 },
  bar: {
    flex: 1,
    height: 3,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.38)',
  },
  full: { width: '100%', height: '100%', borderRadius: 2, backgroundColor: '#fff' },
});
