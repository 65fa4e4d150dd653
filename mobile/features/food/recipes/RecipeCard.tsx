import type { Eater } from '@corvanta/shared/src/food/diets/refusedIn';
import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useCardInk } from '#/components/type/useCardInk';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { AuthorRow } from './AuthorRow';
import { RecipeWarning } from './RecipeWarning';
import { RecipeThumbnail } from './list/RecipeThumbnail';
import { totalMinutes } from './totalMinutes';

interface RecipeCardProps {
  recipe: Recipe;
  accent: string;
  /** Warns this person of what they don't eat. */
  eater: Eater | null;
  onPress: (recipe: Recipe) => void;
  /** What adds it to a meal. */
  trailing?: ReactNode;
}

/** A recipe in a list: the dish, what a serving holds, and who wrote it. */
export const RecipeCard = memo(function RecipeCard({
  recipe,
  accent,
  eater,
  onPress,
  trailing,
}: RecipeCardProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const { kcal, proteinG, carbG, fatG } = recipe.perServingNutrition ?? {};
  const minutes = totalMinutes(recipe);
  const energy =
    kcal == null ? t('Calories unknown') : t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit });
  const line = minutes > 0 ? t('{energy} · {minutes} min', { energy, minutes }) : energy;
  return (
    <Card hasButtons padding="p-0" onPress={() => onPress(recipe)} style={styles.card}>
      <RecipeThumbnail recipe={recipe} accent={accent} />
      <View style={styles.content}>
        <Text variant="label" numberOfLines={2}>
          {recipe.name ? t(dishName(recipe.name)) : t('Recipe')}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1} style={styles.line}>
          {line}
        </Text>
        <View style={styles.macros}>
          <MacroLetter letter={t('P', 'protein')} grams={proteinG} color={MACRO_COLORS.protein} />
          <MacroLetter letter={t('C', 'carbs')} grams={carbG} color={MACRO_COLORS.carbs} />
          <MacroLetter letter={t('F', 'fat')} grams={fatG} color={MACRO_COLORS.fat} />
        </View>
        <RecipeWarning recipe={recipe} eater={eater} />
        <View style={styles.foot}>
          <View style={styles.author}>
            <AuthorRow recipe={recipe} accent={accent} />
          </View>
          {trailing}
        </View>
      </View>
    </Card>
  );
});

interface MacroLetterProps {
  letter: string;
  grams: number | null | undefined;
  color: string;
}

function MacroLetter({ letter, grams, color }: MacroLetterProps) {
  const inkOf = useCardInk();
  if (grams == null) return null;
  return (
    <Text variant="labelSmall" color={inkOf(color)} style={styles.letter}>
      {letter}
      {Math.round(grams)}g
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'stretch', minHeight: 112 },
  content: { flex: 1, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: spacing.md },
  line: { paddingTop: 2 },
  macros: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm, paddingTop: 2 },
  // What counts portions stands below the figures, however wide it grows.
  foot: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  author: { flex: 1 },
  letter: { fontVariant: ['tabular-nums'] },
});
