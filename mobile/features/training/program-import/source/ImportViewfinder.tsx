/*
 * Draws a frame with four corner brackets around its children and animates it by state. While it
 * waits for something, the brackets breathe in and out; while scanning, a vertical line sweeps
 * across instead; once settled, or with reduced motion, the brackets rest. Two shared values
 * running from 0 to 1 drive this, each started and cancelled by its own effect, and the animated
 * styles turn them into distances.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface ImportViewfinderProps {
  children: ReactNode;
  isScanning: boolean;
  /** Something was recognised. */
  isSettled: boolean;
}

const INSET = 16;
const ARM = 32;
const BEND = 12;
const STROKE = 4;
const BREATH = { duration: 1050, easing: Easing.inOut(Easing.sin) };
const SWEEP = { duration: 1800, easing: Easing.inOut(Easing.quad) };
/** How far the brackets move inwards. */
const DEPTH = 3;

/**
 * `x` and `y` point from the corner towards the middle: 1 is right or down, -1 is left or up. They
 * set both the mirroring and the direction of the breath.
 */
const CORNERS = [
  { x: 1, y: 1, place: { top: INSET, left: INSET } },
  { x: -1, y: 1, place: { top: INSET, right: INSET } },
  { x: 1, y: -1, place: { bottom: INSET, left: INSET } },
  { x: -1, y: -1, place: { bottom: INSET, right: INSET } },
] as const;

/** Frames what is to be read, like a camera that looks for it. */
export function ImportViewfinder({ children, isScanning, isSettled }: ImportViewfinderProps) {
  const { colors } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const breath = useSharedValue(0);
  const sweep = useSharedValue(0);
  // Stays 0 until the first layout.
  const [width, setWidth] = useState(0);
  const isBreathing = !reducedMotion && !isScanning && !isSettled;
  const isSweeping = !reducedMotion && isScanning;

  // On a stop, the cleanup cancels the endless repeat first, and then the brackets ease back to 0
  // from wherever they stood.
  useEffect(() => {
    if (!isBreathing) {
      breath.set(withTiming(0, { duration: 200 }));
      return;
    }
    // -1 repeats without end and `true` runs every second pass backwards, so one full breath takes
    // 2 × 1050 ms.
    breath.set(withRepeat(withTiming(1, BREATH), -1, true));
    return () => cancelAnimation(breath);
  }, [breath, isBreathing]);
  useEffect(() => {
    // Each sweep starts at the left edge, not where the last one was cancelled.
    sweep.set(0);
    if (!isSweeping) return;
    sweep.set(withRepeat(withTiming(1, SWEEP), -1, true));
    return () => cancelAnimation(sweep);
  }, [isSweeping, sweep]);

  // With a width of 320 the line travels from 16 to 16 + 288 = 304. Before layout the width is 0,
  // and `Math.max` keeps the distance from becoming -32.
  const line = useAnimatedStyle(() => ({
    transform: [{ translateX: INSET + sweep.value * Math.max(0, width - 2 * INSET) }],
  }));
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.frame, { backgroundColor: colors.surface }]}
    >
      {CORNERS.map((corner) => (
        <Bracket key={`${corner.x}${corner.y}`} corner={corner} breath={breath} color={colors.primary} />
      ))}
      {isSweeping && (
        <Animated.View aria-hidden style={[styles.line, { backgroundColor: colors.primary }, line]} />
      )}
      {children}
    </View>
  );
}

interface BracketProps {
  corner: (typeof CORNERS)[number];
  breath: SharedValue<number>;
  color: string;
}

function Bracket({ corner: { x, y, place }, breath, color }: BracketProps) {
  // The shifts must stand before the scales. At the top right, x = -1 moves the bracket 3 points
  // left, which is inwards; after the mirroring, the same shift would go outwards.
  const inwards = useAnimatedStyle(() => ({
    transform: [
      { translateX: x * DEPTH * breath.value },
      { translateY: y * DEPTH * breath.value },
      { scaleX: x },
      { scaleY: y },
    ],
  }));
  // One path, drawn for the top left, serves all corners. The view box starts at -2 so that half
  // of the 4 point stroke fits outside the path.
  return (
    <Animated.View aria-hidden style={[styles.bracket, place, inwards]}>
      <Svg width={ARM + STROKE} height={ARM + STROKE} viewBox={`-2 -2 ${ARM + STROKE} ${ARM + STROKE}`}>
        <Path
          d={`M0 ${ARM}V${BEND}Q0 0 ${BEND} 0H${ARM}`}
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    minHeight: 220,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing['2xl'],
    overflow: 'hidden',
  },
  bracket: { position: 'absolute', pointerEvents: 'none' },
  line: { position: 'absolute', left: 0, top: INSET, bottom: INSET, width: 2, borderRadius: 1 },
});
