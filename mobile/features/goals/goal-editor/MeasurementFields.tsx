import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DurationPicker } from '../goal-logging/DurationPicker';
import { EmojiSets } from './EmojiSets';
import { type GoalForm, hasUnit } from './goalForm';

interface MeasurementFieldsProps {
  form: GoalForm;
  accent: string;
  onChange: (changes: Partial<GoalForm>) => void;
}

/** What the kind of goal needs to know. */
export function MeasurementFields({ form, accent, onChange }: MeasurementFieldsProps) {
  const { t } = useLocalization();
  const { measurementType } = form;
  if (measurementType === 'COUNTDOWN_TIMER') {
    return (
      <DurationPicker
        seconds={form.minutes * 60}
        accent={accent}
        onChange={(seconds) => onChange({ minutes: Math.max(1, seconds / 60) })}
      />
    );
  }
  if (measurementType === 'EMOJI_CHOICE') {
    return <EmojiSets value={form.emojis} onChange={(emojis) => onChange({ emojis })} />;
  }
  if (!hasUnit(form)) return null;
  return (
    <View style={styles.row}>
      {measurementType === 'GOAL_COUNT' && (
        <View style={styles.cell}>
          <FormInput
            label={t('Target')}
            placeholder="8"
            inputMode="decimal"
            maxLength={9}
            value={form.target}
            onChangeText={(target) => onChange({ target })}
          />
        </View>
      )}
      <View style={styles.cell}>
        <FormInput
          label={t('Unit')}
          placeholder={t('glasses')}
          maxLength={24}
          value={form.unit}
          onChangeText={(unit) => onChange({ unit })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  cell: { flex: 1 },
});
