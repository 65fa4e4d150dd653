/*
 * Builds a kettlebell from a handle, a body painted over it, and a dark face with a coloured ring.
 * Only the ring takes the given colour; the metal stays the same.
 */
import { useId } from 'react';
import Svg, { Defs, Ellipse, Path, RadialGradient, Stop } from 'react-native-svg';

/**
 * A closed outline with an outer and an inner edge, so it is filled, not stroked. Its ends, at y
 * 100 to 112, vanish behind the body.
 */
const HANDLE =
  'M74 112C58 84 56 40 76 22C94 6 146 6 164 22C184 40 182 84 166 112L142 100C154 78 156 52 146 42C138 34 102 34 94 42C84 52 86 78 98 100Z';

/** A kettlebell in a box of 240 by 270, with a plain face of 150 around 120, 176. */
export function Kettlebell({ color }: { color: string }) {
  // The face's ellipse is 146 wide; half the stroke on either side makes it 151.
  const id = useId();
  return (
    <Svg width={240} height={270} viewBox="0 0 240 270">
      <Defs>
        <RadialGradient id={`${id}b`} cx="36%" cy="28%" r="78%">
          <Stop offset={0} stopColor="#7C86A8" />
          <Stop offset={0.4} stopColor="#3A4160" />
          <Stop offset={1} stopColor="#10121F" />
        </RadialGradient>
        <RadialGradient id={`${id}f`} cx="42%" cy="34%" r="74%">
          <Stop offset={0} stopColor="#343B58" />
          <Stop offset={1} stopColor="#141726" />
        </RadialGradient>
      </Defs>
      <Path d={HANDLE} fill={`url(#${id}b)`} />
      <Path
        d="M28 176C28 122 68 86 120 86C172 86 212 122 212 176C212 218 190 250 168 262H72C50 250 28 218 28 176Z"
        fill={`url(#${id}b)`}
      />
      <Ellipse cx={120} cy={176} rx={73} ry={70} fill={`url(#${id}f)`} stroke={color} strokeWidth={5} />
      <Path
        d="M52 136C62 116 78 104 98 98"
        stroke="#C6CEE8"
        strokeOpacity={0.5}
        strokeWidth={6}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}
