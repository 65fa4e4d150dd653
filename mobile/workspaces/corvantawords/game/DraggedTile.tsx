import { BLANK, tilePoints } from '@corvanta/shared/src/games/words/wordRules';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { LetterTile } from '../board/LetterTile';
import { DRAG_LIFT, type DragValues } from './DraggableTile';

interface DraggedTileProps {
  tile: { letter: string; isBlank?: boolean | undefined };
  drag: DragValues;
  /** Where the play area begins in the window. */
  origin: SharedValue<{ x: number; y: number }>;
  size: number;
  accent: string;
}

/** The tile that follows the finger, above it. */
export function DraggedTile({ tile, drag, origin, size, accent }: DraggedTileProps) {
  const follows = useAnimatedStyle(() => ({
    opacity: drag.isDragging.value,
    transform: [
      { translateX: drag.x.value - origin.value.x - size / 2 },
      { translateY: drag.y.value - origin.value.y - DRAG_LIFT - size / 2 },
    ],
  }));
  const isBlank = tile.isBlank ?? tile.letter === BLANK;
  return (
    <Animated.View aria-hidden style={[styles.tile, follows]}>
      <LetterTile
        letter={tile.letter}
        points={tilePoints(tile.letter, isBlank)}
        isBlank={isBlank}
        size={size}
        tone="draft"
        accent={accent}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tile: { position: 'absolute', left: 0, top: 0, zIndex: 20, pointerEvents: 'none' },
});
