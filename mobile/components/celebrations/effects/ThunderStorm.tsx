/*
 * Shows a storm in which three strikes light the sky and the last one hits the streak number.
 * STRIKES is the shared timetable: the haptic beats, the veil over the sky, the lit clouds and the
 * bolts all read it, so they flash together. The shapes of bolts and rain are rolled once by plan,
 * in board pixels, and posed from the clock afterwards. Bolts are drawn before the clouds and the
 * ground, so that their upper ends are hidden behind the clouds.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import Svg, { Polyline } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { Ridge } from '../art/Ridge';
import { StormClouds } from '../art/StormClouds';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** More than 450 ms apart: with each of them the whole sky is lit, which may happen three times a second at most. */
const STRIKES = [420, 960, 1500];
/**
 * Must equal the last entry of STRIKES. The heavy beat and the long-standing bolt are found by
 * comparing with it, and the title and the accent light are timed from it.
 */
const LAST = 1500;
const SKY = ['rgba(14, 16, 36, 0.996)', 'rgba(20, 24, 50, 0.996)', 'rgba(8, 9, 20, 0.996)'] as const;

/** Lightning out of a heavy sky, until it strikes the number. */
export function ThunderStorm(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Rolled once, at the board size of the first render. The points are absolute positions on that
  // board, which is why plan needs width, height and centre.
  const [{ bolts, rain }] = useState(() => plan(intensityOf(info), { width, height, centre }));
  // At stillMs the last bolt is 660 ms old and has not reached the end of its hold at 760, so it
  // is still in view at that moment.
  const { clock, presence } = useScene(props, {
    endMs: 4500,
    stillMs: LAST + 660,
    beats: STRIKES.map((ms) => [ms, ms === LAST ? haptics.heavy : haptics.medium]),
  });
  // Wider than the board by 60, 30 on each side, which covers the sideways drift of 16. The floor
  // of 480 keeps the clouds from shrinking on narrow screens: a width of 390 gives 540.
  const cloud = Math.max(width, 480) + 60;
  return (
    <Scene presence={presence} colors={SKY}>
      <Actor
        clock={clock}
        style={[StyleSheet.absoluteFill, styles.light]}
        pose={(ms) => {
          'worklet';
          // Takes the strongest flash and not the sum, so the tail of one strike does not add to
          // the next and the veil keeps to a fifth of a single flash.
          return { opacity: 0.2 * STRIKES.reduce((sum, at) => Math.max(sum, decay(ms, at, 480)), 0) };
        }}
      />
      <Light
        clock={clock}
        x={centre.x}
        y={centre.y + 10}
        size={520}
        color={info.accent}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          // Comes on within 60 ms of the last strike and then stays, as a glow behind the number.
          return { opacity: 0.75 * span(ms, LAST, LAST + 60) };
        }}
      />
      {bolts.map((bolt, index) => (
        <Bolt
          key={bolt.main}
          clock={clock}
          atMs={STRIKES[index % STRIKES.length] ?? LAST}
          spec={bolt}
          accent={info.accent}
          size={[width, height]}
        />
      ))}
      <ParticleField
        specs={rain}
        values={[clock]}
        frame={(numbers, streak) => {
          'worklet';
          // The frame function sees nothing but its arguments, so the board height travels beside
          // the clock as a second number.
          return rainFrame([numbers[0] ?? 0, height], streak);
        }}
        base={({ x, length }) => ({
          left: x,
          top: 0,
          width: 2,
          height: length,
          borderRadius: 1,
          backgroundColor: '#9FB6E8',
        })}
      />
      {CLOUDS.map(({ colors, isLit }) => (
        <Actor
          key={colors[0]}
          clock={clock}
          style={{ left: centre.x - cloud / 2, top: -52 }}
          pose={(ms) => {
            'worklet';
            // The same clouds are drawn twice, dark ones at full opacity and bright ones on top
            // that show during a flash. Both copies share drift and fall, which keeps their
            // outlines together.
            const flash = STRIKES.reduce((most, at) => Math.max(most, decay(ms, at, 480)), 0);
            const drift = 16 * Math.sin(ms / 1500);
            // The clouds sink in from 70 above and are in place at 420, the moment of the first
            // strike.
            const fall = -70 * (1 - span(ms, 0, 420));
            return {
              opacity: isLit ? 0.85 * flash : 1,
              transform: [{ translateX: drift }, { translateY: fall }],
            };
          }}
        >
          <StormClouds width={cloud} colors={colors} />
        </Actor>
      ))}
      <View style={[styles.ground, { top: height - 120 }]}>
        <Ridge width={width} colors={['#0D1022', '#05060E']} />
      </View>
      <StreakTitle info={info} clock={clock} atMs={LAST - 40} middle={centre.y + 24} glow={info.accent} />
    </Scene>
  );
}

/** As they are, and as a flash shows them. */
const CLOUDS = [
  { colors: ['#3A4168', '#10132A'], isLit: false },
  { colors: ['#A9B2F0', '#3B417E'], isLit: true },
] as const;

interface BoltSpec {
  /**
   * Ready-made text for the points of a Polyline. The main path also serves as the React key of
   * its bolt, and each fork's path as the key of its line.
   */
  main: string;
  forks: readonly string[];
  glowWidth: number;
  coreWidth: number;
}

interface BoltProps {
  clock: SharedValue<number>;
  atMs: number;
  spec: BoltSpec;
  accent: string;
  /**
   * The whole board, because the points are board positions and not relative to the bolt.
   */
  size: readonly [number, number];
}

/** Thin enough to flicker. */
function Bolt({ clock, atMs, spec, accent, size: [width, height] }: BoltProps) {
  const { main, forks, glowWidth, coreWidth } = spec;
  // Without fill none, SVG would fill the area between the bends with black.
  const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Actor
      clock={clock}
      pose={(ms) => {
        'worklet';
        // The last one stands for a moment between the sky and the number.
        const [holds, ends] = atMs === LAST ? [760, 1500] : [210, 520];
        // The dip to 0.5 at 110 ms is the flicker. An ordinary bolt is gone after 520 ms, so the
        // first ends at 420 + 520 = 940, just before the strike at 960; the last one lingers until
        // 3000. Both holds and ends must stay above 160, as the stops have to rise.
        return { opacity: along(ms - atMs, [0, 30, 110, 160, holds, ends], [0, 1, 0.5, 1, 0.9, 0]) };
      }}
    >
      <Svg width={width} height={height}>
        <Polyline points={main} stroke={accent} strokeWidth={glowWidth} opacity={0.45} {...line} />
        {forks.map((fork) => (
          <Polyline
            key={fork}
            points={fork}
            stroke="#FFFFFF"
            strokeWidth={Math.max(1.5, 0.55 * coreWidth)}
            opacity={0.85}
            {...line}
          />
        ))}
        <Polyline points={main} stroke="#FFFFFF" strokeWidth={coreWidth} {...line} />
      </Svg>
    </Actor>
  );
}

interface RainSpec {
  x: number;
  length: number;
  /**
   * A share of one fall, which spreads the streaks over the height instead of letting them drop as
   * one row.
   */
  phase: number;
  opacity: number;
  drift: number;
}

function rainFrame([ms = 0, screenH = 0]: readonly number[], streak: RainSpec): ViewStyle {
  'worklet';
  // The place within a fall of 780 ms, starting over at 1. At 1170 ms a phase of 0.7 gives 1.5 +
  // 0.7 = 2.2, so 0.2.
  const c = (ms / 780 + streak.phase) % 1;
  // A streak runs from just above the board to just below it and is transparent at both ends,
  // which hides the jump back to the top. The tilt of 14 degrees matches the drift of a quarter of
  // the height, as the tangent of 14 degrees is about 0.25; change one and the rain slides
  // sideways to its own direction.
  return {
    opacity: span(ms, 100, 600) * streak.opacity * along(c, [0, 0.06, 0.86, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: streak.drift * c },
      { translateY: -streak.length + c * (screenH + 2 * streak.length) },
      { rotate: '14deg' },
    ],
  };
}

type Point = readonly [x: number, y: number];

const toText = (points: readonly Point[]) =>
  points.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ');
const between = (low: number, high: number) => low + Math.random() * (high - low);

function mainPath([fromX, fromY]: Point, [toX, toY]: Point): Point[] {
  const steps = 11;
  return Array.from({ length: steps + 1 }, (_, index) => {
    const share = index / steps;
    // It ends where it is meant to.
    const stray = index === 0 || index === steps ? 0 : between(-22, 22);
    // Sideways the two ends are exact, while the height strays by up to 6 at every point.
    return [fromX + (toX - fromX) * share + stray, fromY + (toY - fromY) * share + between(-6, 6)];
  });
}

/** A branch that leaves the main bolt about half-way down. */
function forkPath(main: readonly Point[], direction: 1 | -1, length: number, jitter: number): string {
  const { length: count } = main;
  // With the 12 points of a main path this lands on index 5, 6 or 7. The bounds keep a shorter
  // path from branching at either of its ends.
  const branch = Math.min(count - 2, Math.max(1, Math.floor(count * between(0.45, 0.65))));
  let [x, y] = main[branch] ?? [0, 0];
  const points: Point[] = [[x, y]];
  for (let step = 0; step < 3; step += 1) {
    // The jitter moves a step by at most half its value. For a length of 90 and a jitter of 26 the
    // smallest step is 21 - 13 = 8, so a fork keeps going outward.
    x += direction * (length / 3) * between(0.7, 1.3) + between(-0.5, 0.5) * jitter;
    y += (length / 3) * between(0.7, 1.2);
    points.push([x, y]);
  }
  return toText(points);
}

interface Place {
  width: number;
  height: number;
  centre: { x: number; y: number };
}

function plan({ pick, scale }: Intensity, { width, height, centre }: Place) {
  // Capped, so that bolts stay near the number on wide screens. An x of -0.3 is 117 left of the
  // centre at a width of 390, and 168 at any width from 560 up.
  const reach = Math.min(width, 560);
  const target = (x: number, y: number): Point => [centre.x + x * reach, y];
  // The order matters: a bolt takes its strike by index modulo 3. The third way, which ends just
  // above the number, therefore falls on the last strike, and the first three must be kept for
  // every strike to have a bolt.
  const ways = [
    [target(-0.3, 90), target(-0.36, height * 0.8)],
    [target(0.28, 80), target(0.36, height * 0.72)],
    [target(0.05, 80), target(0, centre.y - 26)],
    // Longer streaks are struck from more sides at once.
    [target(-0.12, 90), target(-0.22, height * 0.86)],
    [target(0.4, 80), target(0.2, height * 0.84)],
    [target(-0.42, 90), target(-0.06, centre.y - 20)],
    [target(0.46, 90), target(0.06, centre.y - 20)],
  ] as const;
  const bolts = ways.slice(0, pick(3, 3, 3, 5, 7)).map(([from, to]): BoltSpec => {
    const main = mainPath(from, to);
    return {
      main: toText(main),
      forks: [forkPath(main, -1, 110, 26), forkPath(main, 1, 90, 26)],
      glowWidth: scale(11, 18),
      coreWidth: scale(3, 5.5),
    };
  });
  // Streaks drift to the left as they fall, so they also start up to 120 beyond the right edge to
  // fill that side.
  const rain = Array.from({ length: pick(26, 30, 38, 46, 54) }, (): RainSpec => ({
    x: between(0, width + 120),
    length: between(26, 64),
    phase: Math.random(),
    opacity: between(0.16, 0.5),
    drift: -height * 0.25,
  }));
  return { bolts, rain };
}

const styles = StyleSheet.create({
  light: { backgroundColor: '#8F9BFF' },
  ground: { position: 'absolute', left: 0 },
});
