import type { PickableWay, Stretch } from '@corvanta/shared/src/activity/segments/pickStretch';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { adjustableProps } from '#/components/pickers/adjustableProps';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useSidewaysPan } from '#/hooks/useSidewaysPan';
import { useLocalization } from '#/lib/localization/useLocalization';
import { HANDLE_WIDTH, handleAt, type HandleName, indexAtX, moveHandle, xOfIndex } from './rangeStrip';

interface ElevationRangeStripProps {
  profile: PickableWay['profile'];
  value: Stretch;
  onChange: (stretch: Stretch) => void;
  /** Says where a place of the profile is. */
  describe: (index: number) => string;
}

const HEIGHT = 110;
const HANDLE_HEIGHT = 32;
const HANDLE_TOP = 39;
const START = '#22c55e';
const END = '#ef4444';
/** On flat ground a few metres are no mountain. */
const LEAST_RANGE_M = 20;
/** With the arrow keys the whole way takes forty steps. */
const KEY_STEP = 10;

/** The heights of a way, with two handles between which a stretch of it is picked. */
export function ElevationRangeStrip({ profile, value, onChange, describe }: ElevationRangeStripProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const last = profile.length - 1;
  const scale = { width, last };
  const stretch = useSharedValue(value);
  const held = useSharedValue<HandleName | null>(null);
  const startX = useDerivedValue(() => xOfIndex(stretch.value.start, { width, last }), [last, width]);
  const endX = useDerivedValue(() => xOfIndex(stretch.value.end, { width, last }), [last, width]);

  // The handles follow the finger by themselves and the value when that changes from outside.
  useEffect(() => {
    if (held.value === null) stretch.set(value);
  }, [held, stretch, value]);

  const drag = useSidewaysPan({
    activeOffsetX: [-4, 4],
    failOffsetY: [-12, 12],
    onBegin: ({ x }) => {
      'worklet';
      held.set(handleAt(x, stretch.value, scale));
    },
    onUpdate: ({ x }) => {
      'worklet';
      const name = held.value;
      if (name === null) return;
      const next = moveHandle(stretch.value, name, indexAtX(x, scale), last);
      if (next[name] === stretch.value[name]) return;
      stretch.set(next);
      scheduleOnRN(onChange, next);
    },
    onFinalize: () => {
      'worklet';
      held.set(null);
    },
  });

  const before = useAnimatedStyle(() => ({ width: startX.value }));
  const after = useAnimatedStyle(() => ({ left: endX.value }));
  const ground = useMemo(() => toGround(profile, width), [profile, width]);
  const veil = { backgroundColor: colors.card };
  const step = (name: HandleName) => (direction: 1 | -1) =>
    onChange(moveHandle(value, name, value[name] + direction * KEY_STEP, last));
  return (
    <GestureDetector gesture={drag}>
      <View
        onLayout={onLayout}
        style={[styles.strip, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}
      >
        <Svg aria-hidden width={width} height={HEIGHT}>
          <Path d={ground} fill={colors.primary} fillOpacity={0.35} stroke={colors.primary} strokeWidth={2} />
        </Svg>
        <Animated.View style={[styles.veil, styles.before, veil, before]} />
        <Animated.View style={[styles.veil, styles.after, veil, after]} />
        <Handle
          x={startX}
          color={START}
          label={t('Start')}
          text={describe(value.start)}
          onStep={step('start')}
        />
        <Handle x={endX} color={END} label={t('End')} text={describe(value.end)} onStep={step('end')} />
      </View>
    </GestureDetector>
  );
}

interface HandleProps {
  x: SharedValue<number>;
  color: string;
  label: string;
  text: string;
  onStep: (direction: 1 | -1) => void;
}

/** Touches go through it to the strip, which follows the finger wherever it began. */
function Handle({ x, color, label, text, onStep }: HandleProps) {
  const placed = useAnimatedStyle(() => ({ transform: [{ translateX: x.value - HANDLE_WIDTH / 2 }] }));
  return (
    <Animated.View
      {...adjustableProps({ label, text, onStep })}
      style={[styles.handle, { backgroundColor: color }, placed]}
    >
      <View style={styles.grip} />
    </Animated.View>
  );
}

/** The outline of the ground. Its sides and its bottom lie outside the strip, so that no line shows there. */
function toGround(profile: PickableWay['profile'], width: number): string {
  const heights = profile.map(({ altitudeMeters }) => altitudeMeters);
  const lowest = Math.min(...heights);
  const range = Math.max(LEAST_RANGE_M, Math.max(...heights) - lowest);
  const scale = { width, last: profile.length - 1 };
  const line = heights.map((height, index) => {
    const y = HEIGHT * (0.8 - 0.65 * ((height - lowest) / range));
    return `${xOfIndex(index, scale).toFixed(1)} ${y.toFixed(1)}`;
  });
  return `M-4 ${HEIGHT + 4}V${line[0]?.split(' ')[1]}L${line.join('L')}H${width + 4}V${HEIGHT + 4}Z`;
}

const styles = StyleSheet.create({
  strip: { height: HEIGHT, overflow: 'hidden', userSelect: 'none' },
  veil: { position: 'absolute', top: 0, bottom: 0, opacity: 0.72 },
  before: { left: 0 },
  after: { right: 0 },
  handle: {
    position: 'absolute',
    top: HANDLE_TOP,
    left: 0,
    width: HANDLE_WIDTH,
    height: HANDLE_HEIGHT,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  grip: { width: 3, height: 14, borderRadius: 2, backgroundColor: '#ffffff' },
});
