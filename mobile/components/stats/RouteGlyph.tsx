import Svg, { Path } from 'react-native-svg';

const PATHS = [
  'M8 78 C 24 40, 40 92, 60 60 S 96 20, 118 44 S 152 70, 168 52',
  'M8 78 C 30 30, 60 92, 86 58 S 132 88, 168 52',
  'M8 78 C 24 46, 52 96, 74 66 S 122 34, 168 52',
] as const;

interface RouteGlyphProps {
  width: number;
  height: number;
  color: string;
  variant?: 0 | 1 | 2 | undefined;
}

/** A way that stands for any way. */
export const RouteGlyph = ({ width, height, color, variant = 0 }: RouteGlyphProps) => (
  <Svg aria-hidden width={width} height={height} viewBox="0 12 176 92">
    <Path d={PATHS[variant]} stroke={color} strokeWidth={6} strokeLinecap="round" fill="none" />
  </Svg>
);
