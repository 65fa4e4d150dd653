import { MEAL_SLOTS, mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { mealBreakdown } from '@corvanta/shared/src/food/nutrition-stats/mealBreakdown';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo } from 'react';
import { StatBarRow } from '#/components/stats/StatBarRow';
import { StatsSection } from '#/components/stats/StatsSection';
import { Icon } from '#/components/type/Icon';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Which meals the day's energy comes from. */
export function MealsCard({ period, accent }: { period: DiaryPeriod; accent: string }) {
  const { t } = useLocalization();
  const unit = useEnergyUnit();
  const { entries, days, targetKcal } = period;
  const meals = useMemo(() => mealBreakdown(entries, days, targetKcal), [days, entries, targetKcal]);
  if (meals.length === 0) return null;
  const largest = meals.reduce((most, meal) => (meal.share > most.share ? meal : most));
  return (
    <StatsSection
      title={t('Meals')}
      line={t('{meal} is your largest meal.', { meal: mealSlotLabel(largest.slot) })}
    >
      {meals.map(({ slot, kcalPerDay, share }) => (
        <StatBarRow
          key={slot}
          icon={
            <Icon
              name={MEAL_SLOTS.find(({ key }) => key === slot)?.icon ?? 'ellipse-outline'}
              size={16}
              color="textSecondary"
            />
          }
          label={t(mealSlotLabel(slot))}
          share={share / largest.share}
          value={`${wholeText(kcalPerDay)} ${unit}`}
          color={accent}
        />
      ))}
    </StatsSection>
  );
}
