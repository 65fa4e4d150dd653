import { useId } from 'react';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

interface GlowProps {
  size: number;
  color: string;
  /** In its middle. */
  opacity?: number;
}

/** Light that has no edge. */
export function Glow({ size, color, opacity = 0.5 }: GlowProps) {
  const id = useId();
  return (
    <Svg width={size} height={size}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          <Stop offset={0} stopColor={color} stopOpacity={opacity} />
          <Stop offset={0.28} stopColor={color} stopOpacity={opacity * 0.6} />
          <Stop offset={0.6} stopColor={color} stopOpacity={opacity * 0.18} />
          <Stop offset={1} stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={`url(#${id})`} />
    </Svg>
  );
}
