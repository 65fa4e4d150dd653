/*
 * Drops a kettlebell carrying the streak number onto a tilted floor and sends rings and sparks out
 * from the spot. The scene clock yields two progress values from 0 to 1: fall, which ends at
 * IMPACT, and impact, which starts there and runs for 1500 ms. The landing mark uses both, the
 * rings and sparks only impact, while the bell, light and caption read the clock itself.
 * Everything is placed around ground, so the parts stay together when the board changes size.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { Kettlebell } from '../art/Kettlebell';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { RisingRing } from '../kit/RisingRing';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * The bell is in the air between these two times. The haptics, the light's burst, the squash and
 * the caption all count from IMPACT.
 */
const FALL_FROM = 300;
const IMPACT = 950;
/** How flat the floor looks. */
const FLOOR = 0.26;

/** A kettlebell with the number on it comes down, and the floor feels it. */
export function ShockwaveSlam(props: CelebrationEffectProps) {
  const { info } = props;
  const { height, centre } = useBoard();
  const [{ rings, sparks }] = useState(() => plan(intensityOf(info), info.accent));
  const { clock, presence } = useScene(props, {
    endMs: 4000,
    stillMs: IMPACT + 650,
    beats: [
      [IMPACT, haptics.heavy],
      [IMPACT + 90, haptics.heavy],
    ],
  });
  const fall = useDerivedValue(() => span(clock.value, FALL_FROM, IMPACT));
  // Ring and spark delays are shares of this window, not milliseconds: 0.055 is about 83 ms. A
  // longer window slows them all down.
  const impact = useDerivedValue(() => span(clock.value, IMPACT, IMPACT + 1500));
  const ground = { x: centre.x, y: centre.y + 66 };
  const layout = heroNumberLayout(info.streakDays, 174, { pad: 16 });
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={ground.x}
        y={ground.y}
        size={660}
        color={info.accent}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          // Glows at 0.35 while waiting, reaches 1 within 60 ms of the impact and settles at 0.35
          // + 0.65 * 0.35, about 0.58.
          return {
            opacity: 0.35 * span(ms, 0, 400) + 0.65 * along(ms - IMPACT, [0, 60, 1600], [0, 1, 0.35]),
            transform: [{ scaleY: 0.7 }],
          };
        }}
      />
      <LandingPad fall={fall} impact={impact} cx={ground.x} cy={ground.y} color={info.accent} />
      {rings.map((spec) => (
        <Ring key={spec.maxRx} progress={impact} spec={spec} cx={ground.x} cy={ground.y} />
      ))}
      <ParticleField
        specs={sparks}
        values={[impact]}
        frame={sparkFrame}
        base={({ size, color }) => ({
          left: ground.x - size,
          top: ground.y - size * 0.3,
          width: size * 2,
          height: size * 0.6,
          borderRadius: size * 0.3,
          backgroundColor: color,
        })}
      />
      <Actor
        clock={clock}
        style={[styles.bell, { left: ground.x - 120, top: ground.y - 256 }]}
        pose={(ms) => {
          'worklet';
          // Squaring the time gives a steady acceleration, as in free fall. Halfway, at 625 ms,
          // only a quarter of the way is done, so the bell is still 0.56 of the board's height up
          // and tilted by 10.5 degrees.
          const fallen = span(ms, FALL_FROM, IMPACT) ** 2;
          // The style's origin is the bottom edge, so the bell flattens onto the floor instead of
          // shrinking away from it.
          const squash = decay(ms, IMPACT, 260);
          return {
            opacity: span(ms, FALL_FROM, FALL_FROM + 80),
            transform: [
              { translateY: -(1 - fallen) * height * 0.75 },
              { rotate: `${14 * (1 - fallen)}deg` },
              { scaleX: 1 + 0.08 * squash },
              { scaleY: 1 - 0.1 * squash },
            ],
          };
        }}
      >
        <Kettlebell color={info.accent} />
        <View style={[styles.face, { top: 176 - layout.lineHeight / 2 }]}>
          <HeroNumber layout={layout} />
        </View>
      </Actor>
      <Caption info={info} clock={clock} atMs={IMPACT + 200} top={ground.y + 64} />
    </Scene>
  );
}

interface LandingPadProps {
  fall: SharedValue<number>;
  impact: SharedValue<number>;
  cx: number;
  cy: number;
  color: string;
}

/** Where it will land: the mark grows tighter as it comes. */
const LandingPad = ({ fall, impact, cx, cy, color }: LandingPadProps) => (
  <>
    <RisingRing
      clock={fall}
      color={color}
      centre={{ x: cx, y: cy }}
      reach={66}
      tilt={FLOOR}
      pose={(f) => {
        'worklet';
        // At f 1 this ring goes out and the one below takes over with the same radius 32, width 3
        // and opacity 0.55. Keep the numbers equal, or the mark jumps at the impact.
        const isLanded = f >= 1 ? 1 : 0;
        return { r: 66 - 34 * f, strokeWidth: 1.5 + 1.5 * f, opacity: 0.55 * f * (1 - isLanded) };
      }}
    />
    <RisingRing
      clock={impact}
      color={color}
      centre={{ x: cx, y: cy }}
      reach={66}
      tilt={FLOOR}
      pose={(p) => {
        'worklet';
        // The test for p > 0 is needed because the formula alone gives 0.55 at p 0, which would
        // show the mark during the whole fall. It's gone at p 1/8, about 190 ms after landing.
        return { r: 32, strokeWidth: 3, opacity: p > 0 ? 0.55 * (1 - Math.min(1, 8 * p)) : 0 };
      }}
    />
  </>
);

/**
 * Sizes are in points; delay is a share of the impact window.
 */
interface RingSpec {
  maxRx: number;
  baseWidth: number;
  baseOpacity: number;
  color: string;
  delay: number;
}

interface RingProps {
  progress: SharedValue<number>;
  spec: RingSpec;
  cx: number;
  cy: number;
}

const Ring = ({ progress, spec, cx, cy }: RingProps) => {
  const { maxRx, baseWidth, baseOpacity, color, delay } = spec;
  return (
    <RisingRing
      clock={progress}
      color={color}
      centre={{ x: cx, y: cy }}
      reach={maxRx}
      tilt={FLOOR}
      pose={(at) => {
        'worklet';
        // Radius runs from 12 to maxRx while the line thins to 0.15 of its base width plus 0.4, so
        // a ring never gets thinner than 0.4.
        const p = easeOut(span(at, delay, delay + 0.72));
        return {
          r: 12 + (maxRx - 12) * p,
          strokeWidth: baseWidth * (1 - 0.85 * p) + 0.4,
          opacity: along(p, [0, 0.03, 0.7, 1], [0, baseOpacity, 0.55 * baseOpacity, 0]),
        };
      }}
    />
  );
};

interface Spark {
  delay: number;
  dirX: number;
  dirY: number;
  rise: number;
  droop: number;
  rot0: number;
  spin: number;
  fadeAt: number;
  size: number;
  color: string;
}

/**
 * Kept outside the component and marked as a worklet, as it runs for each spark on each frame.
 */
function sparkFrame([p = 0]: readonly number[], spark: Spark): ViewStyle {
  'worklet';
  // Stretches what is left after the delay back to 0 to 1, so that late sparks also finish at p 1.
  // Delays stay below 0.06, which keeps the divisor well above zero.
  const t = Math.max(0, (p - spark.delay) / (1 - spark.delay));
  // Sideways travel is eased, but the arc uses plain t: 4t(1 - t) is 0 at both ends and 1 in the
  // middle. With dirY 0, rise 100 and droop 40, a spark is 90 points up at t 0.5 and 40 below its
  // start at t 1.
  const e = easeOut(t);
  return {
    opacity: along(t, [0, 0.05, spark.fadeAt, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: spark.dirX * e },
      { translateY: spark.dirY * e - spark.rise * 4 * t * (1 - t) + spark.droop * t * t },
      { rotate: `${spark.rot0 + spark.spin * t}deg` },
      { scaleX: along(t, [0, 0.22, 1], [1.9, 1.4, 0.7]) },
    ],
  };
}

function plan({ pick, scale }: Intensity, accent: string) {
  // Six rings are the most that fit: the last has delay 0.275 and ends at 0.995. A seventh would
  // end at 1.05, past the end of impact, and stop before fading out. maxRx differs for each ring
  // and serves as its key.
  const rings = Array.from({ length: pick(3, 3, 4, 5, 6) }, (_, index): RingSpec => ({
    maxRx: 300 - index * 26,
    baseWidth: 14 - 1.6 * index,
    baseOpacity: 0.95 - 0.08 * index,
    color: index % 2 === 0 ? '#FFFFFF' : accent,
    delay: index * 0.055,
  }));
  const sparks = Array.from({ length: pick(18, 22, 30, 38, 48) }, (_, index): Spark => {
    // Sparks go right and left in turn. As the colours repeat every four, white and yellow fly
    // right, the accent and grey left.
    const side = index % 2 === 0 ? 1 : -1;
    return {
      delay: Math.random() * 0.06,
      dirX: side * (70 + Math.random() * scale(110, 210)),
      dirY: (Math.random() - 0.5) * 50,
      rise: 30 + Math.random() * scale(70, 160),
      droop: 20 + Math.random() * 40,
      rot0: side * -(20 + Math.random() * 40),
      spin: side * Math.random() * 260,
      fadeAt: 0.55 + Math.random() * 0.25,
      size: 4 + Math.random() * 6,
      color: ['#FFFFFF', accent, '#FFE08A', '#8C94B4'][index % 4] ?? accent,
    };
  });
  return { rings, sparks };
}

/**
 * face is centred on the bell's drop point: 33 + 174 / 2 = 120, the same 120 by which the bell is
 * shifted left. Its width is also the 174 given to heroNumberLayout.
 */
const styles = StyleSheet.create({
  bell: { transformOrigin: 'bottom' },
  face: { position: 'absolute', left: 33, width: 174, alignItems: 'center' },
});
