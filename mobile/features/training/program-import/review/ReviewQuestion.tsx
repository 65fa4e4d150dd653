/*
 * Renders one review step as a heading with a radio group of answers under it. The choice lives
 * with the caller: a press only hands the row's id to `onSelect`, and the row looks selected once
 * that id comes back as `selectedId`. The place in the sequence is printed only when there is more
 * than one question.
 */
import type { ReviewStep } from '@corvanta/shared/src/training/program-import/reviewSession';
import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ReviewQuestionProps {
  step: ReviewStep;
  number: number;
  count: number;
  /**
   * While this is undefined no row is selected, because a row has to equal it by id.
   */
  selectedId: string | undefined;
  onSelect: (candidateId: string) => void;
}

/** One thing that the source leaves open, with what it can mean. */
export function ReviewQuestion({ step, number, count, selectedId, onSelect }: ReviewQuestionProps) {
  const { t } = useLocalization();
  const question = t(step.question);
  // Each part is translated before joining, so two parts read "A · B". An empty list gives an
  // empty string, and then the line under the heading appears only if the step has a note. A note
  // replaces the place; they are never shown together.
  const place = step.place.map((part) => t(part)).join(' · ');
  return (
    <View style={styles.question}>
      <View style={styles.texts}>
        {count > 1 && (
          <Text variant="label" color="textSecondary">
            {t('Question {number} of {count}', { number, count })}
          </Text>
        )}
        <Text variant="h2">{question}</Text>
        {(place || step.note) && <Text color="textSecondary">{step.note ? t(step.note) : place}</Text>}
      </View>
      <View role="radiogroup" accessibilityLabel={question} style={styles.options}>
        {step.options.map(({ candidateId, label, detail, names }) => (
          <ChoiceRow
            key={candidateId}
            label={t(label)}
            detail={detail && t(detail)}
            names={names}
            selected={candidateId === selectedId}
            onPress={() => onSelect(candidateId)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: spacing.xl },
  texts: { gap: spacing.sm },
  options: { gap: spacing.md },
});
