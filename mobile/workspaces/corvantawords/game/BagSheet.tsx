import { BLANK } from '@corvanta/shared/src/games/words/wordRules';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LetterTile } from '../board/LetterTile';
import { BagIcon } from './pictures';
import type { UnseenTile } from './unseenTiles';

interface BagSheetProps {
  visible: boolean;
  onClose: () => void;
  unseen: readonly UnseenTile[];
  bagCount: number;
  accent: string;
}

/** Which letters may still come. */
export function BagSheet({ visible, onClose, unseen, bagCount, accent }: BagSheetProps) {
  const { t } = useLocalization();
  const { error } = useThemeColors();
  const all = unseen.reduce((sum, { count }) => sum + count, 0);
  const others = Math.max(0, all - bagCount);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Tiles left')}
      subtitle={
        others === 0
          ? t('{count} in the bag', { count: bagCount })
          : t('{count} in the bag, {others} on other racks', { count: bagCount, others })
      }
      showCloseButton
    >
      <ScrollView contentContainerStyle={styles.content}>
        <BagIcon size={140} />
        <View style={styles.tiles}>
          {unseen.map(({ letter, count, points }) => (
            <View key={letter} style={[styles.entry, count === 0 && styles.gone]}>
              <LetterTile
                letter={letter}
                points={points}
                isBlank={letter === BLANK}
                size={40}
                accent={accent}
              />
              <Text variant="caption" align="center">
                {letter === BLANK ? t('Blank ×{count}', { count }) : `×${count}`}
              </Text>
              {count === 0 && <View style={[styles.line, { backgroundColor: error }]} />}
            </View>
          ))}
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.lg, padding: spacing.lg },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  entry: { width: 48, alignItems: 'center' },
  gone: { opacity: 0.35 },
  line: { position: 'absolute', top: 19, left: 0, right: 0, height: 2, transform: [{ rotate: '-30deg' }] },
});
