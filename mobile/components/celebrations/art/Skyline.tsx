/*
 * Draws a row of overlapping houses, then their lit windows on top. Nothing is random: the places,
 * colours and strengths of the windows come from remainders of the house and floor numbers, so the
 * town looks the same on every render.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** Houses from the left: where each begins, its width and its height, in a strip of 400 by 150. */
const HOUSES = [
  [0, 34, 62],
  [30, 26, 88],
  [52, 40, 50],
  [88, 24, 112],
  [108, 38, 72],
  [142, 30, 96],
  [168, 46, 58],
  [210, 26, 128],
  [232, 40, 80],
  [268, 28, 104],
  [292, 42, 64],
  [330, 26, 92],
  [352, 48, 54],
] as const;

/** A town at night. */
export function Skyline({ width }: { width: number }) {
  // The canvas is filled and the rest cut off, with the ground kept in view. At a width of 800 the
  // scale is 2, so only the lowest 75 units show and taller houses lose their tops.
  const id = useId();
  return (
    <Svg width={width} height={150} viewBox="0 0 400 150" preserveAspectRatio="xMidYMax slice">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#2A2D58" />
          <Stop offset={1} stopColor="#07070F" />
        </LinearGradient>
      </Defs>
      {HOUSES.map(([x, wide, tall]) => (
        <Path
          key={x}
          d={`M${x} 150V${150 - tall}H${x + wide * 0.3}V${144 - tall}H${x + wide * 0.7}V${150 - tall}H${x + wide}V150Z`}
          fill={`url(#${id})`}
        />
      ))}
      {HOUSES.flatMap(([x, wide, tall], house) =>
        Array.from({ length: Math.floor(tall / 14) }, (_, floor) => (
          <Rect
            key={`${x} ${floor}`}
            x={x + 6 + ((house * 5 + floor * 9) % Math.max(8, wide - 14))}
            y={156 - tall + floor * 13}
            width={3.4}
            height={4.6}
            rx={0.8}
            fill={(house + floor) % 3 === 0 ? '#FFD98A' : '#F2A65A'}
            opacity={(house * 3 + floor) % 4 === 0 ? 0.25 : 0.75}
          />
        )),
      )}
    </Svg>
  );
}
