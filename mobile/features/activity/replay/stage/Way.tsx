import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/svg/svg';
import { Rider } from '../riders/Rider';
import type { Overview } from '../timeline/camera';
import { createProjection, type Drawing, type DrawnPoint, nearnessOf, pieceAt } from '../timeline/drawing';
import type { ReplayFrame } from '../timeline/replayFrame';
import { toWorld } from '../timeline/camera';

interface WayProps {
  frame: ReplayFrame;
  overview: Overview;
  drawing: Drawing;
  size: { width: number; height: number };
  puck: string | undefined;
  isRiding: boolean;
}

/**
 * The line that grows behind its rider. It lies over the map, since a map takes a moment to take over a changed line,
 * and the rider would run ahead of it.
 */
export function Way({ frame, overview, drawing, size, puck, isRiding }: WayProps) {
  const { camera, passed, heading, sample } = frame;
  const project = useMemo(() => createProjection(overview), [overview]);
  const [x, y] = project(camera);
  const tip = project(toWorld(sample.position));
  const nearness = nearnessOf(camera, overview);
  const [wide, high] = [size.width / nearness, size.height / nearness];
  const piece = pieceAt(drawing, passed);
  const { points, pieceSize, colors } = drawing;
  const whole = useMemo(() => toPath(points), [points]);
  return (
    <View style={styles.way}>
      <Svg {...size} viewBox={`${x - wide / 2} ${y - high / 2} ${wide} ${high}`}>
        <Path {...LINE} d={whole} stroke="#ffffff" strokeOpacity={0.16} strokeWidth={4} />
        <Pieces drawing={drawing} count={piece} />
        <Piece
          d={toPath([...points.slice(piece * pieceSize, passed + 1), tip])}
          color={colors[piece] ?? ''}
        />
      </Svg>
      <View
        style={[
          styles.rider,
          {
            left: size.width / 2 + (tip[0] - x) * nearness,
            top: size.height / 2 + (tip[1] - y) * nearness,
          },
        ]}
      >
        <Rider puck={puck} color={colors[piece] ?? ''} heading={heading} isRiding={isRiding} />
      </View>
    </View>
  );
}

/** The pieces that lie behind. They change only when one is added. */
const Pieces = memo(function Pieces({ drawing, count }: { drawing: Drawing; count: number }) {
  const { points, pieceSize, colors } = drawing;
  return colors
    .slice(0, count)
    .map((color, piece) => (
      <Piece
        key={piece}
        color={color}
        d={toPath(points.slice(piece * pieceSize, (piece + 1) * pieceSize + 1))}
      />
    ));
});

const Piece = memo(function Piece({ d, color }: { d: string; color: string }) {
  return (
    <>
      <Path {...GLOW} d={d} stroke={color} strokeWidth={16} strokeOpacity={0.12} />
      <Path {...GLOW} d={d} stroke={color} strokeWidth={10} strokeOpacity={0.16} />
      <Path {...LINE} d={d} stroke={color} strokeWidth={5} />
    </>
  );
});

const toPath = (points: readonly DrawnPoint[]) => `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`;

const GLOW = { fill: 'none', strokeLinejoin: 'round', vectorEffect: 'non-scaling-stroke' } as const;
const LINE = { ...GLOW, strokeLinecap: 'round' } as const;

const styles = StyleSheet.create({
  way: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  rider: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center' },
});
