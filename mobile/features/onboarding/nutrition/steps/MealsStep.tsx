import { useMemo } from 'react';
import { WheelPicker } from '#/components/pickers/WheelPicker';
import { MEALS_PER_DAY } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GlassPanel } from './GlassPanel';
import type { StepContext } from './stepContext';

export function MealsStep({ a, update }: StepContext) {
  const { t } = useLocalization();
  const items = useMemo(
    () =>
      Array.from({ length: MEALS_PER_DAY.max }, (_none, index) => ({
        value: index + 1,
        label: index === 0 ? t('1 meal') : t('{count} meals', { count: index + 1 }),
      })),
    [t],
  );
  return (
    <GlassPanel>
      <WheelPicker
        accessibilityLabel={t('Meals a day')}
        items={items}
        selectedValue={a.mealsPerDay}
        onValueChange={(mealsPerDay) => update({ mealsPerDay })}
      />
    </GlassPanel>
  );
}
