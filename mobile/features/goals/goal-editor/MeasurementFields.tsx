import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DurationPicker } from '../goal-logging/DurationPicker';
import { EMOJI_SETS } from './formOptions';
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

interface EmojiSetsProps {
  value: readonly string[];
  onChange: (emojis: readonly string[]) => void;
}

function EmojiSets({ value, onChange }: EmojiSetsProps) {
  const { colors, themeShape } = useMobileTheme();
  const sets = EMOJI_SETS.some((set) => set.join('') === value.join(''))
    ? EMOJI_SETS
    : [value, ...EMOJI_SETS];
  return (
    <View style={styles.sets}>
      {sets.map((set) => {
        const isChosen = set.join('') === value.join('');
        return (
          <PressableOpacity
            key={set.join('')}
            accessibilityRole="radio"
            accessibilityLabel={set.join(' ')}
            accessibilityState={{ checked: isChosen }}
            haptic="selection"
            onPress={() => onChange(set)}
            style={[
              styles.set,
              {
                borderRadius: themeShape.radii.md,
                borderColor: isChosen ? colors.primary : colors.borderLight,
                backgroundColor: colors.card,
              },
            ]}
          >
            <Text allowFontScaling={false} style={styles.emojis}>
              {set.join(' ')}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  cell: { flex: 1 },
  sets: { gap: spacing.sm },
  set: { minHeight: 52, justifyContent: 'center', paddingHorizontal: spacing.lg, borderWidth: 1.5 },
  emojis: { fontSize: 24, lineHeight: 32 },
});
