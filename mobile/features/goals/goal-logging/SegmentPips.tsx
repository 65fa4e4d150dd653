import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { nextPipValue } from '@corvanta/shared/src/goals/goalMath';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useCompetingGestures, useTapGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { adjustableProps } from '#/components/pickers/adjustableProps';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useSidewaysPan } from '#/hooks/useSidewaysPan';
import { haptics } from '#/lib/haptics/haptics';
import { useShownWidth } from '#/hooks/useShownWidth';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';

interface SegmentPipsProps {
  value: number;
  count: number;
  accent: string;
  onSet: (value: number) => void;
  size?: number | undefined;
  gap?: number | undefined;
  accessibilityLabel?: string | undefined;
}

const SMALLEST = 16;
const LONGEST_TAP_MS = 260;

/** A pip for each of a few things to do. A tap fills up to it, and a finger that sweeps over them fills as it goes. */
export function SegmentPips({
  value,
  count,
  accent,
  onSet,
  size = 30,
  gap = 7,
  accessibilityLabel,
}: SegmentPipsProps) {
  const [width, onLayout] = useShownWidth();
  /** The last one may stand for less than a whole. */
  const pips = Math.ceil(count);
  const side = width > 0 ? clamp(Math.floor((width - gap * (pips - 1)) / pips), SMALLEST, size) : size;
  const pitch = side + gap;

  const last = useRef(value);
  useEffect(() => {
    last.current = value;
  }, [value]);
  const commit = (next: number) => {
    if (next === last.current) return;
    last.current = next;
    haptics.light();
    onSet(next);
  };
  const placeAt = (x: number) => clamp(Math.floor(x / pitch), 0, pips - 1);
  const sweep = (x: number) => commit(x < 0 ? 0 : Math.min(count, Math.floor(x / pitch) + 1));
  const tap = (x: number) => commit(Math.min(count, nextPipValue(Math.ceil(value), placeAt(x))));

  const drag = useSidewaysPan({
    activeOffsetX: [-14, 14],
    failOffsetY: [-8, 8],
    onUpdate: (event) => {
      'worklet';
      scheduleOnRN(sweep, event.x);
    },
  });
  const press = useTapGesture({
    maxDuration: LONGEST_TAP_MS,
    maxDistance: TAP_DISTANCE,
    onActivate: (event) => {
      'worklet';
      scheduleOnRN(tap, event.x);
    },
  });
  return (
    <GestureDetector gesture={useCompetingGestures(drag, press)}>
      <View
        {...adjustableProps({
          label: accessibilityLabel,
          text: `${value} / ${count}`,
          onStep: (direction) => onSet(clamp(value + direction, 0, count)),
        })}
        onLayout={onLayout}
        style={[styles.row, { gap, minHeight: 44 }]}
      >
        {Array.from({ length: pips }, (_, place) => (
          <Pip key={place} isFilled={value >= Math.min(count, place + 1)} side={side} accent={accent} />
        ))}
      </View>
    </GestureDetector>
  );
}

function Pip({ isFilled, side, accent }: { isFilled: boolean; side: number; accent: string }) {
  const { text } = useThemeColors();
  const fill = useDerivedValue(() => withTiming(isFilled ? 1 : 0, { duration: 160 }));
  const filled = useAnimatedStyle(() => ({
    opacity: fill.value,
    transform: [{ scale: 0.6 + 0.4 * fill.value }],
  }));
  const shape = { width: side, height: side, borderRadius: side * 0.36 };
  return (
    <View
      style={[
        shape,
        styles.pip,
        {
          backgroundColor: colorWithOpacity(text, 0.06),
          borderColor: isFilled ? accent : colorWithOpacity(text, 0.18),
        },
      ]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: accent }, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pip: { borderWidth: 1, overflow: 'hidden' },
});
