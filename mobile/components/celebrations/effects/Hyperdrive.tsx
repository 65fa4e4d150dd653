/*
 * Stretches stars into streaks that rush out from one point, then brings the number out of that
 * point in a cloud of dust. plan rolls stars and dust once; starFrame works on raw milliseconds
 * through travel, while dustFrame gets a progress that begins just before the arrival. Light,
 * stars, dust and title share one origin, 50 above the centre of the board.
 */
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, easeOutQuad, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { discAt } from '../kit/discAt';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const JUMP_MS = 620;
const ARRIVAL_MS = 1850;
const SPACE = ['rgba(3, 5, 20, 0.996)', 'rgba(8, 12, 44, 0.996)', 'rgba(3, 4, 18, 0.996)'] as const;

/** The stars become lines, and out of the place where they all begin comes the number. */
export function Hyperdrive(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Half the board's diagonal is the base for a star's reach, so the streaks run out to about the
  // corners.
  const [{ stars, dust }] = useState(() => plan(intensityOf(info), Math.hypot(width, height) / 2));
  const { clock, presence } = useScene(props, {
    endMs: 4600,
    stillMs: ARRIVAL_MS + 720,
    beats: [
      [JUMP_MS, haptics.medium],
      [ARRIVAL_MS, haptics.heavy],
    ],
  });
  const origin = { x: centre.x, y: centre.y - 50 };
  return (
    <Scene presence={presence} colors={SPACE}>
      <Light
        clock={clock}
        x={origin.x}
        y={origin.y}
        size={640}
        color="#4D7BFF"
        strength={0.75}
        pose={(ms) => {
          'worklet';
          const near = span(ms, JUMP_MS, ARRIVAL_MS);
          return { opacity: 0.25 + 0.75 * near, transform: [{ scale: 0.3 + 0.7 * near }] };
        }}
      />
      <ParticleField
        specs={stars}
        values={[clock]}
        frame={starFrame}
        base={({ size, color }) => ({
          left: origin.x,
          top: origin.y - size / 2,
          width: 10,
          height: size,
          borderRadius: size / 2,
          backgroundColor: color,
          transformOrigin: 'left',
        })}
      />
      <ParticleField
        specs={dust}
        values={[clock]}
        frame={(numbers, puff) => {
          'worklet';
          // The dust starts at 1790, the same instant as the title, so the number seems to throw
          // it off.
          return dustFrame([span(numbers[0] ?? 0, ARRIVAL_MS - 60, ARRIVAL_MS + 1500)], puff);
        }}
        base={({ size, color }) => discAt(origin.x, origin.y, size, color)}
      />
      <StreakTitle info={info} clock={clock} atMs={ARRIVAL_MS - 60} middle={origin.y} glow="#2B4DFF" />
    </Scene>
  );
}

interface Star {
  angle: number;
  phase: number;
  reach: number;
  size: number;
  color: string;
}

/** How far the journey has gone: it begins slowly, jumps, and glides on after the arrival. */
function travel(ms: number) {
  'worklet';
  // The unit is one trip from the centre outwards. The jump covers 1.66 trips in the 850 ms up to
  // the arrival, the glide after 2400 only 0.6 in 2200 ms. The values must not fall, or the stars
  // would run backwards.
  return along(ms, [0, JUMP_MS, 1000, ARRIVAL_MS, 2400, 4600], [0, 0.05, 0.34, 2, 2.5, 3.1]);
}

function starFrame([ms = 0]: readonly number[], { angle, phase, reach }: Star): ViewStyle {
  'worklet';
  // The remainder sends a star back to the centre after each trip: phase 0.618 stands at 0.958 at
  // 1000 ms and at 0.618 on arrival. The jump back goes unseen, because opacity is 0 at both ends
  // of c.
  const c = (travel(ms) + phase) % 1;
  const speed = along(ms, [JUMP_MS - 100, 1000, ARRIVAL_MS, 2400], [0, 1, 1, 0.42]);
  // Near things pass faster than far ones.
  const distance = 26 + c ** 2.2 * reach;
  // Rotation comes first, so translateX moves along the star's own ray. The 10 wide view stretches
  // from its left end, away from the centre: 3.5 long at speed 0, about 110 at full speed and
  // distance 220.
  return {
    opacity: along(c, [0.08, 0.34, 0.9, 1], [0, 0.9, 1, 0]) * span(ms, 0, 300),
    transform: [
      { rotate: `${angle}rad` },
      { translateX: distance },
      { scaleX: 0.35 + speed * (0.6 + distance / 22) },
    ],
  };
}

interface Puff {
  delay: number;
  angle: number;
  dist: number;
  drift: number;
  size: number;
  color: string;
}

function dustFrame([p = 0]: readonly number[], { delay, angle, dist, drift }: Puff): ViewStyle {
  'worklet';
  const q = span(p, delay, 1);
  const e = easeOutQuad(q);
  // The vertical throw is flattened to 0.72, which makes the cloud an oval, and drift lets every
  // puff sink a little.
  return {
    opacity: along(q, [0, 0.08, 0.7, 1], [0, 1, 0.75, 0]),
    transform: [
      { translateX: Math.cos(angle) * dist * e },
      { translateY: Math.sin(angle) * dist * 0.72 * e + drift * e },
      { scale: 1 - 0.5 * e },
    ],
  };
}

function plan({ pick }: Intensity, reach: number) {
  const colors = ['#FFFFFF', '#BFD3FF', '#7FA2FF', '#E9DBFF', '#FFD98A'];
  const length = pick(44, 52, 64, 78, 92);
  // Angles are spread evenly with a small jitter. Steps of 0.618 scatter the phases (0, 0.618,
  // 0.236, 0.854), so that neighbouring stars don't move out as a ring.
  const stars = Array.from({ length }, (_, index): Star => ({
    angle: (index / length) * 2 * Math.PI + (Math.random() - 0.5) * 0.16,
    phase: (index * 0.618) % 1,
    reach: reach * (0.95 + Math.random() * 0.2),
    size: 1.4 + Math.random() * 2.2,
    color: colors[index % colors.length] ?? '#FFFFFF',
  }));
  const dust = Array.from({ length: pick(14, 18, 22, 26, 32) }, (_, index): Puff => ({
    delay: Math.random() * 0.1,
    angle: Math.random() * 2 * Math.PI,
    dist: 120 + Math.random() * 130,
    drift: 10 + Math.random() * 30,
    size: 4 + Math.random() * 7,
    color: index % 3 === 0 ? '#FFD98A' : '#9DB8FF',
  }));
  return { stars, dust };
}
