import Svg, { Circle, Path, Rect } from 'react-native-svg';

/** A robot's outline, which the icon font lacks. */
export const RobotGlyph = ({ size, color }: { size: number; color: string }) => (
  <Svg
    aria-hidden
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke={color}
    strokeWidth={1.8}
  >
    <Rect x={4} y={8} width={16} height={12} rx={3.5} />
    <Path d="M12 8V4.4M1.6 12.4v3.4M22.4 12.4v3.4M9 16.6h6" strokeLinecap="round" />
    <Circle cx={12} cy={3.2} r={1.2} />
    <Circle cx={8.8} cy={12.6} r={0.9} fill={color} />
    <Circle cx={15.2} cy={12.6} r={0.9} fill={color} />
  </Svg>
);
