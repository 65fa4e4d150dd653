/*
 * Sends up a few rockets over a skyline, bursts each into a ring of rays, and ends with a larger
 * gold burst and drifting glitter. plan rolls the random values once, and a shell's trail, glow,
 * rays and haptic beat all take their time from its burstMs, so they meet at the same instant.
 * Drawing order does the layering: glitter and bursts first, the town over them, the title on top.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import type { SharedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { Skyline } from '../art/Skyline';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Glow } from '../kit/Glow';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * Each rocket climbs for CLIMB_MS up to its burst, and each glow lasts BURST_MS. The rays of the
 * last burst outlive its glow: they take 2100 and are gone at 4000, before the scene's end at
 * 4400.
 */
const CLIMB_MS = 620;
const BURST_MS = 1500;
const FINALE_MS = 1900;
const SKY = ['rgba(6, 8, 26, 0.996)', 'rgba(20, 16, 48, 0.996)', 'rgba(34, 20, 46, 0.996)'] as const;

/** Rockets over a town at night, and the largest of them last. */
export function FireworksFinale(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Bursts are spread over at most 560, so on a wide board they stay near the title, while skyline
  // and glitter take the full width. The positions are fixed at mount.
  const [{ shells, rays, bands }] = useState(() => plan(intensityOf(info), centre, Math.min(width, 560)));
  // The still moment is 2360, 460 ms into the last burst. Its rays are then about 0.22 through
  // their life, well before the earliest fadeAt of 0.5.
  const { clock, presence } = useScene(props, {
    endMs: 4400,
    stillMs: FINALE_MS + 460,
    beats: shells.map(({ burstMs, isFinale }) => [burstMs, isFinale ? haptics.heavy : haptics.light]),
  });
  return (
    <Scene presence={presence} colors={SKY}>
      {bands.map((band) => (
        <GlitterBand key={band.swayDir} clock={clock} band={band} w={width} />
      ))}
      {shells.map((shell) => (
        <Shell key={shell.burstMs} clock={clock} shell={shell} />
      ))}
      <ParticleField
        specs={rays}
        values={[clock]}
        frame={rayFrame}
        base={({ x, y, size, color }) => ({
          left: x - size,
          top: y - size * 0.1,
          width: size * 2,
          height: size * 0.22,
          borderRadius: size * 0.11,
          backgroundColor: color,
        })}
      />
      <View style={[styles.town, { top: height - 150 }]}>
        <Skyline width={width} />
      </View>
      <StreakTitle info={info} clock={clock} atMs={620} middle={centre.y + 40} glow="rgba(10, 8, 30, 0.9)" />
    </Scene>
  );
}

/**
 * burstMs is also the React key of a shell, so no two shells may burst at the same time.
 */
interface ShellSpec {
  x: number;
  y: number;
  burstMs: number;
  color: string;
  isFinale: boolean;
}

/** The trail of a rocket, and the light of its burst. */
function Shell({ clock, shell }: { clock: SharedValue<number>; shell: ShellSpec }) {
  const { x, y, burstMs, color, isFinale } = shell;
  // The width of the glow; how far the rays fly is decided separately in plan.
  const reach = isFinale ? 420 : 260;
  return (
    <>
      <Actor
        clock={clock}
        style={{ left: x - 3, top: y - 6 }}
        pose={(ms) => {
          'worklet';
          // p is 1 exactly at the burst. The rocket starts 460 below, slows as it climbs, and its
          // trail has faded out when the glow and the rays begin.
          const p = span(ms, burstMs - CLIMB_MS, burstMs);
          return {
            opacity: along(p, [0, 0.07, 0.88, 1], [0, 1, 0.9, 0]),
            transform: [
              { translateX: Math.sin(7 * p) * 3.2 },
              { translateY: (1 - easeOut(p)) * 460 },
              { scaleY: along(p, [0, 0.2, 1], [0.45, 1, 0.6]) },
            ],
          };
        }}
      >
        <LinearGradient colors={['#FFFFFF', color, 'rgba(255, 255, 255, 0)']} style={styles.trail} />
      </Actor>
      <Actor
        clock={clock}
        style={{ left: x - reach / 2, top: y - reach / 2 }}
        pose={(ms) => {
          'worklet';
          const p = span(ms, burstMs, burstMs + BURST_MS);
          return {
            opacity: along(p, [0, 0.06, 0.4, 1], [0, 0.9, 0.45, 0]),
            transform: [{ scale: 0.4 + 0.6 * easeOut(p) }],
          };
        }}
      >
        <Glow size={reach} color={color} opacity={0.55} />
      </Actor>
    </>
  );
}

/**
 * cos, sin and angleDeg describe one angle: the first two steer the flight, the last turns the
 * streak to point along it. They are worked out in plan, so that no frame has to.
 */
interface RaySpec {
  x: number;
  y: number;
  burstMs: number;
  lengthMs: number;
  color: string;
  size: number;
  delay: number;
  fadeAt: number;
  cos: number;
  sin: number;
  dist: number;
  droop: number;
  angleDeg: number;
}

function rayFrame([ms = 0]: readonly number[], ray: RaySpec): ViewStyle {
  'worklet';
  const p = span(ms, ray.burstMs, ray.burstMs + ray.lengthMs);
  // Stretches the time after the delay back to 0 to 1, so that late rays still end with the
  // others: delay 0.03 at p = 0.515 gives 0.5. Without the clamp q would be negative before the
  // delay is over.
  const q = Math.max(0, (p - ray.delay) / (1 - ray.delay));
  const e = easeOut(q);
  // The shifts stand before the rotation and so follow the screen's axes, which lets droop pull
  // straight down, growing with the square of time. scaleX stands after it and works along the
  // streak itself.
  return {
    opacity: along(q, [0, 0.05, ray.fadeAt, 1], [0, 1, 0.85, 0]),
    transform: [
      { translateX: ray.cos * ray.dist * e },
      { translateY: ray.sin * ray.dist * e + ray.droop * q * q },
      { rotate: `${ray.angleDeg}deg` },
      { scaleX: along(q, [0, 0.25, 1], [1.7, 1.25, 0.55]) },
    ],
  };
}

/**
 * Dots are fractions of the band's width and height, scaled only when drawn.
 */
interface Band {
  dots: readonly { x: number; y: number; r: number }[];
  dim: number;
  swayDir: 1 | -1;
  fall: number;
}

const BAND_HEIGHT = 260;

/** What is left of the last burst drifts down over the town. */
function GlitterBand({ clock, band, w }: { clock: SharedValue<number>; band: Band; w: number }) {
  const { dots, dim, swayDir, fall } = band;
  return (
    <Actor
      clock={clock}
      style={{ left: 0, top: -BAND_HEIGHT }}
      pose={(ms) => {
        'worklet';
        // The band moves as one view, so 34 dots need a single pose. It starts wholly above the
        // top edge, runs from 1700 to 4300, and sways one and a half waves, the two bands in
        // opposite directions.
        const p = span(ms, FINALE_MS - 200, FINALE_MS + 2400);
        return {
          opacity: along(p, [0, 0.12, 0.72, 1], [0, dim, 0.75 * dim, 0]),
          transform: [{ translateX: Math.sin(3 * Math.PI * p) * 6 * swayDir }, { translateY: p * fall }],
        };
      }}
    >
      <Svg width={w} height={BAND_HEIGHT}>
        {dots.map(({ x, y, r }) => (
          <Circle key={x} cx={x * w} cy={y * BAND_HEIGHT} r={r} fill="#FFE3A0" />
        ))}
      </Svg>
    </Actor>
  );
}

const COLORS = ['#FF5D8F', '#4CC9F0', '#B794FF', '#6EE7A8', '#FF9F45'];
const GOLD = '#FFD35C';

function plan({ pick, scale }: Intensity, centre: { x: number; y: number }, width: number) {
  // The counts start at 3, which keeps count - 1 in burstMs away from 0. With 3 shells the bursts
  // come at 560, 1160 and 1900.
  const count = pick(3, 4, 5, 6, 7);
  const shells = Array.from({ length: count }, (_, index): ShellSpec => {
    const isFinale = index === count - 1;
    // Even shells go left and odd ones right, at least 0.2 of the width from the centre, which
    // leaves the middle to the last one.
    const side = index % 2 === 0 ? -1 : 1;
    return {
      x: isFinale ? centre.x : centre.x + side * width * (0.2 + Math.random() * 0.14),
      y: isFinale ? centre.y - 190 : centre.y - 140 - Math.random() * 190,
      burstMs: isFinale ? FINALE_MS : 560 + (index * (FINALE_MS - 700)) / (count - 1),
      color: isFinale ? GOLD : (COLORS[index % COLORS.length] ?? GOLD),
      isFinale,
    };
  });
  const rays = shells.flatMap(({ x, y, burstMs, color, isFinale }) => {
    const length = isFinale ? pick(20, 24, 28, 32, 36) : 13;
    // Rolled once per shell, so that all its rays share one size of burst.
    const reach = isFinale ? scale(150, 230) : 84 + Math.random() * 30;
    return Array.from({ length }, (_, index): RaySpec => {
      // The jitter stays under the step between rays, which is 0.175 even for 36 of them, so they
      // keep their order around the circle.
      const angle = (index / length) * 2 * Math.PI + Math.random() * 0.12;
      return {
        x,
        y,
        burstMs,
        lengthMs: isFinale ? 2100 : BURST_MS,
        color: index % 4 === 0 ? '#FFFFFF' : color,
        size: isFinale ? 13 : 9,
        delay: Math.random() * 0.03,
        fadeAt: 0.5 + Math.random() * 0.2,
        cos: Math.cos(angle),
        sin: Math.sin(angle),
        // Two rings, so that a burst is round and not a wheel.
        dist: reach * (index % 2 === 0 ? 1 : 0.62) * (0.94 + Math.random() * 0.12),
        droop: 26 + Math.random() * 26,
        angleDeg: (angle * 180) / Math.PI,
      };
    });
  });
  const bands = ([1, -1] as const).map((swayDir): Band => ({
    dots: Array.from({ length: 34 }, () => ({
      x: Math.random(),
      y: Math.random(),
      r: 0.8 + Math.random() * 1.6,
    })),
    dim: swayDir === 1 ? 0.9 : 0.5,
    swayDir,
    fall: swayDir === 1 ? 640 : 460,
  }));
  return { shells, rays, bands };
}

const styles = StyleSheet.create({
  trail: { width: 6, height: 84, borderRadius: 3 },
  town: { position: 'absolute', left: 0 },
});
