/*
 * Shows a ticker-tape parade: a medal with the streak number lands, a tape with the headline is
 * pulled out across it, and strips of paper fall behind and in front. The medal, tape, text and
 * turning rays are posed from the scene clock. Each Streamer instead runs two Reanimated values of
 * its own, one for the fall and one for the sway, set going in an effect and cancelled in its
 * cleanup. planStreamers rolls all the strips once, for both the moving and the still form.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { Skyline } from '../art/Skyline';
import { Sunburst } from '../art/Sunburst';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { easeOut, overshoot, span } from '../kit/motion';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { NIGHT, TAPE, tickerColours } from './tickerColours';

/**
 * The moment the medal reaches full size and the haptic beat plays. The tape and the subline are
 * timed from it, so they follow if it moves.
 */
const LANDS = 700;

/** Paper falls from the houses on a parade for one. */
export function TickerParade(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { width, height, centre } = useBoard();
  const colours = tickerColours(info.accent);
  // Kept in state because new random specs would restart the effect in each Streamer and make the
  // paper jump.
  const [streamers] = useState(() => planStreamers(width, height, colours));
  // The slowest strip can start at 1330 and fall for 3800, which ends at 5130, inside endMs.
  const { clock, presence } = useScene(props, {
    endMs: 5300,
    stillMs: 2200,
    beats: [[LANDS, haptics.medium]],
  });
  const layout = heroNumberLayout(info.streakDays, 390);
  // Called twice: once before the medal in the tree for the strips behind it, and once after the
  // subline for those that pass in front. Paint order alone makes the depth.
  const fall = (isFront: boolean) =>
    streamers
      .filter((one) => one.isFront === isFront)
      .map((spec) => <Streamer key={spec.key} spec={spec} reducedMotion={reducedMotion} screenH={height} />);
  return (
    <Scene presence={presence}>
      <Actor
        clock={clock}
        style={{ left: centre.x - 430, top: centre.y - 490 }}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.8 * span(ms, 0, 600), transform: [{ rotate: `${ms / 190}deg` }] };
        }}
      >
        <Sunburst size={860} color={colours.ringColor} rays={18} />
      </Actor>
      <View style={[styles.town, { top: height - 150 }]}>
        <Skyline width={width} />
      </View>
      {fall(false)}
      <Actor
        clock={clock}
        style={[styles.medal, { left: centre.x - 118, top: centre.y - 230, borderColor: colours.ringColor }]}
        pose={(ms) => {
          'worklet';
          // Drives the scale from 0.5 to 1 and nothing else. The opacity has a shorter span of its
          // own, so the medal is fully visible from 320 while it is still growing.
          const landed = overshoot(span(ms, 160, LANDS));
          return { opacity: span(ms, 160, 320), transform: [{ scale: 0.5 + 0.5 * landed }] };
        }}
      >
        <HeroNumber
          layout={{ ...layout, fontSize: layout.fontSize * 0.9 }}
          style={{ color: colours.numberColor }}
        />
      </Actor>
      {/* The tape is pulled out from the middle. */}
      <Actor
        clock={clock}
        style={[styles.tape, { left: centre.x - 178, top: centre.y - 12 }]}
        pose={(ms) => {
          'worklet';
          // Runs from 620 to 1040. Scaling works from the middle of the box, so both ends move
          // outward at once. The rotation stands before scaleX so that the tape stretches along
          // its own slanted length; the other way round it would be skewed.
          const pulled = easeOut(span(ms, LANDS - 80, LANDS + 340));
          return {
            opacity: span(ms, LANDS - 80, LANDS),
            transform: [{ rotate: '-3deg' }, { scaleX: pulled }],
          };
        }}
      >
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.headline, { color: colours.tapeAccent }]}>
          {info.headline}
        </Text>
      </Actor>
      <Actor
        clock={clock}
        style={[styles.row, { top: centre.y + 72 }]}
        pose={(ms) => {
          'worklet';
          // Starts at 1000, when the tape is almost fully out, and is done at 1400.
          return { opacity: span(ms, LANDS + 300, LANDS + 700) };
        }}
      >
        <Text numberOfLines={2} style={styles.subline}>
          {info.subline}
        </Text>
      </Actor>
      {fall(true)}
    </Scene>
  );
}

interface StreamerSpec {
  key: string;
  isFront: boolean;
  x: number;
  w: number;
  h: number;
  color: string;
  /**
   * Milliseconds before the strip starts to move. With reduced motion 0.4 of it is used, to
   * stagger the fade.
   */
  delay: number;
  fallMs: number;
  /**
   * The time of one swing from side to side, so a full sway there and back takes twice as long.
   */
  swayMs: number;
  sway: number;
  tilt: number;
  tiltSwing: number;
  /**
   * This and stillOpacity are used with reduced motion, where the strip hangs in one place.
   */
  stillTop: number;
  stillOpacity: number;
}

interface StreamerProps {
  spec: StreamerSpec;
  reducedMotion: boolean;
  screenH: number;
}

const FALLING = Easing.bezier(0.34, 0.06, 0.72, 0.94);

/** A strip of paper that sways as it falls. For people who want no motion it hangs in the air. */
function Streamer({ spec, reducedMotion, screenH }: StreamerProps) {
  const { x, w, h, color, delay, fallMs, swayMs, sway, tilt, tiltSwing, stillTop, stillOpacity } = spec;
  const fall = useSharedValue(0);
  const swing = useSharedValue(0);
  useEffect(() => {
    if (reducedMotion) {
      // Reanimated follows the system's reduced-motion setting by default and would jump straight
      // to the end value. Never, on both the timing and the delay, keeps this gentle fade running
      // for exactly the people who have that setting on.
      const appear = withTiming(1, { duration: 460, reduceMotion: ReduceMotion.Never });
      fall.set(withDelay(0.4 * delay, appear, ReduceMotion.Never));
    } else {
      fall.set(withDelay(delay, withTiming(1, { duration: fallMs, easing: FALLING })));
      const to = (value: number, share: number, easing: (t: number) => number) =>
        withTiming(value, { duration: swayMs * share, easing });
      // The three parts take 0.5, 1 and 0.5 of swayMs and join into one sine wave. It begins and
      // ends at 0 with the same speed, so the repeats follow on without a jerk.
      const period = withSequence(
        to(1, 0.5, Easing.out(Easing.sin)),
        to(-1, 1, Easing.inOut(Easing.sin)),
        to(0, 0.5, Easing.in(Easing.sin)),
      );
      // The delay stands outside the repeat and so is waited for once. A count of -1 repeats
      // without end, so the sway goes on until the cleanup cancels it.
      swing.set(withDelay(delay, withRepeat(period, -1)));
    }
    // Runs on unmount and also before the effect starts again with other values, so an old
    // animation does not go on beside a new one.
    return () => {
      cancelAnimation(fall);
      cancelAnimation(swing);
    };
  }, [delay, fall, fallMs, reducedMotion, swayMs, swing]);
  const look = useAnimatedStyle(() => {
    const f = fall.value;
    if (reducedMotion) return { opacity: f * stillOpacity, transform: [{ rotate: `${tilt}deg` }] };
    // Fades in over the first 5% of the fall and out over the last 14%. At f = 0.93 it is 0.07 /
    // 0.14 = 0.5.
    const shown = Math.min(f / 0.05, 1) * (f > 0.86 ? (1 - f) / 0.14 : 1);
    // The strip starts with its top at -(h + 240) and travels screenH + h + 260, which leaves it
    // 20 below the board. The two sums belong together: change the start and the distance has to
    // change too.
    return {
      opacity: shown * (spec.isFront ? 0.92 : 1),
      transform: [
        { translateX: swing.value * sway },
        { translateY: f * (screenH + h + 260) },
        { rotate: `${tilt + swing.value * tiltSwing}deg` },
      ],
    };
  });
  const place = { left: x, top: reducedMotion ? stillTop : -(h + 240), width: w, height: h };
  return (
    <Animated.View style={[styles.strip, place, { backgroundColor: color, borderRadius: 0.45 * w }, look]} />
  );
}

function planStreamers(width: number, height: number, { confetti, tint }: ReturnType<typeof tickerColours>) {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  // The confetti colour stands twice, which gives it two chances in five.
  const colors = [confetti, tint, TAPE, '#FFFFFF', confetti];
  // Strips in front are larger, fall faster and start later than those behind, which makes them
  // look nearer. The left edge stops 16 short of the board's width, the upper limit for a strip's
  // width, so none starts beyond the right side.
  const draw = (key: string, isFront: boolean): StreamerSpec => ({
    key,
    isFront,
    x: between(0, width - 16),
    w: isFront ? between(10, 16) : between(7, 13),
    h: isFront ? between(62, 108) : between(46, 90),
    color: colors[Math.floor(Math.random() * colors.length)] ?? confetti,
    delay: isFront ? between(480, 1630) : between(180, 1330),
    fallMs: isFront ? between(2300, 3000) : between(2700, 3800),
    swayMs: between(620, 1140),
    sway: between(14, 40),
    tilt: between(-14, 14),
    tiltSwing: between(8, 20),
    stillTop: between(0.12, 0.78) * height,
    stillOpacity: between(0.3, 0.6),
  });
  // The letter in the key keeps the two groups apart. Only four pass in front, so the number and
  // the headline stay readable.
  return [
    ...Array.from({ length: 13 }, (_, index) => draw(`b${index}`, false)),
    ...Array.from({ length: 4 }, (_, index) => draw(`f${index}`, true)),
  ];
}

const styles = StyleSheet.create({
  town: { position: 'absolute', left: 0 },
  strip: { position: 'absolute' },
  medal: {
    width: 236,
    height: 236,
    borderRadius: 118,
    borderWidth: 7,
    backgroundColor: NIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tape: {
    width: 356,
    height: 56,
    paddingHorizontal: 20,
    borderRadius: 4,
    justifyContent: 'center',
    backgroundColor: TAPE,
  },
  headline: {
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    fontSize: 27,
    lineHeight: 36,
    textAlign: 'center',
  },
  row: { left: 24, right: 24, alignItems: 'center' },
  subline: {
    fontFamily: toFontFamily('Inter-Regular'),
    fontSize: 17,
    lineHeight: 24,
    color: 'rgba(255, 255, 255, 0.85)',
    textAlign: 'center',
  },
});
