import { ListItem } from '#/components/kit/ListItem';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { MEALS_PER_DAY, USUAL_MEALS, writeMealPlannerDefaults } from './mealPlannerDefaults';
import { useMealPlannerDefaults } from './useMealPlannerDefaults';

/** How many meals a new plan gives each day. */
export function MealsPerDayRow() {
  const { t } = useLocalization();
  const { userId } = useNutritionIdentity();
  const { data: defaults, mutate } = useMealPlannerDefaults();
  const change = (mealsPerDay: number) => {
    const next = { eatPlaces: defaults?.eatPlaces ?? [], mealsPerDay };
    void mutate(next, { revalidate: false });
    void writeMealPlannerDefaults(userId, next).catch(reportUnexpected);
  };
  return (
    <ListItem
      icon="restaurant-outline"
      title={t('Meals a day')}
      right={
        defaults !== undefined && (
          <NumberStepper
            {...MEALS_PER_DAY}
            accessibilityLabel={t('Meals a day')}
            value={defaults?.mealsPerDay ?? USUAL_MEALS}
            onChange={change}
          />
        )
      }
    />
  );
}
