/*
 * Lays a black gradient over the whole box: clear around a point a little above the middle, then
 * darker up to 0.95. Its measures are percentages, so in a tall box it becomes an oval.
 */
import { useId } from 'react';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

/** Darkness that closes in from the edges. */
export function Vignette({ width, height }: { width: number; height: number }) {
  const id = useId();
  return (
    <Svg width={width} height={height}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="42%" r="62%">
          <Stop offset={0.3} stopColor="#000000" stopOpacity={0} />
          <Stop offset={1} stopColor="#000000" stopOpacity={0.95} />
        </RadialGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}
