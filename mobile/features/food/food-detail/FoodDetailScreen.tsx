import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { foodKey } from '@corvanta/shared/src/food/nutrition/foodKey';
import { defaultMealSlotNow, mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { scaleSnapshot } from '@corvanta/shared/src/food/nutrition/scaleSnapshot';
import { servingText } from '@corvanta/shared/src/food/nutrition/servingText';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useOwnFoods } from '../diary/useOwnFoods';
import { RefusedLine } from '../eater/RefusedLine';
import { useEater } from '../eater/useEater';
import { BrandLogo } from '../food-icons/BrandLogo';
import { FoodAvatar } from '../food-icons/FoodAvatar';
import { mealQueue, useMealQueue } from '../meal-tray/mealQueue';
import { trayMeal } from '../meal-tray/trayMeal';
import { NutritionFacts } from '../nutrition-facts/NutritionFacts';
import { FoodAmountCard } from './FoodAmountCard';
import { gramsOfAmount, quantityOf, toSelection, toTrayLine } from './foodAmount';
import { MacroSplit } from './MacroSplit';
import { emitMealPlanFoodPicked, emitRecipeIngredientSelected } from './pickedIngredients';
import { useFoodAmount } from './useFoodAmount';

/** What is in a food, and how much of it goes into the meal. */
export function FoodDetailScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { food: given, mealSlot, mode = 'add', loggedVia } = useRootRouteParams<'NutritionFoodDetail'>();
  const found = useMemo(() => toFoodSnapshot(given), [given]);
  // The diary and what was searched for before may know it as it was once.
  const food = useOwnFoods().get(foodKey(found)) ?? found;
  useAnnouncedPage(food.name);
  const { amount, choose } = useFoodAmount(food);
  const { items, ctx } = useMealQueue();
  const eater = useEater();
  const now = useNow();
  const grams = gramsOfAmount(amount);
  const eaten = scaleSnapshot(food, grams);
  const meal = mealSlot ?? trayMeal(ctx, now).mealSlot;

  const add = () => {
    const selection = toSelection(food, amount);
    if (mode === 'ingredient' || mode === 'plan') {
      (mode === 'plan' ? emitMealPlanFoodPicked : emitRecipeIngredientSelected)(selection);
      navigation.goBack();
      return;
    }
    const { spec, count } = toTrayLine(selection, loggedVia);
    if (mode === 'add') {
      mealQueue.bump(spec, count, { date: null, ...ctx, mealSlot: meal });
      navigation.goBack();
    } else {
      // An empty tray may still name the meal that was logged from it last.
      const isEmpty = items.length === 0;
      mealQueue.bump(spec, count, isEmpty ? { mealSlot: defaultMealSlotNow(now), date: null } : undefined);
      navigation.navigate('NutritionAdd', undefined, { pop: true });
    }
  };

  const titles = {
    add: t('Add to {meal}', { meal: mealSlotLabel(meal) }),
    view: t('Eat it again'),
    ingredient: t('Add to the recipe'),
    plan: t('Add to the plan'),
  };

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title="" />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <View style={styles.hero}>
          <FoodAvatar imageUrl={food.imageUrl} name={food.name} brand={food.brand} size={72} />
          <View style={styles.names}>
            <Text variant="h2" role="heading" aria-level={1} numberOfLines={3}>
              {food.name}
            </Text>
            {food.brand ? (
              <View style={styles.brand}>
                <BrandLogo brand={food.brand} />
                <Text color="textSecondary" style={styles.brandName}>
                  {food.brand}
                </Text>
              </View>
            ) : null}
            <RefusedLine refused={refusedIn(food, eater)} />
          </View>
        </View>
        <MacroSplit {...eaten} />
        <FoodAmountCard food={food} amount={amount} onChange={choose} />
        <NutritionFacts
          panel={{
            fatG: food.fatPer100g,
            saturatedFatG: food.saturatedFatPer100g,
            sodiumMg: food.sodiumMgPer100g,
            carbG: food.carbPer100g,
            fiberG: food.fiberPer100g,
            sugarG: food.sugarPer100g,
            proteinG: food.proteinPer100g,
          }}
          grams={grams}
          servingText={t(servingText(quantityOf(amount), amount.unit, amount.servingLabel))}
          kcal={Math.round(eaten.kcal ?? 0)}
        />
        {mode === 'add' && (
          <Button
            variant="outline"
            icon="create-outline"
            title={t('Correct these values')}
            onPress={() => navigation.replace('NutritionCustomFood', { food })}
          />
        )}
      </ScrollView>
      <BottomBar>
        <Button size="lg" icon="add" disabled={!(grams > 0)} title={titles[mode]} onPress={add} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingBottom: spacing.xl },
  hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  names: { flex: 1, gap: 2 },
  brand: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  brandName: { flexShrink: 1 },
});
