/*
 * Shows the streak number inside a dashed ring while dots fly in from outside and settle on it.
 * planOrbit sets out the dots and one timeline, and from that timeline come the haptic, the light,
 * the pulse of the number and the final fade. Two derived values, driver and fade, are shared by
 * the dots, and each OrbitDot cuts its own flight out of the driver by its delay and duration.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { Stars } from '../art/Stars';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { withAlpha } from '../kit/colours';
import { DayStreakLabel } from '../kit/DayStreakLabel';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { decay, overshoot, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { type OrbitingDay, planOrbit } from './orbitPlan';

/**
 * The radius on which the dots come to rest. The drawing around it has 1 to spare on each side,
 * since half of the 1.5 stroke lies outside the radius.
 */
const RING = 142;
/**
 * Half the width of a dot's halo, and so also the offset that centres the dot on its point.
 */
const CORE = 15;

/** A dot for each day flies in and takes its place around the number. Today's comes last. */
export function OrbitCounter(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Planned on the first render and then kept, so a later change of the board's size does not move
  // dots that are under way. The longer side is passed, whichever way the board is turned.
  const [{ dots, timeline }] = useState(() => planOrbit(info.streakDays, Math.max(width, height)));
  const { launch, total, finalLand, outro, done } = timeline;
  const { clock, presence } = useScene(props, {
    endMs: done,
    stillMs: finalLand + 500,
    beats: [[finalLand, haptics.medium]],
  });
  // Runs from 0 to 1 over the whole flight. Dots multiply it by total again, so their delays count
  // from launch and not from the start of the clock.
  const driver = useDerivedValue(() => span(clock.value, launch, launch + total));
  // Takes the dots out between outro and done, the same done at which the scene ends.
  const fade = useDerivedValue(() => 1 - span(clock.value, outro, done));
  // Ring, dots, light, number and caption are all placed from this height; moving one of them
  // alone would break the circle.
  const middle = centre.y - 50;
  // The 236 keeps the number inside the ring, whose inner width is about 284.
  const layout = heroNumberLayout(info.streakDays, 236);
  return (
    <Scene presence={presence}>
      <Stars width={width} height={height} count={60} />
      <Light
        clock={clock}
        x={centre.x}
        y={middle}
        size={480}
        color={info.accent}
        strength={0.42}
        pose={(ms) => {
          'worklet';
          // The weights add up to 1. The middle one is complete at finalLand, just where the
          // decaying flash of the last dot is set.
          return { opacity: 0.3 + 0.4 * span(ms, 300, finalLand) + 0.3 * decay(ms, finalLand, 800) };
        }}
      />
      <View style={[styles.ring, { left: centre.x - RING - 1, top: middle - RING - 1 }]}>
        <Svg width={2 * RING + 2} height={2 * RING + 2}>
          <Circle
            cx={RING + 1}
            cy={RING + 1}
            r={RING}
            fill="none"
            stroke={withAlpha(info.accent, 0.3)}
            strokeWidth={1.5}
            strokeDasharray={[2, 7]}
          />
        </Svg>
      </View>
      <View style={[styles.centre, { left: centre.x, top: middle }]}>
        {dots.map((cfg) => (
          <OrbitDot
            key={cfg.key}
            cfg={cfg}
            driver={driver}
            fade={fade}
            totalMs={total}
            accent={info.accent}
          />
        ))}
      </View>
      <Actor
        clock={clock}
        style={[styles.number, { top: middle - layout.lineHeight / 2 - 12 }]}
        pose={(ms) => {
          'worklet';
          // Two scales are multiplied: the number's own entrance, done by 480 ms, and a pulse of
          // up to 14 percent tied to the last landing.
          return {
            opacity: span(ms, 80, 300),
            transform: [
              { scale: (0.7 + 0.3 * overshoot(span(ms, 80, 480))) * (1 + 0.14 * decay(ms, finalLand, 420)) },
            ],
          };
        }}
      >
        <HeroNumber layout={layout} shadowColor={info.accent} />
        <DayStreakLabel color={info.accent} />
      </Actor>
      <Caption info={info} clock={clock} atMs={Math.min(900, finalLand - 300)} top={middle + RING + 56} />
    </Scene>
  );
}

interface OrbitDotProps {
  cfg: OrbitingDay;
  driver: SharedValue<number>;
  fade: SharedValue<number>;
  /**
   * Must be the same total that the driver was spanned over, or the delays and durations of the
   * dots would be stretched.
   */
  totalMs: number;
  accent: string;
}

function OrbitDot({ cfg, driver, fade, totalMs, accent }: OrbitDotProps) {
  const { slot, sweep, r0, delay, dur, size } = cfg;
  const look = useAnimatedStyle(() => {
    const t = span(driver.value * totalMs, delay, delay + dur);
    const e = overshoot(t);
    // At e = 0 the dot stands a full sweep behind its slot and at r0; at e = 1 it is on its slot
    // and on the ring. With r0 at 400 and e at 1.1 the distance is 116, so an overshoot dips
    // inside the ring before it settles.
    const angle = slot - sweep * (1 - e);
    const distance = RING + (r0 - RING) * (1 - e);
    // A dot is fully visible after a seventh of its flight. The scale takes e only up to 1, so the
    // overshoot moves the dot but does not swell it. Scale stands after the translations, which
    // keeps it from stretching the distance.
    return {
      opacity: Math.min(1, 7 * t) * fade.value,
      transform: [
        { translateX: Math.cos(angle) * distance },
        { translateY: Math.sin(angle) * distance },
        { scale: size * (0.55 + 0.45 * Math.min(e, 1)) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.dot, { backgroundColor: withAlpha(accent, 0.38) }, look]}>
      <View style={styles.core} />
    </Animated.View>
  );
}

/**
 * The centre view has no size of its own, as its children are absolute. Its origin is the middle
 * of the ring, and the dot's offset of -CORE puts the halo's middle there before it is moved.
 */
const styles = StyleSheet.create({
  ring: { position: 'absolute' },
  centre: { position: 'absolute' },
  number: { left: 0, right: 0, alignItems: 'center' },
  dot: {
    position: 'absolute',
    left: -CORE,
    top: -CORE,
    width: 2 * CORE,
    height: 2 * CORE,
    borderRadius: CORE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  core: { width: CORE - 1, height: CORE - 1, borderRadius: CORE / 2, backgroundColor: '#FFF7DC' },
});
