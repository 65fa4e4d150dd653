import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { ATWATER } from '@corvanta/shared/src/food/nutrition-target/macroPlan';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { macroAverages } from '@corvanta/shared/src/food/nutrition-stats/targetAdherence';
import { StyleSheet, View } from 'react-native';
import { ShareBar } from '#/components/stats/ShareBar';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What an average day is made of. */
export function MacrosCard({ period, target }: { period: DiaryPeriod; target: NutritionTarget | null }) {
  const { t } = useLocalization();
  const average = macroAverages(period.days, period.targetKcal, target?.proteinG);
  if (!average) return null;
  const { countedDays, proteinHitDays } = average;
  const macros = [
    {
      key: 'protein',
      label: t('Protein'),
      grams: average.proteinG,
      goal: target?.proteinG,
      kcal: average.proteinG * ATWATER.protein,
    },
    {
      key: 'carbs',
      label: t('Carbs'),
      grams: average.carbG,
      goal: target?.carbG,
      kcal: average.carbG * ATWATER.carb,
    },
    {
      key: 'fat',
      label: t('Fat'),
      grams: average.fatG,
      goal: target?.fatG,
      kcal: average.fatG * ATWATER.fat,
    },
  ] as const;
  const total = macros.reduce((sum, { kcal }) => sum + kcal, 0);
  if (total <= 0) return null;
  return (
    <StatsSection
      title={t('Macros')}
      line={
        proteinHitDays === null
          ? t('What an average day is made of.')
          : t('Enough protein on {count} of {days} days.', { count: proteinHitDays, days: countedDays })
      }
    >
      <ShareBar segments={macros.map(({ key, kcal }) => ({ key, share: kcal, color: MACRO_COLORS[key] }))} />
      <View style={styles.columns}>
        {macros.map(({ key, label, grams, goal, kcal }) => (
          <View key={key} style={styles.column}>
            <View style={styles.name}>
              <View style={[styles.dot, { backgroundColor: MACRO_COLORS[key] }]} />
              <Text variant="caption" color="textSecondary">
                {label}
              </Text>
            </View>
            <Text variant="number">{t('{grams} g', { grams: Math.round(grams) })}</Text>
            <Text variant="caption" color="textTertiary">
              {goal
                ? t('of {grams} g', { grams: Math.round(goal) })
                : t('{percent}% of energy', { percent: Math.round((kcal / total) * 100) })}
            </Text>
          </View>
        ))}
      </View>
    </StatsSection>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: spacing.md },
  column: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
