import type { FoodResult, FoodSection } from '@corvanta/shared/src/food/food-search/buildFoodSearchView';
import type { RecipeMatch } from '@corvanta/shared/src/food/food-search/matchLocalRecipes';
import type { FoodMeta } from '@corvanta/shared/src/food/food-search/describeFood';
import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { matchSearchSuggestions } from '@corvanta/shared/src/food/food-search/matchSearchSuggestions';
import { matchRecentFoods, recentFoodResult } from '@corvanta/shared/src/food/food-search/matchRecentFoods';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { defaultFoodLineSpec, lineStartCount } from '@corvanta/shared/src/food/nutrition/defaultFoodLineSpec';
import { itemKcal, lineText } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import type { FoodLineSpec } from '@corvanta/shared/src/food/nutrition/MealLine';
import type { FoodServing, RecentFood } from '@corvanta/shared/src/food/nutrition/diary/RecentFood';
import { recipeLineSpec } from '@corvanta/shared/src/food/meals/recipeLineSpec';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { useTopOfList } from '#/components/lists/useTopOfList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { isLoggableLine, looksLikeMealDescription } from '../describe-food/textLog';
import { RefusedLine } from '../eater/RefusedLine';
import { useEater } from '../eater/useEater';
import { FoodRow } from '../food-icons/FoodRow';
import { QueueAddControl } from '../meal-tray/QueueAddControl';
import { RecipeWarning } from '../recipes/RecipeWarning';
import { DescribeOffer } from './DescribeOffer';
import { useFoodSearch } from './useFoodSearch';
import { useRecentSearches } from './useRecentSearches';

interface FoodResultsProps {
  text: string;
  recents: readonly RecentFood[];
  accent: string;
  /** Searches for something else. */
  onSearch: (text: string) => void;
  /** Takes a food for something else than the meal tray. Recipes and described meals are left out then. */
  onPick?: ((food: FoodSnapshot) => void) | undefined;
}

type Row =
  | { kind: 'title'; key: string; title: Phrase }
  | { kind: 'food'; key: string; result: FoodResult; last: FoodServing | null }
  | { kind: 'recipe'; key: string; match: RecipeMatch };

/** What a search finds: first what the person ate before, then everything else. */
export function FoodResults({ text, recents, accent, onSearch, onPick }: FoodResultsProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const energyUnit = useEnergyUnit();
  const eater = useEater();
  const list = useTopOfList<Row>(text);
  const { view, isSearching, hasFailed } = useFoodSearch(text);
  const { searches, record } = useRecentSearches();
  const suggestions = matchSearchSuggestions(text, searches);
  const rows = toRows(text, recents, view.sections, onPick ? [] : view.recipes);
  const first = rows.find((row) => row.kind === 'food');
  useAnnouncedResults(
    text.trim(),
    first ? toFoodSnapshot(first.result.food).name : isSearching ? undefined : null,
  );

  const offeredAmount = ({ kcal, servingText }: FoodMeta) =>
    kcal === null || !servingText
      ? t('Calories unknown')
      : t('{kcal} {unit} · {amount}', { kcal: wholeText(kcal), unit: energyUnit, amount: t(servingText) });
  const lastAmount = (spec: FoodLineSpec) => {
    const line = { ...spec, id: '', quantity: lineStartCount(spec) };
    const kcal = wholeText(itemKcal(line));
    return t('{kcal} {unit} · {amount}', { kcal, unit: energyUnit, amount: t(lineText(line)) });
  };

  const writeDown = () => navigation.navigate('NutritionCustomFood', { name: text.trim() });

  const renderRow = ({ item }: { item: Row }) => {
    switch (item.kind) {
      case 'title':
        return <SectionTitle title={t(item.title)} />;
      case 'food': {
        const food = toFoodSnapshot(item.result.food);
        const spec = defaultFoodLineSpec(food, item.last, item.last ? 'RECENT' : 'SEARCH');
        const { sourceLabel } = item.result.meta;
        const amount = item.last ? lastAmount(spec) : offeredAmount(item.result.meta);
        return (
          <FoodRow
            {...food}
            line={sourceLabel ? t('{amount} · {source}', { amount, source: t(sourceLabel) }) : amount}
            note={<RefusedLine refused={refusedIn(food, eater)} />}
            onPress={() => {
              void record(text);
              if (onPick) onPick(food);
              else navigation.navigate('NutritionFoodDetail', { food, mode: 'add' });
            }}
            trailing={
              !onPick && <QueueAddControl spec={spec} accent={accent} onAdded={() => void record(text)} />
            }
          />
        );
      }
      case 'recipe': {
        const { recipe, recipeId, name, perServing } = item.match;
        const spec = recipeLineSpec({ ...recipe, recipeId });
        return (
          <FoodRow
            name={name}
            imageUrl={spec.imageUrl}
            line={t('{kcal} {unit} · {amount}', {
              kcal: wholeText(perServing.kcal),
              unit: energyUnit,
              amount: t('1 serving'),
            })}
            note={<RecipeWarning recipe={recipe} eater={eater} />}
            onPress={() => {
              void record(text);
              navigation.navigate('NutritionRecipeDetail', { recipeId, slug: recipe.slug ?? recipeId });
            }}
            trailing={<QueueAddControl spec={spec} accent={accent} onAdded={() => void record(text)} />}
          />
        );
      }
    }
  };

  return (
    <LongList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderItem={renderRow}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <>
          {suggestions.length > 0 && (
            <View style={styles.suggestions}>
              {suggestions.map((search) => (
                <Chip key={search} icon="time-outline" label={search} onPress={() => onSearch(search)} />
              ))}
            </View>
          )}
          {!onPick && looksLikeMealDescription(text) && isLoggableLine(text) && (
            <DescribeOffer
              text={text}
              onPress={() => navigation.navigate('NutritionDescribe', { text: text.trim() })}
            />
          )}
        </>
      }
      ListEmptyComponent={
        isSearching ? (
          <LoadingSpinner />
        ) : (
          <EmptyState
            compact
            icon={hasFailed ? 'cloud-offline-outline' : 'search-outline'}
            title={hasFailed ? t('The food search needs a connection') : t('Nothing found')}
            message={
              hasFailed
                ? t('What you ate before is found without one. You can also describe the meal.')
                : t('Try other words, or describe the food yourself.')
            }
            {...(!onPick && {
              actionLabel: t('New food'),
              onAction: writeDown,
            })}
          />
        )
      }
      ListFooterComponent={
        <View style={styles.end}>
          {/* What was found may all be other foods. */}
          {!onPick && rows.length > 0 && (
            <Button variant="secondary" icon="add" title={t('New food')} onPress={writeDown} />
          )}
        </View>
      }
    />
  );
}

function toRows(
  text: string,
  recents: readonly RecentFood[],
  sections: readonly FoodSection[],
  recipes: readonly RecipeMatch[],
): Row[] {
  const eaten = matchRecentFoods(text, recents);
  const known = new Map(eaten.map((recent) => [recentFoodResult(text, recent).meta.key, recent]));
  const rows: Row[] = [...known].map(([key, recent]) => ({
    kind: 'food',
    key: `recent ${key}`,
    result: recentFoodResult(text, recent),
    last: recent.lastServing,
  }));
  if (rows.length > 0) rows.unshift({ kind: 'title', key: 'recent', title: phrase('Eaten before') });
  if (recipes.length > 0) rows.push({ kind: 'title', key: 'recipes', title: phrase('Recipes') });
  for (const match of recipes) rows.push({ kind: 'recipe', key: `recipe ${match.recipeId}`, match });
  for (const { key, title, items } of sections) {
    const fresh = items.filter(({ meta }) => !known.has(meta.key));
    if (fresh.length === 0) continue;
    rows.push({ kind: 'title', key, title });
    for (const result of fresh) rows.push({ kind: 'food', key: result.meta.key, result, last: null });
  }
  return rows;
}

const styles = StyleSheet.create({
  list: { ...pageColumn, paddingTop: spacing.sm },
  suggestions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  end: { paddingTop: spacing.lg, paddingBottom: 120 },
});
