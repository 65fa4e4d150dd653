import { BOARD_SIZE, premiumAt } from '@corvanta/shared/src/games/words/wordRules';
import { memo, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LONG_LABELS } from './boardColours';

interface BoardCellsProps {
  cell: number;
  /** The letters that lie there, by row and column, also those of the draft. */
  letters: ReadonlyMap<string, string>;
  /** The one cell that the keyboard's focus can reach: arrow keys move it. */
  cursor: string;
  /** Whether the focus goes to that cell. */
  takesFocus: boolean;
  onPressCell: (row: number, col: number) => void;
}

/** What is pressed and read out of the board: each cell with its letter and what it does for a word. */
export const BoardCells = memo(function BoardCells({
  cell,
  letters,
  cursor,
  takesFocus,
  onPressCell,
}: BoardCellsProps) {
  return (
    <View style={StyleSheet.absoluteFill}>
      {PLACES.map(({ row, col, key }) => (
        <BoardCell
          key={key}
          row={row}
          col={col}
          cell={cell}
          letter={letters.get(key)}
          isCursor={cursor === key}
          takesFocus={takesFocus && cursor === key}
          onPress={onPressCell}
        />
      ))}
    </View>
  );
});

export const cellKey = ({ row, col }: { row: number; col: number }) => `${row} ${col}`;

const PLACES = Array.from({ length: BOARD_SIZE * BOARD_SIZE }, (_cell, index) => {
  const place = { row: Math.floor(index / BOARD_SIZE), col: index % BOARD_SIZE };
  return { ...place, key: cellKey(place) };
});

interface BoardCellProps {
  row: number;
  col: number;
  cell: number;
  letter: string | undefined;
  isCursor: boolean;
  takesFocus: boolean;
  onPress: (row: number, col: number) => void;
}

const BoardCell = memo(function BoardCell(props: BoardCellProps) {
  const { row, col, cell, letter, isCursor, takesFocus, onPress } = props;
  const { t } = useLocalization();
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    if (takesFocus) view.current?.focus();
  }, [takesFocus]);
  const premium = premiumAt(row, col);
  const place = { row: row + 1, col: col + 1 };
  const kind = premium && t(LONG_LABELS[premium]);
  const label = letter
    ? kind
      ? t('{letter}, {kind}, row {row}, column {col}', { ...place, letter, kind })
      : t('{letter}, row {row}, column {col}', { ...place, letter })
    : kind
      ? t('{kind}, row {row}, column {col}', { ...place, kind })
      : t('Free, row {row}, column {col}', place);
  return (
    <Pressable
      ref={view}
      accessibilityRole="button"
      accessibilityLabel={label}
      tabIndex={isCursor ? 0 : -1}
      onPress={() => onPress(row, col)}
      style={[styles.cell, { left: col * cell, top: row * cell, width: cell, height: cell }]}
    />
  );
});

const styles = StyleSheet.create({ cell: { position: 'absolute' } });
