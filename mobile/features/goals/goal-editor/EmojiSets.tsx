import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EMOJI_SETS } from './formOptions';

interface EmojiSetsProps {
  value: readonly string[];
  onChange: (emojis: readonly string[]) => void;
}

/** What a mood or an answer may look like. */
export function EmojiSets({ value, onChange }: EmojiSetsProps) {
  const sets = EMOJI_SETS.some((set) => set.join('') === value.join(''))
    ? EMOJI_SETS
    : [value, ...EMOJI_SETS];
  return (
    <View style={styles.sets}>
      {sets.map((set) => {
        const isChosen = set.join('') === value.join('');
        return (
          <ChoiceFrame
            key={set.join('')}
            accessibilityLabel={set.join(' ')}
            selected={isChosen}
            tick="end"
            onPress={() => onChange(set)}
            style={styles.set}
          >
            <Text allowFontScaling={false} style={styles.emojis}>
              {set.join(' ')}
            </Text>
          </ChoiceFrame>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sets: { gap: spacing.sm },
  set: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
  },
  emojis: { fontSize: 24, lineHeight: 32 },
});
