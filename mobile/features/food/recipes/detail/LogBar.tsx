import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { recipeLineSpec } from '@corvanta/shared/src/food/meals/recipeLineSpec';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useNow } from '#/hooks/useNow';
import { mealQueue, useMealQueue } from '../../meal-tray/mealQueue';
import { MealTraySheet } from '../../meal-tray/MealTraySheet';
import { trayMeal } from '../../meal-tray/trayMeal';
import { ServingsStepper } from './ServingsStepper';

interface LogBarProps {
  recipe: Recipe;
  /** The meal that somebody was adding food to when they opened the recipe. */
  meal: { mealSlot?: MealSlotEnum | undefined; date?: string | undefined; loggedAt?: string | undefined };
}

const STEP = 0.5;

/** Puts some servings into the meal that is being put together, and logs that meal. */
export function LogBar({ recipe, meal: { mealSlot, date, loggedAt } }: LogBarProps) {
  const { t } = useLocalization();
  const { background, borderLight } = useThemeColors();
  const { items, ctx } = useMealQueue();
  const now = useNow();
  const [servings, setServings] = useState(1);
  const { recipeId } = recipe;
  // Without a meal of its own, the tray's stays, and an empty tray takes that of the hour.
  const context = mealSlot && { mealSlot, date: date ?? null, ...(loggedAt && { loggedAt }) };
  const add = () => {
    if (recipeId) mealQueue.bump(recipeLineSpec({ ...recipe, recipeId }), servings, context);
  };
  return (
    <KeyboardStickyFooter style={{ backgroundColor: background }}>
      <View style={[styles.line, { backgroundColor: borderLight }]} />
      <View style={styles.footer}>
        <View style={styles.row}>
          <ServingsStepper servings={servings} onChange={setServings} step={STEP} />
          <Button
            flex={1}
            icon="add"
            variant={items.length > 0 ? 'secondary' : 'primary'}
            title={t('Add to {meal}', { meal: mealSlotLabel(mealSlot ?? trayMeal(ctx, now).mealSlot) })}
            onPress={add}
          />
        </View>
      </View>
      <MealTraySheet />
    </KeyboardStickyFooter>
  );
}

const styles = StyleSheet.create({
  line: { height: 1 },
  footer: { ...pageColumn, paddingVertical: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
