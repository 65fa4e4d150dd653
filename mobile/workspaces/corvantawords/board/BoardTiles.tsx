import type { BoardTile } from '@corvanta/shared/src/games/words/WordGame';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { LetterTile } from './LetterTile';

interface BoardTilesProps {
  board: readonly BoardTile[];
  /** The side of a cell. */
  cell: number;
  accent: string;
  lastMove: number;
  /** The move whose tiles come one after the other. */
  animateMove?: number | undefined;
  reduceMotion: boolean;
}

/** The tiles that have been played. */
export const BoardTiles = memo(function BoardTiles({
  board,
  cell,
  accent,
  lastMove,
  animateMove,
  reduceMotion,
}: BoardTilesProps) {
  const inset = Math.max(0.5, cell * 0.04);
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.tiles]}>
      {board.map(({ row, col, letter, points, isBlank, moveNumber }) => {
        const isArriving = !reduceMotion && animateMove !== undefined && animateMove === moveNumber;
        return (
          <Animated.View
            key={`${row} ${col}`}
            {...(isArriving && {
              entering: ZoomIn.springify()
                .damping(14)
                .delay(((row + col) % 7) * 40),
            })}
            style={[styles.tile, { left: col * cell + inset, top: row * cell + inset }]}
          >
            <LetterTile
              letter={letter}
              points={points}
              isBlank={isBlank}
              size={cell - 2 * inset}
              tone={moveNumber === lastMove ? 'last' : 'board'}
              accent={accent}
            />
          </Animated.View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({ tiles: { pointerEvents: 'none' }, tile: { position: 'absolute' } });
