/*
 * Stages an eruption around the moment ERUPTS on a single scene clock. Light, smoke and trembling
 * build up before it; lava blobs, lava streams and the title follow it. plan draws the random
 * blobs and puffs once per mount, and lavaFrame and smokeFrame turn the clock into their positions
 * without storing anything between frames. Light, smoke and blobs all start from the crater point,
 * which is computed from the mountain's place on the board.
 */
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { LAVA, Volcano } from '../art/Volcano';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { DrawnPath } from '../kit/DrawnPath';
import { Glow } from '../kit/Glow';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeInOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const ERUPTS = 900;
const SKY = ['rgba(18, 8, 22, 0.996)', 'rgba(58, 16, 28, 0.996)', 'rgba(20, 8, 16, 0.996)'] as const;
const WIDTH = 430;

/** The mountain trembles, breaks open and throws the number into the sky. */
export function VolcanoEruption(props: CelebrationEffectProps) {
  const { info } = props;
  const { height, centre } = useBoard();
  const [{ blobs, smoke }] = useState(() => plan(intensityOf(info)));
  const { clock, presence } = useScene(props, {
    endMs: 4800,
    stillMs: ERUPTS + 1150,
    beats: [
      [300, haptics.light],
      [620, haptics.light],
      [ERUPTS, haptics.heavy],
    ],
  });
  // The picture is treated as 400 units wide and 360 high, scaled to WIDTH. That makes it 387
  // points high, and the added 24 sinks its foot below the lower edge of the board.
  const top = height - (WIDTH * 360) / 400 + 24;
  // Uses the same scale as the picture, 36 units down or 38.7 points, so the opening stays in
  // place if WIDTH changes.
  const crater = { x: centre.x, y: top + (WIDTH * 36) / 400 };
  return (
    <Scene presence={presence} colors={SKY}>
      <Light
        clock={clock}
        x={crater.x}
        y={crater.y - 40}
        size={680}
        color="#FF5A1F"
        strength={0.62}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.25 * span(ms, 0, 500) + 0.75 * span(ms, ERUPTS - 40, ERUPTS + 240) };
        }}
      />
      {smoke.map((puff) => (
        <Actor
          key={puff.phase}
          clock={clock}
          style={{ left: crater.x - puff.size / 2, top: crater.y - puff.size / 2 }}
          pose={(ms) => {
            'worklet';
            return smokeFrame(ms, puff);
          }}
        >
          <Glow size={puff.size} color={puff.color} opacity={0.8} />
        </Actor>
      ))}
      <ParticleField
        specs={blobs}
        values={[clock]}
        frame={(numbers, blob) => {
          'worklet';
          // Blobs share one window of 3000 ms from the eruption; their individual delays are
          // shares of it.
          return lavaFrame([span(numbers[0] ?? 0, ERUPTS, ERUPTS + 3000)], blob);
        }}
        base={({ size, color }) => ({
          left: crater.x - size / 2,
          top: crater.y - size / 2,
          width: size,
          height: size * 0.86,
          borderRadius: size * 0.4,
          backgroundColor: color,
        })}
      />
      <Actor
        clock={clock}
        style={{ left: centre.x - WIDTH / 2, top }}
        pose={(ms) => {
          'worklet';
          // The shaking grows from 200 ms up to the eruption and dies away after it, with a swing
          // of at most 2.4 points to either side. Both branches meet at full strength at ERUPTS,
          // and the sine repeats about every 82 ms.
          const tremble = (ms < ERUPTS ? span(ms, 200, ERUPTS) : decay(ms, ERUPTS, 600)) * 2.4;
          return {
            opacity: span(ms, 0, 260),
            transform: [
              { translateX: tremble * Math.sin(ms / 13) },
              { translateY: (1 - span(ms, 0, 260)) * 40 },
            ],
          };
        }}
      >
        <Volcano width={WIDTH}>
          {['#FF4A12', '#FFC24A'].flatMap((stroke, layer) =>
            LAVA.map(({ d, length, width }, stream) => (
              <DrawnPath
                key={`${stroke} ${d}`}
                clock={clock}
                drawn={(ms) => {
                  'worklet';
                  // Later streams start 90 ms and finish 160 ms after the one before, so each also
                  // runs 70 ms longer. The third flows from 1080 to 3120 ms.
                  return easeInOut(span(ms, ERUPTS + 90 * stream, ERUPTS + 1900 + 160 * stream));
                }}
                d={d}
                length={length}
                stroke={stroke}
                strokeWidth={layer === 0 ? width : width * 0.38}
              />
            )),
          )}
        </Volcano>
      </Actor>
      <StreakTitle info={info} clock={clock} atMs={ERUPTS + 80} middle={centre.y - 210} glow="#FF4A12" />
    </Scene>
  );
}

interface Blob {
  delay: number;
  drift: number;
  rise: number;
  /** How much of its arc it flies: 1 brings it back to the crater's height. */
  travel: number;
  rot0: number;
  spin: number;
  fadeAt: number;
  size: number;
  color: string;
}

/**
 * Time is stretched so that a late blob still completes its flight when the window ends; a delay
 * below 0.6 keeps the divisor above 0.4. The height 4u(1 − u) peaks at exactly `rise` when u is
 * 0.5. With a travel of 1.2 the blob ends 0.96 of its rise below the crater, with 0.9 it ends 0.36
 * above.
 */
function lavaFrame([p = 0]: readonly number[], blob: Blob): ViewStyle {
  'worklet';
  const t = Math.max(0, (p - blob.delay) / (1 - blob.delay));
  const u = t * blob.travel;
  return {
    opacity: along(t, [0, 0.06, blob.fadeAt, 1], [0, 1, 0.9, 0]),
    transform: [
      { translateX: blob.drift * t },
      { translateY: -blob.rise * 4 * u * (1 - u) },
      { rotate: `${blob.rot0 + blob.spin * t}deg` },
      { scale: along(t, [0, 0.5, 1], [1.05, 0.95, 0.6]) },
    ],
  };
}

interface Smoke {
  phase: number;
  drift: number;
  size: number;
  color: string;
}

/**
 * Each puff repeats its climb every 3400 ms. Its opacity is 0 at both ends of the cycle, which
 * hides the leap back to the crater. The first factor brings in the smoke as a whole between 600
 * and 1400 ms.
 */
function smokeFrame(ms: number, { phase, drift }: Smoke): ViewStyle {
  'worklet';
  const c = (ms / 3400 + phase) % 1;
  return {
    opacity: span(ms, ERUPTS - 300, ERUPTS + 500) * along(c, [0, 0.15, 0.6, 1], [0, 1, 0.7, 0]),
    transform: [{ translateX: drift * c }, { translateY: -c * 560 }, { scale: 0.6 + 1.5 * c }],
  };
}

function plan({ pick, scale }: Intensity) {
  const colors = ['#FFD166', '#FF8A2A', '#FF4F1F', '#FFF0B0'];
  const blobs = Array.from({ length: pick(22, 28, 36, 46, 58) }, (_, index): Blob => {
    // The higher it flies, the less far.
    const high = Math.random();
    // Squaring the highest throws with short drifts: sideways reach is up to 460 points when
    // `high` is 0, but up to 290 when it nears 1. The power of 1.6 favours short delays, so half
    // of the blobs leave within about the first 0.2 of the window.
    return {
      delay: Math.random() ** 1.6 * 0.6,
      drift: (Math.random() < 0.5 ? -1 : 1) * (40 + Math.random() * (420 - 170 * high)),
      rise: scale(150, 260) + 190 * high,
      travel: 0.9 + Math.random() * 0.3,
      rot0: Math.random() * 360,
      spin: (Math.random() - 0.5) * 900,
      fadeAt: 0.7 + Math.random() * 0.16,
      size: 7 + Math.random() * 16,
      color: colors[index % colors.length] ?? '#FF8A2A',
    };
  });
  // Phases an eleventh apart spread the puffs evenly over the cycle, one about every 309 ms. They
  // also serve as React keys, so they must stay distinct.
  const smoke = Array.from({ length: 11 }, (_, index): Smoke => ({
    phase: index / 11,
    drift: (Math.random() - 0.5) * 170,
    size: 150 + Math.random() * 90,
    color: index % 2 === 0 ? '#8A3A36' : '#5A2630',
  }));
  return { blobs, smoke };
}
