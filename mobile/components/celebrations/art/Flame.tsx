/*
 * Layers two closed shapes, a broad outer one and a smaller bright one painted over its lower
 * part, each with its own vertical gradient. The drawing stretches to whatever width and height it
 * is given, without keeping its proportions.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

interface FlameProps {
  width: number;
  height: number;
  /** From its tip to its foot. */
  colors?: readonly [string, string, string];
}

/** A tongue in a box of 100 by 140. */
const TONGUE =
  'M54 2C58 26 90 50 90 92C90 120 73 138 50 138C27 138 10 121 10 95C10 73 22 62 30 42C33 56 37 62 44 65C40 44 45 20 54 2Z';
/**
 * Stays inside the tongue: 27 to 74 across against 10 to 90, and it ends at 134, above the
 * tongue's 138.
 */
const HEART =
  'M52 56C54 74 74 84 74 107C74 124 64 134 50 134C36 134 27 124 27 109C27 96 35 90 39 80C41 88 44 91 48 92C46 80 48 68 52 56Z';

/** One tongue of fire, with a heart of light. */
export function Flame({ width, height, colors = ['#FF4D12', '#FF8A1C', '#FFC23D'] }: FlameProps) {
  const id = useId();
  // The foot colour also opens the heart's gradient, at a fifth of its strength, so the heart's
  // tip melts into the tongue.
  const [tip, middle, foot] = colors;
  return (
    <Svg width={width} height={height} viewBox="0 0 100 140" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={`${id}o`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor={tip} />
          <Stop offset={0.55} stopColor={middle} />
          <Stop offset={1} stopColor={foot} />
        </LinearGradient>
        <LinearGradient id={`${id}i`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor={foot} stopOpacity={0.2} />
          <Stop offset={0.45} stopColor="#FFE08A" />
          <Stop offset={1} stopColor="#FFF8DC" />
        </LinearGradient>
      </Defs>
      <Path d={TONGUE} fill={`url(#${id}o)`} />
      <Path d={HEART} fill={`url(#${id}i)`} />
    </Svg>
  );
}
