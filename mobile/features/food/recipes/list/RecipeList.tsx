import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { recipeLineSpec } from '@corvanta/shared/src/food/meals/recipeLineSpec';
import { type ReactElement, type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOCKED_CTA_CLEARANCE } from '#/components/docked/dockedRowMetrics';
import { tabColumn, spacing } from '#/components/type/tokens';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useEater } from '../../eater/useEater';
import { QueueAddControl } from '../../meal-tray/QueueAddControl';
import { RecipeCard } from '../RecipeCard';

/** What both lists are given. */
export interface RecipeListProps {
  /** What is typed into the search. */
  text: string;
  /** Draws the page's head, with what this list adds to it. */
  toHeader: (below: ReactNode) => ReactElement;
  accent: string;
  /** The meal that recipes are added to, where it isn't the tray's own. */
  meal: TrayContext | undefined;
}

interface Props extends Pick<RecipeListProps, 'accent' | 'meal'> {
  recipes: readonly Recipe[];
  header: ReactElement;
  /** Stands in the place of the recipes while there are none. */
  nothing: ReactElement;
  onEndReached?: (() => void) | undefined;
  onRefresh?: (() => Promise<unknown>) | undefined;
}

export function RecipeList({ recipes, header, nothing, accent, meal, ...paging }: Props) {
  const navigation = useRootStackNavigation();
  const eater = useEater();
  const open = useCallback(
    ({ recipeId, slug }: Recipe) =>
      navigation.navigate('NutritionRecipeDetail', {
        recipeId,
        slug: slug ?? recipeId ?? '',
        ...(meal && { mealSlot: meal.mealSlot, date: meal.date ?? undefined }),
      }),
    [meal, navigation],
  );
  const renderCard = useCallback(
    ({ item }: { item: Recipe }) => (
      <View style={styles.row}>
        <RecipeCard
          recipe={item}
          accent={accent}
          eater={eater}
          onPress={open}
          trailing={
            item.recipeId && (
              <QueueAddControl
                spec={recipeLineSpec({ ...item, recipeId: item.recipeId })}
                ctx={meal}
                accent={accent}
              />
            )
          }
        />
      </View>
    ),
    [accent, eater, meal, open],
  );
  return (
    <>
      <WorkspaceList
        data={recipes}
        renderItem={renderCard}
        keyExtractor={({ recipeId, slug }, index) => recipeId ?? slug ?? String(index)}
        ListHeaderComponent={header}
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        bottomRoom={DOCKED_CTA_CLEARANCE}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        onEndReachedThreshold={1}
        {...paging}
      />
    </>
  );
}

const styles = StyleSheet.create({ row: { ...tabColumn, paddingBottom: spacing.md } });
