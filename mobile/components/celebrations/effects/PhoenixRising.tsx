/*
 * Sends embers up from below the board to form the outline of two wings, and lets a bird appear
 * among them. planEmbers draws the paths once, and emberFrame places an ember on its path from
 * four progresses: the flight, two flares and the drift at the end. Light, wings and body read the
 * same clock with their own times, and the flares tie the light, the embers, the haptics and the
 * title together.
 */
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { PhoenixBody, PhoenixWing } from '../art/Phoenix';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { easeInOut, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * The moment on the clock when the flight is over, not its length: it starts at 120 ms.
 */
const FLIGHT_MS = 1900;
/**
 * The start times of the two flares. With 760 ms each they end at 2260 and 3260, so they do not
 * overlap, and the drift starts after both.
 */
const FLARES = [1500, 2500] as const;
const FLARE_MS = 760;
const DRIFT = 3300;
const DUSK = ['rgba(20, 6, 24, 0.996)', 'rgba(52, 12, 32, 0.996)', 'rgba(18, 6, 14, 0.996)'] as const;

/** Embers rise out of the dark, and where they settle a bird spreads its wings. */
export function PhoenixRising(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  const focus = { x: centre.x, y: centre.y - 150 };
  // The plan is full of random numbers, so it is made once and kept; a new one on a later render
  // would make the embers jump. On a wide board the width counts as 520 at most, which keeps the
  // wings in proportion.
  const [embers] = useState(() =>
    planEmbers(intensityOf(info), { width: Math.min(width, 520), height, focus }),
  );
  const { clock, presence } = useScene(props, {
    endMs: 5000,
    stillMs: FLARES[0] + 900,
    beats: FLARES.map((ms, index) => [ms, index === 0 ? haptics.heavy : haptics.medium]),
  });
  return (
    <Scene presence={presence} colors={DUSK}>
      <Light
        clock={clock}
        x={focus.x}
        y={focus.y}
        size={660}
        color="#FF6A1F"
        strength={0.6}
        pose={(ms) => {
          'worklet';
          // Each flare is half a sine wave: 0 at its start, 1 after 380 ms and 0 again after 760.
          // As they do not overlap, the sum stays within 1 and the opacity below does too.
          const flare = FLARES.reduce((sum, at) => sum + Math.sin(Math.PI * span(ms, at, at + FLARE_MS)), 0);
          return { opacity: 0.7 * span(ms, 300, 1500) + 0.3 * flare };
        }}
      />
      {([-1, 1] as const).map((side) => (
        <Actor
          key={side}
          clock={clock}
          style={{
            left: focus.x - (side === 1 ? 2 : 188),
            top: focus.y - 130,
            transformOrigin: side === 1 ? '10px 150px' : '180px 150px',
          }}
          pose={(ms) => {
            'worklet';
            const open = easeOut(span(ms, 1150, 1850));
            // The sine is at 0 at 1850 ms, just when the wing is fully open, and its strength
            // grows over 350 ms, so the beating begins without a jerk.
            const beat = Math.sin((ms - 1850) / 330) * span(ms, 1850, 2200);
            // Side turns the angle round for the left wing, so both fold and beat as mirror
            // images: 38 degrees while closed, then 4 either way.
            return {
              opacity: span(ms, 1150, 1500),
              transform: [
                { rotate: `${side * (38 * (1 - open) - 4 * beat)}deg` },
                { scale: 0.35 + 0.65 * open },
              ],
            };
          }}
        >
          <Mirrored isMirrored={side === -1} />
        </Actor>
      ))}
      <Actor
        clock={clock}
        style={{ left: focus.x - 80, top: focus.y - 92 }}
        pose={(ms) => {
          'worklet';
          // The body starts 200 ms before the wings and climbs 50. Its hover uses the same 330 as
          // the wing beat, so both keep one pace.
          const risen = easeInOut(span(ms, 950, 1600));
          return {
            opacity: span(ms, 950, 1300),
            transform: [
              { translateY: 50 * (1 - risen) + 3 * Math.sin(ms / 330) },
              { scale: 0.7 + 0.3 * risen },
            ],
          };
        }}
      >
        <PhoenixBody />
      </Actor>
      <ParticleField
        specs={embers}
        values={[clock]}
        frame={(numbers, ember) => {
          'worklet';
          const ms = numbers[0] ?? 0;
          // Flares are handed on as plain progress here; emberFrame makes the sine out of them.
          const [f1 = 0, f2 = 0] = FLARES.map((at) => span(ms, at, at + FLARE_MS));
          // The order is what emberFrame unpacks: flight, first flare, second flare, drift.
          return emberFrame([span(ms, 120, FLIGHT_MS), f1, f2, span(ms, DRIFT, 4900)], ember);
        }}
        base={({ size, color }) => ({
          left: -size / 2,
          top: -size / 2,
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: color,
        })}
      />
      <StreakTitle info={info} clock={clock} atMs={FLARES[0] + 60} middle={centre.y + 114} glow="#8A1A20" />
    </Scene>
  );
}

/**
 * There is one drawing, and the left wing is its mirror image. The flip runs about the middle of
 * the wing's box, so the shoulder at 10 from one edge lands at 180, which is why the two transform
 * origins differ.
 */
const Mirrored = ({ isMirrored }: { isMirrored: boolean }) => (
  <View style={isMirrored && { transform: [{ scaleX: -1 }] }}>
    <PhoenixWing />
  </View>
);

/**
 * One ember's path and looks, fixed before the start. The s, c and e pairs are the start, the
 * bending point and the end of its curve.
 */
interface Ember {
  sx: number;
  sy: number;
  cx: number;
  cy: number;
  ex: number;
  ey: number;
  /**
   * A share of the whole flight, not milliseconds. It must stay below 1, because emberFrame
   * divides by what is left; the plan gives 0.54 at most.
   */
  delay: number;
  size: number;
  color: string;
  op: number;
  phase: number;
  wobAmp: number;
  wobFreq: number;
  flareBoost: number;
  driftX: number;
  driftUp: number;
}

function emberFrame([p = 0, f1 = 0, f2 = 0, o = 0]: readonly number[], ember: Ember): ViewStyle {
  'worklet';
  // Stretches the rest of the flight to 0 to 1, so late embers fly faster but land together. With
  // a delay of 0.5, a flight of 0.75 gives 0.5.
  const t = Math.max(0, (p - ember.delay) / (1 - ember.delay));
  const e = easeOut(t);
  // A quadratic Bézier curve: halfway it takes a quarter of the start, half of the bending point
  // and a quarter of the end.
  const curve = (from: number, by: number, to: number) =>
    (1 - e) * (1 - e) * from + 2 * (1 - e) * e * by + e * e * to;
  // Hangs on e and not on time, so an ember that has landed lies still. By then the swing is down
  // to 45 percent.
  const wobble = Math.sin(e * ember.wobFreq + ember.phase) * ember.wobAmp * (1 - 0.55 * e);
  const b1 = Math.sin(Math.PI * f1);
  const b2 = Math.sin(Math.PI * f2);
  const fin = Math.min(1, 8 * t);
  // Fin is in each term, so an ember that has not set off stays dark even during a flare. With op
  // at 0.8 the second flare reaches 1.4, which is cut to 1 below; at the end of the drift 0.12 is
  // left.
  const lit = ember.op * fin * (1 - 0.85 * o) + 0.28 * b1 * fin + 0.6 * b2 * fin * (1 - 0.35 * o);
  return {
    opacity: Math.min(1, lit),
    transform: [
      { translateX: curve(ember.sx, ember.cx, ember.ex) + wobble + ember.driftX * o },
      { translateY: curve(ember.sy, ember.cy, ember.ey) - ember.driftUp * o },
      { scale: (0.65 + 0.55 * e) * (1 + 0.55 * ember.flareBoost * b1 + 0.75 * ember.flareBoost * b2) },
    ],
  };
}

interface Place {
  width: number;
  height: number;
  focus: { x: number; y: number };
}

const COLORS = ['#FFD36B', '#FF8A2A', '#FF4F3A', '#FFF0B8', '#FFB02E'];

function planEmbers({ scale }: Intensity, { width, height, focus: { x, y } }: Place): Ember[] {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  // The span of a wing as a share of the width, larger for a higher intensity.
  const reach = scale(0.3, 0.47) * width;
  // Counted for one side, so twice as many embers fly.
  const count = Math.round(scale(5, 15));
  return ([-1, 1] as const).flatMap((side) =>
    Array.from({ length: count }, (_, index) => {
      // The place along the wing, 0 at the lower tip and 1 at the upper. A single ember goes to
      // the middle, as the division would otherwise be by zero.
      const f = count === 1 ? 0.5 : index / (count - 1);
      // Measured from straight down: sine goes sideways and cosine downwards. It runs from about
      // 32 degrees to about 132, and as the delay grows with f, the wing is drawn from the bottom
      // up.
      const angle = 0.55 + 1.75 * f + between(-0.05, 0.05);
      // The outline bulges most near 1.37 radians, a little below the horizontal, and draws in to
      // about 80 percent at the upper tip. The random factor roughens the edge.
      const far = reach * (0.62 + 0.38 * Math.sin(Math.min(Math.PI, 1.15 * angle))) * between(0.9, 1.1);
      const ex = x + side * Math.sin(angle) * far;
      const ey = y + 26 + Math.cos(angle) * far;
      const sy = height + between(8, 34);
      // The bending point lies further out than the end: for an end 100 from the middle it is at
      // 161. So the embers swing out and then curl in. The right side starts two colours on, so
      // the wings do not match ember for ember.
      return {
        sx: x + side * between(10, 36),
        sy,
        cx: x + side * (Math.abs(ex - x) * 1.25 + 36),
        cy: sy - (sy - ey) * 0.3,
        ex,
        ey,
        delay: 0.04 + 0.42 * f + between(0, 0.08),
        size: between(4, 9),
        color: COLORS[(index + (side === 1 ? 2 : 0)) % COLORS.length] ?? '#FF8A2A',
        op: between(0.7, 1),
        phase: between(0, 2 * Math.PI),
        wobAmp: between(3, 9),
        wobFreq: between(7, 13),
        flareBoost: between(0.7, 1.5),
        driftX: side * between(12, 46),
        driftUp: between(34, 104),
      };
    }),
  );
}
