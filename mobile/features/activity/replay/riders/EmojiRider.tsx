import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from '#/hooks/useLoop';

interface EmojiRiderProps {
  emoji: string;
  spin?: boolean;
}

const TURN = { duration: 6000, easing: Easing.linear };

export function EmojiRider({ emoji, spin = false }: EmojiRiderProps) {
  const turn = useLoop(TURN, spin);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value * 360}deg` }] }));
  return <Animated.Text style={[styles.rider, turned]}>{emoji}</Animated.Text>;
}

const styles = StyleSheet.create({ rider: { fontSize: 34, lineHeight: 42, pointerEvents: 'none' } });
