import { memo } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface DoodleProps {
  width?: DimensionValue | undefined;
  height?: DimensionValue | undefined;
  /** The stroke's colour. */
  color?: string | undefined;
  strokeWidth?: number | undefined;
  style?: StyleProp<ViewStyle>;
  opacity?: number | undefined;
}

interface Stroke {
  path: string;
  /** A fainter line beside the main one. */
  isEcho?: boolean;
}

interface Doodle {
  /** The drawing's own size; it is drawn in it unless the caller asks for another. */
  viewBox: readonly [width: number, height: number];
  strokes: readonly Stroke[];
  color: string;
  strokeWidth: number;
  /** Fills its box in both directions instead of keeping its proportions. */
  isStretched?: boolean;
}

/** An ornament as if drawn by hand. Screen readers and touches pass it by. */
export function createDoodle({ viewBox, strokes, isStretched = false, ...defaults }: Doodle) {
  const [viewWidth, viewHeight] = viewBox;
  return memo(function Doodle({
    width = isStretched ? '100%' : viewWidth,
    height = viewHeight,
    color = defaults.color,
    strokeWidth = defaults.strokeWidth,
    opacity = 1,
    style,
  }: DoodleProps) {
    return (
      <View aria-hidden style={[{ width, height, opacity, pointerEvents: 'none' }, style]}>
        <Svg
          width="100%"
          height="100%"
          viewBox={`0 0 ${viewWidth} ${viewHeight}`}
          preserveAspectRatio={isStretched ? 'none' : 'xMidYMid meet'}
        >
          {strokes.map(({ path, isEcho = false }) => (
            <Path
              key={path}
              d={path}
              fill="none"
              stroke={color}
              strokeWidth={isEcho ? strokeWidth * 0.7 : strokeWidth}
              strokeOpacity={isEcho ? 0.55 : 1}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          ))}
        </Svg>
      </View>
    );
  });
}
