/*
 * Plays a celebration of 4.9 seconds in which three slanted ribbons of light fade in over a night
 * sky, flare up once and fade out. The layout step turns the board size and the accent colour into
 * plain ribbon records. On each frame the clock is turned into five progress values, and a worklet
 * combines them with one record into opacity and transforms. The glow, the icon and the title read
 * the same clock, so nothing here keeps time of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { Ridge } from '../art/Ridge';
import { Stars } from '../art/Stars';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { along, easeInOut, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { MilestoneIcon } from '../MilestoneIcon';
import { auroraColours } from './auroraColours';

/**
 * The glow's peak, the ribbons' flare and the haptic beat all hang on this moment. The ribbons'
 * fade-in ends at a literal 1500 of its own and does not move with it.
 */
const FLARE = 1500;
const NIGHT = ['rgba(3, 6, 22, 0.996)', 'rgba(6, 16, 40, 0.996)', 'rgba(4, 10, 24, 0.996)'] as const;

/** Northern lights in the colour of what is celebrated, over a quiet land. */
export function AuroraVeil(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Memoised because the ribbons below depend on the identity of this object: a new one on each
  // render would lay them again each time.
  const colours = useMemo(() => auroraColours(info.accent), [info.accent]);
  const ribbons = useMemo(
    () => layRibbons(Math.min(width, 560), height, colours.tone),
    [colours, height, width],
  );
  // The still moment, 2020 ms, falls after the ribbons and the icon are fully in and well before
  // the fade-out that starts at 4300.
  const { clock, presence } = useScene(props, {
    endMs: 4900,
    stillMs: FLARE + 520,
    beats: [[FLARE, haptics.medium]],
  });
  // Taken out so that the worklet below captures two numbers and not the whole colours object,
  // which also carries the tone function.
  const { glowPeak, glowCalm } = colours;
  return (
    <Scene presence={presence} colors={NIGHT}>
      <Stars width={width} height={height * 0.8} count={110} />
      <Light
        clock={clock}
        x={centre.x}
        y={centre.y - 70}
        size={600}
        color={colours.glowCore}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          return {
            opacity: along(
              ms,
              [200, FLARE, FLARE + 260, FLARE + 1600],
              [0, glowCalm, glowPeak, glowCalm * 2],
            ),
          };
        }}
      />
      {ribbons.map((ribbon) => (
        <Actor
          key={ribbon.top}
          clock={clock}
          style={{
            left: ribbon.left + (width - Math.min(width, 560)) / 2,
            top: ribbon.top,
            width: ribbon.width,
            height: ribbon.height,
          }}
          pose={(ms) => {
            'worklet';
            // Rises for 300 ms after the flare and sinks for 1200 more, so it is at its height at
            // 1800 ms and gone at 3000.
            const flare = along(ms - FLARE, [0, 300, 1500], [0, 1, 0]);
            // The order is a contract with ribbonPose, which reads these by position: drift, sway,
            // fade-in, flare, fade-out. The sine takes about 5.7 seconds for a full turn, so a
            // ribbon sways through less than one cycle.
            return ribbonPose(ribbon, [
              easeInOut(span(ms, 0, 4900)),
              Math.sin(ms / 900),
              span(ms, 120, 1500),
              flare,
              span(ms, 4300, 4900),
            ]);
          }}
        >
          <LinearGradient
            colors={ribbon.colors}
            locations={ribbon.locations}
            style={StyleSheet.absoluteFill}
          />
        </Actor>
      ))}
      <View style={[styles.land, { top: height - 150 }]}>
        <Ridge width={width} colors={['#0B1B2E', '#050B16']} />
      </View>
      <Actor
        clock={clock}
        style={[styles.icon, { top: centre.y - 206 }]}
        pose={(ms) => {
          'worklet';
          return { opacity: easeInOut(span(ms, 700, 1400)) };
        }}
      >
        <MilestoneIcon info={info} size={58} color={colours.iconTint} />
      </Actor>
      <StreakTitle info={info} clock={clock} atMs={1000} middle={centre.y - 70} glow={colours.glowCore} />
    </Scene>
  );
}

interface Ribbon {
  width: number;
  height: number;
  top: number;
  left: number;
  angle: string;
  colors: readonly [string, string, string, string];
  locations: readonly [number, number, number, number];
  /**
   * Opacity before ribbonPose brightens it by 1.9, so 0.34 shows as about 0.65.
   */
  maxOpacity: number;
  /**
   * The share of the common fade-in that passes before this ribbon begins. With 0.36 it starts
   * near 617 ms, and it is still complete at 1500 like the others.
   */
  fadeStart: number;
  flareBoost: number;
  driftFrom: number;
  driftTo: number;
  swayY: number;
  skewAmp: number;
}

function ribbonPose(ribbon: Ribbon, [d = 0, w = 0, v = 0, l = 0, o = 0]: readonly number[]): ViewStyle {
  'worklet';
  // Waiting is done by stretching the rest of the fade-in, so the ribbons start one after another
  // but arrive together.
  const base = along(v, [ribbon.fadeStart, 1], [0, ribbon.maxOpacity]);
  // For the first ribbon at the height of the flare this gives 1.9 * 0.34 + 2 * 0.14, about 0.93.
  // The fade-out multiplies the sum, so it takes the flare down too. Both translations stand
  // before the rotation and therefore move along the screen's axes, not along the slanted ribbon.
  return {
    // The spectrum is laid over a dark scrim, which swallows half of it.
    opacity: Math.min(1, 1.9 * base + 2 * ribbon.flareBoost * l) * (1 - o),
    transform: [
      { translateX: ribbon.driftFrom + (ribbon.driftTo - ribbon.driftFrom) * d },
      { translateY: w * ribbon.swayY },
      { rotate: ribbon.angle },
      { skewX: `${(w * ribbon.skewAmp).toFixed(2)}deg` },
    ],
  };
}

/**
 * Widths and drifts scale with the board, while the thickness is fixed in points. Each ribbon is
 * more than twice as wide as the board and starts left of it, which keeps its slanted ends out of
 * the picture on a phone. The middle one drifts and skews against its neighbours; at a width of
 * 390 the first travels from -19.5 to 42.9. The top values must differ, since they serve as React
 * keys.
 */
function layRibbons(w: number, h: number, tone: ReturnType<typeof auroraColours>['tone']): Ribbon[] {
  return [
    {
      width: 2.4 * w,
      height: 216,
      top: 0.14 * h,
      left: -0.72 * w,
      angle: '-22deg',
      colors: [tone(-42, 0.62, 0), tone(-42, 0.6, 0.4), tone(-30, 0.68, 0.46), tone(-42, 0.62, 0)],
      locations: [0, 0.42, 0.58, 1],
      maxOpacity: 0.34,
      fadeStart: 0,
      flareBoost: 0.14,
      driftFrom: -0.05 * w,
      driftTo: 0.11 * w,
      swayY: 10,
      skewAmp: 5,
    },
    {
      width: 2.6 * w,
      height: 264,
      top: 0.37 * h,
      left: -0.82 * w,
      angle: '-15deg',
      colors: [tone(0, 0.6, 0), tone(0, 0.58, 0.4), tone(10, 0.66, 0.44), tone(0, 0.6, 0)],
      locations: [0, 0.4, 0.6, 1],
      maxOpacity: 0.3,
      fadeStart: 0.18,
      flareBoost: 0.12,
      driftFrom: 0.06 * w,
      driftTo: -0.09 * w,
      swayY: 13,
      skewAmp: -6,
    },
    {
      width: 2.3 * w,
      height: 190,
      top: 0.63 * h,
      left: -0.6 * w,
      angle: '-26deg',
      colors: [tone(44, 0.6, 0), tone(44, 0.56, 0.36), tone(58, 0.64, 0.4), tone(44, 0.6, 0)],
      locations: [0, 0.44, 0.6, 1],
      maxOpacity: 0.24,
      fadeStart: 0.36,
      flareBoost: 0.1,
      driftFrom: -0.03 * w,
      driftTo: 0.08 * w,
      swayY: 8,
      skewAmp: 4,
    },
  ];
}

const styles = StyleSheet.create({
  land: { position: 'absolute', left: 0 },
  icon: { left: 0, right: 0, alignItems: 'center' },
});
