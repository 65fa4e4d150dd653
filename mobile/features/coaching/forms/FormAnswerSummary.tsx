import type { CoachingFormAnswer, CoachingFormBlock } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { formAnswerText, isKnownFormKind } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { UnsupportedBlock } from './FormControls';

interface FormAnswerSummaryProps {
  blocks: readonly CoachingFormBlock[];
  answers: readonly CoachingFormAnswer[];
}

/** The answers to read. */
export function FormAnswerSummary({ blocks, answers }: FormAnswerSummaryProps) {
  const { t } = useLocalization();
  return blocks.map((block) => {
    if (!isKnownFormKind(block.kind)) return <UnsupportedBlock key={block.id} />;
    if (block.kind === 'PARAGRAPH') {
      return (
        <Text key={block.id} color="textSecondary">
          {block.label}
        </Text>
      );
    }
    const answer = formAnswerText(block, answers);
    return (
      <View key={block.id} style={styles.answer}>
        <Text variant="bodySmall" color="textTertiary">
          {block.label}
        </Text>
        <Text variant="label" color={answer === null ? 'textTertiary' : 'text'}>
          {answer ?? t('Not answered')}
        </Text>
      </View>
    );
  });
}

const styles = StyleSheet.create({ answer: { gap: spacing.xs } });
