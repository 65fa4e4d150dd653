/*
 * Draws a hammer and an anvil as two independent canvases of fixed size, with no props. Their
 * metal and wood come from gradients that span each shape's own bounds, so moving a shape moves
 * its shading along.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** A smith's hammer whose head strikes to the left, in a box of 190 by 110. Its handle ends at the right. */
export function Hammer() {
  // Two gradients share this id, told apart by a last letter. The handle begins at 44, behind a
  // head that reaches from 10 to 72, so the head must be painted after it to hide the joint.
  const id = useId();
  return (
    <Svg width={190} height={110} viewBox="0 0 190 110">
      <Defs>
        <LinearGradient id={`${id}s`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset={0} stopColor="#E8EDF8" />
          <Stop offset={0.4} stopColor="#8893B0" />
          <Stop offset={1} stopColor="#333A52" />
        </LinearGradient>
        <LinearGradient id={`${id}w`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#D99A56" />
          <Stop offset={1} stopColor="#7A4420" />
        </LinearGradient>
      </Defs>
      <Rect x={44} y={42} width={144} height={18} rx={8} fill={`url(#${id}w)`} />
      <Rect x={150} y={40} width={38} height={22} rx={9} fill="#2A1A14" />
      <Path d="M16 8H66L72 22V80L64 102H18L10 88V22Z" fill={`url(#${id}s)`} />
      <Path d="M18 102H64L62 110H20Z" fill="#5A6380" />
      <Path d="M18 14H40V92H20Z" fill="#FFFFFF" opacity={0.16} />
    </Svg>
  );
}

/** An anvil in a box of 300 by 120. */
export function Anvil() {
  // The light band takes the first 0.16 of the shape's height, from y 6 to about 24, which makes
  // the top face look lit.
  const id = useId();
  return (
    <Svg width={300} height={120} viewBox="0 0 300 120">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#98A2BE" />
          <Stop offset={0.16} stopColor="#4A5370" />
          <Stop offset={1} stopColor="#12141F" />
        </LinearGradient>
      </Defs>
      <Path
        d="M2 12C30 8 52 6 76 6H292V30C262 34 238 42 224 54C214 64 216 74 228 84L244 96V118H84V96L100 84C110 74 108 62 96 52C70 36 34 30 2 12Z"
        fill={`url(#${id})`}
      />
    </Svg>
  );
}
