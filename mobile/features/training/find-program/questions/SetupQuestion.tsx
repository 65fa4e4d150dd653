import {
  type SetupAnswers,
  type SetupQuestionId,
  toggle,
  toggleInterest,
} from '@corvanta/shared/src/training/find-program/findProgramFlow';
import {
  CIRCUMSTANCE_OPTIONS,
  INTEREST_OPTIONS,
  LOCATION_OPTIONS,
} from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionTiles } from './OptionTiles';
import { RadioRows } from './RadioRows';

export interface SetupQuestionProps {
  question: SetupQuestionId;
  /** The question itself, which names its answers. */
  label: string;
  answers: SetupAnswers;
  onChange: (answers: Partial<SetupAnswers>) => void;
}

interface NotedQuestionProps extends SetupQuestionProps {
  onNoteFocus: () => void;
}

/** The answers about training itself: where, what for, and beside what. */
export function SetupQuestion({ question, label, answers, onChange, onNoteFocus }: NotedQuestionProps) {
  const { t } = useLocalization();
  const { workoutLocation, interests, circumstances, note } = answers;
  if (question === 'where') {
    return (
      <RadioRows
        label={label}
        options={LOCATION_OPTIONS}
        value={workoutLocation}
        onChange={(value) => onChange({ workoutLocation: value })}
      />
    );
  }
  if (question === 'focus') {
    return (
      <OptionTiles
        label={label}
        options={INTEREST_OPTIONS}
        selected={interests}
        onPress={(value) => onChange({ interests: toggleInterest(interests, value) })}
      />
    );
  }
  return (
    <View style={styles.around}>
      <OptionTiles
        label={label}
        options={CIRCUMSTANCE_OPTIONS}
        selected={circumstances}
        onPress={(value) => onChange({ circumstances: toggle(circumstances, value) })}
      />
      <FormInput
        label={t('Anything else?')}
        placeholder={t('A wedding in May, a bad knee, only mornings …')}
        value={note}
        onChangeText={(text) => onChange({ note: text })}
        onFocus={onNoteFocus}
        multiline
        maxLength={1000}
      />
    </View>
  );
}

const styles = StyleSheet.create({ around: { gap: spacing.xl } });
