/*
 * Draws a celebration on one clock in milliseconds: gold shards fly together, a crown fades in
 * where they meet, sinks onto the streak title, and its jewels light up in turn. The shards are
 * planned once with random numbers; after that the poses keep no state and follow from the clock.
 * The constants below are the shared timetable for poses, haptic beats, jewels and glint, so
 * moving one shifts several steps. The shards aim at the crown's raised position, which ties their
 * layout to the crown's pose.
 */
import { useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { Circle, G, Rect } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { Crown } from '../art/Crown';
import { Sunburst } from '../art/Sunburst';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeInOut, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * Milliseconds on the clock, and their order matters: shards fly from 120 to 1370, the crown sinks
 * from 1400 to 1900, and the jewels light between 1960 and 2700.
 */
const SHARDS_FROM = 120;
const FORGED = 1250;
const CROWNED = 1900;
const JEWELS_TO = 2700;
const GLINT_MS = 1000;
const CROWN_WIDTH = 232;
const RED = ['rgba(26, 6, 22, 0.996)', 'rgba(58, 10, 34, 0.996)', 'rgba(14, 4, 14, 0.996)'] as const;
/**
 * The colours mirror around the fourth gem. Seven also fits the spacing: cx runs from 40 to 160 in
 * steps of 20, centred on 100, so another count would need another start.
 */
const GEMS = ['#FF3B6B', '#35C9F0', '#48D98B', '#FF3B6B', '#48D98B', '#35C9F0', '#FF3B6B'];

/** Splinters of gold become a crown, and the crown is set on the number. */
export function CrownCoronation(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  // The initialiser runs once per mount, so the random flight paths survive re-renders; a later
  // change of info plans no new ones.
  const [shards] = useState(() => planShards(intensityOf(info)));
  const { clock, presence } = useScene(props, {
    endMs: 4900,
    stillMs: JEWELS_TO + 250,
    beats: [
      [FORGED, haptics.light],
      [CROWNED, haptics.heavy],
    ],
  });
  // The crown is 232 wide and 114/200 of that high, about 132, so seat comes to about centre.y -
  // 156.
  const number = centre.y + 20;
  // Its band rests on the digits.
  const seat = number - 44 - (CROWN_WIDTH * 114) / 200;
  return (
    <Scene presence={presence} colors={RED}>
      <Actor
        clock={clock}
        style={{ left: centre.x - 450, top: seat + 60 - 450 }}
        pose={(ms) => {
          'worklet';
          return { opacity: span(ms, FORGED - 200, CROWNED), transform: [{ rotate: `${ms / 130}deg` }] };
        }}
      >
        <Sunburst size={900} color="#FFC94A" />
      </Actor>
      <Light
        clock={clock}
        x={centre.x}
        y={seat + 60}
        size={520}
        color="#FFB52E"
        strength={0.5}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.3 + 0.7 * span(ms, 300, FORGED) };
        }}
      />
      <StreakTitle info={info} clock={clock} atMs={420} middle={number} glow="#5A1020" />
      <Actor
        clock={clock}
        style={{ left: centre.x - CROWN_WIDTH / 2, top: seat }}
        pose={(ms) => {
          'worklet';
          // Until 1400 set is 0 and the crown hovers 92 above its seat, tilted by -3 degrees. At
          // 1900 set is 1 and both offsets are gone, in time with the heavy haptic.
          const set = easeInOut(span(ms, FORGED + 150, CROWNED));
          return {
            opacity: span(ms, FORGED - 260, FORGED + 60),
            transform: [
              { translateY: -92 * (1 - set) + 5 * decay(ms, CROWNED, 260) },
              { rotate: `${-3 * (1 - set)}deg` },
            ],
          };
        }}
      >
        <Crown width={CROWN_WIDTH} glint={<Glint clock={clock} />}>
          {GEMS.map((color, index) => (
            <Jewel
              key={index}
              progress={clock}
              index={index}
              count={GEMS.length}
              cx={40 + index * 20}
              color={color}
            />
          ))}
        </Crown>
      </Actor>
      <ParticleField
        specs={shards}
        values={[clock]}
        frame={(numbers, shard) => {
          'worklet';
          // Turns milliseconds into the progress that shardFrame expects. It reaches 1 at 1370, 30
          // ms before the crown leaves the place the shards aim at.
          return shardFrame([span(numbers[0] ?? 0, SHARDS_FROM, FORGED + 120)], shard);
        }}
        base={({ toX, toY, size, color }) => ({
          left: centre.x + toX - size / 2,
          top: seat - 92 + toY - size,
          width: size,
          height: size * 2,
          borderRadius: size * 0.3,
          backgroundColor: color,
        })}
      />
    </Scene>
  );
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const AnimatedRect = Animated.createAnimatedComponent(Rect);

interface JewelProps {
  progress: SharedValue<number>;
  index: number;
  count: number;
  cx: number;
  color: string;
}

/** Lights up after the one before it, and swells a little too far. */
function Jewel({ progress, index, count, cx, color }: JewelProps) {
  const look = useAnimatedProps(() => {
    // Each jewel has a seventh of the 740 ms and lights in the first 0.7 of its share: jewel 0
    // from 1960 to 2034, jewel 1 from about 2066.
    const lit = along(
      span(progress.value, CROWNED + 60, JEWELS_TO),
      [index / count, (index + 0.7) / count],
      [0, 1],
    );
    return { opacity: lit, r: along(lit, [0, 0.7, 1], [1.6, 5.8, 4.8]) };
  });
  // The band is bent, and its jewels with it.
  const cy = 86 + 6 * (1 - ((cx - 100) / 75) ** 2);
  return (
    <AnimatedCircle
      cx={cx}
      cy={cy}
      fill={color}
      stroke="rgba(255,255,255,0.6)"
      strokeWidth={1.2}
      animatedProps={look}
    />
  );
}

const PASSES = 2;

/** Light that sweeps over the gold, with a pause between its passes. */
function Glint({ clock }: { clock: SharedValue<number> }) {
  const look = useAnimatedProps(() => {
    // g counts passes from 0 to 2, and f is the place within one. The bar crosses in the first
    // 0.684 of each 1000 ms and rests for the other 316. At the end g is 2 and f wraps to 0, the
    // start of a pass; isHidden keeps the bar dark there.
    const g = PASSES * span(clock.value, CROWNED + 200, CROWNED + 200 + PASSES * GLINT_MS);
    const f = g % 1;
    const isHidden = g <= 0.001 || g >= PASSES - 0.001;
    return {
      opacity: isHidden ? 0 : along(f, [0, 0.05, 0.6, 0.684], [0, 1, 1, 0]),
      x: 200 * along(f, [0, 0.684], [-0.55, 1.05]),
    };
  });
  return (
    <G transform="rotate(16 100 57)">
      <AnimatedRect y={-60} width={22} height={240} fill="#FFFFFF" fillOpacity={0.55} animatedProps={look} />
    </G>
  );
}

/**
 * The from and to values are offsets: sideways from the centre line, downwards from 92 above the
 * seat, where the crown hovers.
 */
interface Shard {
  delay: number;
  fromX: number;
  fromY: number;
  toX: number;
  toY: number;
  rot0: number;
  spin: number;
  size: number;
  color: string;
}

/** The share of the progress that one shard flies. */
const FLIGHT = 0.56;

function shardFrame([p = 0]: readonly number[], shard: Shard): ViewStyle {
  'worklet';
  const q = span(p, shard.delay, shard.delay + FLIGHT);
  const e = easeOut(q);
  // The view is laid out at its target, and the transform holds what is left of the way: the whole
  // distance at e = 0, nothing at e = 1.
  return {
    opacity: along(q, [0, 0.06, 0.82, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: (shard.fromX - shard.toX) * (1 - e) },
      { translateY: (shard.fromY - shard.toY) * (1 - e) },
      { rotate: `${shard.rot0 + shard.spin * e}deg` },
      { scale: along(q, [0, 0.85, 1], [1, 0.92, 0.4]) },
    ],
  };
}

function planShards({ pick }: Intensity): Shard[] {
  const length = pick(22, 28, 36, 46, 58);
  const half = CROWN_WIDTH / 2;
  return Array.from({ length }, (_, index) => {
    const angle = (index / length) * 2 * Math.PI + Math.random() * 0.4;
    const across = Math.random() * 2 - 1;
    // delay stays below 0.44, so delay + FLIGHT stays within 1 and each shard finishes its flight.
    // toY can reach up to 22 in the middle but only to 62 at the sides.
    return {
      delay: Math.random() * (1 - FLIGHT),
      fromX: Math.cos(angle) * (230 + Math.random() * 160),
      fromY: 60 + Math.sin(angle) * (330 + Math.random() * 160),
      toX: across * half * 0.86,
      // The points of the crown are highest in the middle.
      toY: 118 - Math.random() * (96 - 40 * Math.abs(across)),
      rot0: Math.random() * 360,
      spin: (Math.random() - 0.5) * 720,
      size: 5 + Math.random() * 6,
      color: ['#FFD65A', '#FFF0B8', '#E79E1C'][index % 3] ?? '#FFD65A',
    };
  });
}
