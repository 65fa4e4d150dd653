import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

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
  const take = (next: number) => onChange(next * 60);
  return (
    <View style={styles.picker}>
      <NumberStepper
        size="lg"
        accessibilityLabel={t('Minutes')}
        value={minutes}
        max={MOST_MINUTES}
        format={(value) => t('{minutes} min', { minutes: value })}
        accent={accent}
        onChange={take}
      />
      <View style={styles.presets}>
        {DURATION_PRESETS_MIN.map((preset) => (
          <Chip
            key={preset}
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
  presets: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
});
