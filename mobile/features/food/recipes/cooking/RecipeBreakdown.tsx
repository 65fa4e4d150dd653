import { buildRecipeTableItems, hasRecipeTableMappings } from '@corvanta/shared/src/food/meals/recipeTable';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { spacing } from '#/components/type/tokens';
import { useRecipeUnits } from '../recipeUnits';
import { IngredientRow } from './IngredientRow';
import { StepPage } from './StepPage';
import { StepPager } from './StepPager';

interface RecipeBreakdownProps {
  recipe: Recipe;
  /** How many times the written amounts are cooked. */
  scale: number;
}

/** The step in front above all ingredients, of which it brings out its own. */
export function RecipeBreakdown({ recipe, scale }: RecipeBreakdownProps) {
  const { ingredients = [], instructions = [] } = recipe;
  const { system } = useRecipeUnits();
  const [page, setPage] = useState(0);
  const items = useMemo(
    () => buildRecipeTableItems(recipe.ingredients, recipe.instructions),
    [recipe.ingredients, recipe.instructions],
  );
  const isTable = hasRecipeTableMappings(items);
  const used = new Set(items[Math.min(page, items.length - 1)]?.ingredientIndexes);
  const list = ingredients.length > 0 && (
    <Card>
      {ingredients.map((ingredient, place) => (
        <View key={`${place} ${ingredient.name}`}>
          {place > 0 && <Separator />}
          <IngredientRow
            ingredient={ingredient}
            scale={scale}
            system={system}
            isUsed={!isTable || used.has(place)}
          />
        </View>
      ))}
    </Card>
  );
  if (isTable) {
    return (
      <View style={styles.parts}>
        <Card>
          <StepPager recipe={recipe} instructions={instructions} current={page} onTurn={setPage} />
        </Card>
        {list}
      </View>
    );
  }
  return (
    <View style={styles.parts}>
      {list}
      {instructions.length > 0 && (
        <Card>
          {instructions.map((instruction, place) => (
            <StepPage key={place} recipe={recipe} instruction={instruction} place={place} />
          ))}
        </Card>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ parts: { gap: spacing.md } });
