import { toOutline } from '@corvanta/shared/src/activity/geo/toOutline';
import { memo, useMemo } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

interface RouteLineProps {
  /** The way as encoded text. Without one nothing is drawn. */
  polyline: string | null | undefined;
  /** Of the drawing, which then grows or shrinks to the room around it. */
  width?: number | undefined;
  height: number;
  color: string;
  strokeWidth?: number | undefined;
  /** A wide, faint line below the line itself. */
  hasGlow?: boolean | undefined;
}

/** The shape of a way, without a map. */
export const RouteLine = memo(function RouteLine({
  polyline,
  width = 300,
  height,
  color,
  strokeWidth = 3,
  hasGlow = false,
}: RouteLineProps) {
  const room = hasGlow ? strokeWidth * 3 : strokeWidth * 1.5;
  const points = useMemo(() => toOutline(polyline, { width, height, room }), [height, polyline, room, width]);
  const [start] = points;
  const end = points.at(-1);
  if (!start || !end) return null;
  const line = {
    d: `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`,
    fill: 'none',
    stroke: color,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const;
  return (
    <Svg aria-hidden width="100%" height={height} viewBox={`0 0 ${width} ${height}`}>
      {hasGlow && <Path {...line} strokeWidth={strokeWidth * 4} strokeOpacity={0.2} />}
      <Path {...line} strokeWidth={strokeWidth} />
      <Circle cx={start.x} cy={start.y} r={strokeWidth * 1.4} fill={START} />
      <Circle cx={end.x} cy={end.y} r={strokeWidth * 1.4} fill={END} />
    </Svg>
  );
});

const START = '#22c55e';
const END = '#ef4444';
