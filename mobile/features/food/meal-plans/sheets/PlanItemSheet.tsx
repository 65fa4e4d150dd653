import { dishName } from '@corvanta/shared/src/localization/phrase';
import { patchItem, refreshRecipeSnapshot, removeItem } from '@corvanta/shared/src/food/meal-plans/editItems';
import type {
  MealPlanItem,
  PlanFoodUnit,
  PlanRecipeSnapshot,
} from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { snapshotIsStale, snapshotRecipe } from '@corvanta/shared/src/food/meal-plans/planSnapshots';
import { itemGrams, itemTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { OZ_G } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Stepper } from '#/components/pickers/Stepper';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useLocalRecipe } from '../../diary/useLocalNutrition';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { stepQuantity } from '../../food-detail/stepQuantity';
import { pictureOf } from '../PlanItemRow';
import { useOpenPlan } from '../PlanContext';

interface PlanItemSheetProps {
  visible: boolean;
  itemId: string;
  onClose: () => void;
}

/** How much there is of something in a planned meal. */
export function PlanItemSheet({ visible, itemId, onClose }: PlanItemSheetProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { plan, change, changeWithUndo } = useOpenPlan();
  const item = findItem(plan.days, itemId);
  const name = item ? t(dishName(pictureOf(item, plan.library).name)) : '';
  const recipe = item?.kind === 'RECIPE' ? plan.library.recipes[item.snapshotKey] : undefined;
  return (
    <BottomSheet visible={visible} onClose={onClose} title={name} keyboardAvoiding>
      {item && (
        <View style={styles.content}>
          {item.kind === 'NOTE' ? (
            <FormInput
              label={t('Note')}
              value={item.title}
              onChangeText={(title) => change((now) => patchItem(now, item.id, { title }))}
              maxLength={200}
              multiline
            />
          ) : (
            <>
              <ItemAmount key={`${item.id}${item.unit ?? ''}`} item={item} />
              <ItemMacros item={item} />
            </>
          )}
          <View>
            {recipe && <RecipeUpdate planned={recipe} />}
            {recipe?.recipeId && (
              <ListItem
                icon="book-outline"
                title={t('Open the recipe')}
                padding="px-0 py-3"
                onPress={() => {
                  onClose();
                  const recipeId = recipe.recipeId ?? '';
                  navigation.navigate('NutritionRecipeDetail', { recipeId, slug: recipe.slug ?? recipeId });
                }}
              />
            )}
            <ListItem
              icon="trash-outline"
              iconColor="danger"
              titleColor="danger"
              title={t('Take out of the plan')}
              padding="px-0 py-3"
              onPress={() => {
                onClose();
                changeWithUndo((now) => removeItem(now, item.id), t('{name} is out', { name }));
              }}
            />
          </View>
        </View>
      )}
    </BottomSheet>
  );
}

/** The plan has recipes as they were when they were planned. Offers one's own as it was written since. */
function RecipeUpdate({ planned }: { planned: PlanRecipeSnapshot }) {
  const { t } = useLocalization();
  const { change } = useOpenPlan();
  const own = useLocalRecipe(planned.recipeId ?? '');
  if (!own || !snapshotIsStale(planned, own.updatedAt)) return null;
  return (
    <ListItem
      icon="refresh"
      title={t('Take your latest changes')}
      subtitle={t('You have changed the recipe since you planned it.')}
      padding="px-0 py-3"
      // The plan knows it by the key that it had then, also where it has become another dish since.
      onPress={() =>
        change((now) => refreshRecipeSnapshot(now, { ...snapshotRecipe(own), key: planned.key }))
      }
    />
  );
}

const findItem = (days: ReturnType<typeof useOpenPlan>['plan']['days'], itemId: string) =>
  days
    .flatMap(({ meals }) => meals)
    .flatMap(({ options }) => options)
    .flatMap(({ items }) => items)
    .find(({ id }) => id === itemId);

const STEP_UNITS = { SERVING: 'serving', GRAM: 'g', OUNCE: 'oz' } as const;

function ItemAmount({ item }: { item: MealPlanItem }) {
  const { t } = useLocalization();
  const { plan, change } = useOpenPlan();
  const [text, setText] = useState(() => formatUnitQty(item.quantity));
  const units: Record<PlanFoodUnit, string> = {
    SERVING: t('servings'),
    GRAM: t('grams'),
    OUNCE: t('ounces'),
  };
  const set = (next: string) => {
    setText(next);
    const quantity = readAmount(next);
    if (quantity) change((now) => patchItem(now, item.id, { quantity }));
  };
  return (
    <View style={styles.amount}>
      <Stepper
        size="lg"
        label={t('Amount')}
        text={text}
        onChangeText={set}
        onStep={(direction) =>
          set(
            formatUnitQty(stepQuantity(readAmount(text) ?? 0, STEP_UNITS[item.unit ?? 'SERVING'], direction)),
          )
        }
      />
      {item.kind === 'FOOD' ? (
        <SegmentedControl
          items={Object.entries(units).map(([value, label]) => ({ value, label }))}
          value={item.unit}
          onChange={(value) => {
            const unit = value in units ? (value as PlanFoodUnit) : item.unit;
            const grams = itemGrams(item, plan.library);
            const serving = plan.library.foods[item.snapshotKey]?.servingSizeG;
            const quantity = amountIn(unit, grams, serving);
            change((now) => patchItem(now, item.id, { unit, quantity }));
          }}
        />
      ) : (
        <Text color="textSecondary" align="center">
          {units.SERVING}
        </Text>
      )}
    </View>
  );
}

/** The same weight in another unit. Without a weight, a usual amount. */
function amountIn(unit: PlanFoodUnit, grams: number | null, servingGrams: number | null | undefined): number {
  if (unit === 'GRAM') return Math.round(grams ?? 100);
  if (unit === 'OUNCE') return roundTo((grams ?? 100) / OZ_G, 1);
  return grams && servingGrams ? roundTo(grams / servingGrams, 2) : 1;
}

function ItemMacros({ item }: { item: MealPlanItem }) {
  const { t } = useLocalization();
  const { plan } = useOpenPlan();
  const energyUnit = useEnergyUnit();
  const { kcal, proteinG, carbG, fatG } = itemTotals(item, plan.library);
  return (
    <View style={styles.macros}>
      <Text variant="label">{t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit })}</Text>
      <Macro grams={proteinG} label={t('protein')} color={MACRO_COLORS.protein} />
      <Macro grams={carbG} label={t('carbs')} color={MACRO_COLORS.carbs} />
      <Macro grams={fatG} label={t('fat')} color={MACRO_COLORS.fat} />
    </View>
  );
}

const Macro = ({ grams, label, color }: { grams: number; label: string; color: string }) => (
  <View style={styles.macro}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text variant="bodySmall" color="textSecondary">
      {Math.round(grams)}g {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  amount: { gap: spacing.md },
  macros: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    gap: spacing.md,
  },
  macro: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
