/*
 * Fills the screen with liquid to 64% of its height while the streak number floats on the surface,
 * then fades in the headline and subline. Two wave layers, the number and the text follow the
 * clock of useScene. Bubbles and droplets run on animations of their own that start at mount and
 * stay still under reduced motion. The droplets also read the shared fill value, which ties their
 * leaps to the moving surface. Everything that rises is placed at the lower edge and moved up by a
 * negative translateY.
 */
import { contrastRatio } from '@corvanta/shared/src/utils/colour/contrast';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeInOut, overshoot, span } from '../kit/motion';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { liquidColours, waveD } from './liquidColours';

const FILL_FROM = 200;
const FULL = 1900;
const WAVE = 240;
const AMPLITUDE = 13;

/** The screen fills up, and the number floats on top. */
export function LiquidFill(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { width, height, centre } = useBoard();
  // Random specs are drawn on the first render and kept; a later change of width or intensity
  // doesn't plan them anew.
  const [{ bubbles, droplets }] = useState(() => plan(intensityOf(info), width));
  const colours = liquidColours(info.accent);
  // The text ends up over the liquid, so it takes the tone with the higher contrast against the
  // body colour. A tie goes to the dark one.
  const wet =
    contrastRatio('#FFFFFF', colours.body) > contrastRatio('#1A1208', colours.body) ? '#FFFFFF' : '#1A1208';
  const { clock, presence } = useScene(props, {
    endMs: 4600,
    stillMs: FULL + 500,
    beats: [
      [FILL_FROM + 300, haptics.light],
      [FULL, haptics.medium],
    ],
  });
  const full = height * 0.64;
  // Height of the surface, for the droplets. The wave layers and the number repeat this formula in
  // their poses, so a change here must be made there too, or they drift apart.
  const fill = useDerivedValue(() => full * easeInOut(span(clock.value, FILL_FROM, FULL)));
  const layout = heroNumberLayout(info.streakDays, 390);
  // Counted in half waves of 120. The 4 extra cover the two spare wavelengths of the Svg: a width
  // of 390 gives 8, which reach 960 where 870 are needed.
  const waves = Math.ceil(width / (WAVE / 2)) + 4;
  return (
    <Scene presence={presence}>
      {[
        { color: colours.glow, opacity: 0.35, speed: 2300, sign: -1, lift: 12 },
        { color: colours.top, opacity: 1, speed: 3000, sign: 1, lift: 0 },
      ].map(({ color, opacity, speed, sign, lift }) => (
        <Actor
          key={speed}
          clock={clock}
          style={{ left: -WAVE, top: height }}
          pose={(ms) => {
            'worklet';
            // The lift keeps the rear layer 12 higher, so it shows above the front one. The
            // sideways shift covers exactly one WAVE and starts over where the curve repeats,
            // which hides the jump. With sign -1 it runs from 240 down towards 0, so the left edge
            // stays out of view.
            const level = full * easeInOut(span(ms, FILL_FROM, FULL)) + lift;
            return {
              transform: [
                { translateX: WAVE * ((ms / speed) % 1) * sign + (sign < 0 ? WAVE : 0) },
                { translateY: -level },
              ],
            };
          }}
        >
          <Svg width={width + 2 * WAVE} height={height + 40} opacity={opacity}>
            <Defs>
              <LinearGradient id={`liquid${speed}`} x1="0" y1="0" x2="0" y2="1">
                <Stop offset={0} stopColor={color} />
                <Stop offset={0.28} stopColor={colours.mid} />
                <Stop offset={0.75} stopColor={colours.deep} />
              </LinearGradient>
            </Defs>
            <Path
              d={`${waveD(20, AMPLITUDE, WAVE, waves, sign)}L${(waves * WAVE) / 2} ${height + 40}L0 ${height + 40}Z`}
              fill={`url(#liquid${speed})`}
            />
          </Svg>
        </Actor>
      ))}
      {bubbles.map((spec) => (
        <View key={spec.left} style={[styles.depth, { top: height }]}>
          <Bubble spec={spec} active={!reducedMotion} />
        </View>
      ))}
      {droplets.map((spec) => (
        <View key={spec.left} style={[styles.depth, { top: height }]}>
          <Droplet spec={spec} active={!reducedMotion} fill={fill} color={colours.spray} />
        </View>
      ))}
      <Actor
        clock={clock}
        style={[styles.row, { top: height - layout.lineHeight * 0.84 }]}
        pose={(ms) => {
          'worklet';
          const level = full * easeInOut(span(ms, FILL_FROM, FULL));
          // The height swings in about 1.9 s and the tilt in about 2.6 s, so the float doesn't
          // visibly repeat. The decay term adds a dip as the liquid stops rising.
          const bob = 5 * Math.sin(ms / 300) + 8 * decay(ms, FULL, 700);
          return {
            opacity: span(ms, FILL_FROM, FILL_FROM + 300),
            transform: [
              { translateY: -level + bob },
              { rotate: `${2.4 * Math.sin(ms / 420)}deg` },
              { scale: 0.8 + 0.2 * overshoot(span(ms, FILL_FROM, FULL)) },
            ],
          };
        }}
      >
        <HeroNumber layout={layout} shadowColor={colours.deep} />
      </Actor>
      <Actor
        clock={clock}
        style={[styles.row, { top: centre.y + 20 }]}
        pose={(ms) => {
          'worklet';
          // Complete at 2220 ms, ahead of the stillMs of 2400, so the text is fully there at that
          // point.
          return { opacity: span(ms, FULL - 100, FULL + 320) };
        }}
      >
        <Text style={[styles.headline, { color: wet }]}>{info.headline}</Text>
        <Text style={[styles.subline, { color: wet }]}>{info.subline}</Text>
      </Actor>
    </Scene>
  );
}

interface BubbleSpec {
  delay: number;
  duration: number;
  peak: number;
  /**
   * Distance up from the lower edge of the screen, 220 to 430. It doesn't follow the level of the
   * liquid.
   */
  rise: number;
  /**
   * Half periods of the sideways sine: 2 makes one full swing to both sides.
   */
  wobbles: number;
  drift: number;
  left: number;
  size: number;
}

function Bubble({ spec, active }: { spec: BubbleSpec; active: boolean }) {
  const { delay, duration, peak, rise, wobbles, drift, left, size } = spec;
  const value = useSharedValue(0);
  useEffect(() => {
    // The value then stays 0, which gives opacity 0: the bubble is mounted but unseen.
    if (!active) return undefined;
    // The delay is outside the repeat, so it is waited once. Each round jumps from 1 back to 0,
    // unnoticed because opacity is 0 at both ends. A count of -1 never finishes, hence the cancel
    // on cleanup.
    value.set(withDelay(delay, withRepeat(withTiming(1, { duration, easing: Easing.in(Easing.sin) }), -1)));
    return () => cancelAnimation(value);
  }, [active, delay, duration, value]);
  const look = useAnimatedStyle(() => {
    const v = value.value;
    return {
      opacity: along(v, [0, 0.14, 0.8, 1], [0, peak, peak, 0]),
      transform: [
        { translateX: Math.sin(Math.PI * v * wobbles) * drift },
        { translateY: -v * rise },
        { scale: 0.6 + 0.55 * v },
      ],
    };
  });
  return (
    <Animated.View
      style={[styles.bubble, { left, width: size, height: size, borderRadius: size / 2 }, look]}
    />
  );
}

interface DropletSpec {
  delay: number;
  left: number;
  size: number;
  height: number;
  driftX: number;
}

interface DropletProps {
  spec: DropletSpec;
  active: boolean;
  fill: SharedValue<number>;
  color: string;
}

/** Leaps from the surface, and falls back to wherever that is by then. */
function Droplet({ spec, active, fill, color }: DropletProps) {
  const { delay, left, size, height, driftX } = spec;
  const value = useSharedValue(0);
  useEffect(() => {
    if (!active) return undefined;
    // Linear time turns the sine below into an even arc, highest after 310 ms.
    value.set(withDelay(delay, withTiming(1, { duration: 620, easing: Easing.linear })));
    return () => cancelAnimation(value);
  }, [active, delay, value]);
  // fill is read anew as it changes: a droplet that starts at a level of 300 and ends at 360 comes
  // down at 360.
  const look = useAnimatedStyle(() => {
    const v = value.value;
    return {
      opacity: along(v, [0, 0.08, 0.82, 1], [0, 1, 1, 0]),
      transform: [{ translateX: v * driftX }, { translateY: -(fill.value + Math.sin(Math.PI * v) * height) }],
    };
  });
  return (
    <Animated.View
      style={[
        styles.droplet,
        { left, width: size, height: size, borderRadius: size / 2, backgroundColor: color },
        look,
      ]}
    />
  );
}

function plan({ pick }: Intensity, width: number) {
  const bubbles = Array.from({ length: pick(12, 14, 18, 22, 28) }, (): BubbleSpec => ({
    delay: 700 + Math.random() * 1500,
    duration: 1500 + Math.random() * 1300,
    peak: 0.25 + Math.random() * 0.35,
    rise: 220 + Math.random() * 210,
    wobbles: 2 + Math.random() * 3,
    drift: 5 + Math.random() * 12,
    left: Math.random() * width,
    size: 6 + Math.random() * 16,
  }));
  // Delays of 500 to 2200 ms overlap the rise, which lasts until FULL, so the surface can move
  // during a leap.
  const droplets = Array.from({ length: pick(8, 10, 14, 18, 24) }, (): DropletSpec => ({
    delay: 500 + Math.random() * 1700,
    left: Math.random() * width,
    size: 5 + Math.random() * 8,
    height: 40 + Math.random() * 90,
    driftX: (Math.random() - 0.5) * 70,
  }));
  return { bubbles, droplets };
}

const styles = StyleSheet.create({
  depth: { position: 'absolute', left: 0 },
  bubble: {
    position: 'absolute',
    borderWidth: 1.5,
    borderColor: '#FFFFFF',
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
  },
  droplet: { position: 'absolute' },
  row: { left: 20, right: 20, alignItems: 'center', gap: 6 },
  headline: {
    fontFamily: toFontFamily('Inter-Bold'),
    fontWeight: '700',
    fontSize: 26,
    lineHeight: 34,
    textAlign: 'center',
  },
  subline: {
    fontFamily: toFontFamily('Inter-SemiBold'),
    fontWeight: '600',
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
});
