import type { CoachingFormAnswer, CoachingFormBlock } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import {
  COACHING_FORM_LIMITS,
  formAnswerOf,
  type FormAnswerChange,
  isFormChoice,
  isKnownFormKind,
  sameFormId,
} from '@corvanta/shared/src/coaching/forms/coachingForms';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionRow, UnsupportedBlock } from './FormControls';

interface FormAnswerFieldsProps {
  blocks: readonly CoachingFormBlock[];
  answers: readonly CoachingFormAnswer[];
  /** Must stay the same from one press to the next, so that only the question is drawn again that was answered. */
  onChange: (change: FormAnswerChange) => void;
  disabled?: boolean;
}

/** A questionnaire to answer. */
export const FormAnswerFields = ({ blocks, answers, onChange, disabled = false }: FormAnswerFieldsProps) =>
  blocks.map((block) => {
    if (!isKnownFormKind(block.kind)) return <UnsupportedBlock key={block.id} />;
    if (block.kind === 'PARAGRAPH') return <Text key={block.id}>{block.label}</Text>;
    return (
      <QuestionField
        key={block.id}
        block={block}
        answer={formAnswerOf(block, answers)}
        onChange={onChange}
        disabled={disabled}
      />
    );
  });

interface QuestionFieldProps extends Required<Pick<FormAnswerFieldsProps, 'onChange' | 'disabled'>> {
  block: CoachingFormBlock;
  answer: CoachingFormAnswer | undefined;
}

const QuestionField = memo(function QuestionField({ block, answer, onChange, disabled }: QuestionFieldProps) {
  const { t } = useLocalization();
  const { id: blockId, kind, label, helpText, required, options } = block;
  const selected = answer?.selectedOptionIds ?? [];
  const isSelected = (id: string) => selected.some((one) => sameFormId(one, id));
  const choose = (id: string) => {
    const others = selected.filter((one) => !sameFormId(one, id));
    const isTakenBack = others.length < selected.length;
    // A choice can be taken back, so that an optional question may stay open.
    const selectedOptionIds = isTakenBack ? others : kind === 'MULTIPLE_CHOICE' ? [...others, id] : [id];
    onChange({ blockId, selectedOptionIds });
  };
  return (
    <View style={styles.question}>
      <View style={styles.heading}>
        <Text variant="label">{label}</Text>
        {helpText && (
          <Text variant="bodySmall" color="textSecondary">
            {helpText}
          </Text>
        )}
        {required && (
          <Text variant="caption" color="textTertiary">
            {t('Needs an answer')}
          </Text>
        )}
      </View>
      {kind === 'TEXT' && (
        <FormInput
          accessibilityLabel={label}
          placeholder={t('Your answer')}
          multiline
          numberOfLines={3}
          maxLength={COACHING_FORM_LIMITS.answer}
          value={answer?.text ?? ''}
          editable={!disabled}
          onChangeText={(text) => onChange({ blockId, text })}
        />
      )}
      {kind === 'RATING' && (
        <Ratings
          label={label}
          value={answer?.rating ?? null}
          disabled={disabled}
          onChange={(rating) => onChange({ blockId, rating })}
        />
      )}
      {isFormChoice(kind) && (
        <View
          accessibilityRole={kind === 'SINGLE_CHOICE' ? 'radiogroup' : undefined}
          accessibilityLabel={label}
        >
          {options.map((option) => (
            <OptionRow
              key={option.id}
              label={option.label}
              selected={isSelected(option.id)}
              multiple={kind === 'MULTIPLE_CHOICE'}
              disabled={disabled}
              onPress={() => choose(option.id)}
            />
          ))}
        </View>
      )}
    </View>
  );
});

interface RatingsProps {
  label: string;
  value: number | null;
  disabled: boolean;
  onChange: (rating: number | null) => void;
}

const RATINGS = Array.from({ length: 10 }, (_, place) => place + 1);

function Ratings({ label, value, disabled, onChange }: RatingsProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.ratings}>
      {RATINGS.map((rating) => {
        const checked = rating === value;
        return (
          <PressableOpacity
            key={rating}
            accessibilityRole="radio"
            accessibilityLabel={String(rating)}
            accessibilityState={{ checked, disabled }}
            disabled={disabled}
            haptic="selection"
            onPress={() => onChange(checked ? null : rating)}
            style={[
              styles.rating,
              {
                borderRadius: themeShape.radii.sm,
                backgroundColor: checked ? colors.primaryButton : colors.surface,
              },
            ]}
          >
            <Text variant="numberSmall" color={checked ? colors.onPrimaryButton : 'text'}>
              {rating}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: spacing.sm },
  heading: { gap: 2 },
  ratings: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  // Two rows of five, each as wide as a finger.
  rating: { flexBasis: '18%', flexGrow: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
