import { BLANK, tilePoints } from '@corvanta/shared/src/games/words/wordRules';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LetterTile } from '../board/LetterTile';

interface ExchangeSheetProps {
  visible: boolean;
  onClose: () => void;
  rack: readonly string[];
  accent: string;
  onExchange: (letters: string[]) => void;
}

/** Which letters go back into the bag, in place of a play. */
export function ExchangeSheet({ visible, onClose, rack, accent, onExchange }: ExchangeSheetProps) {
  const { t } = useLocalization();
  const [picked, setPicked] = useState<readonly number[]>([]);
  const count = picked.length;
  const close = () => {
    setPicked([]);
    onClose();
  };
  return (
    <BottomSheet visible={visible} onClose={close} title={t('Exchange letters')} showCloseButton>
      <View style={styles.content}>
        <Text color="textSecondary" align="center">
          {t('Choose what goes back into the bag. It takes your turn.')}
        </Text>
        <View style={styles.letters}>
          {rack.map((letter, place) => {
            const isPicked = picked.includes(place);
            return (
              <PressableScale
                key={`${letter} ${place}`}
                accessibilityRole="checkbox"
                accessibilityLabel={letter === BLANK ? t('Blank tile') : letter}
                accessibilityState={{ checked: isPicked }}
                onPress={() =>
                  setPicked(isPicked ? picked.filter((other) => other !== place) : [...picked, place])
                }
                style={isPicked && styles.picked}
              >
                <LetterTile
                  letter={letter}
                  points={tilePoints(letter)}
                  size={44}
                  tone={isPicked ? 'last' : 'board'}
                  accent={accent}
                />
              </PressableScale>
            );
          })}
        </View>
        <Button
          size="lg"
          title={count === 1 ? t('Exchange 1 letter') : t('Exchange {count} letters', { count })}
          disabled={count === 0}
          onPress={() => {
            onExchange(picked.flatMap((place) => rack[place] ?? []));
            close();
          }}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, padding: spacing.lg },
  letters: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingTop: 8,
  },
  picked: { transform: [{ translateY: -6 }] },
});
