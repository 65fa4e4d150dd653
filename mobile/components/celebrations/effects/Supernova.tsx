/*
 * Plays the collapse and explosion of a star, with every layer posed from the one clock that
 * useScene returns. The random values for small stars, debris and rings are drawn once by plan and
 * kept in state; worklets then turn them and the clock into opacity and transforms. Up to BURSTS
 * the small stars and the two lights draw in towards a shared core point, and from BURSTS on gas
 * clouds, rays, rings and debris spread out from it. Later children of Scene are painted over
 * earlier ones, so the title comes last.
 */
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { Stars } from '../art/Stars';
import { Sunburst } from '../art/Sunburst';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Glow } from '../kit/Glow';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, easeInOut, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { RisingRing } from '../kit/RisingRing';
import { discAt } from '../kit/discAt';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * The turning point, in milliseconds on the clock: inward spans end here and outward ones begin
 * here. The beats at 500 and 1100 and endMs are plain numbers that don't move with it. The rays
 * and debris run longest, to 1700 + 2600 = 4300, which leaves room before 5200.
 */
const BURSTS = 1700;
const SPACE = ['rgba(5, 4, 20, 0.996)', 'rgba(20, 8, 48, 0.996)', 'rgba(5, 4, 18, 0.996)'] as const;

/** What is left of the star: clouds of gas, each with its place around the core. */
const NEBULA = [
  { x: -110, y: -90, size: 380, color: '#FF3D9A' },
  { x: 120, y: -50, size: 420, color: '#6A4DFF' },
  { x: -70, y: 110, size: 400, color: '#2FB8FF' },
  { x: 100, y: 130, size: 330, color: '#FF8A3C' },
];

/** A star falls in on itself, and bursts. */
export function Supernova(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // The initialiser runs on the first render alone. Calling plan in the body would roll new random
  // places at each re-render, and the particles would jump.
  const [{ stars, debris, rings }] = useState(() => plan(intensityOf(info)));
  const { clock, presence } = useScene(props, {
    endMs: 5200,
    stillMs: BURSTS + 1100,
    beats: [
      [500, haptics.light],
      [1100, haptics.medium],
      [BURSTS, haptics.heavy],
      [BURSTS + 140, haptics.heavy],
    ],
  });
  // Shared by every layer, and by the title as its middle, so that all of them stay concentric
  // when this point is moved.
  const core = { x: centre.x, y: centre.y - 60 };
  return (
    <Scene presence={presence} colors={SPACE}>
      <Stars width={width} height={height} count={110} />
      {NEBULA.map(({ x, y, size, color }, index) => (
        <Actor
          key={color}
          clock={clock}
          style={{ left: core.x - size / 2, top: core.y - size / 2 }}
          pose={(ms) => {
            'worklet';
            // Until the burst p is 0, which keeps the cloud invisible on the core. At the end the
            // first one stands 110 to the left and 90 up, at a scale near 1.2. Adding index to the
            // sine keeps the four from swelling in step.
            const p = easeOut(span(ms, BURSTS, BURSTS + 1500));
            return {
              opacity: 0.95 * p,
              transform: [
                { translateX: x * p },
                { translateY: y * p },
                { scale: 0.2 + p + 0.04 * Math.sin(ms / 700 + index) },
              ],
            };
          }}
        >
          <Glow size={size} color={color} opacity={0.62} />
        </Actor>
      ))}
      <Actor
        clock={clock}
        style={{ left: core.x - 420, top: core.y - 420 }}
        pose={(ms) => {
          'worklet';
          // Growth uses 4 * p capped at 1, so the rays reach full size after a quarter of the
          // span, 650 ms, while the fade takes all 2600. The turning follows ms instead of p and
          // goes on at one degree per 160 ms.
          const p = span(ms, BURSTS, BURSTS + 2600);
          return {
            opacity: along(p, [0, 0.05, 0.5, 1], [0, 1, 0.55, 0.25]),
            transform: [{ rotate: `${ms / 160}deg` }, { scale: 0.3 + 0.7 * easeOut(Math.min(1, 4 * p)) }],
          };
        }}
      >
        <Sunburst size={840} color="#FFE7B0" rays={22} />
      </Actor>
      <ParticleField
        specs={stars}
        values={[clock]}
        frame={(numbers, star) => {
          'worklet';
          // The share is measured up to BURSTS, so p is 1 at the burst and every star has arrived
          // by then, however late it set out.
          return starFrame([span(numbers[0] ?? 0, 100, BURSTS)], star);
        }}
        base={({ size, color }) => discAt(core.x, core.y, size, color)}
      />
      {/* The star itself: it shrinks, trembles, and is gone. */}
      <Light
        clock={clock}
        x={core.x}
        y={core.y}
        size={300}
        color="#FFB347"
        strength={1}
        pose={(ms) => {
          'worklet';
          const fallen = easeInOut(span(ms, 200, BURSTS));
          const burst = span(ms, BURSTS, BURSTS + 420);
          // Grows with the collapse: nothing at first, up to 0.03 of the scale either way at the
          // end, with about 150 ms to a full tremble.
          const shiver = 0.03 * fallen * Math.sin(ms / 24);
          // The scale goes from 1 down to 0.22 at the burst, then up to 0.22 + 2.6 = 2.82 while
          // the opacity falls to 0, so the swelling is seen as a flash that thins out.
          return {
            opacity: span(ms, 0, 240) * (1 - burst),
            transform: [{ scale: 1 - 0.78 * fallen + shiver + 2.6 * easeOut(burst) }],
          };
        }}
      />
      <Light
        clock={clock}
        x={core.x}
        y={core.y}
        size={100}
        color="#FFFFFF"
        strength={1}
        pose={(ms) => {
          'worklet';
          // The white heart shrinks in step with the orange light, from 1.2 to 0.2, but goes out
          // within 120 ms of the burst where the orange one takes 420.
          const fallen = easeInOut(span(ms, 200, BURSTS));
          return {
            opacity: span(ms, 0, 240) * (1 - span(ms, BURSTS, BURSTS + 120)),
            transform: [{ scale: 1.2 - fallen }],
          };
        }}
      />
      {rings.map(({ delay, maxR, baseWidth, color }) => (
        <RisingRing
          key={delay}
          clock={clock}
          color={color}
          centre={core}
          reach={maxR}
          pose={(ms) => {
            'worklet';
            // Each ring waits its own delay after the burst and then takes 1700 ms. With five
            // rings the last one ends at 1700 + 680 + 1700 = 4080.
            const p = easeOut(span(ms, BURSTS + delay, BURSTS + delay + 1700));
            // The radius starts at 14 and stops at maxR, the same value that is given as reach.
            // The line thins as it widens: the first ring goes from 16.4 to 2.8.
            return {
              r: 14 + (maxR - 14) * p,
              strokeWidth: baseWidth * (1 - 0.85 * p) + 0.4,
              opacity: along(p, [0, 0.04, 0.7, 1], [0, 0.9, 0.45, 0]),
            };
          }}
        />
      ))}
      <ParticleField
        specs={debris}
        values={[clock]}
        frame={(numbers, piece) => {
          'worklet';
          return debrisFrame([span(numbers[0] ?? 0, BURSTS, BURSTS + 2600)], piece);
        }}
        base={({ size, color }) => ({
          left: core.x - size / 2,
          top: core.y - size / 2,
          width: size,
          height: size * 0.7,
          borderRadius: size * 0.25,
          backgroundColor: color,
        })}
      />
      <StreakTitle info={info} clock={clock} atMs={BURSTS + 100} middle={core.y} glow="#5A1A9A" />
    </Scene>
  );
}

interface Star {
  /**
   * A share of the fall, from 0 to just under 0.5, and not milliseconds.
   */
  delay: number;
  r0: number;
  angle: number;
  size: number;
  color: string;
}

/**
 * Called from the frame worklet, so it has to be a worklet as well.
 */
function starFrame([p = 0]: readonly number[], { delay, r0, angle }: Star): ViewStyle {
  'worklet';
  // Stretches what remains after the delay to a full 0 to 1. With a delay of 0.5, p = 0.75 gives
  // 0.25 / 0.5 = 0.5. The delay must stay below 1, or this divides by zero.
  const t = Math.max(0, (p - delay) / (1 - delay));
  // The cube makes the fall slow at first and then steep: half-way through, a star still has 87.5%
  // of its distance to go.
  const r = r0 * (1 - t ** 3);
  return {
    opacity: along(t, [0, 0.14, 0.88, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: Math.cos(angle) * r },
      { translateY: Math.sin(angle) * r },
      { scale: 0.7 + 0.6 * t },
    ],
  };
}

interface Debris {
  delay: number;
  angle: number;
  dist: number;
  /**
   * Pixels of extra sinking, reached in full at the end of the flight.
   */
  drift: number;
  rot0: number;
  spin: number;
  /**
   * The share of the flight after which the piece fades. It has to lie between 0.05 and 1, because
   * it is one of the rising stops given to along.
   */
  fadeAt: number;
  size: number;
  color: string;
}

function debrisFrame([p = 0]: readonly number[], piece: Debris): ViewStyle {
  'worklet';
  const t = Math.max(0, (p - piece.delay) / (1 - piece.delay));
  const e = easeOut(t);
  // The flight outward follows the eased e, while the sinking follows t squared and so shows late:
  // a drift of 40 adds 10 half-way and 40 at the end.
  return {
    opacity: along(t, [0, 0.05, piece.fadeAt, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: Math.cos(piece.angle) * piece.dist * e },
      { translateY: Math.sin(piece.angle) * piece.dist * e + piece.drift * t * t },
      { rotate: `${piece.rot0 + piece.spin * t}deg` },
      { scale: 1.1 - 0.5 * t },
    ],
  };
}

function plan({ pick, scale }: Intensity) {
  const colors = ['#FFFFFF', '#FFE7B0', '#FF9AC8', '#9DC1FF', '#FFC24A'];
  const colorOf = (index: number) => colors[index % colors.length] ?? '#FFFFFF';
  const stars = Array.from({ length: pick(26, 32, 40, 48, 60) }, (_, index): Star => ({
    delay: Math.random() * 0.5,
    r0: 160 + Math.random() * 280,
    angle: Math.random() * 2 * Math.PI,
    size: 2 + Math.random() * 4,
    color: colorOf(index),
  }));
  const length = pick(26, 32, 40, 52, 68);
  // Pieces are spread evenly round the circle and then nudged by up to 0.3 radians, since angles
  // left wholly to chance could leave gaps in the burst.
  const debris = Array.from({ length }, (_, index): Debris => ({
    delay: Math.random() * 0.06,
    angle: (index / length) * 2 * Math.PI + Math.random() * 0.3,
    dist: 130 + Math.random() * scale(220, 420),
    drift: Math.random() * 50,
    rot0: Math.random() * 360,
    spin: (Math.random() - 0.5) * 500,
    fadeAt: 0.5 + Math.random() * 0.3,
    size: 4 + Math.random() * 8,
    color: colorOf(index),
  }));
  // Later rings start later, stay smaller and are thinner: radii 420, 364, 308, 252, 196. The
  // delay is also the React key, so it must differ from ring to ring. The colour index runs 0, 2,
  // 2, 4, 4, which pairs the rings after the first.
  const rings = Array.from({ length: pick(2, 2, 3, 4, 5) }, (_, index) => ({
    delay: index * 170,
    maxR: 420 - index * 56,
    baseWidth: 16 - 2 * index,
    color: colorOf(index + (index % 2)),
  }));
  return { stars, debris, rings };
}
