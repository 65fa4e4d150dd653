import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { STUDIO } from '../chrome/studioColors';
import type { CanvasMotion } from './useCanvasMotion';

/** The lines that the dragged sticker has met. */
export function GuideLines({ motion: { guideX, guideY } }: { motion: CanvasMotion }) {
  const across = useAnimatedStyle(() => ({
    opacity: guideY.value < 0 ? 0 : 1,
    transform: [{ translateY: guideY.value }],
  }));
  const down = useAnimatedStyle(() => ({
    opacity: guideX.value < 0 ? 0 : 1,
    transform: [{ translateX: guideX.value }],
  }));
  return (
    <>
      <Animated.View style={[styles.line, styles.across, across]} />
      <Animated.View style={[styles.line, styles.down, down]} />
    </>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, left: 0, backgroundColor: STUDIO.guide, pointerEvents: 'none' },
  across: { width: '100%', height: 1, marginTop: -0.5 },
  down: { width: 1, height: '100%', marginLeft: -0.5 },
});
