import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RecipeChoice } from '../../recipes/RecipeChoice';

interface PlanRecipePickerSheetProps {
  visible: boolean;
  mealName: string;
  onClose: () => void;
  onPick: (recipe: Recipe) => void;
}

/** A recipe for a planned meal: one's own, or one of everybody's. */
export function PlanRecipePickerSheet({ mealName, onPick, ...sheet }: PlanRecipePickerSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet {...sheet} title={t('Recipe for {meal}', { meal: mealName.toLowerCase() })} deferContent>
      <RecipeChoice onPick={onPick} />
    </BottomSheet>
  );
}
