import { useState } from 'react';
import { ErrorState } from '#/components/feedback/ErrorState';
import { EmptyState } from '#/components/kit/EmptyState';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useDebounce } from '#/hooks/useDebounce';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BrowseFilters } from './BrowseFilters';
import { RecipeSkeleton } from './RecipeSkeleton';
import { RecipeList, type RecipeListProps } from './RecipeList';
import { type RecipeWishes, useRecipeFeed } from './useRecipeFeed';

const NO_RECIPES: never[] = [];

/** The recipes that are open to everybody. */
export function BrowsedRecipes({ text, toHeader, ...list }: RecipeListProps) {
  const { t } = useLocalization();
  const [wishes, setWishes] = useState<RecipeWishes>({});
  const search = useDebounce(text.trim(), 250);
  const { recipes, hasFailed, refresh, loadMore } = useRecipeFeed({ ...wishes, ...(search && { search }) });
  useAnnouncedResults(search, recipes && (recipes[0]?.name ?? null));
  const nothing = hasFailed ? (
    <ErrorState
      title={t('These recipes need a connection')}
      message={t('Your own are there without one.')}
      onRetry={refresh}
    />
  ) : recipes ? (
    <EmptyState
      compact
      icon="search-outline"
      title={t('Nothing found')}
      message={t('Try other words, or fewer wishes.')}
    />
  ) : (
    <RecipeSkeleton />
  );
  return (
    <RecipeList
      {...list}
      recipes={recipes ?? NO_RECIPES}
      header={toHeader(<BrowseFilters wishes={wishes} onChange={setWishes} />)}
      nothing={nothing}
      onEndReached={loadMore}
      onRefresh={refresh}
    />
  );
}
