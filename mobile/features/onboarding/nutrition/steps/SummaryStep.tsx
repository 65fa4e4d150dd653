import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { MEAL_DIETS } from '@corvanta/shared/src/food/nutrition/dietOptions.table';
import { eatingWindowLabel, eatingWindowOf } from '@corvanta/shared/src/food/nutrition/fasting/fastingPlans';
import { mayProposeFasting } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { MacroSplit } from '#/features/food/food-detail/MacroSplit';
import { MacroBar } from '#/features/food/targets/MacroBar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Bullet } from '../../kit/Bullet';
import { SummaryRow } from '../../kit/SummaryRow';
import { ADDITIONAL_GOALS, WATER } from '../nutritionTexts.table';
import { planEndOf } from '../storeNutritionAnswers';
import { GlassPanel } from './GlassPanel';
import type { StepContext } from './stepContext';

/** What all answers come to. A press on a line leads back to its question. */
export function SummaryStep({ f, a, accent, goToStep }: StepContext) {
  const { t } = useLocalization();
  const diet = MEAL_DIETS.find(({ key }) => key === a.diet)?.label;
  const leftOut = [...a.avoidances, ...a.customAvoidances].map((food) => t(phraseFromData(food)));
  const tips = [
    ...ADDITIONAL_GOALS.filter(({ key }) => a.additionalGoals.includes(key)),
    ...WATER.filter(({ key }) => key === a.water),
  ].flatMap(({ tip }) => tip ?? []);
  return (
    <View style={styles.step}>
      <GlassPanel>
        <MacroSplit {...f.plan} />
        <MacroBar plan={f.plan} height={8} />
      </GlassPanel>
      <GlassPanel>
        <View>
          <SummaryRow
            icon="restaurant-outline"
            label={t('Meals a day')}
            value={String(a.mealsPerDay)}
            onPress={() => goToStep('meals')}
          />
          {mayProposeFasting(f) && (
            <SummaryRow
              icon="time-outline"
              label={t('Eating window')}
              value={
                a.wantsFasting ? t(eatingWindowLabel(eatingWindowOf(a.fastingPlan, planEndOf(a)))) : t('Off')
              }
              showDivider
              onPress={() => goToStep('fasting')}
            />
          )}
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
  tips: { gap: spacing.sm, padding: spacing.sm },
});
