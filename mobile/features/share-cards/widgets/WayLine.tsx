import { toOutline } from '@corvanta/shared/src/activity/geo/toOutline';
import { useMemo } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

interface WayLineProps {
  polyline: string | null | undefined;
  /** Its box, in the card's units. */
  width: number;
  height: number;
  scale: number;
  color: string;
  strokeWidth: number;
  /** "dashed" or "dotted"; anything else is a whole line. */
  dash?: unknown;
  /** Marks where it began and ended. */
  hasEnds?: boolean;
}

/** A way without a map, as large as its box allows. */
export function WayLine({
  polyline,
  width,
  height,
  scale,
  color,
  strokeWidth,
  dash,
  hasEnds = false,
}: WayLineProps) {
  const points = useMemo(
    () => toOutline(polyline, { width, height, room: strokeWidth * (hasEnds ? 1.4 : 0.6) }),
    [polyline, width, height, strokeWidth, hasEnds],
  );
  const [start] = points;
  const end = points.at(-1);
  if (!start || !end) return null;
  const pattern = { dashed: [strokeWidth * 2.4, strokeWidth * 1.8], dotted: [0.1, strokeWidth * 1.9] };
  const isPattern = dash === 'dashed' || dash === 'dotted';
  return (
    <Svg width={width * scale} height={height * scale} viewBox={`0 0 ${width} ${height}`}>
      <Path
        d={`M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`}
        fill="none"
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        {...(isPattern && { strokeDasharray: pattern[dash].join(' ') })}
      />
      {hasEnds &&
        [start, end].map(({ x, y }, index) => (
          <Circle key={index} cx={x} cy={y} r={strokeWidth * 1.2} fill={color} />
        ))}
    </Svg>
  );
}
