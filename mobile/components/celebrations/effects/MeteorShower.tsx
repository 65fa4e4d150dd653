/*
 * Draws a night sky in which small meteors fall throughout while one large meteor strikes the
 * ground and starts the rest: haptic beat, glow, rings, embers and title. The random plan is made
 * once, and the motion is then computed from the clock of useScene. LARGEST_LANDS ties it
 * together, since the large meteor's duration is derived from it and the effects of the impact are
 * timed by it. Drawing order matters too: the ridge comes after the meteors and embers and hides
 * what falls behind it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { Ridge } from '../art/Ridge';
import { Stars } from '../art/Stars';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { RisingRing } from '../kit/RisingRing';
import { discAt } from '../kit/discAt';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** The clock that all meteors share. */
const SHOWER_FROM = 200;
/**
 * A share s of the shower stands for SHOWER_FROM + s * SHOWER_MS on the scene clock, so 0.2 is 880
 * ms.
 */
const SHOWER_MS = 3400;
const LARGEST_LANDS = 1560;
const SKY = ['rgba(7, 9, 30, 0.996)', 'rgba(24, 20, 62, 0.996)', 'rgba(74, 34, 70, 0.996)'] as const;

/** Meteors fall behind the mountains. The largest brings the number. */
export function MeteorShower(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // The point of impact is 22 below the top of the ridge's box, so the ridge can cover the lower
  // part of the glow, rings and embers.
  const ground = { x: centre.x, y: height - 128 };
  const [{ meteors, embers }] = useState(() => plan(intensityOf(info), { width, ground }));
  const { clock, presence } = useScene(props, {
    endMs: 4700,
    stillMs: LARGEST_LANDS + 760,
    beats: [[LARGEST_LANDS, haptics.heavy]],
  });
  return (
    <Scene presence={presence} colors={SKY}>
      <Stars width={width} height={height * 0.7} count={70} />
      {meteors.map((meteor) => (
        <Meteor key={meteor.delay} clock={clock} spec={meteor} accent={info.accent} />
      ))}
      <Light
        clock={clock}
        x={ground.x}
        y={ground.y}
        size={600}
        color="#FF8A3C"
        strength={0.7}
        pose={(ms) => {
          'worklet';
          return { opacity: along(ms - LARGEST_LANDS, [0, 70, 900, 2400], [0, 1, 0.5, 0.25]) };
        }}
      />
      {[0, 170, 340].map((delay, index) => (
        <CraterRing
          key={delay}
          clock={clock}
          atMs={LARGEST_LANDS + delay}
          maxR={250 - index * 50}
          color={index === 1 ? '#FFFFFF' : info.accent}
          centre={ground}
        />
      ))}
      <ParticleField
        specs={embers}
        values={[clock]}
        frame={(numbers, ember) => {
          'worklet';
          return emberFrame([span(numbers[0] ?? 0, LARGEST_LANDS, LARGEST_LANDS + 1500)], ember);
        }}
        base={({ size, color }) => discAt(ground.x, ground.y, size, color)}
      />
      <View style={[styles.ground, { top: height - 150 }]}>
        <Ridge width={width} colors={['#241A3E', '#0C0916']} />
      </View>
      <StreakTitle
        info={info}
        clock={clock}
        atMs={LARGEST_LANDS + 60}
        middle={centre.y - 70}
        glow="#FF7A3C"
      />
    </Scene>
  );
}

interface MeteorSpec {
  x0: number;
  y0: number;
  len: number;
  size: number;
  /** Shares of the shower's clock. */
  delay: number;
  dur: number;
  fadeStart: number;
  peak: number;
  dx: number;
  dy: number;
  angle: number;
}

interface MeteorProps {
  clock: SharedValue<number>;
  spec: MeteorSpec;
  /**
   * Must be a six-digit hex colour, since two digits of alpha are appended to make the end of the
   * tail transparent.
   */
  accent: string;
}

function Meteor({ clock, spec, accent }: MeteorProps) {
  const { x0, y0, len, size, delay, dur, fadeStart, peak, dx, dy, angle } = spec;
  return (
    <Actor
      clock={clock}
      style={{ left: x0 - len / 2, top: y0 - size / 2 }}
      pose={(ms) => {
        'worklet';
        // Turns the clock into a share of the shower, then into this meteor's own 0 to 1. With
        // delay 0.2 and dur 0.2 it runs from 880 to 1560 ms.
        const t = span((ms - SHOWER_FROM) / SHOWER_MS, delay, delay + dur);
        // Rotation comes last in the list, so the shifts stay in screen axes and the streak turns
        // about its own centre. That points its white right end in the direction of travel.
        return {
          opacity: along(t, [0, 0.08, fadeStart, 1], [0, peak, 0.85 * peak, 0]),
          transform: [{ translateX: dx * t }, { translateY: dy * t }, { rotate: `${angle}deg` }],
        };
      }}
    >
      <LinearGradient
        colors={[`${accent}00`, accent, '#FFFFFF']}
        locations={[0, 0.72, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={{ width: len, height: size, borderRadius: size / 2 }}
      />
    </Actor>
  );
}

interface CraterRingProps {
  clock: SharedValue<number>;
  atMs: number;
  maxR: number;
  color: string;
  centre: { x: number; y: number };
}

const CraterRing = ({ clock, atMs, maxR, ...look }: CraterRingProps) => (
  <RisingRing
    {...look}
    clock={clock}
    reach={maxR}
    tilt={0.3}
    pose={(ms) => {
      'worklet';
      // Over 1100 ms the radius grows from 12 to maxR while the stroke thins from 7.5 to 1.9. The
      // last of the three rings starts 340 ms after the impact and ends at 3000.
      const p = span(ms, atMs, atMs + 1100);
      return {
        r: 12 + (maxR - 12) * easeOut(p),
        strokeWidth: 7 * (1 - 0.8 * p) + 0.5,
        opacity: along(p, [0, 0.04, 0.7, 1], [0, 0.9, 0.45, 0]),
      };
    }}
  />
);

interface EmberSpec {
  delay: number;
  ang: number;
  dist: number;
  droop: number;
  size: number;
  color: string;
}

function emberFrame([p = 0]: readonly number[], { delay, ang, dist, droop }: EmberSpec): ViewStyle {
  'worklet';
  // Each ember waits for its delay, at most 0.08 of the burst, and still finishes together with
  // the others.
  const t = Math.max(0, (p - delay) / (1 - delay));
  const e = easeOut(t);
  return {
    opacity: along(t, [0, 0.05, 0.7, 1], [0, 1, 0.85, 0]),
    transform: [
      { translateX: Math.cos(ang) * dist * e },
      { translateY: 0.6 * Math.sin(ang) * dist * e + droop * t * t },
    ],
  };
}

interface Place {
  width: number;
  ground: { x: number; y: number };
}

const DEGREES = 180 / Math.PI;

function plan({ pick }: Intensity, { width, ground }: Place) {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  // Path and angle come from the same two points, so a streak can't point away from its course.
  const fall = (from: readonly [number, number], to: readonly [number, number]) => ({
    x0: from[0],
    y0: from[1],
    dx: to[0] - from[0],
    dy: to[1] - from[1],
    angle: Math.atan2(to[1] - from[1], to[0] - from[0]) * DEGREES,
  });
  const count = pick(12, 15, 20, 26, 34);
  const small = Array.from({ length: count }, (_, index): MeteorSpec => {
    const x = between(0.25, 1.35) * width;
    // Scales both directions alike, so the small meteors fly parallel, at about 127 degrees, and
    // differ in how far they go. They fall to the left, which is why some start beyond the right
    // edge.
    const far = between(0.5, 0.9);
    return {
      ...fall([x, -60], [x - 420 * far, -60 + 560 * far]),
      len: between(70, 150),
      size: between(2, 4.5),
      // Some before the largest, most after it.
      delay: 0.02 + (index / count) * 0.72 + Math.random() * 0.02,
      dur: between(0.16, 0.26),
      fadeStart: 0.7,
      peak: between(0.55, 1),
    };
  });
  const delay = 0.2;
  // dur is what remains until LARGEST_LANDS: (1560 - 200) / 3400 is 0.4, and less the delay of 0.2
  // that leaves 0.2. The delay must stay below 0.4, or no time is left for the fall.
  const largest: MeteorSpec = {
    ...fall([ground.x + 330, ground.y - 760], [ground.x, ground.y]),
    len: 240,
    size: 13,
    delay,
    dur: (LARGEST_LANDS - SHOWER_FROM) / SHOWER_MS - delay,
    fadeStart: 0.98,
    peak: 1,
  };
  // The negative angles, about 7 to 173 degrees above the horizon, send the embers upwards, and
  // droop then pulls them down.
  const embers = Array.from({ length: pick(14, 18, 24, 30, 36) }, (_, index): EmberSpec => ({
    delay: Math.random() * 0.08,
    ang: -Math.PI * between(0.04, 0.96),
    dist: between(110, 330),
    droop: between(60, 170),
    size: between(3, 8),
    color: ['#FFD36B', '#FF8A3C', '#FFFFFF'][index % 3] ?? '#FFD36B',
  }));
  return { meteors: [...small, largest], embers };
}

const styles = StyleSheet.create({ ground: { position: 'absolute', left: 0 } });
