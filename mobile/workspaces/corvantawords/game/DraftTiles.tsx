import { tilePoints } from '@corvanta/shared/src/games/words/wordRules';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useEffect } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { BoardGeometry } from '../board/boardGeometry';
import { LetterTile } from '../board/LetterTile';
import type { ZoomValues } from '../board/useBoardZoom';
import type { PendingTile } from './draft';
import { DraggableTile, type DragHandlers, type DragValues } from './DraggableTile';

interface DraftTilesProps extends DragHandlers {
  pending: readonly PendingTile[];
  cell: number;
  accent: string;
  selectedId: string | null;
  draggedId: string | null;
  /** Counts the plays that were refused: each shakes the tiles. */
  failures: number;
  reduceMotion: boolean;
  drag: DragValues;
  geometry: SharedValue<BoardGeometry>;
  zoom: ZoomValues;
}

/** The tiles that lie on the board and haven't been played, and the cell that one would fall on. */
export function DraftTiles(props: DraftTilesProps) {
  const { pending, cell, accent, selectedId, draggedId, failures, reduceMotion, ...dragging } = props;
  const { t } = useLocalization();
  const { hoverRow, hoverCol } = dragging.drag;
  const shift = useSharedValue(0);
  useEffect(() => {
    if (failures === 0 || reduceMotion) return;
    const to = (x: number) => withTiming(x, { duration: 55 });
    shift.set(withSequence(to(-5), to(5), to(-4), to(4), to(0)));
  }, [failures, reduceMotion, shift]);
  const shaken = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));
  const hovered = useAnimatedStyle(() => ({
    opacity: hoverRow.value < 0 ? 0 : 1,
    transform: [{ translateX: hoverCol.value * cell }, { translateY: hoverRow.value * cell }],
  }));
  return (
    <>
      <Animated.View
        aria-hidden
        style={[styles.hover, { width: cell, height: cell, borderColor: accent }, hovered]}
      />
      {pending.map(({ id, letter, isBlank, row, col }) => (
        <Animated.View
          key={id}
          style={[
            styles.tile,
            { left: col * cell, top: row * cell },
            id === draggedId && styles.gone,
            shaken,
          ]}
        >
          <DraggableTile
            {...dragging}
            kind="draft"
            id={id}
            isSelected={id === selectedId}
            label={t('{letter}, not played yet', { letter })}
          >
            <LetterTile
              letter={letter}
              points={tilePoints(letter, isBlank)}
              isBlank={isBlank}
              size={cell}
              tone="draft"
              accent={accent}
            />
          </DraggableTile>
        </Animated.View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  hover: { position: 'absolute', left: 0, top: 0, borderWidth: 2, borderRadius: 4, pointerEvents: 'none' },
  tile: { position: 'absolute' },
  gone: { opacity: 0.25 },
});
