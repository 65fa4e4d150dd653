import { MEAL_DIETS } from '@corvanta/shared/src/nutrition/dietOptions.table';
import { eatingWindowLabel, eatingWindowOf } from '@corvanta/shared/src/nutrition/fastingPlans';
import { MACRO_COLORS } from '@corvanta/shared/src/nutrition/macroColors';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MacroBar } from '#/features/food/targets/MacroBar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Bullet } from '../../kit/Bullet';
import { SummaryRow } from '../../kit/SummaryRow';
import { ADDITIONAL_GOALS, WATER } from '../nutritionTexts.table';
import { planEndOf } from '../storeNutritionAnswers';
import { GlassPanel } from './GlassPanel';
import { PlanKcal } from './PlanKcal';
import type { StepContext } from './stepContext';

/** What all answers come to. A press on a line leads back to its question. */
export function SummaryStep({ f, a, accent, goToStep }: StepContext) {
  const { t } = useLocalization();
  const diet = MEAL_DIETS.find(({ key }) => key === a.diet)?.label;
  const leftOut = [...a.avoidances, ...a.customAvoidances];
  const macros = [
    { label: t('Protein'), grams: f.plan.proteinG, color: MACRO_COLORS.protein },
    { label: t('Carbs'), grams: f.plan.carbG, color: MACRO_COLORS.carbs },
    { label: t('Fat'), grams: f.plan.fatG, color: MACRO_COLORS.fat },
  ];
  const tips = [
    ...ADDITIONAL_GOALS.filter(({ key }) => a.additionalGoals.includes(key)),
    ...WATER.filter(({ key }) => key === a.water),
  ].flatMap(({ tip }) => tip ?? []);
  return (
    <View style={styles.step}>
      <GlassPanel>
        <PlanKcal kcal={f.plan.kcal} />
        <MacroBar plan={f.plan} height={8} />
        <View style={styles.macros}>
          {macros.map(({ label, grams, color }) => (
            <View key={label} style={styles.macro}>
              <Text variant="number">{t('{grams} g', { grams })}</Text>
              <View style={styles.name}>
                <View style={[styles.dot, { backgroundColor: color }]} />
                <Text variant="caption" color="textSecondary">
                  {label}
                </Text>
              </View>
            </View>
          ))}
        </View>
      </GlassPanel>
      <GlassPanel>
        <View>
          <SummaryRow
            icon="restaurant-outline"
            label={t('Meals a day')}
            value={String(a.mealsPerDay)}
            onPress={() => goToStep('meals')}
          />
          <SummaryRow
            icon="time-outline"
            label={t('Eating window')}
            value={
              a.wantsFasting ? t(eatingWindowLabel(eatingWindowOf(a.fastingPlan, planEndOf(a)))) : t('Off')
            }
            showDivider
            onPress={() => goToStep('fasting')}
          />
          <SummaryRow
            icon="leaf-outline"
            label={t('Diet')}
            value={diet ? t(diet) : ''}
            showDivider
            onPress={() => goToStep('diet')}
          />
          <SummaryRow
            icon="close-circle-outline"
            label={t('Without')}
            value={leftOut.length > 0 ? leftOut.join(', ') : t('Nothing')}
            showDivider
            onPress={() => goToStep('avoidances')}
          />
        </View>
      </GlassPanel>
      {tips.length > 0 && (
        <View style={styles.tips}>
          {tips.map((tip) => (
            <Bullet key={tip.source} accent={accent}>
              {t(tip)}
            </Bullet>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  macros: { flexDirection: 'row' },
  macro: { flex: 1, alignItems: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
  tips: { gap: spacing.sm, padding: spacing.sm },
});
