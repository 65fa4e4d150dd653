import { showValue } from '@corvanta/shared/src/chat/answerCard';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { recordsOf, textOf } from '../cards/cardFields';
import { useAnswerCard } from './AnswerCardContext';
import { Figure } from './Figure';
import type { AnswerPartProps } from './AnswerPartProps';

/** Figures side by side, each with its label. */
export function StatRow({ props }: AnswerPartProps) {
  const { system, showDay } = useAnswerCard();
  return (
    <View style={styles.row}>
      {recordsOf(props.items).map(({ label, value, unit }, place) => {
        const shown = showValue(
          typeof value === 'number' ? value : textOf(value),
          textOf(unit) || null,
          system,
        );
        return (
          // oxlint-disable-next-line react/no-array-index-key -- figures keep their places
          <View key={place} style={styles.item}>
            <Figure size={17} value={showDay(shown.value)} unit={shown.unit} />
            <Text color="textTertiary" numberOfLines={1} style={styles.label}>
              {textOf(label)}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  item: { flex: 1, minWidth: 0 },
  label: { fontSize: 11.5 },
});
