/*
 * Draws motes and rings into a bolt sign that fills up from its foot, then throws everything out
 * in shock waves. The clock is split into two progresses, charge and release, and the second
 * starts exactly where the first ends. The same motes serve both halves, while AuraRing fades at
 * the release and ShockRing is driven by the release alone. The plan with its random paths is made
 * once, before the clock is used.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { BoltSign } from '../art/BoltSign';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeOut, easeOutQuad, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { RisingRing } from '../kit/RisingRing';
import { discAt } from '../kit/discAt';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const CHARGE_FROM = 160;
/**
 * End of the charge and start of the release in one. moteFrame counts on this: the way in must be
 * finished before the way out begins.
 */
const RELEASE = 1900;
const RELEASE_MS = 1500;
const CYAN = '#4FF3E0';
const DEEP = ['rgba(3, 14, 24, 0.996)', 'rgba(6, 34, 46, 0.996)', 'rgba(4, 10, 18, 0.996)'] as const;

/** A sign is charged with all that is around it, and lets it go. */
export function PowerSurge(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  // Kept in state because the paths are random; a new plan on a later render would put the motes
  // elsewhere in mid-flight.
  const [{ motes, rings, waves, cycles }] = useState(() => plan(intensityOf(info)));
  const { clock, presence } = useScene(props, {
    endMs: 4800,
    stillMs: RELEASE + 980,
    beats: [
      [CHARGE_FROM + 300, haptics.light],
      [CHARGE_FROM + 900, haptics.medium],
      [RELEASE, haptics.heavy],
    ],
  });
  const charge = useDerivedValue(() => span(clock.value, CHARGE_FROM, RELEASE));
  const release = useDerivedValue(() => span(clock.value, RELEASE, RELEASE + RELEASE_MS));
  // The common middle of light, rings, motes and waves. The sign, 160 by 220, is set around it by
  // half its size.
  const core = { x: centre.x, y: centre.y - 160 };
  return (
    <Scene presence={presence} colors={DEEP}>
      <Light
        clock={clock}
        x={core.x}
        y={core.y}
        size={640}
        color={CYAN}
        strength={0.62}
        pose={(ms) => {
          'worklet';
          // By the end of the charge the light has risen from 0.2 to 0.8, and the flash of the
          // release has the last 0.2. Its scale goes from 0.55 to 0.8 and then to 1.1 within 400
          // ms.
          const charged = span(ms, CHARGE_FROM, RELEASE);
          return {
            opacity: 0.2 + 0.6 * charged + 0.2 * decay(ms, RELEASE, 900),
            transform: [{ scale: 0.55 + 0.25 * charged + 0.3 * easeOut(span(ms, RELEASE, RELEASE + 400)) }],
          };
        }}
      />
      {rings.map((ring) => (
        <AuraRing
          key={ring.phase}
          chargeP={charge}
          releaseP={release}
          cycles={cycles}
          spec={ring}
          cx={core.x}
          cy={core.y}
          color={ring.phase > 0.5 ? info.accent : CYAN}
        />
      ))}
      <ParticleField
        specs={motes}
        values={[charge, release]}
        frame={moteFrame}
        base={({ size, color }) => discAt(core.x, core.y, size, color)}
      />
      {waves.map(({ delay, maxR, baseWidth }, index) => (
        <ShockRing
          key={delay}
          progress={release}
          delay={delay}
          maxR={maxR}
          baseWidth={baseWidth}
          baseOpacity={0.9}
          color={index % 2 === 0 ? '#FFFFFF' : CYAN}
          cx={core.x}
          cy={core.y}
        />
      ))}
      <View style={[styles.sign, { left: core.x - 80, top: core.y - 110 }]}>
        <Actor
          clock={clock}
          pose={(ms) => {
            'worklet';
            return { opacity: span(ms, 0, 300) };
          }}
        >
          <BoltSign isCharged={false} color={CYAN} />
        </Actor>
        {/* It fills from its foot: the window moves up, and the sign within it stays. */}
        <Actor
          clock={charge}
          style={styles.window}
          pose={(at) => {
            'worklet';
            // This clock is the charge, so at runs from 0 to 1. At 0.25 the window is still 165
            // too low, and the lowest 55 of the sign show in it.
            return { transform: [{ translateY: 220 * (1 - at) }] };
          }}
        >
          <Actor
            clock={charge}
            pose={(at) => {
              'worklet';
              // The exact opposite of the window's shift. If the two differed, the lit sign would
              // slide over the dark one instead of filling it.
              return { transform: [{ translateY: -220 * (1 - at) }] };
            }}
          >
            <BoltSign isCharged color={info.accent} />
          </Actor>
        </Actor>
      </View>
      <StreakTitle info={info} clock={clock} atMs={RELEASE + 20} middle={centre.y + 34} glow="#0A5A66" />
    </Scene>
  );
}

interface AuraRingProps {
  chargeP: SharedValue<number>;
  releaseP: SharedValue<number>;
  /** How often it contracts while the charge lasts. */
  cycles: number;
  /**
   * The phase sets a ring apart from its neighbours within the cycle; it also serves as key and
   * picks the colour.
   */
  spec: { phase: number; baseOpacity: number; borderWidth: number };
  cx: number;
  cy: number;
  color: string;
}

/**
 * The diameter before scaling. The look takes it from about 483 down to 179.
 */
const RING = 210;

function AuraRing({ chargeP, releaseP, cycles, spec, cx, cy, color }: AuraRingProps) {
  const { phase, baseOpacity, borderWidth } = spec;
  const look = useAnimatedStyle(() => {
    const c = chargeP.value;
    // The place within the present contraction. With 3 cycles, a phase of 0.25 and half the charge
    // this is 1.75, so 0.75 of the way through the second.
    const ph = (c * cycles + phase) % 1;
    // Takes the rings away in the first sixth of the release, 250 ms.
    const gone = Math.min(1, 6 * releaseP.value);
    // The sine is 0 at both ends of a contraction, which hides the jump from small back to large.
    // The factor 4 * c lets the rings come up during the first quarter of the charge.
    return {
      opacity: Math.sin(Math.PI * ph) * baseOpacity * Math.min(1, 4 * c) * (1 - gone),
      transform: [{ scale: 2.3 - 1.45 * easeOutQuad(ph) }],
    };
  });
  const place = { left: cx - RING / 2, top: cy - RING / 2, borderWidth, borderColor: color };
  return <Animated.View style={[styles.ring, place, look]} />;
}

interface ShockRingProps {
  progress: SharedValue<number>;
  /**
   * A share of the release, not milliseconds. It must be below 1, since the rest of the release is
   * divided by what remains.
   */
  delay: number;
  maxR: number;
  baseWidth: number;
  baseOpacity: number;
  color: string;
  cx: number;
  cy: number;
}

function ShockRing({ progress, delay, maxR, baseWidth, baseOpacity, color, cx, cy }: ShockRingProps) {
  return (
    <RisingRing
      clock={progress}
      color={color}
      centre={{ x: cx, y: cy }}
      reach={maxR}
      pose={(p) => {
        'worklet';
        // Waits at 0 until the delay has passed, then stretches the rest to 0 to 1, so late waves
        // run faster and end with the others.
        const t = Math.max(0, (p - delay) / (1 - delay));
        const e = easeOut(t);
        // The wave grows from 16 to maxR while its line thins, from 12.4 to 2.2 for a base width
        // of 12. Opacity is 0 at t = 0, so a waiting wave does not show as a small ring.
        return {
          r: 16 + (maxR - 16) * e,
          strokeWidth: baseWidth * (1 - 0.85 * e) + 0.4,
          opacity: along(t, [0, 0.04, 0.7, 1], [0, baseOpacity, 0.5 * baseOpacity, 0]),
        };
      }}
    />
  );
}

interface Mote {
  delay: number;
  startR: number;
  /** How far its way bends aside. */
  curve: number;
  /**
   * The unit vector from the core out to the start; the perp pair is the same vector turned by a
   * quarter, along which the path bends.
   */
  dirX: number;
  dirY: number;
  perpX: number;
  perpY: number;
  /** Where the release throws it. */
  scatX: number;
  scatY: number;
  size: number;
  color: string;
}

/**
 * Places a mote for both halves. The inputs come in the order in which the particle field gets its
 * values: charge, then release.
 */
function moteFrame([charge = 0, release = 0]: readonly number[], mote: Mote): ViewStyle {
  'worklet';
  const t = Math.max(0, (charge - mote.delay) / (1 - mote.delay));
  // The distance still to go. It shrinks slowly at first and then fast, as if pulled in: at half
  // the time 75 percent is left.
  const left = (1 - t * t) * mote.startR;
  // Zero at the start and at the end, so the bent path still runs into the core.
  const bend = Math.sin(Math.PI * t) * mote.curve;
  const s = easeOut(release);
  // The first curve is back at 0 when the charge is full, and the second is 0 until the release
  // starts. The larger of the two is therefore the one whose turn it is, and the mote goes dark
  // for a moment inside the sign.
  return {
    opacity: Math.max(
      along(t, [0, 0.1, 0.82, 1], [0, 1, 1, 0]),
      along(release, [0, 0.06, 0.55, 1], [0, 0.95, 0.45, 0]),
    ),
    transform: [
      { translateX: mote.dirX * left + mote.perpX * bend + mote.scatX * s },
      { translateY: mote.dirY * left + mote.perpY * bend + mote.scatY * s },
      { scale: 0.7 + 0.5 * t - 0.3 * s },
    ],
  };
}

/**
 * Intensity sets how many motes and waves there are and how far the motes can be thrown; the rings
 * stay the same.
 */
function plan({ pick, scale }: Intensity) {
  const motes = Array.from({ length: pick(24, 30, 40, 50, 62) }, (_, index): Mote => {
    const angle = Math.random() * 2 * Math.PI;
    const [dirX, dirY] = [Math.cos(angle), Math.sin(angle)];
    // Drawn apart from the angle of arrival, so a mote does not simply go back the way it came.
    const thrown = Math.random() * 2 * Math.PI;
    const reach = 120 + Math.random() * scale(160, 320);
    // Delays stay under 0.6, which leaves the last mote at least 40 percent of the charge for its
    // way in. The bend goes to either side by up to 65.
    return {
      delay: Math.random() * 0.6,
      startR: 210 + Math.random() * 220,
      curve: (Math.random() - 0.5) * 130,
      dirX,
      dirY,
      perpX: -dirY,
      perpY: dirX,
      scatX: Math.cos(thrown) * reach,
      scatY: Math.sin(thrown) * reach,
      size: 3 + Math.random() * 5,
      color: [CYAN, '#FFFFFF', '#FFD84A'][index % 3] ?? CYAN,
    };
  });
  // Four phases a quarter apart, so that while one ring vanishes at the sign others are still on
  // their way.
  const rings = [0, 0.25, 0.5, 0.75].map((phase) => ({ phase, baseOpacity: 0.75, borderWidth: 2.5 }));
  // Later waves are smaller and thinner: the first reaches 360 with a width of 12, the sixth, if
  // there is one, 190 with a width of 7. The delays must differ, as they are also the keys.
  const waves = Array.from({ length: pick(3, 3, 4, 5, 6) }, (_, index) => ({
    delay: index * 0.1,
    maxR: 360 - index * 34,
    baseWidth: 12 - index,
  }));
  return { motes, rings, waves, cycles: 3 };
}

/**
 * Sign and window have the same size, and its height is the 220 by which the filling moves. The
 * sign clips too, which hides the part of the window that hangs below it.
 */
const styles = StyleSheet.create({
  ring: { position: 'absolute', width: RING, height: RING, borderRadius: RING / 2 },
  sign: { position: 'absolute', width: 160, height: 220, overflow: 'hidden' },
  window: { width: 160, height: 220, overflow: 'hidden' },
});
