/*
 * Plays a streak celebration as a slot machine: one reel per digit of info.streakDays spins, they
 * stop from left to right, and the last stop sets off the win. The moment of that stop, wins, is
 * worked out first, and the bulbs' brightness, the light, the coins, the caption and the length of
 * the scene are timed from it. Motion is computed from the clock of useScene inside worklets,
 * while bulb positions and coin flights are plain data that the poses read.
 */
import { useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { hexToRgb } from '../kit/colours';
import { DayStreakLabel } from '../kit/DayStreakLabel';
import { decay, easeOut, overshoot, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const SPIN_FROM = 320;
const FIRST_STOP = 1180;
/**
 * Reel index stops at FIRST_STOP + index * STOP_GAP. That sum appears in wins, in the haptic beats
 * and in stopMs, so the three must change together or the buzz misses the stop.
 */
const STOP_GAP = 360;
const [FRAME_W, FRAME_H, CORNER] = [330, 250, 34];
const BULBS = 44;
const [HOT, GOLD] = ['#FFF6C8', '#F2B01E'];

/** Reels that stop at the number, in a frame of running lights. */
export function JackpotReels(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { accent } = info;
  const { centre } = useBoard();
  const digits = String(info.streakDays).split('');
  // When the last reel stops: 1180 for one digit, 1180 + 2 * 360 = 1900 for three. A longer number
  // therefore makes a longer scene.
  const wins = FIRST_STOP + (digits.length - 1) * STOP_GAP;
  // React calls the planner once, on the first render. Planning in the body would draw new random
  // flights at each render and make the coins jump.
  const [coins] = useState(planCoins);
  const { clock, presence } = useScene(props, {
    endMs: wins + 2700,
    stillMs: wins + 560,
    beats: digits.map((_digit, index) => {
      const at = FIRST_STOP + index * STOP_GAP;
      return [at, at === wins ? haptics.heavy : haptics.light];
    }),
  });
  const chase = useDerivedValue(() => (clock.value / 1500) % 1);
  const lit = useDerivedValue(() => 0.55 + 0.45 * span(clock.value, wins, wins + 200));
  const frame = { left: centre.x - FRAME_W / 2, top: centre.y - 240 };
  // Shares out the width, less 8 for the gap: three digits get 274 / 3 - 8, about 83, and four get
  // 60.5. The cap of 88 applies to one or two digits.
  const reelW = Math.min(88, (FRAME_W - 56) / digits.length - 8);
  return (
    <Scene
      presence={presence}
      colors={['rgba(30, 6, 30, 0.996)', 'rgba(60, 10, 40, 0.996)', 'rgba(18, 4, 20, 0.996)']}
    >
      <Light
        clock={clock}
        x={centre.x}
        y={frame.top + FRAME_H / 2}
        size={620}
        color={accent}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.4 + 0.3 * span(ms, wins, wins + 200) + 0.3 * decay(ms, wins, 900) };
        }}
      />
      <Actor
        clock={clock}
        style={[styles.frame, frame]}
        pose={(ms) => {
          'worklet';
          const shown = overshoot(span(ms, 0, 360));
          return {
            opacity: span(ms, 0, 160),
            transform: [{ scale: (0.8 + 0.2 * shown) * (1 + 0.04 * decay(ms, wins, 400)) }],
          };
        }}
      >
        {placeBulbs().map(({ x, y, pos }) => (
          <Bulb
            key={pos}
            x={x}
            y={y}
            pos={pos}
            chase={chase}
            lit={lit}
            accent={accent}
            hot={HOT}
            reduced={reducedMotion}
          />
        ))}
        <View style={styles.reels}>
          {digits.map((digit, index) => (
            <Reel
              key={index}
              clock={clock}
              digit={Number(digit)}
              width={reelW}
              stopMs={FIRST_STOP + index * STOP_GAP}
            />
          ))}
        </View>
        <DayStreakLabel color={HOT} />
      </Actor>
      <ParticleField
        specs={coins}
        values={[clock]}
        frame={(numbers, coin) => {
          'worklet';
          return coinFrame([span(numbers[0] ?? 0, wins, wins + 1700)], coin);
        }}
        base={({ size, color, square }) => ({
          left: centre.x - size,
          top: frame.top + FRAME_H - 20,
          width: size * 2,
          height: size * 2,
          borderRadius: square ? 3 : size,
          borderWidth: 1.5,
          borderColor: 'rgba(120, 70, 0, 0.5)',
          backgroundColor: color,
        })}
      />
      <Caption info={info} clock={clock} atMs={wins + 120} top={frame.top + FRAME_H + 44} />
    </Scene>
  );
}

const TURNS = 3;
/**
 * Forty rows, 0 to 9 four times over. Row 10 * TURNS + digit shows that digit, such as row 37 for
 * a 7, and the ten extra rows make room for a 9 in row 39.
 */
const STRIP = Array.from({ length: 10 * TURNS + 10 }, (_, index) => index % 10).join('\n');
/**
 * Height of a reel's window and also the line height of its strip. If the two differed, whole rows
 * would no longer line up with the window.
 */
const CELL = 128;

interface ReelProps {
  clock: SharedValue<number>;
  digit: number;
  width: number;
  stopMs: number;
}

/** Runs through all digits a few times, and stops a little late. */
const Reel = ({ clock, digit, width, stopMs }: ReelProps) => (
  <View style={[styles.reel, { width }]}>
    <Actor
      clock={clock}
      pose={(ms) => {
        'worklet';
        const run = span(ms, SPIN_FROM, stopMs);
        // The last factor holds the bounce back until the reel has stopped. After that it pushes
        // the strip a small part of a row past the digit and lets it settle.
        const bounce = 0.09 * decay(ms, stopMs, 260) * (ms < stopMs ? 0 : 1);
        return { transform: [{ translateY: -(easeOut(run) * (10 * TURNS + digit) + bounce) * CELL }] };
      }}
    >
      <Text allowFontScaling={false} style={[styles.digits, { width, fontSize: Math.min(96, width * 1.1) }]}>
        {STRIP}
      </Text>
    </Actor>
    <View style={styles.shade} />
  </View>
);

interface BulbProps {
  x: number;
  y: number;
  /** Its place on the loop, from 0 to 1. */
  pos: number;
  chase: SharedValue<number>;
  lit: SharedValue<number>;
  accent: string;
  hot: string;
  reduced: boolean;
}

function Bulb({ x, y, pos, chase, lit, accent, hot, reduced }: BulbProps) {
  const look = useAnimatedStyle(() => {
    const tail = (distance: number) => (distance < 0.24 ? 1 - distance / 0.24 : 0);
    // How far the head is ahead of this bulb, wrapped into 0 to 1. Adding 1 is needed because %
    // keeps the sign: head 0.1 and pos 0.9 give -0.8, then 0.2.
    const behind = (head: number) => (((head - pos) % 1) + 1) % 1;
    // Two heads run half a lap apart. A tail is 0.24 long, less than that gap, so the two don't
    // overlap.
    const running = Math.max(tail(behind(chase.value)), tail(behind(chase.value + 0.5)));
    // With reduced motion an even 0.5 replaces the chase, and lit still raises it at the win.
    const level = (reduced ? 0.5 : running) * lit.value;
    return {
      opacity: 0.22 + 0.78 * level,
      backgroundColor: interpolateColor(level, [0, 1], [accent, hot]),
      transform: [{ scale: 1 + 0.55 * level }],
    };
  });
  return <Animated.View style={[styles.bulb, { left: x - 4, top: y - 4 }, look]} />;
}

/** Evenly along the frame, clockwise from the left end of its upper edge. */
function placeBulbs() {
  const [across, down, quarter] = [FRAME_W - 2 * CORNER, FRAME_H - 2 * CORNER, (Math.PI * CORNER) / 2];
  const total = 2 * (across + down) + 4 * quarter;
  const arc = (cx: number, cy: number, from: number, length: number) => {
    // Arc length divided by radius is an angle in radians. As y grows downwards, a growing angle
    // runs clockwise, like the order of the sides.
    const angle = from + length / CORNER;
    return { x: cx + Math.cos(angle) * CORNER, y: cy + Math.sin(angle) * CORNER };
  };
  const [right, bottom] = [FRAME_W - CORNER, FRAME_H - CORNER];
  const sides = [
    [across, (s: number) => ({ x: CORNER + s, y: 0 })],
    [quarter, (s: number) => arc(right, CORNER, -Math.PI / 2, s)],
    [down, (s: number) => ({ x: FRAME_W, y: CORNER + s })],
    [quarter, (s: number) => arc(right, bottom, 0, s)],
    [across, (s: number) => ({ x: right - s, y: FRAME_H })],
    [quarter, (s: number) => arc(CORNER, bottom, Math.PI / 2, s)],
    [down, (s: number) => ({ x: 0, y: bottom - s })],
    [quarter, (s: number) => arc(CORNER, CORNER, Math.PI, s)],
  ] as const;
  return Array.from({ length: BULBS }, (_, index) => {
    const pos = index / BULBS;
    let left = pos * total;
    // Takes off one side after another until the rest falls within one. Bulb 11 has pos 0.25, so
    // 275.4 to go; the upper edge uses 262, and 13.4 are left for the first corner.
    for (const [length, place] of sides) {
      if (left < length) return { ...place(left), pos };
      left -= length;
    }
    // pos stays below 1, so this is reached at most through a rounding remainder.
    return { x: CORNER, y: 0, pos };
  });
}

interface Coin {
  vx: number;
  vy: number;
  g: number;
  size: number;
  color: string;
  delay: number;
  spin: number;
  square: boolean;
}

function coinFrame([p = 0]: readonly number[], { vx, vy, g, delay, spin }: Coin): ViewStyle {
  'worklet';
  // The coin waits out its delay and still reaches 1 together with the others: with delay 0.1, a p
  // of 0.55 gives 0.45 / 0.9 = 0.5.
  const q = Math.max(0, (p - delay) / (1 - delay));
  const pop = Math.min(1, 9 * q);
  return {
    opacity: pop * (q > 0.68 ? Math.max(0, 1 - (q - 0.68) / 0.32) : 1),
    transform: [
      { translateX: vx * q },
      { translateY: vy * q + g * q * q },
      { rotate: `${spin * q}deg` },
      { scale: pop * (1 - 0.25 * q) },
    ],
  };
}

function planCoins(): Coin[] {
  const { r, g, b } = hexToRgb(GOLD);
  const lighten = (amount: number) => {
    const channels = [r, g, b].map((channel) => Math.round(channel + (255 - channel) * amount));
    return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
  };
  const colors = [lighten(0.44), GOLD, lighten(0.82), lighten(0.18)];
  return Array.from({ length: 12 }, (_, index) => {
    // From -155 to -25 degrees, a fan around straight up, as negative y points upwards. The g term
    // in coinFrame brings the coin down again.
    const direction = ((-90 + Math.random() * 130 - 65) * Math.PI) / 180;
    const reach = 120 + Math.random() * 150;
    return {
      vx: Math.cos(direction) * reach,
      vy: Math.sin(direction) * reach,
      g: 300 + Math.random() * 160,
      size: 5 + Math.random() * 5,
      color: colors[index % 4] ?? GOLD,
      delay: Math.random() * 0.12,
      spin: (Math.random() * 2 - 1) * 260,
      square: index % 3 === 0,
    };
  });
}

const styles = StyleSheet.create({
  frame: {
    width: FRAME_W,
    height: FRAME_H,
    borderRadius: CORNER,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    backgroundColor: '#3A0A2A',
    boxShadow: 'inset 0 0 0 10px #7A1A46, inset 0 0 34px rgba(0, 0, 0, 0.8)',
  },
  bulb: { position: 'absolute', width: 8, height: 8, borderRadius: 4 },
  reels: { flexDirection: 'row', gap: 8 },
  reel: { height: CELL, borderRadius: 12, overflow: 'hidden', backgroundColor: '#FFF8E8' },
  digits: {
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    lineHeight: CELL,
    color: '#2A0A20',
    textAlign: 'center',
  },
  shade: {
    ...StyleSheet.absoluteFill,
    boxShadow: 'inset 0 16px 18px rgba(60, 20, 50, 0.5), inset 0 -16px 18px rgba(60, 20, 50, 0.5)',
  },
});
