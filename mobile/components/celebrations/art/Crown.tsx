import { type ReactNode, useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

const BODY =
  'M26 76L8 26Q25 55 38 56Q51 48 54 19Q63 52 78 52Q94 44 100 8Q106 44 122 52Q137 52 146 19Q149 48 162 56Q175 55 192 26L174 76Q100 88 26 76Z';
const INSIDE = 'M34 68Q100 36 166 68L166 74Q100 86 34 74Z';
const BAND = 'M25 73Q100 86 175 73L172 99Q100 112 28 99Z';
const PEARLS = [
  [8, 24, 5],
  [54, 16, 5.5],
  [100, 6, 6],
  [146, 16, 5.5],
  [192, 24, 5],
] as const;

interface CrownProps {
  width: number;
  /** Jewels, drawn in the crown's own units: 200 by 114. */
  children?: ReactNode;
  /** Light that stays within the crown. */
  glint?: ReactNode;
}

/** A golden crown with five points. */
export function Crown({ width, children, glint }: CrownProps) {
  const id = useId();
  return (
    <Svg width={width} height={(width * 114) / 200} viewBox="0 0 200 114">
      <Defs>
        <LinearGradient id={`${id}g`} x1="0" y1="0" x2="1" y2="0.25">
          <Stop offset={0} stopColor="#B97A12" />
          <Stop offset={0.2} stopColor="#FFD65A" />
          <Stop offset={0.36} stopColor="#FFF3BE" />
          <Stop offset={0.55} stopColor="#F5B324" />
          <Stop offset={0.8} stopColor="#FFDE74" />
          <Stop offset={1} stopColor="#A8650C" />
        </LinearGradient>
        <LinearGradient id={`${id}b`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#FFE9A3" />
          <Stop offset={0.3} stopColor="#F0AE22" />
          <Stop offset={1} stopColor="#9A5B0B" />
        </LinearGradient>
        <RadialGradient id={`${id}p`} cx="36%" cy="32%" r="70%">
          <Stop offset={0} stopColor="#FFFFFF" />
          <Stop offset={1} stopColor="#E0B04A" />
        </RadialGradient>
        <ClipPath id={`${id}c`}>
          <Path d={BODY} />
          <Path d={BAND} />
        </ClipPath>
      </Defs>
      <Path d={INSIDE} fill="#7A1230" />
      <Path d={BODY} fill={`url(#${id}g)`} stroke="#8F540A" strokeWidth={0.8} />
      <Path d={BAND} fill={`url(#${id}b)`} stroke="#8F540A" strokeWidth={0.8} />
      <Path
        d="M27 77Q100 90 173 77M28.500 95.500Q100 108 171.500 95.500"
        stroke="#FFF0BC"
        strokeWidth={1}
        fill="none"
      />
      {PEARLS.map(([cx, cy, r]) => (
        <Circle key={cx} cx={cx} cy={cy} r={r} fill={`url(#${id}p)`} />
      ))}
      {children}
      <G clipPath={`url(#${id}c)`}>{glint}</G>
    </Svg>
  );
}
