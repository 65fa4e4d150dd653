/*
 * Draws two small route pictures of one size, in colours that the caller hands in. Their path
 * strings are built once, when the module loads, and each render reuses them. One comes from the
 * points of routeGeometry, the other from the taps listed here.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { buildPathGeometry, ROUTE_POINTS } from './routeGeometry';

interface ThumbProps {
  stroke: string;
  muted: string;
}

const SIZE = { width: 108, height: 62 };
/**
 * With a margin of 8, the first point (18, 80) lands at 8 + 0.18 × 92 = 24.56 and 8 + 0.8 × 46 =
 * 44.80.
 */
const RECORDED = buildPathGeometry(ROUTE_POINTS, { ...SIZE, margin: 8 }).d;
const ROUND = { fill: 'none', strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

/** A way that was run. */
export const RecordedThumb = ({ stroke, muted }: ThumbProps) => (
  <Svg aria-hidden {...SIZE}>
    <Path d={RECORDED} stroke={muted} strokeWidth={5} {...ROUND} />
    <Path d={RECORDED} stroke={stroke} strokeWidth={2.5} {...ROUND} />
  </Svg>
);

const START_GREEN = '#22C55E';
/**
 * Already in the units of the 108 by 62 picture, so nothing scales them. The first and the last
 * are written again in the dashed line of BuilderThumb: move them together.
 */
const TAPS = [
  [12, 48],
  [34, 48],
  [34, 26],
  [66, 26],
  [66, 14],
  [96, 14],
] as const;
const BUILT = TAPS.map(([x, y], index) => `${index === 0 ? 'M' : 'L'} ${x} ${y}`).join(' ');

/** A way that was tapped on a map, beside the straight line. */
export const BuilderThumb = ({ stroke, muted }: ThumbProps) => (
  <Svg aria-hidden {...SIZE}>
    <Path d="M 12 48 L 96 14" stroke={muted} strokeWidth={1.5} strokeDasharray="3 4" fill="none" />
    <Path d={BUILT} stroke={stroke} strokeWidth={2.5} {...ROUND} />
    {TAPS.map(([x, y], index) => (
      <Circle
        key={`${x} ${y}`}
        cx={x}
        cy={y}
        r={3.2}
        fill={index === 0 ? START_GREEN : stroke}
        stroke="#00000055"
        strokeWidth={1}
      />
    ))}
  </Svg>
);
