import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StepButton } from './StepButton';

interface DurationPickerProps {
  seconds: number;
  accent: string;
  onChange: (seconds: number) => void;
}

const DURATION_PRESETS_MIN = [1, 2, 5, 10, 15, 20, 30];
const MOST_MINUTES = 24 * 60;

/** Whole minutes: one more or less, or one of the usual ones. */
export function DurationPicker({ seconds, accent, onChange }: DurationPickerProps) {
  const { t } = useLocalization();
  const minutes = Math.round(seconds / 60);
  const take = (next: number) => onChange(Math.min(MOST_MINUTES, Math.max(0, next)) * 60);
  return (
    <View style={styles.picker}>
      <View style={styles.steps}>
        <StepButton
          icon="remove"
          accessibilityLabel={t('Remove one minute')}
          accent={accent}
          onPress={() => take(minutes - 1)}
        />
        <Text variant="numberLarge" align="center" style={styles.value}>
          {t('{minutes} min', { minutes })}
        </Text>
        <StepButton
          filled
          icon="add"
          accessibilityLabel={t('Add one minute')}
          accent={accent}
          onPress={() => take(minutes + 1)}
        />
      </View>
      <View style={styles.presets}>
        {DURATION_PRESETS_MIN.map((preset) => (
          <Chip
            key={preset}
            size="sm"
            label={t('{minutes} min', { minutes: preset })}
            active={preset === minutes}
            accent={accent}
            onPress={() => take(preset)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: spacing.lg },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  value: { minWidth: 112 },
  presets: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
});
