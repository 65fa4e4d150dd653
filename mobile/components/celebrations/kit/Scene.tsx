import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CelebrationScrim } from './CelebrationScrim';
import { useBoard } from './useBoard';

interface SceneProps extends Omit<ComponentProps<typeof CelebrationScrim>, 'opacity'> {
  presence: SharedValue<number>;
  children: ReactNode;
}

/** An effect's picture above the darkened page, in the units of `useBoard`. It comes and goes as a whole. */
export function Scene({ presence, children, ...scrim }: SceneProps) {
  const window = useWindowDimensions();
  const { unit, width, height } = useBoard();
  const look = useAnimatedStyle(() => ({ opacity: presence.value }));
  const place = {
    left: (window.width - width) / 2,
    top: (window.height - height) / 2,
    width,
    height,
    transform: [{ scale: unit }],
  };
  return (
    <>
      <CelebrationScrim opacity={presence} {...scrim} />
      <Animated.View style={[styles.board, place, look]}>{children}</Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ board: { position: 'absolute' } });
