import type { ImageSource } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Image } from '#/components/image/Image';
import type { SlideProps } from './PhotoSlide';
import { useSlideMotion } from './useSlideMotion';

export interface Cutout {
  figure: number | ImageSource;
  /** From the top of the backdrop to its bottom. */
  backdrop: readonly [string, string];
}

/** A figure that steps in before its backdrop. */
export function CutoutSlide({ slide, active, reduceMotion }: SlideProps<Cutout>) {
  const { opacity, drift } = useSlideMotion(active, reduceMotion);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateX: 28 * (1 - Math.min(1, 3 * drift.value)) },
      { scale: 0.94 + 0.06 * Math.min(1, 2.5 * drift.value) },
      { rotate: `${7 * (drift.value - 0.5)}deg` },
    ],
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fading]}>
      <LinearGradient colors={slide.backdrop} style={StyleSheet.absoluteFill} />
      <View style={styles.halo} />
      <Animated.View style={[styles.figure, !reduceMotion && moving]}>
        <Image source={slide.figure} contentFit="contain" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  halo: {
    position: 'absolute',
    alignSelf: 'center',
    top: '8%',
    height: '84%',
    aspectRatio: 1,
    borderRadius: 999,
    backgroundColor: 'rgba(255,255,255,0.13)',
  },
  figure: { position: 'absolute', top: '7%', bottom: '14%', left: 0, right: 0 },
});
