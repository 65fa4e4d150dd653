/*
 * Turns on five beams over a grandstand, from the outer pairs to the middle, and puts the streak
 * title where they meet. The BEAMS table holds both the geometry and the timing, and the haptics
 * are derived from it, so each tap falls on the moment its lamp starts. Each Beam computes its
 * cone once per board size, and afterwards only its opacity follows the clock. The beams, the soft
 * light and the title share one target, the middle of the board at 0.42 of its height; move it in
 * all three.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Polygon, Rect, Stop } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import { Grandstand } from '../art/Grandstand';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { easeOut, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** From the outer pair inwards. They go out in the reverse order. Places are shares of the width. */
const BEAMS = [
  { x: 0.09, y: 10, aim: [-34, 6], half: 7, on: 340, off: 3690, steady: 0.8, heavy: false },
  { x: 0.91, y: 10, aim: [34, 6], half: 7, on: 520, off: 3600, steady: 0.8, heavy: false },
  { x: 0.28, y: 4, aim: [-12, 18], half: 6, on: 700, off: 3510, steady: 0.7, heavy: false },
  { x: 0.72, y: 4, aim: [12, 18], half: 6, on: 880, off: 3420, steady: 0.7, heavy: false },
  { x: 0.5, y: 8, aim: [0, 26], half: 9, on: 1090, off: 3330, steady: 0.95, heavy: true },
] as const;

/** Floodlights find the number, one after the other. The light only grows, so that nothing flashes. */
export function StadiumLights(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // The last beam to go, the first in the table, has faded by 3690 + 300 = 3990 ms, inside endMs.
  // Later off times need a later end.
  const { clock, presence } = useScene(props, {
    endMs: 4200,
    stillMs: 2400,
    beats: BEAMS.map(({ on, heavy }) => [on, heavy ? haptics.heavy : haptics.light]),
  });
  // Below a board width of 420 the stand keeps its size and runs over the sides rather than
  // shrinking.
  const stand = Math.max(width, 420);
  return (
    <Scene presence={presence}>
      <View style={[styles.stand, { left: centre.x - stand / 2, top: height - stand * 0.62 }]}>
        <Grandstand width={stand} />
      </View>
      <Light
        clock={clock}
        x={centre.x}
        y={height * 0.42}
        size={520}
        color="#DCE6FF"
        strength={0.42}
        pose={(ms) => {
          'worklet';
          // Starts with the first beam at 340 ms and is full at 1400, soon after the last one has
          // come up.
          return { opacity: easeOut(span(ms, 340, 1400)) };
        }}
      />
      {BEAMS.map((beam, index) => (
        <Beam key={beam.x} clock={clock} beam={beam} index={index} size={[width, height]} />
      ))}
      <StreakTitle info={info} clock={clock} atMs={1090} middle={height * 0.42} glow="#0A1230" />
    </Scene>
  );
}

interface BeamProps {
  clock: SharedValue<number>;
  beam: (typeof BEAMS)[number];
  index: number;
  size: readonly [number, number];
}

function Beam({ clock, beam, index, size: [width, height] }: BeamProps) {
  const { on, off, steady } = beam;
  // The two numbers are the dependencies because the size array is new on each render. beam comes
  // from the constant table, so its identity holds.
  const shape = useMemo(() => shapeOf(beam, width, height), [beam, height, width]);
  // Each gradient follows its own beam's axis, so each polygon needs an id that leads to its own.
  const fill = `sl-beam-${index}`;
  const lamp = { x: beam.x * width, y: beam.y };
  return (
    <Actor
      clock={clock}
      pose={(ms) => {
        'worklet';
        // Two ramps multiplied, with steady as the ceiling. The middle beam rises from 1090 to
        // 1350 ms, holds 0.95, and falls from 3330 to 3630.
        return { opacity: steady * easeOut(span(ms, on, on + 260)) * (1 - span(ms, off, off + 300)) };
      }}
    >
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient
            id={fill}
            x1={lamp.x}
            y1={lamp.y}
            x2={shape.end.x}
            y2={shape.end.y}
            gradientUnits="userSpaceOnUse"
          >
            <Stop offset={0} stopColor="#FFFFFF" stopOpacity={0.75} />
            <Stop offset={0.4} stopColor="#DCE6FF" stopOpacity={0.26} />
            <Stop offset={1} stopColor="#BFD0FF" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Polygon points={shape.points} fill={`url(#${fill})`} />
        {[-18, -6, 6].flatMap((dx) =>
          [0, 11].map((dy) => (
            <Rect
              key={`${dx} ${dy}`}
              x={lamp.x + dx}
              y={lamp.y + dy}
              width={10}
              height={9}
              rx={2.5}
              fill="#FFFFFF"
            />
          )),
        )}
      </Svg>
    </Actor>
  );
}

/**
 * Builds a cone from lamp to floor as polygon points. aim shifts the target in points and half is
 * the half angle in degrees.
 */
function shapeOf({ x, y, aim, half }: BeamProps['beam'], width: number, height: number) {
  const source = { x: x * width, y };
  const [dx, dy] = [width / 2 + aim[0] - source.x, 0.42 * height + aim[1] - source.y];
  const distance = Math.hypot(dx, dy);
  const u = { x: dx / distance, y: dy / distance };
  // Reaches past the target by up to 60 percent, but stops at 1.04 of the height, just below the
  // board. It divides by u.y, so a lamp has to be above its target.
  const length = Math.min(1.6 * distance, (1.04 * height - source.y) / u.y);
  const end = { x: source.x + u.x * length, y: source.y + u.y * length };
  // On a 400 by 800 board the middle beam starts at 200, 8 and is 566 points long, so w is tan(9°)
  // * 566, about 90.
  const w = Math.tan((half * Math.PI) / 180) * length;
  // Steps sideways along the normal (-u.y, u.x).
  const at = (from: { x: number; y: number }, aside: number) =>
    `${(from.x - u.y * aside).toFixed(1)},${(from.y + u.x * aside).toFixed(1)}`;
  // The order goes round the outline: both lamp corners, then the far end from the opposite side.
  // Swapping the last two would cross the edges into a bow tie.
  return { end, points: [at(source, 6), at(source, -6), at(end, -w), at(end, w)].join(' ') };
}

const styles = StyleSheet.create({ stand: { position: 'absolute' } });
