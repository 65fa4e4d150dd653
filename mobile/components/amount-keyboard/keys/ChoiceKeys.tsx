/*
 * Draws the keys for amounts that are picked whole instead of typed digit by digit: one row per
 * band, or a grid of nine efforts. Neither grid holds state. The marked key follows from the value
 * passed in, and a press hands an edit built on pickValue to onChange, after which the new value
 * comes back through the props and moves the mark.
 */
import { MOBILE_BAND_OPTIONS } from '@corvanta/shared/src/training/measurements/bands';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { EffortScale } from '../EffortScaleToggle';
import { getRpeHexColor } from '../rpeScale';
import { pickValue } from '../typing/typedAmount';
import type { EditAmount } from './editAmount';
import { KeyboardKey } from './KeyboardKey';

interface ChoiceKeysProps {
  /**
   * In the units that the person sees, so under RIR it is the repetitions left. With null no
   * effort key is marked.
   */
  value: number | null;
  /**
   * The edit gets the amount and the request as they are at the press, so a key never works on an
   * amount from an earlier drawing.
   */
  onChange: EditAmount;
}

/** Bands have colours rather than numbers. */
export function BandKeys({ value, onChange }: ChoiceKeysProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.list}>
      {MOBILE_BAND_OPTIONS.map((band) => (
        <Choice
          key={band.value}
          label={t(band.fullLabel)}
          color={band.hexColor}
          isChosen={band.value === value}
          onPress={() => onChange((amount, field) => pickValue(amount, band.value, field))}
        />
      ))}
    </View>
  );
}

/**
 * Always on the RPE scale, whichever one is shown. Under RIR the same grid reads 4, 3.5, 3 in its
 * first row and 1, 0.5, 0 in its last. The first number of a row is also its React key, so it must
 * differ between rows.
 */
const EFFORTS = [
  [6, 6.5, 7],
  [7.5, 8, 8.5],
  [9, 9.5, 10],
];

interface EffortKeysProps extends ChoiceKeysProps {
  effortScale: EffortScale;
}

/** Each effort on the person's own scale, and below it what that is on the other. */
export function EffortKeys({ value, onChange, effortScale }: EffortKeysProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.list}>
      {EFFORTS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((rpe) => {
            // An effort of 8.5 leaves 1.5. Halves are exact in floating point, so the comparison
            // with value below can be strict.
            const left = 10 - rpe;
            // This is what gets picked and compared, while the colour keeps following rpe, so that
            // a key looks the same on both scales.
            const shown = effortScale === 'RIR' ? left : rpe;
            return (
              <KeyboardKey
                key={rpe}
                label={t('RPE {rpe}, {count} left', { rpe, count: left })}
                onPress={() => onChange((amount, field) => pickValue(amount, shown, field))}
                style={[
                  styles.effort,
                  { borderColor: shown === value ? getRpeHexColor(rpe) : 'transparent' },
                ]}
              >
                <Text variant="number" maxFontSizeMultiplier={1.1}>
                  {shown}
                </Text>
                <View style={styles.left}>
                  <View style={[styles.dot, { backgroundColor: getRpeHexColor(rpe) }]} />
                  <Text variant="caption" color="textSecondary" maxFontSizeMultiplier={1.1}>
                    {effortScale === 'RIR' ? t('RPE {rpe}', { rpe }) : t('{count} left', { count: left })}
                  </Text>
                </View>
              </KeyboardKey>
            );
          })}
        </View>
      ))}
    </View>
  );
}

interface ChoiceProps {
  label: string;
  color: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The label is both spoken and drawn, since a colour alone would not tell bands apart for
 * everyone.
 */
function Choice({ label, color, isChosen, onPress }: ChoiceProps) {
  return (
    <KeyboardKey
      label={label}
      onPress={onPress}
      style={[styles.choice, { borderColor: isChosen ? color : 'transparent' }]}
    >
      <View style={[styles.band, { backgroundColor: color }]} />
      <Text variant="label">{label}</Text>
    </KeyboardKey>
  );
}

/**
 * Choices and efforts have a border of 2 even when it is transparent, so marking a key changes
 * only a colour and moves nothing.
 */
const styles = StyleSheet.create({
  list: { flex: 1, gap: 6 },
  row: { flex: 1, flexDirection: 'row', gap: 6 },
  choice: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    gap: spacing.md,
    minHeight: 38,
    paddingHorizontal: 14,
    borderWidth: 2,
  },
  band: { width: 28, height: 8, borderRadius: 4 },
  effort: { borderWidth: 2 },
  left: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
