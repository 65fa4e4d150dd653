/*
 * Sends a comet along a spiral onto an ellipse and once around it, drawing a ring of light that
 * closes in a burst of sparks. One derived angle drives the head, its trail and the ring, so they
 * stay together whatever the easing does. A second value fades head and trail once the ring is
 * closed, and the sparks run straight from the clock. With reduced motion the head is left out and
 * the ring fades in whole.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';
import Svg, { Ellipse } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { Stars } from '../art/Stars';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { withAlpha } from '../kit/colours';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeInOut, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** Degrees from the top, clockwise: where the comet comes from. */
const START = -230;
/**
 * The flight lasts from here to CLOSES, 1840 ms for 590 degrees.
 */
const FLIGHT_FROM = 160;
const CLOSES = 2000;
/**
 * Half axes in points. The trail's worklet reads these directly, while the head and the ring get
 * them through orbit.
 */
const [RX, RY] = [166, 128];

/** A comet comes in, runs around the number and leaves a ring of light. */
export function CometLasso(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { accent } = info;
  const { width, height, centre } = useBoard();
  // Planned once, since the sparks are random and must keep their paths through re-renders.
  const [{ trail, sparks }] = useState(() => plan(intensityOf(info), accent));
  const { clock, presence } = useScene(props, {
    endMs: 4500,
    stillMs: CLOSES + 700,
    beats: [
      [FLIGHT_FROM + 500, haptics.light],
      [CLOSES, haptics.heavy],
    ],
  });
  // Runs from -230 to 360. The part below 0 is the approach, and the part above it is the lap in
  // which the ring is drawn.
  const theta = useDerivedValue(
    () => START + (360 - START) * easeInOut(span(clock.value, FLIGHT_FROM, CLOSES)),
  );
  // Head and trail share this, so they go out together in the 360 ms after the ring closes.
  const alive = useDerivedValue(() => 1 - span(clock.value, CLOSES, CLOSES + 360));
  // Used by the ring under reduced motion, where it is not drawn along the path but appears as a
  // whole in 400 ms.
  const ringIn = useDerivedValue(() => span(clock.value, 0, 400));
  const orbit = { cx: centre.x, cy: centre.y - 60, rx: RX, ry: RY };
  return (
    <Scene presence={presence}>
      <Stars width={width} height={height} count={90} />
      <Light
        clock={clock}
        x={orbit.cx}
        y={orbit.cy}
        size={580}
        color={accent}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          // The weights add up to 1: a faint base, a lasting gain on closing, and a flash that
          // dies away and leaves 0.65.
          return { opacity: 0.25 + 0.4 * span(ms, CLOSES, CLOSES + 300) + 0.35 * decay(ms, CLOSES, 900) };
        }}
      />
      {/* Wide and faint, narrow and bright: light has no edge. */}
      <LassoRing
        {...orbit}
        theta={theta}
        ringIn={ringIn}
        reduced={reducedMotion}
        stroke={accent}
        strokeWidth={13}
        baseOpacity={0.25}
      />
      <LassoRing
        {...orbit}
        theta={theta}
        ringIn={ringIn}
        reduced={reducedMotion}
        stroke="#FFF8E0"
        strokeWidth={3.5}
        baseOpacity={0.95}
      />
      <ParticleField
        specs={trail}
        values={[theta, alive]}
        frame={trailFrame}
        base={({ size }) => ({
          left: orbit.cx - size / 2,
          top: orbit.cy - size / 2,
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: accent,
        })}
      />
      {!reducedMotion && <CometHead {...orbit} theta={theta} headAlive={alive} accent={accent} />}
      <ParticleField
        specs={sparks}
        values={[clock]}
        frame={(numbers, spark) => {
          'worklet';
          // Turns the clock into the burst's own progress, 0 until the ring closes and 1 after
          // 1100 ms. The sparks start at the top of the ellipse, where the comet arrives.
          return sparkFrame([span(numbers[0] ?? 0, CLOSES, CLOSES + 1100)], spark);
        }}
        base={({ size, color }) => ({
          left: orbit.cx - size,
          top: orbit.cy - RY - size * 0.3,
          width: size * 2,
          height: size * 0.6,
          borderRadius: size,
          backgroundColor: color,
        })}
      />
      <StreakTitle
        info={info}
        clock={clock}
        atMs={1000}
        middle={orbit.cy}
        glow={accent}
        captionTop={orbit.cy + RY + 40}
      />
    </Scene>
  );
}

interface Orbit {
  cx: number;
  cy: number;
  rx: number;
  ry: number;
}

/** The place at an angle: it spirals in, and is on the ellipse from -40 on. */
function placeAt(degrees: number, rx: number, ry: number) {
  'worklet';
  // The radius shrinks from 2.05 times the ellipse to its true size. At the start this puts the
  // comet about 261 points right of the centre and 169 below it.
  const k = along(degrees, [START, -40], [2.05, 1]);
  const t = (degrees * Math.PI) / 180;
  // Sine for x and negative cosine for y make 0 degrees the top and let angles grow clockwise: 90
  // gives x = rx and y = 0. The ring must start at the top and run the same way.
  return { x: rx * k * Math.sin(t), y: -ry * k * Math.cos(t) };
}

interface CometHeadProps extends Orbit {
  theta: SharedValue<number>;
  headAlive: SharedValue<number>;
  accent: string;
}

const HEAD = 32;

function CometHead({ theta, headAlive, accent, cx, cy, rx, ry }: CometHeadProps) {
  // The head swells to 1.5 over the last 64 degrees. As it goes out it grows by another factor of
  // 2.4, to 3.6 in all, so it bursts into the closing flash instead of just vanishing.
  const look = useAnimatedStyle(() => {
    const t = Math.min(theta.value, 360);
    const { x, y } = placeAt(t, rx, ry);
    return {
      opacity: along(t, [START, START + 26], [0, 1]) * headAlive.value,
      transform: [
        { translateX: x },
        { translateY: y },
        { scale: along(t, [296, 360], [1, 1.5]) * (1 + (1 - headAlive.value) * 1.4) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.head, { left: cx - HEAD / 2, top: cy - HEAD / 2 }, look]}>
      <View
        style={[
          styles.disc,
          { width: 54, height: 54, borderRadius: 27, backgroundColor: withAlpha(accent, 0.22) },
        ]}
      />
      <View
        style={[
          styles.disc,
          { width: 28, height: 28, borderRadius: 14, backgroundColor: withAlpha(accent, 0.75) },
        ]}
      />
      <View style={[styles.disc, { width: 14, height: 14, borderRadius: 7, backgroundColor: '#FFFFFF' }]} />
    </Animated.View>
  );
}

const AnimatedEllipse = Animated.createAnimatedComponent(Ellipse);

interface LassoRingProps extends Orbit {
  theta: SharedValue<number>;
  ringIn: SharedValue<number>;
  reduced: boolean;
  stroke: string;
  strokeWidth: number;
  baseOpacity: number;
}

/** Is drawn behind the comet, and closes with it. */
function LassoRing({
  theta,
  ringIn,
  reduced,
  cx,
  cy,
  rx,
  ry,
  stroke,
  strokeWidth,
  baseOpacity,
}: LassoRingProps) {
  // Ramanujan's length of an ellipse.
  const c = Math.PI * (3 * (rx + ry) - Math.sqrt((3 * rx + ry) * (rx + 3 * ry)));
  // The single dash is as long as the outline, about 927 points, and the offset pulls it back. At
  // 90 degrees three quarters are still hidden. Length and angle agree exactly at each quarter,
  // and between these the tip may stand slightly off the comet. Before 0 the opacity is zero as
  // well, since a round cap can leave a dot even where no length is drawn.
  const look = useAnimatedProps(() => ({
    strokeDashoffset: reduced ? 0 : c * (1 - span(theta.value, 0, 360)),
    strokeOpacity: baseOpacity * (reduced ? ringIn.value : theta.value > 0 ? 1 : 0),
  }));
  // Leaves 12 points around the ellipse, enough for half of the widest stroke, 6.5, which the edge
  // of the Svg would otherwise cut.
  const [half, tall] = [rx + 12, ry + 12];
  return (
    <Svg
      width={2 * half}
      height={2 * tall}
      style={[{ position: 'absolute', left: cx - half, top: cy - tall }]}
    >
      <AnimatedEllipse
        cx={half}
        cy={tall}
        // An ellipse begins at its right: a quarter turn, with the axes exchanged, begins it at the top.
        rx={ry}
        ry={rx}
        transform={`rotate(-90 ${half} ${tall})`}
        fill="none"
        stroke={stroke}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeDasharray={[c, c]}
        animatedProps={look}
      />
    </Svg>
  );
}

interface TrailDot {
  lag: number;
  baseOpacity: number;
  size: number;
}

function trailFrame([theta = 0, alive = 0]: readonly number[], { lag, baseOpacity }: TrailDot): ViewStyle {
  'worklet';
  // Each dot repeats the head's path a fixed angle behind it. Until its own angle passes START it
  // is hidden, so the trail comes out gradually. Towards the top it fades between 346 and 364, so
  // the dots do not pile up where the ring closes.
  const t = theta - lag;
  const { x, y } = placeAt(t, RX, RY);
  return {
    opacity: baseOpacity * along(t, [START, START + 40], [0, 1]) * along(t, [346, 364], [1, 0]) * alive,
    transform: [{ translateX: x }, { translateY: y }],
  };
}

interface Spark {
  ang: number;
  dist: number;
  drift: number;
  spin: number;
  /**
   * The share of the burst at which the spark is gone. With 0.8 that is 880 ms after the closing.
   */
  fade: number;
  size: number;
  color: string;
}

function sparkFrame([p = 0]: readonly number[], { ang, dist, drift, spin, fade }: Spark): ViewStyle {
  'worklet';
  // The throw slows down through the easing, while the drift grows with the square of the progress
  // and acts like gravity. The rotation begins at the direction of flight, so a spark's long side
  // points outwards.
  const e = easeOut(p);
  return {
    opacity: along(p, [0, 0.05, fade], [0, 1, 0]),
    transform: [
      { translateX: Math.cos(ang) * dist * e },
      { translateY: Math.sin(ang) * dist * e + drift * p * p },
      { rotate: `${(ang * 180) / Math.PI + spin * e}deg` },
      { scale: 1 - 0.5 * e },
    ],
  };
}

/**
 * The trail is fixed: 22 dots, from 3 to 74.4 degrees behind the head, which shrink from 19 to 4.3
 * points as they pale. Intensity changes just the sparks, in number and in reach.
 */
function plan({ pick, scale }: Intensity, accent: string) {
  const trail = Array.from({ length: 22 }, (_, index): TrailDot => ({
    lag: 3 + index * 3.4,
    baseOpacity: 0.8 * (1 - index / 22),
    size: 19 - index * 0.7,
  }));
  const sparks = Array.from({ length: pick(18, 22, 28, 36, 46) }, (_, index): Spark => ({
    ang: Math.random() * 2 * Math.PI,
    dist: 60 + Math.random() * scale(90, 190),
    drift: 30 + Math.random() * 70,
    spin: (Math.random() - 0.5) * 120,
    fade: 0.6 + Math.random() * 0.4,
    size: 4 + Math.random() * 6,
    color: index % 3 === 0 ? '#FFFFFF' : index % 3 === 1 ? accent : '#FFE7A8',
  }));
  return { trail, sparks };
}

const styles = StyleSheet.create({
  head: { position: 'absolute', width: HEAD, height: HEAD, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute' },
});
