import { useMemo } from 'react';
import { EmptyState } from '#/components/kit/EmptyState';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useListedRecipesState } from '../../diary/useLocalNutrition';
import { KitchenDoors } from './KitchenDoors';
import { RecipeSkeleton } from './RecipeSkeleton';
import { RecipeList, type RecipeListProps } from './RecipeList';
import { searchRecipes } from './searchRecipes';

/** The recipes that the person has written or saved. They are there without a connection. */
export function OwnRecipes({
  text,
  toHeader,
  onBrowse,
  ...list
}: RecipeListProps & { onBrowse: () => void }) {
  const { t } = useLocalization();
  const awaitsSync = useAwaitsFirstSync();
  const { recipes, ready } = useListedRecipesState();
  const found = useMemo(() => searchRecipes(recipes, text, t), [recipes, t, text]);
  const isWaiting = !ready || (recipes.length === 0 && awaitsSync);
  useAnnouncedResults(text.trim(), isWaiting ? undefined : (found[0]?.name ?? null));
  const nothing = isWaiting ? (
    <RecipeSkeleton />
  ) : recipes.length > 0 ? (
    <EmptyState
      compact
      icon="search-outline"
      title={t('None of your recipes fits')}
      message={t('Everybody’s recipes may have one.')}
      actionLabel={t('Browse recipes')}
      onAction={onBrowse}
    />
  ) : (
    <EmptyState
      icon="book-outline"
      title={t('No recipes yet')}
      message={t('Save one that you like, or write down your own.')}
      actionLabel={t('Browse recipes')}
      onAction={onBrowse}
    />
  );
  return <RecipeList {...list} recipes={found} header={toHeader(<KitchenDoors />)} nothing={nothing} />;
}
