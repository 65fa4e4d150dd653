import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { formatNutrient } from '../nutrition-facts/formatNutrient';

interface MacroSplitProps {
  kcal: number | null | undefined;
  proteinG: number | null | undefined;
  carbG: number | null | undefined;
  fatG: number | null | undefined;
}

/** The energy of an amount of food, and where it comes from. */
export function MacroSplit({ kcal, proteinG, carbG, fatG }: MacroSplitProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const macros = [
    { label: t('Protein'), grams: proteinG, color: MACRO_COLORS.protein },
    { label: t('Carbs'), grams: carbG, color: MACRO_COLORS.carbs },
    { label: t('Fat'), grams: fatG, color: MACRO_COLORS.fat },
  ];
  return (
    <View style={styles.row}>
      <View style={styles.energy}>
        <Text variant="numberLarge">{kcal == null ? '–' : wholeText(kcal)}</Text>
        <Text variant="caption" color="textSecondary">
          {energyUnit}
        </Text>
      </View>
      {macros.map(({ label, grams, color }) => (
        <View key={label} style={styles.macro}>
          <Text variant="numberSmall">{grams == null ? '–' : formatNutrient('g', grams)}</Text>
          <View style={styles.label}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text variant="caption" color="textSecondary">
              {label}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Large letters take a second line, so that no figure breaks.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: spacing.md },
  energy: { flexGrow: 1.3 },
  macro: { flexGrow: 1 },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
