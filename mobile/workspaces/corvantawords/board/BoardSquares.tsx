import { BOARD_SIZE, CENTER, premiumAt } from '@corvanta/shared/src/games/words/wordRules';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SHORT_LABELS, SQUARES } from './boardColours';

const CELLS = Array.from({ length: BOARD_SIZE * BOARD_SIZE }, (_cell, index) => ({
  row: Math.floor(index / BOARD_SIZE),
  col: index % BOARD_SIZE,
}));

/** The 225 squares. They are drawn once, and never because of a tile. */
export const BoardSquares = memo(function BoardSquares({ size, isDark }: { size: number; isDark: boolean }) {
  const { t } = useLocalization();
  const cell = size / BOARD_SIZE;
  const gap = Math.max(1, cell * 0.06);
  const side = cell - gap;
  const looks = SQUARES[isDark ? 'dark' : 'light'];
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.squares]}>
      {CELLS.map(({ row, col }) => {
        const kind = premiumAt(row, col);
        const { ground, ink } = looks[kind ?? 'plain'];
        const isCenter = row === CENTER && col === CENTER;
        return (
          <View
            key={`${row} ${col}`}
            style={[
              styles.square,
              {
                left: col * cell + gap / 2,
                top: row * cell + gap / 2,
                width: side,
                height: side,
                borderRadius: Math.max(2, cell * 0.12),
                backgroundColor: ground,
              },
            ]}
          >
            {isCenter ? (
              <Icon name="star" size={cell * 0.55} color={ink} />
            ) : (
              kind && (
                <Text
                  allowFontScaling={false}
                  numberOfLines={1}
                  color={ink}
                  style={[styles.label, { fontSize: cell * 0.3, lineHeight: cell * 0.4, maxWidth: side }]}
                >
                  {t(SHORT_LABELS[kind])}
                </Text>
              )
            )}
          </View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  squares: { pointerEvents: 'none' },
  square: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  label: { fontWeight: '800' },
});
