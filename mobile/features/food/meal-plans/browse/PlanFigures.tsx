import type { MealPlanCardSummary } from '@corvanta/shared/src/food/meal-plans/mealPlanCardSummary';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useCardInk } from '#/components/type/useCardInk';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';

/** What a day of a plan holds, on average. */
export function PlanFigures({ perDay }: { perDay: NonNullable<MealPlanCardSummary['perDay']> }) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const inkOf = useCardInk();
  return (
    <View style={styles.row}>
      <MacroTile value={perDay.kcal} unit={energyUnit} label={t('a day')} color="text" />
      <MacroTile value={perDay.proteinG} unit="g" label={t('protein')} color={inkOf(MACRO_COLORS.protein)} />
      <MacroTile value={perDay.carbG} unit="g" label={t('carbs')} color={inkOf(MACRO_COLORS.carbs)} />
      <MacroTile value={perDay.fatG} unit="g" label={t('fat')} color={inkOf(MACRO_COLORS.fat)} />
    </View>
  );
}

interface MacroTileProps {
  value: number;
  unit: string;
  label: string;
  color: string;
}

function MacroTile({ value, unit, label, color }: MacroTileProps) {
  const { borderLight } = useThemeColors();
  const { radii } = useThemeShape();
  return (
    <View style={[styles.tile, { borderColor: borderLight, borderRadius: radii.md }]}>
      <Text variant="label" color={color}>
        {wholeText(value)}
      </Text>
      <Text variant="caption" color="textTertiary" numberOfLines={1} maxFontSizeMultiplier={1.1}>
        {`${unit} ${label}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: { flex: 1, alignItems: 'center', borderWidth: 1, paddingVertical: spacing.sm },
});
