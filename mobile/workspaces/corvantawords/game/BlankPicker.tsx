import { ALPHABET } from '@corvanta/shared/src/games/words/wordRules';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LetterTile } from '../board/LetterTile';

interface BlankPickerProps {
  visible: boolean;
  onClose: () => void;
  onPick: (letter: string) => void;
}

/** Which letter a blank stands for. */
export function BlankPicker({ visible, onClose, onPick }: BlankPickerProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Choose a letter for the blank')}
      showCloseButton
    >
      <View style={styles.letters}>
        {ALPHABET.map((letter) => (
          <PressableScale
            key={letter}
            accessibilityRole="button"
            accessibilityLabel={letter}
            onPress={() => onPick(letter)}
          >
            <LetterTile letter={letter} points={0} isBlank size={44} accent="#3B2A14" />
          </PressableScale>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  letters: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
  },
});
