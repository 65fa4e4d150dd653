import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

/** How a brick comes into the wall. Any other way it grows across. */
export interface IntroBrick {
  motion: 'drop' | 'throw' | 'rise' | 'grow';
  /** When it does, in milliseconds. */
  at: number;
}

interface BandProps {
  brick: IntroBrick;
  /** How far it flies across, and how far up or down. */
  width: number;
  height: number;
  reduceMotion: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const THROWN = { damping: 14, stiffness: 105, mass: 1.1 };
const RISEN = { damping: 17, stiffness: 135, mass: 1 };
const LANDED = { damping: 9, stiffness: 210, mass: 1 };
/** What lies on a rising band follows it a little later. */
const LAG_MS = 70;
const SQUASH = { duration: 70, easing: Easing.out(Easing.quad) };

export function Band({ brick, width, height, reduceMotion, style, children }: BandProps) {
  const { motion, at } = brick;
  const arrived = useSharedValue(reduceMotion ? 1 : 0);
  const follows = useSharedValue(reduceMotion ? 1 : 0);
  const impact = useSharedValue(0);
  useEffect(() => {
    if (reduceMotion) {
      arrived.set(1);
      return follows.set(1);
    }
    switch (motion) {
      case 'drop':
        return arrived.set(
          withDelay(
            at,
            withTiming(1, { duration: 210, easing: Easing.in(Easing.quad) }, (hasLanded) => {
              if (hasLanded) impact.set(withSequence(withTiming(1, SQUASH), withSpring(0, LANDED)));
            }),
          ),
        );
      case 'throw':
        return arrived.set(withDelay(at, withSpring(1, THROWN)));
      case 'rise':
        follows.set(withDelay(at + LAG_MS, withSpring(1, RISEN)));
        return arrived.set(withDelay(at, withSpring(1, RISEN)));
      case 'grow':
        return arrived.set(withDelay(at, withTiming(1, { duration: 280, easing: Easing.out(Easing.cubic) })));
    }
  }, [arrived, at, follows, impact, motion, reduceMotion]);

  const moving = useAnimatedStyle(() => {
    const left = arrived.value - 1;
    // Nothing shows of a band whose time has not come.
    const opacity = arrived.value === 0 ? 0 : 1;
    switch (motion) {
      case 'drop':
        return { opacity, transform: [{ translateY: left * height * 1.25 }] };
      case 'throw':
        return { opacity, transform: [{ translateX: left * width * 1.1 }] };
      case 'rise':
        return { opacity, transform: [{ translateY: -left * height }] };
      case 'grow':
        return { opacity, transform: [{ scaleX: Math.max(0.001, arrived.value) }] };
    }
  }, [height, motion, width]);
  const following = useAnimatedStyle(() => {
    const left = arrived.value - 1;
    switch (motion) {
      case 'drop':
        return { transform: [{ translateY: 9 * impact.value }, { scaleY: 1 - 0.24 * impact.value }] };
      case 'throw':
        return { transform: [{ translateX: left * width * 0.3 }, { skewX: `${left * 9}deg` }] };
      case 'rise':
        return { transform: [{ translateY: (follows.value - arrived.value) * height * 0.45 }] };
      case 'grow':
        return { transform: [] };
    }
  }, [height, motion, width]);
  return (
    <Animated.View style={[style, moving]}>
      <Animated.View style={[styles.content, following]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
