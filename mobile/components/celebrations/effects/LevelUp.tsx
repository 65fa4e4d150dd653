/*
 * Plays a streak celebration in the style of a pixel game, with two key moments: FULL, when the
 * bar is complete and the title starts, and CUP, when the trophy lands. The light, trophy, title
 * and bar follow the clock of useScene. The sparks don't: each one starts its own delayed
 * animations when it mounts, with delays chosen to fall just after those two moments.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { PixelTrophy } from '../art/PixelTrophy';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { decay, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const FULL = 800;
const CUP = 1450;
const [SECOND, HIGHLIGHT] = ['#5CE1FF', '#FFFFFF'];
const CELLS = 16;
const SCREEN = ['rgba(10, 8, 34, 0.996)', 'rgba(26, 16, 66, 0.996)', 'rgba(10, 8, 30, 0.996)'] as const;

/** An old game's reward: a bar fills, a cup drops, and everything moves in steps. */
export function LevelUp(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { centre } = useBoard();
  // Planned once, because the random values must survive later renders. Reduced motion yields an
  // empty list, so no spark is mounted.
  const [sparks] = useState(() => (reducedMotion ? [] : planSparks(info.accent)));
  const { clock, presence } = useScene(props, {
    endMs: 4200,
    stillMs: CUP + 700,
    beats: [
      [FULL, haptics.medium],
      [CUP, haptics.heavy],
    ],
  });
  const middle = centre.y - 40;
  return (
    <Scene presence={presence} colors={SCREEN}>
      <Light
        clock={clock}
        x={centre.x}
        y={middle - 80}
        size={600}
        color="#7A5CFF"
        strength={0.6}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.3 + 0.5 * span(ms, FULL, CUP) };
        }}
      />
      <Actor
        clock={clock}
        style={{ left: centre.x - 80, top: middle - 246 }}
        pose={(ms) => {
          'worklet';
          // It drops in eight steps, and hops once.
          const dropped = Math.floor(span(ms, FULL + 250, CUP) * 8) / 8;
          const hop = Math.floor(6 * decay(ms, CUP, 300)) * 3;
          // A step lasts 50 ms. The cup stays hidden until the first one, at 1100 ms, and then
          // appears 227.5 above its place.
          return { opacity: dropped > 0 ? 1 : 0, transform: [{ translateY: -260 * (1 - dropped) - hop }] };
        }}
      >
        <PixelTrophy size={160} />
      </Actor>
      <StreakTitle
        info={info}
        clock={clock}
        atMs={FULL}
        middle={middle}
        glow="#5A3CFF"
        captionTop={middle + 116}
      />
      <View style={[styles.bar, { left: centre.x - 146, top: middle + 70 }]}>
        {Array.from({ length: CELLS }, (_, index) => (
          <Actor
            key={index}
            clock={clock}
            style={[styles.cell, { backgroundColor: index % 4 === 3 ? HIGHLIGHT : info.accent }]}
            pose={(ms) => {
              'worklet';
              // A cell lights every 40 ms, the first near 200 ms and the last, index 15, at 799.6,
              // so the bar is complete when the FULL beat comes.
              return { opacity: span(ms, 160, FULL) * CELLS >= index + 0.99 ? 1 : 0.13 };
            }}
          />
        ))}
      </View>
      {sparks.map((spark) => (
        <View key={`${spark.delay} ${spark.dx}`} style={[styles.origin, { left: centre.x, top: middle }]}>
          <PixelSpark spark={spark} />
        </View>
      ))}
    </Scene>
  );
}

interface Spark {
  ox: number;
  oy: number;
  dx: number;
  dy: number;
  drop: number;
  size: number;
  color: string;
  delay: number;
  dur: number;
  hops: number;
}

/** A square that hops, as games moved them when every picture counted. */
function PixelSpark({ spark }: { spark: Spark }) {
  const { ox, oy, dx, dy, drop, size, color, delay, dur, hops } = spark;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const opacity = useSharedValue(0);
  useEffect(() => {
    // With false, Easing.steps rounds down: the square holds its place and jumps at the end of
    // each step. Six hops in 600 ms mean a jump every 100 ms.
    const to = (value: number, duration: number, steps: number) =>
      withTiming(value, { duration, easing: Easing.steps(steps, false) });
    x.set(withDelay(delay, to(dx, dur, hops)));
    // The two parts take 0.62 and 0.38 of dur, so the fall ends together with the sideways move.
    y.set(withDelay(delay, withSequence(to(dy, 0.62 * dur, hops), to(dy + drop, 0.38 * dur, 3))));
    // Shown within 30 ms, held, then faded in three steps. For dur 600 that is 30 + 300 + 270, as
    // long as the movement.
    opacity.set(
      withDelay(
        delay,
        withSequence(withTiming(1, { duration: 30 }), withDelay(0.5 * dur, to(0, 0.45 * dur, 3))),
      ),
    );
    // Stops the animations on unmount and before the effect runs again, so that old and new ones
    // don't drive the same values.
    return () => [x, y, opacity].forEach(cancelAnimation);
  }, [delay, drop, dur, dx, dy, hops, opacity, x, y]);
  const look = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateX: x.value }, { translateY: y.value }],
  }));
  return (
    <Animated.View
      style={[{ left: ox, top: oy, width: size, height: size, backgroundColor: color }, styles.spark, look]}
    />
  );
}

function planSparks(accent: string): Spark[] {
  const colors = [accent, accent, SECOND, HIGHLIGHT];
  const ring = Array.from({ length: 14 }, (_, index): Spark => {
    // Fourteen even slots of about 0.449 radians, each with a jitter of up to one slot, so the
    // ring looks irregular without clumping on one side.
    const direction = (2 * Math.PI * index) / 14 + Math.random() * 0.45;
    const reach = 66 + Math.random() * 84;
    return {
      ox: 0,
      oy: -30,
      dx: Math.cos(direction) * reach,
      dy: Math.sin(direction) * reach * 0.82,
      drop: 22 + Math.random() * 26,
      size: Math.round(5 + Math.random() * 4),
      color: colors[index % 4] ?? accent,
      delay: 810 + Math.random() * 90,
      dur: 560 + Math.random() * 200,
      hops: Math.round(6 + Math.random() * 3),
    };
  });
  // A second burst, six squares to each side, starting just below the bar. Its delays begin at
  // 1540, after CUP, and those of the ring at 810, after FULL. They are plain numbers, so they
  // must be moved by hand when either constant changes.
  const sides = Array.from({ length: 12 }, (_, index): Spark => {
    const side = index % 2 === 0 ? -1 : 1;
    const direction = -Math.PI / 2 + (Math.random() - 0.5) * 2.1;
    const reach = 62 + Math.random() * 92;
    return {
      ox: side * (58 + Math.random() * 46),
      oy: 104 + Math.random() * 34,
      dx: Math.cos(direction) * reach * side,
      dy: Math.sin(direction) * reach,
      drop: 26 + Math.random() * 30,
      size: Math.round(4 + Math.random() * 4),
      color: colors[Math.floor(Math.random() * 4)] ?? accent,
      delay: 1540 + Math.random() * 120,
      dur: 600 + Math.random() * 220,
      hops: Math.round(6 + Math.random() * 3),
    };
  });
  return [...ring, ...sides];
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    width: 292,
    height: 26,
    padding: 4,
    gap: 3,
    flexDirection: 'row',
    borderWidth: 3,
    borderColor: '#FFFFFF',
  },
  cell: { position: 'relative', flex: 1 },
  origin: { position: 'absolute' },
  spark: { position: 'absolute' },
});
