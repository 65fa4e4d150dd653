import Svg, { Polyline } from 'react-native-svg';

interface SparklineProps {
  values: readonly number[];
  color: string;
  width?: number;
  height?: number;
  strokeWidth?: number;
}

/** How a few values went up and down, without a scale. */
export function Sparkline({ values, color, width = 70, height = 26, strokeWidth = 2 }: SparklineProps) {
  if (values.length < 2) return null;
  const [least, most] = [Math.min(...values), Math.max(...values)];
  const room = height - 2 * strokeWidth;
  const toY = (value: number) => strokeWidth + room - ((value - least) / (most - least || 1)) * room;
  const points = values.map((value, index) =>
    [(index * width) / (values.length - 1), toY(value)].map((part) => part.toFixed(1)).join(),
  );
  return (
    <Svg aria-hidden width={width} height={height}>
      <Polyline
        points={points.join(' ')}
        fill="none"
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
    </Svg>
  );
}
