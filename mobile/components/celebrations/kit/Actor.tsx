import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface ActorProps {
  clock: SharedValue<number>;
  /** A worklet: how it looks at a moment. */
  pose: (ms: number) => ViewStyle;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One thing that moves in a scene. */
export function Actor({ clock, pose, style, children }: ActorProps) {
  const look = useAnimatedStyle(() => pose(clock.value));
  return <Animated.View style={[styles.actor, style, look]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ actor: { position: 'absolute' } });
