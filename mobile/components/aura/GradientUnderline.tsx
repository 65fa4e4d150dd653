/*
 * Draws a slightly tilted, rounded bar through which a strip of colours slides without end. The
 * strip is twice as wide as the bar and holds two rounds of colours, and the bar's hidden overflow
 * shows one round's width at a time.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { VAVI_COLORS } from './auraColors';
import { useAuraPhase } from './useAuraPhase';

interface GradientUnderlineProps {
  width: number;
  height: number;
}

/** One round slides out of sight while the next one comes in. */
const TWICE = [...VAVI_COLORS, ...VAVI_COLORS.slice(1)] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/** A swoosh in the aura's colours, which slide along it. */
export function GradientUnderline({ width, height }: GradientUnderlineProps) {
  const phase = useAuraPhase();
  // At a width of 120 the strip runs from -120 to 0. Both ends show the same colours, so the jump
  // back to phase 0 is not seen.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: (phase.value - 1) * width }] }), [width]);
  // The bar fills only part of the box: a height of 14 gives a line of about 5.
  const thickness = height * 0.36;
  return (
    <View aria-hidden style={[styles.box, { width, height }]}>
      <View style={[styles.swoosh, { height: thickness, borderRadius: thickness / 2 }]}>
        <Animated.View style={[styles.colours, { width: 2 * width }, slide]}>
          <LinearGradient colors={TWICE} start={START} end={END} style={styles.colours} />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 1, justifyContent: 'center', pointerEvents: 'none' },
  swoosh: { overflow: 'hidden', transform: [{ rotate: '-1.2deg' }] },
  colours: { height: '100%' },
});
