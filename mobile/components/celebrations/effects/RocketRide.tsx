/*
 * Plays a rocket's climb to a moon and brings in the digits of the streak as it gets there. One
 * clock from useScene drives the rocket, smoke, particles and digits: each pose or frame worklet
 * turns the time into opacity and transforms. LIFT_OFF and ARRIVES split the timeline into
 * entrance, flight and burst, and the haptics, exhaust and caption are timed from them too. The
 * flight path is a quadratic curve set by p0, p1 and p2, which the rocket and its smoke share. The
 * random traits come from plan, once per mount.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { Flame } from '../art/Flame';
import { Moon, Rocket } from '../art/Rocket';
import { Stars } from '../art/Stars';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, easeInOut, easeOut, easeOutQuad, overshoot, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { discAt } from '../kit/discAt';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * Clock milliseconds. The entrance takes 380 ms and the squash begins 240 ms before lift-off, so a
 * much smaller value would run both into the climb.
 */
const LIFT_OFF = 500;
const FLIGHT_MS = 1500;
const ARRIVES = LIFT_OFF + FLIGHT_MS;
const SPACE = ['rgba(5, 8, 30, 0.996)', 'rgba(20, 22, 64, 0.996)', 'rgba(40, 26, 62, 0.996)'] as const;

/** A rocket climbs to the moon and throws the number's digits into their places. */
export function RocketRide(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { width, height, centre } = useBoard();
  // The lazy initialiser runs plan once. Called straight from the render body, it would draw new
  // random numbers on each render and the particles would jump in mid-air.
  const [{ puffs, sparks, flecks }] = useState(() => plan(intensityOf(info)));
  const { clock, presence } = useScene(props, {
    endMs: 4800,
    stillMs: ARRIVES + 700,
    beats: [
      [LIFT_OFF, haptics.medium],
      [ARRIVES - 500, haptics.light],
      [ARRIVES, haptics.heavy],
    ],
  });
  // The tail starts at p0 and stops at p2. p1 is only a control point: lying 6 points to the right
  // of p0, it keeps the first stretch nearly upright before the path bends right.
  const p0 = { x: centre.x - 90, y: height - 30 };
  const p1 = { x: centre.x - 84, y: centre.y - 10 };
  // Tied to the moon's place. The final heading is about 30 degrees, so the nose of the 190-point
  // rocket ends near +87, -307 from the centre, while the middle of the moon is at +126, -308.
  // Move one and the other has to follow.
  const p2 = { x: centre.x - 8, y: centre.y - 142 };
  const layout = heroNumberLayout(info.streakDays, 390);
  const boxW = layout.fontSize * 0.66;
  const digits = String(info.streakDays).split('');
  return (
    <Scene presence={presence} colors={SPACE}>
      <Stars width={width} height={height} count={90} />
      <View style={[styles.moon, { left: centre.x + 62, top: centre.y - 372 }]}>
        <Moon size={128} />
      </View>
      {puffs.map((puff) => (
        <SmokePuff key={puff.u} clock={clock} cfg={puff} at={pointOn(p0, p1, p2, puff.u)} />
      ))}
      <Actor
        clock={clock}
        style={[styles.rocket, { left: -55, top: -190 }]}
        pose={(ms) => {
          'worklet';
          // The box sits at -55, -190, so its bottom middle is on 0, 0 and the translations put
          // the tail on the path. They stand before rotate and scale, so travel follows the
          // screen's axes while the squash follows the rocket's own.
          const u = easeInOut(span(ms, LIFT_OFF, ARRIVES));
          const entrance = easeOut(span(ms, 0, 380));
          // Same formula as in pointOn, which isn't marked as a worklet and so can't be called
          // from this pose. Change both together, or the smoke leaves the path.
          const curve = (a: number, b: number, c: number) =>
            (1 - u) ** 2 * a + 2 * (1 - u) * u * b + u * u * c;
          const dx = 2 * (1 - u) * (p1.x - p0.x) + 2 * u * (p2.x - p1.x);
          const dy = 2 * (1 - u) * (p1.y - p0.y) + 2 * u * (p2.y - p1.y);
          // dx and dy are the curve's derivative, the direction of travel. With y growing
          // downwards, atan2(dx, -dy) is the angle clockwise from straight up. The factor keeps
          // the rocket upright at u 0 and lets it follow the path fully from u 1/6.
          const heading = Math.atan2(dx, -dy) * Math.min(6 * u, 1);
          const shake = ms < LIFT_OFF + 300 ? 1.6 * Math.sin(ms / 11) : 0;
          const hover = 4 * Math.sin(ms / 300) * span(ms, ARRIVES, ARRIVES + 300);
          // Deepest halfway through its window, at 460 ms: scaleY is 0.88 and scaleX 1 + 0.7 *
          // 0.12 = 1.084, so the rocket widens as it shortens.
          const squash = 1 - 0.12 * Math.sin(Math.PI * span(ms, LIFT_OFF - 240, LIFT_OFF + 160));
          return {
            opacity: entrance,
            transform: [
              { translateX: curve(p0.x, p1.x, p2.x) + shake },
              { translateY: curve(p0.y, p1.y, p2.y) + (1 - entrance) * 110 + hover },
              { rotate: `${heading}rad` },
              { scaleY: squash },
              { scaleX: 1 + 0.7 * (1 - squash) },
            ],
          };
        }}
      >
        <Exhaust clock={clock} />
        <Rocket />
      </Actor>
      <ParticleField
        specs={sparks}
        values={[clock]}
        frame={(numbers, spark) => {
          'worklet';
          // Distance grows with v but droop with v squared, so the fall shows mostly late in a
          // spark's life.
          const v = easeOutQuad(
            span(numbers[0] ?? 0, ARRIVES + spark.delay, ARRIVES + spark.delay + spark.dur),
          );
          return {
            opacity: along(v, [0, 0.04, 0.65, 1], [0, 1, 1, 0]),
            transform: [
              { translateX: Math.cos(spark.angle) * spark.dist * v },
              { translateY: Math.sin(spark.angle) * spark.dist * v + spark.droop * v * v },
              { scale: 1 - 0.55 * v },
            ],
          };
        }}
        base={({ size, color }) => discAt(centre.x, centre.y - 20, size, color)}
      />
      <ParticleField
        specs={flecks}
        values={[clock]}
        frame={(numbers, fleck) => {
          'worklet';
          const from = ARRIVES + fleck.delay;
          // sway counts half swings. At 2 to 4, a fleck goes through one to two full swings on its
          // way down.
          const v = easeInOut(span(numbers[0] ?? 0, from, from + fleck.dur));
          return {
            opacity: along(v, [0, 0.12, 0.75, 1], [0, 0.9, 0.65, 0]),
            transform: [
              { translateX: Math.sin(Math.PI * fleck.sway * v) * fleck.amp },
              { translateY: fleck.fall * v },
            ],
          };
        }}
        base={({ x, y, size, color }) => discAt(centre.x + x, centre.y + y, size, color)}
      />
      <View style={[styles.digits, { top: centre.y - 78 }]}>
        {digits.map((ch, index) => (
          <Actor
            key={index}
            clock={clock}
            style={styles.digit}
            pose={(ms) => {
              'worklet';
              // The first digit starts at 1620 ms and each further one 110 ms later. A fourth
              // would settle at 1950 + 620 = 2570 ms, still ahead of stillMs at 2700.
              const from = ARRIVES - 380 + index * 110;
              // With reduced motion p is 1 from the start, so q is 0: the digits stand in their
              // places at full size and only fade in.
              const p = reducedMotion ? 1 : overshoot(span(ms, from, from + 620));
              const q = 1 - p;
              return {
                opacity: span(ms, from, from + 130),
                transform: [
                  { translateX: (70 - index * 30) * q },
                  { translateY: -150 * q },
                  { rotate: `${(index % 2 === 0 ? -1.6 : 1.9) * q}rad` },
                  { scale: 0.24 + 0.76 * p },
                ],
              };
            }}
          >
            <Text
              allowFontScaling={false}
              style={[
                styles.letter,
                { width: boxW, fontSize: layout.fontSize, lineHeight: layout.lineHeight },
              ]}
            >
              {ch}
            </Text>
          </Actor>
        ))}
      </View>
      <Caption info={info} clock={clock} atMs={ARRIVES + 180} top={centre.y + 58} />
    </Scene>
  );
}

interface Point {
  x: number;
  y: number;
}

/**
 * u 0 gives p0 and u 1 gives p2. At u 0.5 the weights are 1/4, 1/2 and 1/4.
 */
const pointOn = (p0: Point, p1: Point, p2: Point, u: number): Point => {
  const curve = (a: number, b: number, c: number) => (1 - u) ** 2 * a + 2 * (1 - u) * u * b + u * u * c;
  return { x: curve(p0.x, p1.x, p2.x), y: curve(p0.y, p1.y, p2.y) };
};

/** The fire below it, pointing down. */
const Exhaust = ({ clock }: { clock: SharedValue<number> }) => (
  <Actor
    clock={clock}
    style={styles.exhaust}
    pose={(ms) => {
      'worklet';
      // Builds up over the 260 ms before lift-off and idles at half after arrival. The negative
      // scaleY flips the flame about its bottom edge, so it hangs below that edge and grows
      // downwards with thrust.
      const thrust = along(ms, [LIFT_OFF - 260, LIFT_OFF, ARRIVES - 200, ARRIVES + 300], [0, 1, 1, 0.5]);
      return {
        opacity: Math.min(1, 3 * thrust),
        transform: [{ scaleY: -thrust * (1 + 0.1 * Math.sin(ms / 28)) }],
      };
    }}
  >
    <Flame width={36} height={82} />
  </Actor>
);

interface Puff {
  /** Where on the way it was left behind. */
  u: number;
  driftX: number;
  /**
   * Negative in plan, and negated again in the pose, so a puff sinks by 10 to 30 points.
   */
  rise: number;
  grow: number;
  peak: number;
  size: number;
}

function SmokePuff({ clock, cfg, at }: { clock: SharedValue<number>; cfg: Puff; at: Point }) {
  const { u, driftX, rise, grow, peak, size } = cfg;
  // The way is eased, so its early parts take longer.
  const leftAt = LIFT_OFF + FLIGHT_MS * along(u, [0, 0.1, 0.5, 0.9, 1], [0, 0.2, 0.5, 0.8, 0.96]);
  return (
    <Actor
      clock={clock}
      style={{
        left: at.x - size / 2,
        top: at.y - size / 2,
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: '#DCE3FF',
      }}
      pose={(ms) => {
        'worklet';
        // leftAt is at most 500 + 1500 * 0.96 = 1940 ms, so the last puff has faded by 4540,
        // before the scene's endMs of 4800. The table behind leftAt mirrors the easing in the
        // rocket's pose; a change there needs one here.
        const v = easeOut(span(ms, leftAt, leftAt + 2600));
        return {
          opacity: along(v, [0, 0.12, 0.75, 1], [0, peak, 0.5 * peak, 0]),
          transform: [{ translateX: driftX * v }, { translateY: -rise * v }, { scale: 0.5 + grow * v }],
        };
      }}
    />
  );
}

/**
 * Puffs sit in the middle of 22 equal steps, u 0.023 to 0.977, which also makes u a unique key.
 * Sparks and flecks take their number from pick, which gets five rising counts.
 */
function plan({ pick }: Intensity) {
  const count = 22;
  const puffs = Array.from({ length: count }, (_, index): Puff => ({
    u: (index + 0.5) / count,
    driftX: (Math.random() - 0.5) * 34,
    rise: -10 - Math.random() * 20,
    grow: 0.8 + Math.random() * 0.7,
    peak: 0.2 + Math.random() * 0.16,
    size: 26 + Math.random() * 20,
  }));
  const colors = ['#FFD166', '#FFFFFF', '#FF7A5A', '#8FB8FF'];
  const sparks = Array.from({ length: pick(16, 20, 26, 32, 40) }, (_, index) => ({
    delay: Math.random() * 120,
    dur: 700 + Math.random() * 500,
    angle: Math.random() * 2 * Math.PI,
    dist: 90 + Math.random() * 130,
    droop: 30 + Math.random() * 50,
    size: 4 + Math.random() * 6,
    color: colors[index % colors.length] ?? '#FFFFFF',
  }));
  // What the burst leaves in the air comes down slowly.
  const flecks = Array.from({ length: pick(10, 12, 16, 20, 26) }, (_, index) => ({
    x: (Math.random() - 0.5) * 340,
    y: -260 + Math.random() * 220,
    delay: Math.random() * 600,
    dur: 1500 + Math.random() * 900,
    sway: 2 + Math.random() * 2,
    amp: 6 + Math.random() * 14,
    fall: 140 + Math.random() * 200,
    size: 2.5 + Math.random() * 3.5,
    color: colors[index % colors.length] ?? '#FFFFFF',
  }));
  return { puffs, sparks, flecks };
}

/**
 * digit is relative so that the row lays the Actors side by side; their transforms then move them
 * without disturbing that layout.
 */
const styles = StyleSheet.create({
  moon: { position: 'absolute' },
  rocket: { width: 110, height: 190, transformOrigin: 'bottom' },
  exhaust: { left: 37, top: 92, transformOrigin: 'bottom' },
  digits: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center' },
  digit: { position: 'relative' },
  letter: {
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    color: '#FFFFFF',
    textAlign: 'center',
    textShadowColor: '#2A2C78',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 22,
  },
});
