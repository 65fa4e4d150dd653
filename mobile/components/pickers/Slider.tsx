import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { haptics } from '#/lib/haptics/haptics';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';
import { raisedShadow } from '../kit/raisedShadow';
import { useMobileTheme } from '../theme/useMobileTheme';
import { toStep } from './toStep';
import { adjustableProps } from './adjustableProps';

interface SliderProps {
  value: number;
  min?: number | undefined;
  max?: number | undefined;
  step?: number | undefined;
  onChange: (value: number) => void;
  /** Hears when a finger takes the thumb, and when it lets go. */
  onHold?: ((isHeld: boolean) => void) | undefined;
  accent?: string | undefined;
  accessibilityLabel?: string | undefined;
  testID?: string | undefined;
}

const THUMB = 24;

export function Slider({
  value,
  min = 0,
  max = 100,
  step = 1,
  onChange,
  onHold = () => {},
  accent,
  accessibilityLabel,
  testID,
}: SliderProps) {
  const { colors, isDark } = useMobileTheme();
  const [width, setWidth] = useState(0);
  const range = { min, max, step };
  const track = Math.max(1, width - THUMB);
  const chosen = useSharedValue(value);
  // A value beyond the range rests at its end, where the thumb can be taken.
  const x = useDerivedValue(
    () => Math.min(1, Math.max(0, (chosen.value - min) / (max - min))) * track,
    [max, min, track],
  );

  // The thumb follows the finger by itself and the value when that changes from outside.
  useEffect(() => chosen.set(value), [chosen, value]);

  const choose = (next: number) => {
    haptics.selection();
    onChange(next);
  };
  const follow = (touchX: number) => {
    'worklet';
    const next = toStep(min + ((touchX - THUMB / 2) / track) * (max - min), range);
    if (next === chosen.value) return;
    chosen.set(next);
    scheduleOnRN(choose, next);
  };
  const drag = usePanGesture(
    letsPageScroll({
      activeOffsetX: [-4, 4],
      failOffsetY: [-12, 12],
      onActivate: () => {
        'worklet';
        scheduleOnRN(onHold, true);
      },
      onUpdate: (event) => {
        'worklet';
        follow(event.x);
      },
      onDeactivate: () => {
        'worklet';
        scheduleOnRN(onHold, false);
      },
    }),
  );
  const tap = useTapGesture(
    letsPageScroll({
      maxDistance: TAP_DISTANCE,
      onActivate: (event) => {
        'worklet';
        follow(event.x);
      },
    }),
  );
  const gesture = useSimultaneousGestures(drag, tap);

  const thumb = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }] }));
  const filled = useAnimatedStyle(() => ({ width: x.value + THUMB / 2 }));
  const fill = accent ?? colors.primaryButton;
  return (
    <GestureDetector gesture={gesture}>
      <View
        testID={testID}
        {...adjustableProps({
          label: accessibilityLabel,
          text: String(value),
          onStep: (direction) => choose(toStep(value + direction * step, range)),
        })}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        style={styles.slider}
      >
        <View style={[styles.track, { backgroundColor: colors.muted }]}>
          <Animated.View style={[styles.filled, { backgroundColor: fill }, filled]} />
        </View>
        <Animated.View
          style={[styles.thumb, { borderColor: fill }, raisedShadow(colors.shadow, isDark), thumb]}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  filled: { height: 4 },
  thumb: {
    position: 'absolute',
    left: 0,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 2,
    backgroundColor: '#ffffff',
  },
});
