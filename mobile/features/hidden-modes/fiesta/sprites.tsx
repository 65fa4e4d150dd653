import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import Animated, {
  type AnimatedStyle,
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { getComparisonPicture } from '#/components/comparison-pictures/comparisonPictures';
import { Image } from '#/components/image/Image';
import type { FlyingSpriteSpec, PopSpriteSpec } from './FiestaScript';

const BOB = { duration: 320, easing: Easing.inOut(Easing.ease) };

/** Crosses the screen, and bobs on the way if it likes. */
export function FlyingSprite({ source, size, from, to, duration, delay, wobble }: FlyingSpriteSpec) {
  const { width, height } = useWindowDimensions();
  const [flight, bob] = [useSharedValue(0), useSharedValue(0)];
  useEffect(() => {
    flight.set(withDelay(delay, withTiming(1, { duration, easing: Easing.inOut(Easing.quad) })));
    if (wobble) bob.set(withRepeat(withSequence(withTiming(-14, BOB), withTiming(0, BOB)), -1));
    return () => [flight, bob].forEach(cancelAnimation);
  }, [bob, delay, duration, flight, wobble]);
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(flight.get(), [0, 0.02, 0.95, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: interpolate(flight.get(), [0, 1], [from.x, to.x]) * width - size / 2 },
      { translateY: interpolate(flight.get(), [0, 1], [from.y, to.y]) * height - size / 2 + bob.get() },
    ],
  }));
  return <Picture source={source} size={size} style={style} />;
}

const POP = { stiffness: 200, damping: 9, mass: 1 };
const BEAT = { duration: 380, easing: Easing.inOut(Easing.ease) };

/** Jumps out of nowhere, and goes on beating if it likes. */
export function PopSprite({ source, size, x, y, delay, pulse }: PopSpriteSpec) {
  const { width, height } = useWindowDimensions();
  const [scale, beat] = [useSharedValue(0), useSharedValue(1)];
  useEffect(() => {
    scale.set(withDelay(delay, withSpring(1, POP)));
    if (pulse) {
      const once = withSequence(withDelay(delay, withTiming(1.12, BEAT)), withTiming(1, BEAT));
      beat.set(withRepeat(once, -1));
    }
    return () => [scale, beat].forEach(cancelAnimation);
  }, [beat, delay, pulse, scale]);
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: x * width - size / 2 },
      { translateY: y * height - size / 2 },
      { scale: scale.get() * beat.get() },
    ],
  }));
  return <Picture source={source} size={size} style={style} />;
}

const BALL_SIZE = 120;
const SWING = { duration: 700, easing: Easing.inOut(Easing.sin) };

/** Comes down from the ceiling and swings there. */
export function MirrorBallDrop({ width, height }: { width: number; height: number }) {
  const [fall, swing] = [useSharedValue(0), useSharedValue(-9)];
  useEffect(() => {
    fall.set(withDelay(1100, withTiming(1, { duration: 900, easing: Easing.bounce })));
    swing.set(withRepeat(withTiming(9, SWING), -1, true));
    return () => [fall, swing].forEach(cancelAnimation);
  }, [fall, swing]);
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: width / 2 - BALL_SIZE / 2 },
      { translateY: interpolate(fall.get(), [0, 1], [-160, height * 0.16 - BALL_SIZE / 2]) },
      { rotate: `${swing.get()}deg` },
    ],
  }));
  const source = getComparisonPicture('/comparisons/discoball.webp');
  return source !== null && <Picture source={source} size={BALL_SIZE} style={style} />;
}

interface PictureProps {
  source: number;
  size: number;
  style: AnimatedStyle<ViewStyle>;
}

const Picture = ({ source, size, style }: PictureProps) => (
  <Animated.View style={[styles.sprite, { width: size, height: size }, style]}>
    <Image source={source} style={StyleSheet.absoluteFill} contentFit="contain" />
  </Animated.View>
);

const styles = StyleSheet.create({
  sprite: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
