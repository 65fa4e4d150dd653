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

interface EmojiRiderProps {
  emoji: string;
  spin?: boolean;
}

const TURN = { duration: 6000, easing: Easing.linear };

export function EmojiRider({ emoji, spin = false }: EmojiRiderProps) {
  const isStill = useReducedMotion() || !spin;
  const turn = useSharedValue(0);
  useEffect(() => {
    if (isStill) return undefined;
    turn.set(0);
    turn.set(withRepeat(withTiming(360, TURN), -1));
    return () => cancelAnimation(turn);
  }, [isStill, turn]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));
  return <Animated.Text style={[styles.rider, turned]}>{emoji}</Animated.Text>;
}

const styles = StyleSheet.create({ rider: { fontSize: 34, lineHeight: 42, pointerEvents: 'none' } });
