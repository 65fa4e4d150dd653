import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CelebrationScrim } from './CelebrationScrim';

interface SceneProps extends Omit<ComponentProps<typeof CelebrationScrim>, 'opacity'> {
  presence: SharedValue<number>;
  children: ReactNode;
}

/** An effect's picture above the darkened page. It comes and goes as a whole. */
export function Scene({ presence, children, ...scrim }: SceneProps) {
  const look = useAnimatedStyle(() => ({ opacity: presence.value }));
  return (
    <>
      <CelebrationScrim opacity={presence} {...scrim} />
      <Animated.View style={[StyleSheet.absoluteFill, look]}>{children}</Animated.View>
    </>
  );
}
