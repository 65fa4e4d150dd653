import { useId } from 'react';
import Svg, { Circle, Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

/** Puffs from the back to the front: place, height and size, in a strip of 480 by 250. */
const PUFFS = [
  [30, 150, 52],
  [104, 172, 48],
  [186, 186, 56],
  [268, 178, 50],
  [346, 190, 54],
  [430, 162, 56],
  [0, 104, 70],
  [78, 122, 62],
  [150, 132, 66],
  [228, 126, 70],
  [306, 136, 64],
  [384, 124, 68],
  [462, 108, 66],
  [44, 56, 74],
  [130, 64, 76],
  [220, 58, 80],
  [312, 66, 76],
  [402, 56, 78],
  [480, 44, 70],
] as const;

interface StormCloudsProps {
  width: number;
  /** Of the light that falls on them, and of their shade. */
  colors: readonly [string, string];
}

/** A roof of thunderclouds. */
export function StormClouds({ width, colors: [light, shade] }: StormCloudsProps) {
  const id = useId();
  return (
    <Svg width={width} height={(width * 250) / 480} viewBox="0 0 480 250">
      <Defs>
        <RadialGradient id={id} cx="42%" cy="26%" r="74%">
          <Stop offset={0} stopColor={light} />
          <Stop offset={0.95} stopColor={shade} />
        </RadialGradient>
      </Defs>
      <Rect width={480} height={90} fill={shade} />
      {PUFFS.map(([x, y, r]) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={r} fill={`url(#${id})`} />
      ))}
    </Svg>
  );
}
