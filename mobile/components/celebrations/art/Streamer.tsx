import Svg, { Path } from 'react-native-svg';

/** A curled strip of paper in a box of 16 by 48. */
export const Streamer = ({ color }: { color: string }) => (
  <Svg width={16} height={48} viewBox="0 0 16 48">
    <Path
      d="M8 2C16 7 14 12 8 14C1 16 1 21 8 24C15 27 15 32 8 34C2 36 2 41 9 46"
      fill="none"
      stroke={color}
      strokeWidth={3.4}
      strokeLinecap="round"
    />
  </Svg>
);
