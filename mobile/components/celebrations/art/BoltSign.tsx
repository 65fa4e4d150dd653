import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

/** In a box of 160 by 220. */
const BOLT = 'M98 6L24 122H72L58 214L138 92H88Z';

interface BoltSignProps {
  /** Filled with light, or only its outline. */
  isCharged: boolean;
  color: string;
}

/** The sign for power. */
export function BoltSign({ isCharged, color }: BoltSignProps) {
  const id = useId();
  return (
    <Svg width={160} height={220} viewBox="0 0 160 220">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0.4" y2="1">
          <Stop offset={0} stopColor="#FFFFFF" />
          <Stop offset={0.35} stopColor="#FFF1A8" />
          <Stop offset={1} stopColor={color} />
        </LinearGradient>
      </Defs>
      <Path
        d={BOLT}
        fill={isCharged ? `url(#${id})` : 'rgba(255, 255, 255, 0.05)'}
        stroke={isCharged ? '#FFFFFF' : color}
        strokeOpacity={isCharged ? 1 : 0.7}
        strokeWidth={3}
        strokeLinejoin="round"
      />
    </Svg>
  );
}
