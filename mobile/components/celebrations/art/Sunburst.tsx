/*
 * Joins all rays into one path, so that a single gradient fades them together from the middle to
 * nothing at the rim.
 */
import { useId } from 'react';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';

interface SunburstProps {
  size: number;
  color: string;
  rays?: number;
}

/** Broad rays out of a middle. */
export function Sunburst({ size, color, rays = 14 }: SunburstProps) {
  const id = useId();
  const half = size / 2;
  const corner = (turn: number) => `${half + Math.cos(turn) * half} ${half + Math.sin(turn) * half}`;
  const step = (2 * Math.PI) / rays;
  // Each ray fills 0.42 of its step and leaves the rest open: with 14 rays, about 10.8 of 25.7
  // degrees.
  const d = Array.from(
    { length: rays },
    (_, ray) => `M${half} ${half}L${corner(ray * step)}L${corner((ray + 0.42) * step)}Z`,
  ).join('');
  return (
    <Svg width={size} height={size}>
      <Defs>
        <RadialGradient id={id} cx={half} cy={half} r={half} gradientUnits="userSpaceOnUse">
          <Stop offset={0.1} stopColor={color} stopOpacity={0.4} />
          <Stop offset={0.55} stopColor={color} stopOpacity={0.14} />
          <Stop offset={1} stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={d} fill={`url(#${id})`} />
    </Svg>
  );
}
