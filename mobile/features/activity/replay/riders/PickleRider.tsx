import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import pickle from './pickle.webp';

const SWING = 10;
const ROCK = { duration: 1500, easing: Easing.inOut(Easing.sin) };

/** Rocks from side to side. */
export function PickleRider() {
  const isStill = useReducedMotion();
  const lean = useSharedValue(0);
  useEffect(() => {
    if (isStill) return undefined;
    lean.set(-SWING);
    lean.set(withRepeat(withTiming(SWING, ROCK), -1, true));
    return () => cancelAnimation(lean);
  }, [isStill, lean]);
  const leant = useAnimatedStyle(() => ({ transform: [{ rotate: `${lean.value}deg` }] }));
  return (
    <Animated.View style={[styles.rider, leant]}>
      <Image source={pickle} contentFit="contain" style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ rider: { width: 48, height: 48, pointerEvents: 'none' } });
