/*
 * Draws a flame as a star sign: stars light up one after another, lines join them, and a glow and
 * the title come as the outline closes. Two point lists are the source for both the lines and the
 * stars, and the timing follows from the number of outline points. Behind them three groups of
 * small stars twinkle in loops of their own, apart from the scene's clock, which just fades them
 * in. Under reduced motion these loops are not started.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { DrawnPath } from '../kit/DrawnPath';
import { Glow } from '../kit/Glow';
import { overshoot, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** A flame of stars, in a box of 240 by 290: its outline, and then its heart. */
const OUTLINE = [
  [128, 6],
  [148, 52],
  [186, 98],
  [212, 156],
  [204, 216],
  [164, 264],
  [118, 280],
  [70, 262],
  [32, 214],
  [28, 152],
  [58, 104],
  [78, 128],
  [96, 82],
  [128, 6],
] as const;
/**
 * Closed like the outline by repeating its first point. That foot lies two points from an outline
 * star, so it gets no star of its own below.
 */
const HEART = [
  [120, 280],
  [82, 234],
  [104, 186],
  [124, 150],
  [156, 198],
  [158, 240],
  [120, 280],
] as const;
const DRAWN_FROM = 420;
const STEP_MS = 105;
/**
 * With 14 points this is 420 + 14 * 105 = 1890 ms. The haptic, the glow, the heart and the title
 * are all set relative to it, so a further point in the outline moves them together.
 */
const COMPLETE = DRAWN_FROM + OUTLINE.length * STEP_MS;
const SKY = ['rgba(4, 6, 24, 0.996)', 'rgba(12, 14, 48, 0.996)', 'rgba(24, 16, 52, 0.996)'] as const;

/** Stars join into a flame that was always there. */
export function Constellation(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { width, height, centre } = useBoard();
  // Random, therefore planned once. The groups get smaller as their stars get larger: 26, 22 and
  // 14.
  const [groups] = useState(() => [planDots(26, 1.6), planDots(22, 2.2), planDots(14, 3)]);
  const { clock, presence } = useScene(props, {
    endMs: 4800,
    stillMs: COMPLETE + 620,
    beats: [[COMPLETE, haptics.medium]],
  });
  const fadeIn = useDerivedValue(() => span(clock.value, 0, 600));
  const left = centre.x - 120;
  // The figure is 290 high, so it ends 40 points above the centre, and the title's middle lies 40
  // below it.
  const top = centre.y - 330;
  return (
    <Scene presence={presence} colors={SKY}>
      {groups.map((dots, index) => (
        <AmbientGroup
          key={index}
          dots={dots}
          fadeIn={fadeIn}
          pulseMs={900 + index * 340}
          delayMs={index * 420}
          animate={!reducedMotion}
          w={width}
          h={height}
        />
      ))}
      <Light
        clock={clock}
        x={centre.x}
        y={top + 160}
        size={520}
        color={info.accent}
        strength={0.42}
        pose={(ms) => {
          'worklet';
          // Begins 200 ms before the outline closes, so the glow is already growing at the haptic
          // beat.
          return { opacity: span(ms, COMPLETE - 200, COMPLETE + 300) };
        }}
      />
      <View style={[styles.figure, { left, top }]}>
        <Svg width={240} height={290}>
          {[OUTLINE, HEART].map((points, part) => (
            <DrawnPath
              key={part}
              clock={clock}
              drawn={(ms) => {
                'worklet';
                // The heart starts at 1390 ms, before the outline is complete, and ends 120 ms
                // after it. The two drawings overlap and read as one movement.
                return part === 0 ? span(ms, DRAWN_FROM, COMPLETE) : span(ms, COMPLETE - 500, COMPLETE + 120);
              }}
              d={`M${points.map((point) => point.join(' ')).join('L')}`}
              length={part === 0 ? 860 : 400}
              stroke={part === 0 ? '#DCE4FF' : info.accent}
              strokeWidth={1.6}
              opacity={0.75}
            />
          ))}
        </Svg>
      </View>
      {[...OUTLINE.slice(0, -1), ...HEART.slice(1, -1)].map(([x, y], index) => (
        <Actor
          key={`${x} ${y}`}
          clock={clock}
          style={{ left: left + x - 13, top: top + y - 13 }}
          pose={(ms) => {
            'worklet';
            // The list holds 13 outline stars and then 5 of the heart, as the repeated points are
            // sliced off; left in, the outline's would also give two equal keys. Outline stars
            // light up 105 ms apart from 420. The first heart star has index 13, one less than the
            // outline's length, and so comes at 1890 - 400 - 90 = 1400 ms, the last at 1760.
            const at =
              index < OUTLINE.length - 1
                ? DRAWN_FROM + index * STEP_MS
                : COMPLETE - 400 + (index - OUTLINE.length) * 90;
            // The star is fully visible after 90 ms, but its size takes 320 to settle, so the
            // overshoot can be seen.
            return {
              opacity: span(ms, at, at + 90),
              transform: [{ scale: overshoot(span(ms, at, at + 320)) }],
            };
          }}
        >
          <Glow size={26} color="#FFFFFF" opacity={1} />
        </Actor>
      ))}
      <StreakTitle info={info} clock={clock} atMs={COMPLETE - 120} middle={centre.y + 40} glow="#2A2C78" />
    </Scene>
  );
}

interface Dot {
  x: number;
  y: number;
  s: number;
  o: number;
}

/**
 * Places are shares of the screen from 0 to 1 and are multiplied by its size when drawn, so the
 * stars spread anew if that changes. Sizes run from 0.6 of the largest up to it: 1.8 to 3 points
 * for the last group.
 */
const planDots = (length: number, largest: number): Dot[] =>
  Array.from({ length }, () => ({
    x: Math.random(),
    y: Math.random(),
    s: largest * (0.6 + 0.4 * Math.random()),
    o: 0.35 + 0.6 * Math.random(),
  }));

interface AmbientGroupProps {
  dots: readonly Dot[];
  fadeIn: SharedValue<number>;
  pulseMs: number;
  delayMs: number;
  animate: boolean;
  w: number;
  h: number;
}

/** Stars that twinkle together, out of step with the others. */
function AmbientGroup({ dots, fadeIn, pulseMs, delayMs, animate, w, h }: AmbientGroupProps) {
  // Starts at full strength, which is also where it stays when the group is not animated.
  const pulse = useSharedValue(1);
  useEffect(() => {
    if (!animate) return undefined;
    const to = (value: number) => withTiming(value, { duration: pulseMs, easing: Easing.inOut(Easing.sin) });
    // The delay stands outside the repeat and so applies once, to set the groups out of step. Each
    // round ends at 1, where the next begins, so the loop has no jump. A round takes twice
    // pulseMs: 1800, 2480 and 3160 ms for the three groups.
    pulse.set(withDelay(delayMs, withRepeat(withSequence(to(0.45), to(1)), -1)));
    // The repeat has no end of its own, so it must be cancelled on unmount and before new timings
    // start.
    return () => cancelAnimation(pulse);
  }, [animate, delayMs, pulse, pulseMs]);
  // One animated style moves the whole group, while each star's own opacity stays static inside
  // it.
  const look = useAnimatedStyle(() => ({ opacity: fadeIn.value * pulse.value }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, look]}>
      {dots.map(({ x, y, s, o }) => (
        <View
          key={x}
          style={[
            styles.dot,
            { left: x * w, top: y * h, width: s, height: s, borderRadius: s / 2, opacity: o },
          ]}
        />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  figure: { position: 'absolute' },
  dot: { position: 'absolute', backgroundColor: '#FFFFFF' },
});
