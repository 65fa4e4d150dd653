/*
 * Draws a one-line summary of what a list of sets asks for, with the volume in bold and the load
 * beside it. The shared formatter supplies both texts, and either can be empty: without a volume
 * the line disappears, without a load only that part does.
 */
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { formatSetsPrescription } from '@corvanta/shared/src/training/measurements/measurementFormat';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { rangeText } from '#/components/type/rangeText';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PrescriptionLineProps {
  sets: readonly ExerciseSet[];
  measurementSystem: MeasurementSystem;
  colors: ThemeColors;
}

/** What the sets ask for in short: "3 × 10  60 kg". */
export function PrescriptionLine({ sets, measurementSystem, colors }: PrescriptionLineProps) {
  const { t } = useLocalization();
  const { volume, load } = formatSetsPrescription(sets, measurementSystem);
  if (!volume) return null;
  // Sets that ask for no values are only counted, and a number alone says nothing.
  const count = Number(volume);
  // A volume of "3" converts to 3 and reads "3 sets", and "1" reads "1 set". Text such as "3 × 10"
  // converts to NaN, which is falsy, so it is shown as a range text.
  return (
    <View style={styles.line}>
      <Text color={colors.textSecondary} numberOfLines={1} style={[styles.text, styles.volume]}>
        {count ? t(count === 1 ? '1 set' : '{count} sets', { count }) : rangeText(volume)}
      </Text>
      {load !== '' && (
        <Text color={colors.textTertiary} numberOfLines={1} style={[styles.text, styles.load]}>
          {load}
        </Text>
      )}
    </View>
  );
}

/**
 * Both texts may shrink, so a narrow line shortens them instead of pushing the load out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  text: { fontVariant: ['tabular-nums'] },
  volume: { flexShrink: 1, fontFamily: 'Inter-Bold', fontWeight: '700' },
  load: { flexShrink: 1, fontWeight: '500' },
});
