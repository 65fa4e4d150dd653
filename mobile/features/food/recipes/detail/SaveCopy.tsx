import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { Button } from '#/components/kit/Button';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface SaveCopyProps {
  /** What the person has saved of it already. */
  copy: Recipe | null;
  isSaving: boolean;
  onSave: () => unknown;
}

/** Keeps somebody's recipe among one's own, where it can be changed. */
export function SaveCopy({ copy, isSaving, onSave }: SaveCopyProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const recipeId = copy?.recipeId;
  return recipeId ? (
    <Button
      variant="secondary"
      icon="bookmark"
      title={t('Open your copy')}
      onPress={() => navigation.replace('NutritionRecipeDetail', { slug: recipeId })}
    />
  ) : (
    <Button
      variant="secondary"
      icon="bookmark-outline"
      title={t('Save to my recipes')}
      loading={isSaving}
      onPress={onSave}
    />
  );
}
