import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { textOf } from '../cards/cardFields';
import { CardShell } from '../cards/CardShell';
import { useAnswerCard } from './AnswerCardContext';
import type { AnswerPartProps } from './AnswerPartProps';

/** The frame, with what it is about and of which days. */
export function AnswerCard({ props, children }: AnswerPartProps) {
  const { showDay } = useAnswerCard();
  const [title, subtitle] = [textOf(props.title), showDay(textOf(props.subtitle))];
  return (
    <CardShell style={styles.card}>
      {title !== '' && (
        <View>
          <Text variant="label">{title}</Text>
          {subtitle !== '' && (
            <Text variant="caption" color="textTertiary">
              {subtitle}
            </Text>
          )}
        </View>
      )}
      {children}
    </CardShell>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
