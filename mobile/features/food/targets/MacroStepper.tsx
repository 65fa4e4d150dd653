import { StyleSheet, View } from 'react-native';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MacroStepperProps {
  label: string;
  color: string;
  grams: number;
  /** Grams of one press. */
  step: number;
  min: number;
  max: number;
  onChange: (grams: number) => void;
}

/** As wide as a digit, so that steppers below each other are alike. */
const FIGURE_SPACE = '\u2007';

/** The grams of one macro. */
export function MacroStepper({ label, color, grams, step, min, max, onChange }: MacroStepperProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text variant="label" style={styles.label}>
        {label}
      </Text>
      <NumberStepper
        accessibilityLabel={label}
        value={grams}
        step={step}
        // Steps end on round grams, and never before the present ones.
        min={Math.min(grams, Math.ceil(min / step) * step)}
        max={Math.max(grams, Math.floor(max / step) * step)}
        format={(value) => t('{grams} g', { grams: String(value).padStart(3, FIGURE_SPACE) })}
        onChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flex: 1 },
});
