/*
 * Scatters white dots that keep their places between renders.
 */
import { useState } from 'react';
import Svg, { Circle } from 'react-native-svg';

/** A still sky, strewn once. */
export function Stars({ width, height, count }: { width: number; height: number; count: number }) {
  // Places are shares of the box, so they follow its size; the count is read at mount only. The
  // powers favour the top and small stars.
  const [stars] = useState(() =>
    Array.from({ length: count }, () => ({
      x: Math.random(),
      y: Math.random() ** 1.4,
      r: 0.5 + Math.random() ** 3 * 1.5,
      opacity: 0.25 + Math.random() * 0.65,
    })),
  );
  return (
    <Svg width={width} height={height} style={[{ position: 'absolute' }]}>
      {stars.map(({ x, y, r, opacity }) => (
        <Circle key={x} cx={x * width} cy={y * height} r={r} fill="#FFFFFF" opacity={opacity} />
      ))}
    </Svg>
  );
}
