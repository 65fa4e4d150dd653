/*
 * Paints a scene from back to front: the dark stand, its crowd, a pale rail, then the pitch with
 * its stripes and circle. The crowd is partly random and is kept in state, while everything else
 * is fixed. All of it scales with the width, at a height of three quarters of it.
 */
import { useId, useState } from 'react';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

const COATS = ['#3A4066', '#4C5380', '#2C3152', '#6A5A78', '#54408A'];

/** A full stand and the pitch before it, in a box of 400 by 300. */
export function Grandstand({ width }: { width: number }) {
  const id = useId();
  // Made once per mount; random values drawn in the render itself would make the crowd jump each
  // time.
  const [crowd] = useState(() =>
    Array.from({ length: 230 }, (_, index) => {
      // Five rows of 46. Index 100 is row 2, column 8: x from 68 to 71, y from 68 to 72, radius
      // 4.3. Odd rows shift by half a seat.
      const row = Math.floor(index / 46);
      return {
        x: (index % 46) * 9 + (row % 2) * 4.5 - 4 + Math.random() * 3,
        y: 34 + row * 17 + Math.random() * 4,
        r: 3.6 + row * 0.35,
        color: COATS[Math.floor(Math.random() * COATS.length)] ?? '#3A4066',
      };
    }),
  );
  return (
    <Svg width={width} height={(width * 300) / 400} viewBox="0 0 400 300">
      <Defs>
        <LinearGradient id={`${id}g`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#1F6B3C" />
          <Stop offset={1} stopColor="#0A2415" />
        </LinearGradient>
        <LinearGradient id={`${id}s`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#0A0C1A" />
          <Stop offset={1} stopColor="#191D38" />
        </LinearGradient>
      </Defs>
      <Path d="M-10 26Q200 0 410 26V130H-10Z" fill={`url(#${id}s)`} />
      {crowd.map(({ x, y, r, color }) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y - 12 * Math.sin((Math.PI * x) / 400) + 8} r={r} fill={color} />
      ))}
      <Path d="M-10 118Q200 104 410 118V134Q200 120 -10 134Z" fill="#C9CDE8" opacity={0.5} />
      <Path d="M-10 132Q200 118 410 132V300H-10Z" fill={`url(#${id}g)`} />
      <G opacity={0.16} fill="#FFFFFF">
        {[0, 2, 4].map((band) => (
          <Rect key={band} x={-10} y={140 + band * 26} width={420} height={20 + band * 3} />
        ))}
      </G>
      <Ellipse
        cx={200}
        cy={214}
        rx={120}
        ry={34}
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={0.5}
        strokeWidth={2}
      />
    </Svg>
  );
}
