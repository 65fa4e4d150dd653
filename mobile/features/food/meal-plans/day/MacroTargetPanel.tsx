import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { NutrientTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { isOnTarget } from '@corvanta/shared/src/food/nutrition-target/resolveTargets';
import { amountText, wholeText } from '@corvanta/shared/src/units/numberText';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';

interface MacroTargetPanelProps {
  totals: NutrientTotals;
  targets: PlanTargets;
}

/** How a planned day stands to its target. */
export function MacroTargetPanel({ totals, targets }: MacroTargetPanelProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const isMet = isOnTarget(
    { kcal: totals.kcal, protein: totals.proteinG, carb: totals.carbG, fat: totals.fatG },
    { kcal: targets.kcal, protein: targets.proteinG, carb: targets.carbG, fat: targets.fatG },
  );
  const left = Math.round(targets.kcal - totals.kcal);
  const status = isMet
    ? t('On target')
    : left >= 0
      ? t('{kcal} {unit} left to plan', { kcal: amountText(left), unit: energyUnit })
      : t('{kcal} {unit} above target', { kcal: amountText(-left), unit: energyUnit });
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="numberLarge">{wholeText(totals.kcal)}</Text>
        <Text color="textSecondary" style={styles.goal}>
          {t('of {kcal} {unit}', { kcal: amountText(targets.kcal), unit: energyUnit })}
        </Text>
        <View style={styles.status}>
          {isMet && <Icon name="checkmark-circle" size={16} color="success" />}
          <Text variant="labelSmall" color={isMet ? 'success' : 'textSecondary'}>
            {status}
          </Text>
        </View>
      </View>
      <View style={styles.bars}>
        <MacroBar
          label={t('Protein')}
          grams={totals.proteinG}
          goal={targets.proteinG}
          color={MACRO_COLORS.protein}
        />
        <MacroBar label={t('Carbs')} grams={totals.carbG} goal={targets.carbG} color={MACRO_COLORS.carbs} />
        <MacroBar label={t('Fat')} grams={totals.fatG} goal={targets.fatG} color={MACRO_COLORS.fat} />
      </View>
    </Card>
  );
}

interface MacroBarProps {
  label: string;
  grams: number;
  goal: number;
  color: string;
}

function MacroBar({ label, grams, goal, color }: MacroBarProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const share = goal > 0 ? clamp(grams / goal, 0, 1) : 0;
  return (
    <View style={styles.macro}>
      <Text variant="caption" color="textSecondary" numberOfLines={1}>
        {label}
      </Text>
      <View style={[styles.track, { backgroundColor: surface }]}>
        <View style={[styles.bar, { width: `${100 * share}%`, backgroundColor: color }]} />
      </View>
      <Text variant="labelSmall">{t('{grams} / {goal} g', { grams: Math.round(grams), goal })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  goal: { flex: 1 },
  status: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  bars: { flexDirection: 'row', gap: spacing.lg },
  macro: { flex: 1, gap: spacing.xs },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3 },
});
