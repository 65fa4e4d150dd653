import { useId } from 'react';
import Svg, { Defs, Ellipse, G, LinearGradient, Path, Stop } from 'react-native-svg';

/** A paper cannon that points up, in a box of 90 by 130. */
export function Cannon({ color }: { color: string }) {
  const id = useId();
  return (
    <Svg width={90} height={130} viewBox="0 0 90 130">
      <Defs>
        <LinearGradient id={`${id}b`} x1="0" y1="0" x2="1" y2="0">
          <Stop offset={0} stopColor="#2B2146" />
          <Stop offset={0.35} stopColor="#6A4FC8" />
          <Stop offset={1} stopColor="#251B40" />
        </LinearGradient>
        <LinearGradient id={`${id}r`} x1="0" y1="0" x2="1" y2="0">
          <Stop offset={0} stopColor={color} stopOpacity={0.75} />
          <Stop offset={0.4} stopColor="#FFF3C4" />
          <Stop offset={1} stopColor={color} stopOpacity={0.8} />
        </LinearGradient>
      </Defs>
      <Path d="M12 16L24 122Q45 132 66 122L78 16Z" fill={`url(#${id}b)`} />
      <G fill={`url(#${id}r)`}>
        <Path d="M15 42Q45 54 75 42L73 58Q45 70 17 58Z" />
        <Path d="M19 80Q45 91 71 80L69.500 94Q45 104 20.500 94Z" />
      </G>
      <Ellipse cx={45} cy={16} rx={34} ry={10} fill={`url(#${id}r)`} />
      <Ellipse cx={45} cy={17} rx={27} ry={7} fill="#150F26" />
    </Svg>
  );
}
