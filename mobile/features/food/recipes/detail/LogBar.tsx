import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { Recipe } from '@corvanta/shared/src/meals/Recipe';
import type { TrayContext } from '@corvanta/shared/src/nutrition/MealLine';
import { defaultMealSlotNow, mealSlotLabel } from '@corvanta/shared/src/nutrition/mealSlots';
import { recipeLineSpec } from '@corvanta/shared/src/nutrition/recipeLineSpec';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useNow } from '#/hooks/useNow';
import { mealQueue, useMealQueue } from '../../meal-tray/mealQueue';
import { MealTrayBar } from '../../meal-tray/MealTrayBar';
import { MealTraySheet } from '../../meal-tray/MealTraySheet';
import { ServingsStepper } from './ServingsStepper';

interface LogBarProps {
  recipe: Recipe;
  /** The meal that somebody was adding food to when they opened the recipe. */
  meal: { mealSlot?: MealSlotEnum | undefined; date?: string | undefined; loggedAt?: string | undefined };
}

const STEP = 0.5;

/** Puts some servings into the meal that is being put together, and logs that meal. */
export function LogBar({ recipe, meal }: LogBarProps) {
  const { t } = useLocalization();
  const { background, borderLight } = useThemeColors();
  const { items, ctx } = useMealQueue();
  const now = useNow();
  const [servings, setServings] = useState(1);
  const { recipeId } = recipe;
  const context = toContext(meal, items.length > 0 ? ctx : null, now);
  const add = () => {
    if (recipeId) mealQueue.bump(recipeLineSpec({ ...recipe, recipeId }), servings, context);
  };
  return (
    <KeyboardStickyFooter style={{ backgroundColor: background }}>
      <View style={[styles.line, { backgroundColor: borderLight }]} />
      <View style={styles.footer}>
        <MealTrayBar />
        <View style={styles.row}>
          <ServingsStepper servings={servings} onChange={setServings} step={STEP} />
          <Button
            flex={1}
            icon="add"
            variant={items.length > 0 ? 'secondary' : 'primary'}
            title={t('Add to {meal}', { meal: mealSlotLabel(context.mealSlot) })}
            onPress={add}
          />
        </View>
      </View>
      <MealTraySheet />
    </KeyboardStickyFooter>
  );
}

/** The route's meal before the tray's, and the tray's before that of the hour. */
function toContext(
  { mealSlot, date, loggedAt }: LogBarProps['meal'],
  ctx: TrayContext | null,
  now: Date,
): TrayContext {
  if (mealSlot) return { mealSlot, date: date ?? null, ...(loggedAt && { loggedAt }) };
  return ctx ?? { mealSlot: defaultMealSlotNow(now), date: null };
}

const styles = StyleSheet.create({
  line: { height: 1 },
  footer: { ...pageColumn, gap: spacing.sm, paddingVertical: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
