/*
 * Draws a rocket of fixed size and a moon of any size, each on its own canvas with shading from
 * the upper left or the left. Neither moves or holds state, so motion and placing are left to
 * whoever renders them.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

/** A rocket that points up, in a box of 110 by 190. Its flame is drawn apart. */
export function Rocket() {
  // The order of the shapes is what gives depth: side fins and nozzle first, so that the hull
  // hides their inner edges, then nose, band and porthole, and the middle fin last. Both side fins
  // are one path, so a single gradient runs across the two, bright at the left and dark at the
  // right.
  const id = useId();
  return (
    <Svg width={110} height={190} viewBox="0 0 110 190">
      <Defs>
        <LinearGradient id={`${id}b`} x1="0" y1="0" x2="1" y2="0">
          <Stop offset={0} stopColor="#C9D2EA" />
          <Stop offset={0.34} stopColor="#FFFFFF" />
          <Stop offset={1} stopColor="#8E9AC0" />
        </LinearGradient>
        <LinearGradient id={`${id}r`} x1="0" y1="0" x2="1" y2="0">
          <Stop offset={0} stopColor="#FF6A5A" />
          <Stop offset={1} stopColor="#B81F3A" />
        </LinearGradient>
        <RadialGradient id={`${id}w`} cx="38%" cy="34%" r="70%">
          <Stop offset={0} stopColor="#C9F4FF" />
          <Stop offset={1} stopColor="#1D6FB8" />
        </RadialGradient>
      </Defs>
      <Path
        d="M28 112C8 122 2 146 4 172C16 160 26 156 38 156ZM82 112C102 122 108 146 106 172C94 160 84 156 72 156Z"
        fill={`url(#${id}r)`}
      />
      <Path d="M40 158H70L76 178H34Z" fill="#3A4468" />
      <Path
        d="M55 4C84 30 90 74 84 116C82 134 78 148 74 160H36C32 148 28 134 26 116C20 74 26 30 55 4Z"
        fill={`url(#${id}b)`}
      />
      <Path d="M55 4C70 17 79 34 83 52C66 58 44 58 27 52C31 34 40 17 55 4Z" fill={`url(#${id}r)`} />
      <Path d="M27 118Q55 128 83 118L81 130Q55 140 29 130Z" fill={`url(#${id}r)`} />
      <Circle cx={55} cy={84} r={17} fill="#3A4468" />
      <Circle cx={55} cy={84} r={12.5} fill={`url(#${id}w)`} />
      <Path d="M50 128C50 148 52 164 55 176C58 164 60 148 60 128Z" fill={`url(#${id}r)`} />
    </Svg>
  );
}

/** A moon with craters. */
export function Moon({ size }: { size: number }) {
  // Everything is laid out in 100 units and scaled: at a size of 200 the largest crater, of radius
  // 12, is drawn with 24. The craters are keyed by their x, so each needs a different one.
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Defs>
        <RadialGradient id={id} cx="34%" cy="30%" r="76%">
          <Stop offset={0} stopColor="#FFF6DA" />
          <Stop offset={0.55} stopColor="#D9C9B0" />
          <Stop offset={1} stopColor="#5C5470" />
        </RadialGradient>
      </Defs>
      <Circle cx={50} cy={50} r={49} fill={`url(#${id})`} />
      {(
        [
          [32, 36, 9],
          [62, 26, 6],
          [58, 58, 12],
          [30, 68, 7],
          [78, 48, 5],
          [48, 84, 5],
        ] as const
      ).map(([cx, cy, r]) => (
        <Circle key={cx} cx={cx} cy={cy} r={r} fill="#8C8094" opacity={0.35} />
      ))}
    </Svg>
  );
}
