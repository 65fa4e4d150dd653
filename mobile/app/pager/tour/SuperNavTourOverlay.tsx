import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { bump, eased, ringDistance, swipedPlace, useDemoClock, within } from './demoClock';

interface Tone {
  /** The finger and its ripples. */
  base: string;
  /** Dots of workspaces that aren't open. */
  notchMuted: string;
}

function useTone(): Tone {
  const { text, textTertiary } = useThemeColors();
  return { base: text, notchMuted: textTertiary };
}

interface DemoProps {
  metas: readonly WorkspaceMeta[];
}

/** The tip of a finger. */
const GestureFinger = ({ tone, style }: { tone: Tone; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.finger, { borderColor: colorWithOpacity(tone.base, 0.4) }, style]}>
    <View
      style={[
        styles.tip,
        {
          backgroundColor: colorWithOpacity(tone.base, 0.95),
          boxShadow: `0 2px 8px ${colorWithOpacity(tone.base, 0.4)}`,
        },
      ]}
    />
  </View>
);

interface TouchRippleProps {
  clock: SharedValue<number>;
  tone: Tone;
  start: number;
  end: number;
}

/** Spreads from where the finger has touched. */
function TouchRipple({ clock, tone, start, end }: TouchRippleProps) {
  const style = useAnimatedStyle(() => {
    const share = within(clock.value, start, end);
    return {
      opacity: share === 0 || share === 1 ? 0 : 0.55 * (1 - share),
      transform: [{ scale: 0.55 + 1.5 * share }],
    };
  });
  return <Animated.View style={[styles.ripple, { borderColor: colorWithOpacity(tone.base, 0.8) }, style]} />;
}

interface SwipeDotProps {
  clock: SharedValue<number>;
  meta: WorkspaceMeta;
  index: number;
  fromIndex: number;
  count: number;
  tone: Tone;
}

function SwipeDot({ clock, meta, index, fromIndex, count, tone }: SwipeDotProps) {
  const { accent } = meta;
  const { notchMuted } = tone;
  const style = useAnimatedStyle(() => {
    const distance = Math.min(1, ringDistance(swipedPlace(clock.value, fromIndex, count), index, count));
    return {
      width: interpolate(distance, [0, 1], [26, 8]),
      opacity: interpolate(distance, [0, 1], [1, 0.55]),
      backgroundColor: interpolateColor(distance, [0, 1], [accent, notchMuted]),
    };
  });
  return <Animated.View style={[styles.dot, style]} />;
}

const SWIPE_TRAVEL = 90;

/** A finger moves sideways, and the next workspace comes. */
export function SwipeDemo({ metas }: DemoProps) {
  const clock = useDemoClock();
  const tone = useTone();
  const finger = useAnimatedStyle(() => ({
    opacity: within(clock.value, 0.05, 0.15) * (1 - within(clock.value, 0.66, 0.78)),
    transform: [{ translateX: SWIPE_TRAVEL * (0.5 - eased(within(clock.value, 0.2, 0.62))) }],
  }));
  return (
    <View aria-hidden style={styles.demo}>
      <View style={styles.dots}>
        {metas.map((meta, index) => (
          <SwipeDot key={meta.key} {...{ clock, meta, index, tone }} fromIndex={0} count={metas.length} />
        ))}
      </View>
      <Animated.View style={finger}>
        <GestureFinger tone={tone} />
      </Animated.View>
    </View>
  );
}

/** What stands in the middle of a workspace's bar. */
function NotchGlyph({ meta, color, size = 24 }: { meta: WorkspaceMeta; color: string; size?: number }) {
  const { centerIcon: Glyph } = meta;
  if (Glyph) return <Glyph size={size} color={color} />;
  return (
    <View style={styles.play}>
      <Icon name="play" size={size} color={color} />
    </View>
  );
}

const SLOT = 44;

/** A finger holds still, slides and lets go. */
export function HoldDemo({ metas }: DemoProps) {
  const clock = useDemoClock();
  const tone = useTone();
  const shown = metas.slice(0, 4);
  const travel = SLOT * (shown.length - 1);
  const finger = useAnimatedStyle(() => {
    const appear = within(clock.value, 0.02, 0.1);
    const press = within(clock.value, 0.1, 0.16);
    const slide = eased(within(clock.value, 0.5, 0.78));
    const release = within(clock.value, 0.78, 0.84);
    const vanish = within(clock.value, 0.84, 0.94);
    return {
      opacity: appear * (1 - vanish),
      transform: [
        { translateX: slide * travel - travel / 2 },
        { scale: 1.1 - 0.1 * appear - 0.12 * press + 0.12 * release },
      ],
    };
  });
  return (
    <View aria-hidden style={styles.demo}>
      <View style={styles.glyphs}>
        {shown.map((meta) => (
          <View key={meta.key} style={styles.slot}>
            <NotchGlyph meta={meta} color={meta.accent} />
          </View>
        ))}
      </View>
      <Animated.View style={finger}>
        <GestureFinger tone={tone} />
      </Animated.View>
    </View>
  );
}

/** A finger taps twice. */
export function DoubleTapDemo({ metas }: DemoProps) {
  const clock = useDemoClock();
  const tone = useTone();
  const [meta] = metas;
  const finger = useAnimatedStyle(() => {
    const appear = within(clock.value, 0.02, 0.1);
    const taps = bump(clock.value, 0.12, 0.18) + bump(clock.value, 0.24, 0.3);
    return {
      opacity: appear * (1 - within(clock.value, 0.72, 0.84)),
      transform: [{ scale: 1.1 - 0.1 * appear - 0.14 * taps }],
    };
  });
  return (
    <View aria-hidden style={styles.demo}>
      {meta && <NotchGlyph meta={meta} color={meta.accent} size={28} />}
      <View>
        <TouchRipple clock={clock} tone={tone} start={0.15} end={0.35} />
        <TouchRipple clock={clock} tone={tone} start={0.27} end={0.47} />
        <Animated.View style={finger}>
          <GestureFinger tone={tone} />
        </Animated.View>
      </View>
    </View>
  );
}

const FINGER = 34;

const styles = StyleSheet.create({
  demo: { height: 96, alignItems: 'center', justifyContent: 'center', gap: 12, pointerEvents: 'none' },
  finger: {
    width: FINGER,
    height: FINGER,
    borderRadius: FINGER / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  tip: { width: 20, height: 20, borderRadius: 10 },
  ripple: {
    position: 'absolute',
    width: FINGER,
    height: FINGER,
    borderRadius: FINGER / 2,
    borderWidth: 2,
    pointerEvents: 'none',
  },
  dots: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { height: 8, borderRadius: 4, pointerEvents: 'none' },
  glyphs: { flexDirection: 'row' },
  slot: { width: SLOT, alignItems: 'center' },
  play: { transform: [{ translateX: 2 }] },
});
