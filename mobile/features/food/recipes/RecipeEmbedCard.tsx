import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { useGetPublicRecipeBySlug } from '#/lib/api/hooks/useGetPublicRecipeBySlug.generated';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useEater } from '../eater/useEater';
import { RecipeCard } from './RecipeCard';

const { accent } = getWorkspaceMeta('nutrition');

/** A recipe inside a document. A document shows nothing in the place of one that is gone. */
export function RecipeEmbedCard({ slug }: { slug: string }) {
  const navigation = useRootStackNavigation();
  const leaveSheet = useLeaveSheet();
  const { data } = useGetPublicRecipeBySlug(slug, { immutable: true });
  const eater = useEater();
  const recipe = data?.data;
  if (!recipe) return null;
  return (
    <RecipeCard
      recipe={recipe}
      accent={accent}
      eater={eater}
      onPress={({ recipeId }) => {
        leaveSheet();
        navigation.navigate('NutritionRecipeDetail', { recipeId, slug });
      }}
    />
  );
}
