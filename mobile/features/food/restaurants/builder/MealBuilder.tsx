/*
 * Lets somebody change a dish and adds the result to the meal tray. The selections are the only
 * state kept here: the composed meal, its nutrition, the refused ingredients, the fit score and
 * the button all follow from them on each render. The rows and option cards hand back changed
 * selections, which replace the old ones whole. Adding needs a meal that can be composed and
 * selections that are valid for the dish; it then fills the tray, remembers the build and leaves
 * the screen.
 */
import { type DishContents, refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import type { BuilderMenu, BuildSelection } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { buildQueueLineSpec } from '@corvanta/shared/src/food/restaurants/buildQueueLineSpec';
import { isBuildValid, withToggledModifier } from '@corvanta/shared/src/food/restaurants/changeBuild';
import {
  composeBuild,
  type ComposedMeal,
  type MenuIndex,
  menuIndexFor,
} from '@corvanta/shared/src/food/restaurants/composeBuild';
import { describeBuild } from '@corvanta/shared/src/food/restaurants/describeBuild';
import { fitScore } from '@corvanta/shared/src/food/restaurants/mealFit';
import { noMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useEater } from '../../eater/useEater';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { MacroSplit } from '../../food-detail/MacroSplit';
import { FoodAvatar } from '../../food-icons/FoodAvatar';
import { mealQueue } from '../../meal-tray/mealQueue';
import { trayMeal } from '../../meal-tray/trayMeal';
import { FitScoreRing } from '../FitScoreRing';
import { RefusedLine } from '../../eater/RefusedLine';
import { useMealFitTarget } from '../useMealFitTarget';
import { useRecordBuild } from '../useRecentBuilds';
import { IngredientRows } from './IngredientRows';
import { OptionGroupCard } from './OptionGroupCard';

const { accent } = getWorkspaceMeta('nutrition');

interface MealBuilderProps {
  menu: BuilderMenu;
  builderUrl: string;
  /**
   * Selections to start from in place of the menu's defaults. They are read on the first render
   * only, so passing others later doesn't change the build.
   */
  initialSelections?: BuildSelection[] | undefined;
  /** The meal that it goes into. */
  ctx: TrayContext;
}

/** Puts a dish together, and that into the meal. */
export function MealBuilder({ menu, builderUrl, initialSelections, ctx }: MealBuilderProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const energyUnit = useEnergyUnit();
  const recordBuild = useRecordBuild();
  // The index is kept for as long as the menu is the same object. The meal below depends on it, so
  // a new index on each render would compose the meal anew each time.
  const index = useMemo(() => menuIndexFor(menu), [menu]);
  // The given selections are tried out first and taken only if they still compose into a meal;
  // otherwise the dish starts from its defaults. This runs once, so a later change of the menu
  // doesn't reset what was chosen.
  const [selections, setSelections] = useState<BuildSelection[]>(() =>
    // A menu may have changed since somebody built from it.
    initialSelections && composeBuild(menu, index, initialSelections)
      ? initialSelections
      : menu.defaultSelections,
  );
  // Null when the selections don't compose. The rows are then empty, there is no score and the
  // button is disabled.
  const meal = useMemo(() => composeBuild(menu, index, selections), [index, menu, selections]);
  // The slot and day come from the tray's context and the current time. Both the fit target and
  // the button's text use this slot, so the score is about the meal named on the button.
  const { mealSlot, date } = trayMeal(ctx, useNow());
  const { target, goal } = useMealFitTarget({ date: toLocalYmd(date), mealSlot });
  const eater = useEater();
  const refused = refusedIn(partsOf(meal, index), eater);
  // A dish with anything this eater refuses gets no score, however well its nutrition would fit.
  // Null means no ring at all, while a score of 0 is still drawn.
  const score = meal && target && refused.length === 0 ? fitScore(meal.panel, target, goal) : null;
  const { brand, item } = menu;
  // Stands in when there is no meal, so the nutrition part always has values to draw. When the
  // calories are null, the button names the meal without an amount.
  const panel = meal?.panel ?? noMacros();

  const add = () => {
    // The same condition disables the button. Here it also narrows `meal` to a real one for the
    // code below.
    if (!meal || !isBuildValid(item, selections)) return;
    const spec = buildQueueLineSpec(menu, meal, selections);
    mealQueue.bump(spec, 1, ctx);
    // Not awaited: the dish is in the tray by now, and a build that can't be stored only leaves a
    // warning. The same `spec` goes to the tray and into the record, and the selections are
    // copied, so that the record has its own array.
    recordBuild({
      brandSlug: brand.slug,
      brandName: brand.name,
      brandColor: brand.color,
      brandIconUrl: brand.iconUrl,
      itemSourceId: item.sourceId,
      itemName: item.name,
      itemImageUrl: item.imageUrl,
      summary: describeBuild(menu, index, selections, t),
      builderUrl,
      revision: menu.revision,
      selections: [...selections],
      kcal: meal.panel.kcal,
      contents: partsOf(meal, index),
      spec,
    }).catch((error: unknown) => console.warn('[Restaurants] A build was not remembered:', error));
    haptics.success();
    navigation.goBack();
  };

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.hero}>
          <FoodAvatar imageUrl={item.imageUrl} name={item.name} size={72} />
          <View style={styles.names}>
            <Text variant="h2" numberOfLines={3}>
              {item.name}
            </Text>
            <Text color="textSecondary">{brand.name}</Text>
            <RefusedLine refused={refused} />
          </View>
          {score !== null && <FitScoreRing score={score} size={52} />}
        </View>
        <MacroSplit {...panel} />
        <Card style={styles.parts}>
          <IngredientRows
            item={item}
            index={index}
            lines={meal?.lines ?? []}
            selections={selections}
            onToggleModifier={(id) => setSelections(withToggledModifier(selections, item, id))}
          />
        </Card>
        {item.optionGroups.map((group) => (
          <OptionGroupCard
            key={group.sourceId}
            group={group}
            index={index}
            selections={selections}
            eater={eater}
            accent={accent}
            onChange={setSelections}
          />
        ))}
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          icon="add"
          disabled={!meal || !isBuildValid(item, selections)}
          title={
            panel.kcal === null
              ? t('Add to {meal}', { meal: mealSlotLabel(mealSlot) })
              : t('Add to {meal} · {kcal} {unit}', {
                  meal: mealSlotLabel(mealSlot),
                  kcal: wholeText(panel.kcal),
                  unit: energyUnit,
                })
          }
          onPress={add}
        />
      </BottomBar>
    </>
  );
}

/** All that is in a meal. */
function partsOf(meal: ComposedMeal | null, { ingredients }: MenuIndex): DishContents {
  // Lines whose ingredient the index doesn't know are skipped. A part counts by its own name and
  // by what it is made of: a bun made of wheat and yeast gives bun, wheat, yeast. Parts that don't
  // state either list add nothing to it.
  const parts = (meal?.lines ?? []).flatMap((line) => ingredients.get(line.ingredientSourceId) ?? []);
  return {
    name: '',
    madeOf: parts.flatMap(({ name, madeOf = [] }) => [name, ...madeOf]),
    contains: parts.flatMap(({ contains = [] }) => contains),
  };
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingBottom: spacing.xl },
  hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  names: { flex: 1, gap: 2 },
  parts: { gap: spacing.md },
});
