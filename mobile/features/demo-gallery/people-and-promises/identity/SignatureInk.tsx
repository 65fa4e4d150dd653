import Svg, { Path } from 'react-native-svg';

export interface Signature {
  strokes: readonly string[];
  /** How large the pad was on which they were drawn. */
  padWidth: number;
  padHeight: number;
}

interface SignatureInkProps extends Signature {
  width: number;
  height: number;
  color: string;
  /** In units of the pad. */
  strokeWidth?: number;
}

export function SignatureInk({
  strokes,
  padWidth,
  padHeight,
  width,
  height,
  color,
  strokeWidth = 3,
}: SignatureInkProps) {
  if (strokes.length === 0 || padWidth <= 0 || padHeight <= 0) return null;
  return (
    <Svg
      aria-hidden
      pointerEvents="none"
      width={width}
      height={height}
      viewBox={`0 0 ${padWidth} ${padHeight}`}
      preserveAspectRatio="xMinYMid meet"
    >
      {strokes.map((stroke, index) => (
        <Path
          key={index}
          d={stroke}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
