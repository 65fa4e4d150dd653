/*
 * Draws the name of one ghost. Its height comes ready from `tagYs`, worked out for all tags
 * together, while its place across is fixed by `index`.
 */
import { BIRD_X } from '@corvanta/shared/src/games/pushups/flappyCourse';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import type { StageGeometry } from './stageGeometry';

export interface Ghost {
  id: string;
  name: string;
  color: string;
  isOut: boolean;
}

interface GhostTagProps {
  ghost: Ghost;
  index: number;
  tagYs: SharedValue<number[]>;
  geometry: StageGeometry;
}

/** Whose bird it is. */
export function GhostTag({ ghost, index, tagYs, geometry }: GhostTagProps) {
  // The same offset as its bird's in `GhostBirds`, 24 to the left for index 2. The style then
  // takes off 40, half the tag's width, to centre the name on it.
  const x = BIRD_X * geometry.width - 10 - 7 * index;
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: x - 40 }, { translateY: tagYs.get()[index] ?? -100 }],
  }));
  return (
    <Animated.View style={[styles.tag, ghost.isOut && styles.out, placed]}>
      <Text variant="tabLabel" color={ghost.color} numberOfLines={1} align="center" style={styles.name}>
        {ghost.name}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tag: { position: 'absolute', left: 0, top: 0, width: 80 },
  out: { opacity: 0 },
  name: { textShadowColor: 'rgba(0, 0, 0, 0.7)', textShadowRadius: 3 },
});
