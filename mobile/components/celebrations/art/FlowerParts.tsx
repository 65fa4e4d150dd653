/*
 * Draws the separate pieces of a flower, each as its own SVG canvas, so that a caller can place
 * and turn them one by one. The petal is computed from its width, the seeds from their index, and
 * the stem is a fixed drawing. Each piece takes an id of its own for its gradient, so several on
 * one screen don't share a fill by mistake.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

const LENGTH = 96;
/**
 * The petal's foot lies on the canvas's lower edge, and its tip at 106 - 96 = 10.
 */
const BASE = 106;

interface PetalProps {
  /** The petal's width, in the units of its own canvas. */
  width: number;
  /**
   * Turns canvas units into layout units: a width of 40 at a scale of 0.5 gives a canvas of 24 by
   * 53.
   */
  scale: number;
  /** From its tip to its base. */
  colors: readonly [string, string];
}

/** A petal that stands on the middle of its lower edge. */
export function Petal({ width, scale, colors }: PetalProps) {
  const id = useId();
  // The curve bulges to about 0.36 of its half on either side, so a half of 1.5 widths makes a
  // petal about 1.09 widths across. These 8 units take up the excess for widths up to about 87.
  const box = width + 8;
  const x = box / 2;
  const leaf = (half: number, foot: number, tip: number) => {
    const long = foot - tip;
    const side = (sign: 1 | -1) => [
      `${x + (sign * half) / 2} ${foot - 0.2 * long}`,
      `${x + sign * 0.47 * half} ${foot - 0.68 * long}`,
    ];
    const [near, far] = side(-1);
    const [otherNear, otherFar] = side(1);
    // Goes up the left side and down the right, so the second curve takes its control points in
    // reverse, far before near.
    return `M${x} ${foot}C${near} ${far} ${x} ${tip}C${otherFar} ${otherNear} ${x} ${foot}Z`;
  };
  return (
    <Svg width={box * scale} height={BASE * scale} viewBox={`0 0 ${box} ${BASE}`}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor={colors[0]} />
          <Stop offset={1} stopColor={colors[1]} />
        </LinearGradient>
      </Defs>
      <Path d={leaf(width * 1.5, BASE, BASE - LENGTH)} fill={`url(#${id})`} />
      <Path d={leaf(width * 0.55, 96, 40.32)} fill="#FFFFFF" opacity={0.3} />
    </Svg>
  );
}

/** The middle of a flower, with its seeds in spirals. */
export function Seeds({ size }: { size: number }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Defs>
        <RadialGradient id={id} cx="42%" cy="38%" r="62%">
          <Stop offset={0} stopColor="#FFE08A" />
          <Stop offset={0.6} stopColor="#F2A52B" />
          <Stop offset={1} stopColor="#A85A12" />
        </RadialGradient>
      </Defs>
      <Circle cx={50} cy={50} r={48} fill={`url(#${id})`} />
      {Array.from({ length: 70 }, (_, index) => {
        // Each seed is turned about 137.5 degrees from the last, so that they don't line up in
        // spokes.
        const angle = index * 2.39996;
        // The square root keeps the seeds evenly dense. The last, index 69, lies 41.5 from the
        // middle, inside the disc's 48.
        const far = 5 * Math.sqrt(index);
        return (
          <Circle
            key={index}
            cx={50 + Math.cos(angle) * far}
            cy={50 + Math.sin(angle) * far}
            r={1.9}
            fill={index % 3 === 0 ? '#FFF2C0' : '#8A4510'}
            opacity={0.75}
          />
        );
      })}
    </Svg>
  );
}

/** A stem with two leaves, in a box of 200 by 260. */
export function Stem() {
  // The gradient spans each shape's own bounds, so the stalk and both leaves each run from light
  // to dark.
  const id = useId();
  return (
    <Svg width={200} height={260} viewBox="0 0 200 260">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#5BC46A" />
          <Stop offset={1} stopColor="#14502F" />
        </LinearGradient>
      </Defs>
      <Path d="M100 0C106 70 92 150 100 260" stroke={`url(#${id})`} strokeWidth={8} fill="none" />
      <Path d="M99 170C60 168 22 138 10 92C58 94 92 122 99 170Z" fill={`url(#${id})`} />
      <Path d="M100 212C136 206 176 176 188 132C142 136 106 166 100 212Z" fill={`url(#${id})`} />
      <Path
        d="M99 168C72 140 44 116 16 97M101 209C124 182 152 156 182 138"
        stroke="#A7E8A0"
        strokeOpacity={0.5}
        strokeWidth={1.5}
        fill="none"
      />
    </Svg>
  );
}
