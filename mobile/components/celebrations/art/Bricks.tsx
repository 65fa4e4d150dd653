import { useId } from 'react';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';

/** A wall of dark bricks. */
export function Bricks({ width, height }: { width: number; height: number }) {
  const id = useId();
  return (
    <Svg width={width} height={height}>
      <Defs>
        <Pattern id={id} width={72} height={44} patternUnits="userSpaceOnUse">
          <Rect width={72} height={44} fill="#0C0913" />
          <Path d="M1 1H70V20H1ZM-35 23H34V42H-35ZM37 23H106V42H37Z" fill="#1B1424" />
          <Path d="M1 1H70V3H1ZM-35 23H34V25H-35ZM37 23H106V25H37Z" fill="#271D33" />
        </Pattern>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}
