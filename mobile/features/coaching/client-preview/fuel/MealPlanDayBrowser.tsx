import { amountPhrase } from '@corvanta/shared/src/food/nutrition/amountPhrase';
import { eaterOf } from '@corvanta/shared/src/coaching/client/eaterOf';
import type { Eater } from '@corvanta/shared/src/food/diets/refusedIn';
import { dishName } from '@corvanta/shared/src/localization/phrase';
import type {
  MealPlanDocument,
  MealPlanItem,
  MealPlanLibrary,
  MealPlanMeal,
} from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { mealName, selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { dateForDayIndex, dayIndexForDate } from '@corvanta/shared/src/food/meal-plans/planDates';
import { dayTotals, mealTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import {
  ingredientAmountParts,
  scaleIngredientForCooking,
} from '@corvanta/shared/src/food/meals/ingredientAmounts';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { PlanDayStrip } from '#/features/food/meal-plans/PlanDayStrip';
import { PlanItemRow } from '#/features/food/meal-plans/PlanItemRow';
import { useRecipeTexts } from '#/features/food/recipes/useRecipeTexts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useGetCoachingClientProfile } from '../../data/clientReads';
import { EmptyCard } from '../PreviewParts';
import { MacroLine } from './MacroLine';

interface MealPlanDayBrowserProps {
  plan: MealPlanDocument;
  today: string;
  accent: string;
  /** Whose plan it is. */
  clientId: string;
}

/** A meal plan day by day. */
export function MealPlanDayBrowser({ plan, today, accent, clientId }: MealPlanDayBrowserProps) {
  const profile = useGetCoachingClientProfile(clientId).data?.data;
  const eater = useMemo(() => (profile ? eaterOf(profile) : null), [profile]);
  const { t, language } = useLocalization();
  const [dayIndex, setDayIndex] = useState(dayIndexForDate(plan, today) ?? 0);
  const day = plan.days[dayIndex];
  const date = dateForDayIndex(plan, dayIndex);
  if (!day) return <EmptyCard text={t('This plan has no days yet.')} />;
  const totals = dayTotals(day, plan.library);
  return (
    <View style={styles.browser}>
      <PlanDayStrip plan={plan} selectedDayIndex={dayIndex} onSelect={setDayIndex} accent={accent} />
      <PlanDaySection
        headline={
          date
            ? calendarDayText(date, language, { weekday: 'long', day: 'numeric', month: 'long' })
            : day.label || t('Day {number}', { number: dayIndex + 1 })
        }
        meals={day.meals}
        library={plan.library}
        eater={eater}
      />
      {day.meals.length > 0 && <MacroLine macros={totals} />}
    </View>
  );
}

interface PlanDaySectionProps {
  planName?: string;
  headline: string;
  meals: readonly MealPlanMeal[];
  library: MealPlanLibrary;
  eater: Eater | null;
}

function PlanDaySection({ planName, headline, meals, library, eater }: PlanDaySectionProps) {
  const { t } = useLocalization();
  return (
    <>
      <Text variant="bodySmall" color="textSecondary">
        {[planName, headline].filter(Boolean).join(' · ')}
      </Text>
      {meals.length === 0 && <EmptyCard text={t('A rest day for the kitchen: no meals planned.')} />}
      {meals
        .toSorted((one, other) => one.order - other.order)
        .map((meal) => (
          <PreviewMealCard key={meal.id} meal={meal} library={library} eater={eater} />
        ))}
    </>
  );
}

interface PreviewMealCardProps {
  meal: MealPlanMeal;
  library: MealPlanLibrary;
  eater: Eater | null;
}

function PreviewMealCard({ meal, library, eater }: PreviewMealCardProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { items, notes } = selectedOption(meal);
  return (
    <Card style={styles.meal}>
      <View style={styles.line}>
        <Text variant="h4" style={styles.name}>
          {t(mealName(meal))}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {`${wholeText(mealTotals(meal, library).kcal)} ${getEnergyUnitLabel(measurementSystem)}`}
        </Text>
      </View>
      {items.map((item) => (
        <PreviewMealItem key={item.id} item={item} library={library} eater={eater} />
      ))}
      {notes && <Text color="textSecondary">{notes}</Text>}
    </Card>
  );
}

/** A recipe opens where it stands, since the client's recipes aren't shared. */
function PreviewMealItem({
  item,
  library,
  eater,
}: Omit<PreviewMealCardProps, 'meal'> & { item: MealPlanItem }) {
  const { t } = useLocalization();
  const tell = useRecipeTexts();
  const { measurementSystem } = useAuth();
  const [isOpen, setOpen] = useState(false);
  const recipe = item.kind === 'RECIPE' ? library.recipes[item.snapshotKey] : undefined;
  const steps = recipe?.instructions ?? [];
  return (
    <>
      <PlanItemRow item={item} library={library} eater={eater} onPress={recipe && (() => setOpen(!isOpen))} />
      {isOpen && recipe && (
        <View style={styles.recipe}>
          {recipe.description ? <Text color="textSecondary">{tell(recipe.description)}</Text> : null}
          {recipe.ingredients.map((ingredient, place) => {
            const scaled = scaleIngredientForCooking(ingredient, item.quantity / (recipe.baseServings || 1));
            const { household, weight } = ingredientAmountParts(
              { ...ingredient, ...scaled },
              { system: measurementSystem },
            );
            return (
              <View key={place} style={styles.line}>
                <Text style={styles.name}>{t(dishName(ingredient.name))}</Text>
                <Text color="textSecondary">{household ? t(amountPhrase(household)) : weight}</Text>
              </View>
            );
          })}
          {steps.map(({ text }, place) => (
            <View key={place} style={styles.line}>
              <Text variant="numberSmall" color="textTertiary">
                {place + 1}
              </Text>
              <Text style={styles.name}>{tell(text)}</Text>
            </View>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  browser: { gap: spacing.md },
  meal: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  name: { flex: 1 },
  recipe: { gap: spacing.sm, paddingBottom: spacing.sm },
});
