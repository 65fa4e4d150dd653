import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { spacing } from '#/components/type/tokens';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useDebounce } from '#/hooks/useDebounce';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useLocalRecipes } from '../diary/useLocalNutrition';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { useEater } from '../eater/useEater';
import { FoodRow } from '../food-icons/FoodRow';
import { type RecipeTab, RecipeTabs } from './list/RecipeTabs';
import { searchRecipes } from './list/searchRecipes';
import { useRecipeFeed } from './list/useRecipeFeed';
import { RecipeWarning } from './RecipeWarning';
import { totalMinutes } from './totalMinutes';

interface RecipeChoiceProps {
  onPick: (recipe: Recipe) => void;
}

/** Recipes to choose one from: one's own, or everybody's. */
export function RecipeChoice({ onPick }: RecipeChoiceProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const eater = useEater();
  const own = useLocalRecipes();
  const [chosenTab, setTab] = useState<RecipeTab | null>(null);
  const [text, setText] = useState('');
  const search = useDebounce(text.trim(), 300);
  const tab = chosenTab ?? (own.length > 0 ? 'mine' : 'browse');
  const feed = useRecipeFeed(search ? { search } : {});
  const recipes = tab === 'mine' ? searchRecipes(own, text, t) : (feed.recipes ?? []);
  const isLoading = tab === 'browse' && !feed.recipes && !feed.hasFailed;
  const isReadingFeed = tab === 'browse' && (isLoading || search !== text.trim());
  useAnnouncedResults(text.trim(), isReadingFeed ? undefined : (recipes[0]?.name ?? null));
  const lineOf = (recipe: Recipe) => {
    const kcal = wholeText(recipe.perServingNutrition?.kcal ?? 0);
    const minutes = totalMinutes(recipe);
    return minutes > 0
      ? t('{kcal} {unit} · {minutes} min', { kcal, unit: energyUnit, minutes })
      : t('{kcal} {unit}', { kcal, unit: energyUnit });
  };
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <RecipeTabs tab={tab} onChange={setTab} />
        <SearchInput value={text} onChangeText={setText} placeholder={t('Search recipes')} maxLength={100} />
      </View>
      <FlatList
        data={recipes}
        keyExtractor={({ recipeId, slug }, index) => recipeId ?? slug ?? String(index)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        onEndReached={tab === 'browse' ? feed.loadMore : undefined}
        ListEmptyComponent={
          isLoading ? undefined : (
            <EmptyState
              compact
              icon="book-outline"
              title={
                feed.hasFailed && tab === 'browse' ? t('Recipes could not be loaded') : t('No recipe fits')
              }
            />
          )
        }
        renderItem={({ item: recipe }) => (
          <FoodRow
            name={recipe.name ? t(dishName(recipe.name)) : t('Recipe')}
            imageUrl={getMediaAssetImageUrl(recipe.mediaAssets?.[0], 120)}
            line={lineOf(recipe)}
            note={<RecipeWarning recipe={recipe} eater={eater} />}
            onPress={() => onPick(recipe)}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: spacing.sm },
  head: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  list: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
