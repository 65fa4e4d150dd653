/*
 * Draws the row of letters a person can still pick up, each one a LetterTile inside a
 * DraggableTile. The tile size follows from the available width, while selection and dragging are
 * decided by the parent and only shown here. Everything the drag needs passes through to the tiles
 * untouched.
 */
import { BLANK, RACK_SIZE, tilePoints } from '@corvanta/shared/src/games/words/wordRules';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { BoardGeometry } from '../board/boardGeometry';
import { LetterTile } from '../board/LetterTile';
import type { ZoomValues } from '../board/useBoardZoom';
import type { RackTile } from './draft';
import { DraggableTile, type DragHandlers, type DragValues } from './DraggableTile';

/**
 * Counts in both the row's style and rackTileSize, so the computed tiles and the drawn gaps add up
 * to the same width.
 */
export const RACK_GAP = 6;

interface RackProps extends DragHandlers {
  tiles: readonly RackTile[];
  width: number;
  accent: string;
  selectedId: string | null;
  /**
   * The tile with this id stays in the row and only fades, so its neighbours don't move during the
   * drag.
   */
  draggedId: string | null;
  drag: DragValues;
  geometry: SharedValue<BoardGeometry>;
  zoom: ZoomValues;
}

/**
 * Takes padding and gaps off the width, shares the rest among a full rack and rounds down, with 52
 * as the upper limit. With 7 tiles, a padding of 8 and a width of 390, that is (390 - 16 - 36) /
 * 7, so 48.
 */
export const rackTileSize = (width: number) =>
  Math.min(52, Math.floor((width - 2 * spacing.sm - (RACK_SIZE - 1) * RACK_GAP) / RACK_SIZE));

/** The person's own letters. */
export function Rack({ tiles, width, accent, selectedId, draggedId, ...dragging }: RackProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  // Also sets the rack's minimum height, so the rack doesn't collapse when all letters lie on the
  // board.
  const size = rackTileSize(width);
  return (
    <View style={[styles.rack, { backgroundColor: surface, minHeight: size + 2 * spacing.sm }]}>
      {tiles.map(({ id, letter }) => {
        const points = tilePoints(letter);
        return (
          <View key={id} style={[id === draggedId && styles.gone, id === selectedId && styles.chosen]}>
            <DraggableTile
              {...dragging}
              kind="rack"
              id={id}
              isSelected={id === selectedId}
              label={letter === BLANK ? t('Blank tile') : t('{letter}, worth {points}', { letter, points })}
            >
              <LetterTile
                letter={letter}
                points={points}
                size={size}
                tone={id === selectedId ? 'draft' : 'board'}
                accent={accent}
              />
            </DraggableTile>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rack: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: RACK_GAP,
    padding: spacing.sm,
    borderRadius: 14,
  },
  gone: { opacity: 0.25 },
  chosen: { transform: [{ translateY: -6 }] },
});
