/*
 * Counts the streak up from 1 on odometer wheels above a fire that grows with the count. The clock
 * drives the fire, embers and light directly, while progress, an eased 0 to 1 derived from it,
 * drives the wheels. COUNT_TO joins the two: there the count is complete, the heat is full, the
 * haptic plays, and number and flames get a short kick. Odometer centres the wheels in view and
 * each Wheel works out its own position from progress, so no wheel depends on another's state.
 */
import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { interpolateColor, type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { Coals } from '../art/Coals';
import { Flame } from '../art/Flame';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { type HeroNumberLayout, heroNumberLayout } from '../kit/heroNumberLayout';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { decay, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const COUNT_FROM = 260;
const COUNT_TO = 1300;
/**
 * Time for one ember's climb, after which it starts again from the coals.
 */
const EMBER_LOOP_MS = 2300;

/** What plays on most evenings: the days are counted up over a fire that they feed. */
export function StreakFurnace(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  const { clock, presence } = useScene(props, {
    endMs: 2950,
    stillMs: 1900,
    beats: [[COUNT_TO, haptics.light]],
  });
  const [{ embers, tongues }] = useState(() => plan(intensityOf(info)));
  // Cubic ease-out: fast at first, slow over the last days. Halfway, at 780 ms, progress is
  // already 0.875, so for 30 days the count stands at 1 + 0.875 * 29, about 26.4.
  const progress = useDerivedValue(() => 1 - (1 - span(clock.value, COUNT_FROM, COUNT_TO)) ** 3);
  const layout = heroNumberLayout(info.streakDays, 390);
  // Baseline for the whole scene. Light, tongues, coals, embers, number and caption are measured
  // from it, so they move as one.
  const hearth = centre.y + 84;
  const middle = centre.x;
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={middle}
        y={hearth - 30}
        size={600}
        color="#FF6A1A"
        strength={0.55}
        pose={(ms) => {
          'worklet';
          const heat = span(ms, 0, COUNT_TO);
          return { opacity: 0.35 + 0.5 * heat, transform: [{ scale: 0.8 + 0.2 * heat }] };
        }}
      />
      {tongues.map((tongue) => (
        <Tongue key={tongue.x} clock={clock} tongue={tongue} left={middle + tongue.x} foot={hearth + 4} />
      ))}
      <View style={[styles.coals, { left: middle - 150, top: hearth - 34 }]}>
        <Coals width={300} />
      </View>
      <ParticleField
        specs={embers}
        values={[clock]}
        frame={emberFrame}
        base={({ x, size }) => ({
          left: middle + x - size / 2,
          top: hearth - 14 - size,
          width: size,
          height: size,
          borderRadius: size / 2,
        })}
      />
      <Actor
        clock={clock}
        style={[styles.number, { top: hearth - 214 - layout.lineHeight }]}
        pose={(ms) => {
          'worklet';
          const appear = easeOut(span(ms, 60, 420));
          const heat = span(ms, 120, COUNT_TO);
          // Kick adds up to 10 percent on top of the heat's growth from 0.72 to 1, which marks the
          // moment the count stops.
          const kick = decay(ms, COUNT_TO, 380);
          return {
            opacity: appear * (0.5 + 0.5 * heat),
            transform: [
              { translateY: (1 - heat) * 26 + (1 - appear) * 20 },
              { scale: (0.72 + 0.28 * heat) * (1 + 0.1 * kick) },
            ],
          };
        }}
      >
        <Odometer days={info.streakDays} layout={layout} progress={progress} />
      </Actor>
      <Caption info={info} clock={clock} atMs={700} top={hearth + 74} />
    </Scene>
  );
}

interface OdometerProps {
  days: number;
  layout: HeroNumberLayout;
  progress: SharedValue<number>;
}

/**
 * Wheels not yet in view are transparent but keep their width, so the row is shifted left by half
 * of that. For 30 days the shift is half a charW at count 1 and 0 from count 10.
 */
function Odometer({ days, layout, progress }: OdometerProps) {
  const charW = Math.round(layout.fontSize * 0.65);
  const last = layout.text.length - 1;
  return (
    <Actor
      clock={progress}
      style={styles.wheels}
      pose={(at) => {
        'worklet';
        // What isn't shown yet takes no room.
        return { transform: [{ translateX: (-(last + 1 - shownDigits(1 + at * (days - 1))) * charW) / 2 }] };
      }}
    >
      {Array.from({ length: last + 1 }, (_, index) => (
        <Wheel key={index} k={last - index} days={days} charW={charW} layout={layout} progress={progress} />
      ))}
    </Actor>
  );
}

/**
 * Grows smoothly from 1 to 4 instead of stepping: at 9.5 it gives 1.5, so the tens wheel is half
 * faded in and the row half shifted. From 1000 on it stays at 4.
 */
function shownDigits(count: number) {
  'worklet';
  return 1 + span(count, 9, 10) + span(count, 99, 100) + span(count, 999, 1000);
}

interface WheelProps extends OdometerProps {
  /** Its place: 0 for the ones. */
  k: number;
  charW: number;
}

/** How much the wheels dim while they run. */
const SMEAR = 0.8;

/** Zero stands at both ends: a wheel goes on from 9 without running back. */
const DIGITS = '0\n1\n2\n3\n4\n5\n6\n7\n8\n9\n0';

/** A wheel turns only while all below it pass from 9 to 0. */
function Wheel({ k, days, charW, layout, progress }: WheelProps) {
  const { fontSize, lineHeight } = layout;
  return (
    <View style={{ width: charW, height: lineHeight, overflow: 'hidden' }}>
      <Actor
        clock={progress}
        pose={(at) => {
          'worklet';
          // Starts at 1, not 0, and with days at 1 it doesn't move. At the end it is exactly days,
          // a whole number, so each wheel rests on a full digit.
          const count = 1 + at * (days - 1);
          const size = 10 ** k;
          // How far this wheel has turned towards its next digit. For the tens at 19.4 it is 9.4 -
          // 9 = 0.4, which with the 1 in front gives 1.4 rows; at 18 it is 0 and the wheel rests.
          // For the ones it is simply the fraction.
          const carry = Math.max(0, (count % size) - (size - 1));
          const shown = k === 0 ? 1 : Math.min(1, Math.max(0, shownDigits(count) - k));
          // The dimming is strongest at the middle of progress, where opacity drops to 1 - 0.45 *
          // 0.8 = 0.64, and is gone at both ends.
          return {
            opacity: shown * (1 - 0.45 * SMEAR * 4 * at * (1 - at)),
            transform: [{ translateY: -((Math.floor(count / size) % 10) + carry) * lineHeight }],
          };
        }}
      >
        <Text allowFontScaling={false} style={[styles.digits, { width: charW, fontSize, lineHeight }]}>
          {DIGITS}
        </Text>
      </Actor>
    </View>
  );
}

interface TongueSpec {
  x: number;
  size: number;
  /**
   * Shifts the flicker, so that tongues don't move in step, and delays the start by 40 ms per
   * unit.
   */
  phase: number;
}

interface TongueProps {
  clock: SharedValue<number>;
  tongue: TongueSpec;
  left: number;
  foot: number;
}

/** Grows from its foot as the count goes on, and never stands quite still. */
function Tongue({ clock, tongue: { size, phase }, left, foot }: TongueProps) {
  const tall = size * 1.5;
  return (
    <Actor
      clock={clock}
      style={{ left: left - size / 2, top: foot - tall, transformOrigin: 'bottom' }}
      pose={(ms) => {
        'worklet';
        // The middle tongue, phase 0, starts at 80 ms and the one with phase 4 at 240, so the fire
        // spreads outwards from the centre.
        const appear = easeOut(span(ms, 80 + phase * 40, 520 + phase * 40));
        const heat = span(ms, 0, COUNT_TO);
        const lick = Math.sin(ms / 150 + phase * 2.1);
        // Together with the lick, the kick can stretch a tongue to 1.3 of its height. The origin
        // is the bottom, so its foot stays in the coals.
        const kick = decay(ms, COUNT_TO, 420);
        return {
          opacity: appear,
          transform: [
            { scaleY: appear * (0.55 + 0.45 * heat) * (1 + 0.06 * lick + 0.24 * kick) },
            { scaleX: appear * (1 - 0.03 * lick) },
            { skewX: `${3 * Math.sin(ms / 230 + phase)}deg` },
          ],
        };
      }}
    >
      <Flame width={size} height={tall} />
    </Actor>
  );
}

interface EmberSpec {
  x: number;
  size: number;
  /**
   * Starting place in the loop, from 0 up to 1, so embers are spread over the whole climb from the
   * first frame.
   */
  phase: number;
  opacity: number;
  rise: number;
  sway: number;
  /**
   * Side-to-side swings in one climb.
   */
  wig: number;
}

function emberFrame([ms = 0]: readonly number[], spec: EmberSpec): ViewStyle {
  'worklet';
  // Wraps from 1 back to 0 once per loop, which throws the ember from the top down to the coals.
  const c = (ms / EMBER_LOOP_MS + spec.phase) % 1;
  const heat = span(ms, 0, COUNT_TO);
  // Rises over the first 12 percent, holds until half and is 0 at the end. Being 0 on both sides
  // of the wrap, it hides the jump.
  const lit = Math.min(1, c / 0.12) * (1 - Math.max(0, (c - 0.5) / 0.5));
  return {
    opacity: spec.opacity * lit * (0.3 + 0.7 * heat),
    backgroundColor: interpolateColor(heat, [0.22, 0.86], ['#FF6A1A', '#FFD36B']),
    transform: [
      { translateX: spec.sway * Math.sin(2 * Math.PI * spec.wig * c + 9 * spec.phase) },
      { translateY: -c * spec.rise },
      { scale: 1 - 0.4 * c },
    ],
  };
}

/** A longer streak feeds a larger fire. */
function plan({ pick, scale }: Intensity) {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  // x stays within 130 of the middle, inside the 300-point bed of coals.
  const embers = Array.from({ length: pick(14, 18, 24, 30, 36) }, (): EmberSpec => ({
    x: between(-130, 130),
    size: between(3, 7),
    phase: Math.random(),
    opacity: between(0.6, 1),
    rise: between(180, 420),
    sway: between(6, 22),
    wig: between(0.6, 1.6),
  }));
  const size = scale(0.8, 1.35);
  // Later entries are drawn over earlier ones, so the largest tongue, in the middle, comes last. x
  // is the key and must differ for each.
  const tongues: TongueSpec[] = [
    { x: -74, size: 62 * size, phase: 2 },
    { x: 78, size: 58 * size, phase: 3 },
    { x: -38, size: 84 * size, phase: 1 },
    { x: 42, size: 80 * size, phase: 4 },
    { x: 2, size: 108 * size, phase: 0 },
  ];
  return { embers, tongues };
}

const styles = StyleSheet.create({
  coals: { position: 'absolute' },
  number: { left: 0, right: 0, alignItems: 'center' },
  wheels: { position: 'relative', flexDirection: 'row' },
  digits: {
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    color: '#FFFFFF',
    textAlign: 'center',
  },
});
