/*
 * Draws the heading above one column of a set table, shrunk where the text would not fit. The
 * heading comes from the shared measurement data, has its measurement name swapped for the
 * translated one and is put in capitals. Two cases replace it: the share of a maximum for weights,
 * and the chosen effort scale for RPE. For weights logged per side, a small two-word mark stands
 * beside the text.
 */
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getMeasurementColumnHeader } from '@corvanta/shared/src/training/measurements/measurementColumn';
import { MEASUREMENT_DATA } from '@corvanta/shared/src/training/measurements/measurementData.table';
import { StyleSheet, View } from 'react-native';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Text } from '#/components/type/Text';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { isWeightMeasurementCode } from './measurementCodes';

interface MeasurementColumnHeaderProps {
  code: string;
  measurementSystem: MeasurementSystem;
  isWeightPerSide: boolean;
  preferredUnit?: string | null | undefined;
  effortScale?: EffortScale | undefined;
  /** Among so many columns, a word in full size would break in the middle. */
  isCrowded?: boolean | undefined;
  /** Weights are percentages of the training maximum. */
  isShareOfMax?: boolean | undefined;
  colors: ThemeColors;
}

/**
 * Text above this length gets the tight style: "ADDED WEIGHT (LBS)" has 18 characters and shrinks,
 * "% OF MAX" has 8 and keeps its size unless the columns are crowded.
 */
const LONG_NAME = 12;
/**
 * Catches 11 characters without a space, since such a word is still within LONG_NAME but can't
 * wrap.
 */
const LONG_WORD = /\S{11}/;

export function MeasurementColumnHeader({
  code,
  measurementSystem,
  isWeightPerSide,
  preferredUnit,
  effortScale,
  isCrowded = false,
  isShareOfMax = false,
  colors,
}: MeasurementColumnHeaderProps) {
  const { t } = useLocalization();
  // A code without an entry in the table stands for itself, so an unknown measurement still gets a
  // heading.
  const measurement = MEASUREMENT_DATA[code]?.measurementDisplayName ?? code;
  // Only the measurement's name inside the heading is translated; whatever surrounds it, such as a
  // unit, stays. Capitals come last because the replacement has to find the name as the data
  // spells it.
  const name = getMeasurementColumnHeader(code, measurementSystem, preferredUnit)
    .replace(measurement, t(phraseFromData(measurement, 'column')))
    .toUpperCase();
  // Also hides the per-side mark below, as a percentage isn't an amount on one side.
  const isShare = isShareOfMax && code === 'WEIGHT';
  const text = isShare ? t('% OF MAX') : code === 'RPE' && effortScale ? effortScale : name;
  return (
    <View style={styles.header}>
      <Text
        variant="tabLabel"
        color={colors.textTertiary}
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        style={[styles.name, (isCrowded || text.length > LONG_NAME || LONG_WORD.test(text)) && styles.tight]}
      >
        {text}
      </Text>
      {isWeightPerSide && isWeightMeasurementCode(code) && !isShare && <PerSideIndicator colors={colors} />}
    </View>
  );
}

export function PerSideIndicator({ colors }: { colors: ThemeColors }) {
  const { t } = useLocalization();
  // The whole phrase goes to readAs, while the words are separate texts that can wrap below each
  // other.
  return (
    <View {...readAs(t('Per side'))} style={styles.perSide}>
      {[t('per'), t('side')].map((word) => (
        <Text
          key={word}
          variant="tabLabel"
          color={colors.textSecondary}
          maxFontSizeMultiplier={1.2}
          style={styles.word}
        >
          {word}
        </Text>
      ))}
    </View>
  );
}

/**
 * The per-side mark has a far higher flexShrink than the name, so it gives up width first, down to
 * 22, before the name is squeezed.
 */
const styles = StyleSheet.create({
  header: {
    flex: 1,
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 2,
  },
  name: {
    flexShrink: 1,
    letterSpacing: 0.5,
    textAlign: 'center',
  },
  /** "Added weight (lbs)" fits beside two other columns, and a word among four. */
  tight: { fontSize: 9, lineHeight: 12, letterSpacing: 0 },
  perSide: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 9,
    minWidth: 22,
    maxWidth: 54,
    columnGap: 3,
  },
  word: { lineHeight: 12 },
});
