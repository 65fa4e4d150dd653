/*
 * Holds two drawings as SVG components, one of a bag with letter tiles and one of a speech bubble.
 * Both are drawn on a 100 by 100 grid that scales to the size prop, and memo spares them a new
 * render while that size stays the same.
 */
import { memo } from 'react';
import Svg, { Ellipse, G, Path, Rect, Text as SvgText } from 'react-native-svg';

/** The bag that tiles are drawn from. */
export const BagIcon = memo(function BagIcon({ size = 28 }: { size?: number }) {
  // SVG paints in the order of the elements: the shadow first, then the two tiles, then the bag
  // and its rim over their lower edges, so the tiles seem to stick out. The drawing is hidden from
  // screen readers, so a control that uses it needs its own label.
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 100 100">
      <Ellipse cx={50} cy={92} rx={34} ry={5} fill="#000000" opacity={0.16} />
      <G transform="rotate(-14 38 24)">
        <Rect x={28} y={10} width={22} height={22} rx={4} fill="#F6DFA9" stroke="#B8894A" strokeWidth={1.5} />
        <SvgText x={39} y={27} fontSize={16} fontWeight="700" textAnchor="middle" fill="#3B2A14">
          A
        </SvgText>
      </G>
      <G transform="rotate(12 62 22)">
        <Rect x={52} y={8} width={22} height={22} rx={4} fill="#F6DFA9" stroke="#B8894A" strokeWidth={1.5} />
        <SvgText x={63} y={25} fontSize={16} fontWeight="700" textAnchor="middle" fill="#3B2A14">
          Z
        </SvgText>
      </G>
      <Path d="M30 34 C12 52 8 90 26 91 H74 C92 90 88 52 70 34 Z" fill="#E0447C" />
      <Path d="M30 34 C20 48 15 74 22 86 C30 70 30 50 38 34 Z" fill="#FFFFFF" opacity={0.18} />
      <Path d="M26 30 Q50 40 74 30 L70 41 Q50 48 30 41 Z" fill="#B32C5E" />
      <Path
        d="M66 38 q10 8 5 20 M62 39 q2 10 -4 16"
        stroke="#F6DFA9"
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
});

/** What the players say to each other. */
export const ChatIcon = memo(function ChatIcon({ size = 32 }: { size?: number }) {
  // The pale shape repeats the bubble's top edge and so reads as a shine. The dots sit at 30, 50
  // and 70, centred on a bubble that spans 8 to 92.
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 100 100">
      <Path
        d="M20 14 H80 Q92 14 92 27 V60 Q92 73 80 73 H50 L30 90 V73 H20 Q8 73 8 60 V27 Q8 14 20 14 Z"
        fill="#E0447C"
      />
      <Path d="M20 14 H80 Q92 14 92 27 V32 Q60 20 8 40 V27 Q8 14 20 14 Z" fill="#FFFFFF" opacity={0.16} />
      {[30, 50, 70].map((x) => (
        <Ellipse key={x} cx={x} cy={44} rx={6} ry={6} fill="#FFFFFF" />
      ))}
    </Svg>
  );
});
