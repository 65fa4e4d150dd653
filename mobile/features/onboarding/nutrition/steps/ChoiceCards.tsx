import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SelectionCard } from '../../kit/SelectionCard';

interface ChoiceCardsProps<Key extends string> {
  choices: readonly { key: Key; glyph: string; label: Phrase; detail?: Phrase }[];
  selected: readonly string[];
  /** Several can be chosen. */
  multiple?: boolean | undefined;
  onPress: (key: Key) => void;
}

/** Answers below each other. */
export function ChoiceCards<Key extends string>({
  choices,
  selected,
  multiple = false,
  onPress,
}: ChoiceCardsProps<Key>) {
  const { t } = useLocalization();
  return (
    <View role={multiple ? 'group' : 'radiogroup'} style={styles.cards}>
      {choices.map(({ key, glyph, label, detail }) => (
        <SelectionCard
          key={key}
          glyph={glyph}
          label={t(label)}
          detail={detail && t(detail)}
          selected={selected.includes(key)}
          role={multiple ? 'checkbox' : 'radio'}
          onPress={() => onPress(key)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md } });
