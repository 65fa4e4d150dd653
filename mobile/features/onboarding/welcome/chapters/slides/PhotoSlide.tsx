import type { ImageSource } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Image } from '#/components/image/Image';
import { useSlideMotion } from './useSlideMotion';

export interface Photo {
  image: number | ImageSource;
  /** The point that stays in view, as shares of the picture. */
  focus: { x: number; y: number };
}

export interface SlideProps<Slide> {
  slide: Slide;
  active: boolean;
  reduceMotion: boolean;
}

/** A picture that settles while it shows. */
export function PhotoSlide({ slide, active, reduceMotion }: SlideProps<Photo>) {
  const { opacity, drift } = useSlideMotion(active, reduceMotion);
  const moving = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ scale: 1.08 - 0.08 * drift.value }],
  }));
  const { x, y } = slide.focus;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, moving]}>
      <Image
        accessibilityIgnoresInvertColors
        source={slide.image}
        contentFit="cover"
        contentPosition={{ left: `${x * 100}%`, top: `${y * 100}%` }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
