import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

type Gradient = ComponentProps<typeof LinearGradient>;

interface CelebrationScrimProps {
  opacity: SharedValue<number>;
  colors?: Gradient['colors'] | undefined;
  locations?: Gradient['locations'] | undefined;
}

/** So dark that light letters read on it above a white page, too. */
const NIGHT = ['rgba(9, 8, 16, 0.996)', 'rgba(16, 11, 20, 0.996)', 'rgba(8, 7, 13, 0.996)'] as const;

/** Darkens the page behind an effect. */
export function CelebrationScrim({ opacity, colors = NIGHT, locations }: CelebrationScrimProps) {
  const look = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, look]}>
      <LinearGradient colors={colors} {...(locations && { locations })} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}
