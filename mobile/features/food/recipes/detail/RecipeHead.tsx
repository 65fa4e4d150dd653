import { truthfulMarks } from '@corvanta/shared/src/food/diets/recipeContents';
import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PillBadge } from '#/components/pill/PillBadge';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { useEater } from '../../eater/useEater';
import { formatNutrient } from '../../nutrition-facts/formatNutrient';
import { AuthorRow } from '../AuthorRow';
import { recipeAuthor } from '../recipeAuthor';
import { RecipeWarning } from '../RecipeWarning';
import { useRecipeTexts } from '../useRecipeTexts';
import { Stat, SubStat } from './Stats';

/** What a recipe is, who wrote it, and what a serving holds. */
export function RecipeHead({ recipe, accent }: { recipe: Recipe; accent: string }) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const eater = useEater();
  const tell = useRecipeTexts();
  const { kcal, proteinG, carbG, fatG } = recipe.perServingNutrition ?? {};
  const gramsOf = (grams: number | null | undefined) =>
    grams == null ? '–' : formatNutrient('g', Math.round(grams));
  const minutesOf = (minutes: number | null | undefined) =>
    minutes ? t('{minutes} min', { minutes }) : null;
  const servings = recipe.servings ?? 1;
  const times = [
    { label: t('Preparation'), value: minutesOf(recipe.prepMinutes) },
    { label: t('Cooking'), value: minutesOf(recipe.cookMinutes) },
    { label: t('Makes'), value: servings === 1 ? t('1 serving') : t('{servings} servings', { servings }) },
  ];
  const tags = [recipe.cuisine, ...marksOf(recipe)].flatMap((tag) => (tag ? t(dishName(tag)) : []));
  return (
    <View style={styles.head}>
      <View>
        {recipe.description ? <Text variant="bodyLarge">{tell(recipe.description)}</Text> : null}
        <AuthorRow recipe={recipe} accent={accent} />
        <Origin recipe={recipe} />
      </View>
      <RecipeWarning recipe={recipe} eater={eater} />
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <PillBadge key={tag} size="sm" label={tag} />
          ))}
        </View>
      )}
      <Card style={styles.card}>
        <View style={styles.row}>
          <Stat label={energyUnit} value={kcal == null ? '–' : wholeText(kcal)} color="text" />
          <Stat label={t('Protein')} value={gramsOf(proteinG)} color={MACRO_COLORS.protein} />
          <Stat label={t('Carbs')} value={gramsOf(carbG)} color={MACRO_COLORS.carbs} />
          <Stat label={t('Fat')} value={gramsOf(fatG)} color={MACRO_COLORS.fat} />
        </View>
        <Separator />
        <View style={styles.row}>
          {times.map(({ label, value }) => value && <SubStat key={label} label={label} value={value} />)}
        </View>
      </Card>
    </View>
  );
}

const marksOf = ({ dietTags = [], ingredients = [], rolledAllergens, rolledDietFlags }: Recipe) =>
  truthfulMarks({ dietTags, ingredients, allergens: rolledAllergens, dietFlags: rolledDietFlags });

/** Whose recipe it was before somebody made it their own. */
function Origin({ recipe }: { recipe: Recipe }) {
  const { t } = useLocalization();
  const first = recipe.originalAuthorName?.trim();
  if (!first || first === recipeAuthor(recipe)) return null;
  return (
    <Text variant="caption" color="textTertiary" style={styles.origin}>
      {t('Began as a recipe by {author}', { author: first })}
    </Text>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.md },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  origin: { marginTop: spacing.xs },
  card: { gap: spacing.md },
  row: { flexDirection: 'row' },
});
