import Svg, { G, Path } from 'react-native-svg';
import { CorvantaMark } from './CorvantaLogo';

interface IntervalTimerIconProps {
  size?: number;
  color?: string;
}

/** The mark between the sweeps of a timer's hands. */
export const IntervalTimerIcon = ({ size = 24, color = 'currentColor' }: IntervalTimerIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 32 38" aria-hidden>
    <G
      opacity={0.26}
      stroke={color}
      strokeWidth={2.2}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    >
      <Path d="M4.1 8.9C6.2 5.6 9.9 3.4 14 3.4C17.1 3.4 20 4.7 22.1 6.8" />
      <Path d="M27.9 29.1C25.8 32.4 22.1 34.6 18 34.6C14.9 34.6 12 33.3 9.9 31.2" />
    </G>
    <G transform="translate(4 7) scale(0.75)">
      <CorvantaMark ink={color} />
    </G>
  </Svg>
);
