import { useId } from 'react';
import Svg, { Defs, Ellipse, G, LinearGradient, RadialGradient, Stop } from 'react-native-svg';

/** Where each lump lies in a box of 320 by 84, from the back to the front: its middle, its half sizes and its turn. */
const LUMPS = [
  [92, 40, 30, 20, -8],
  [146, 32, 34, 22, 6],
  [206, 34, 32, 21, -5],
  [250, 44, 27, 18, 10],
  [54, 54, 29, 19, 9],
  [118, 54, 32, 21, -6],
  [178, 52, 34, 22, 4],
  [232, 58, 31, 19, -9],
  [280, 62, 24, 15, 7],
  [28, 68, 23, 13, -5],
  [84, 68, 31, 15, 5],
  [148, 69, 34, 15, -3],
  [208, 70, 30, 14, 4],
  [258, 73, 26, 11, -4],
] as const;

/** A heap of coals that glow from within. */
export function Coals({ width }: { width: number }) {
  const id = useId();
  return (
    <Svg width={width} height={(width * 84) / 320} viewBox="0 0 320 84">
      <Defs>
        <RadialGradient id={`${id}g`} cx="50%" cy="40%" r="55%">
          <Stop offset={0} stopColor="#FFD36B" />
          <Stop offset={0.5} stopColor="#FF7A1A" />
          <Stop offset={1} stopColor="#B3260A" stopOpacity={0} />
        </RadialGradient>
        <LinearGradient id={`${id}c`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#FF9A3C" />
          <Stop offset={0.22} stopColor="#8A2410" />
          <Stop offset={0.62} stopColor="#2A1412" />
          <Stop offset={1} stopColor="#140B0D" />
        </LinearGradient>
      </Defs>
      <Ellipse cx={160} cy={56} rx={158} ry={30} fill={`url(#${id}g)`} />
      {LUMPS.map(([cx, cy, rx, ry, turn]) => (
        <G key={`${cx} ${cy}`} transform={`rotate(${turn} ${cx} ${cy})`}>
          <Ellipse cx={cx} cy={cy} rx={rx} ry={ry} fill="#FFAE45" />
          <Ellipse cx={cx} cy={cy + 2} rx={rx - 1.5} ry={ry - 1.5} fill={`url(#${id}c)`} />
        </G>
      ))}
    </Svg>
  );
}
