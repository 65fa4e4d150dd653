import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { FoundFood } from '../nutrition/FoundFood.ts';
import { describeFood, type FoodMeta } from './describeFood.ts';
import type { RecipeMatch } from './matchLocalRecipes.ts';
import { hasEnergy, scoreRelevance } from './scoreRelevance.ts';

export interface FoodResult<Food extends FoundFood = FoundFood> {
  food: Food;
  meta: FoodMeta;
}

export interface FoodSection {
  key: keyof typeof TITLES;
  title: Phrase;
  items: FoodResult[];
}

export interface FoodSearchView {
  query: string;
  /** Foods and recipes. */
  count: number;
  sections: FoodSection[];
  recipes: readonly RecipeMatch[];
}

const TITLES = {
  results: phrase('Results'),
  top: phrase('Top results'),
  common: phrase('Common foods'),
  branded: phrase('Branded products'),
  off: phrase('Open Food Facts'),
};

const GOOD_RELEVANCE = 40;
const ENOUGH_GOOD = 3;
const MOST_UNSPLIT = 4;
const TOP_RESULTS = 3;
const MOST_OFF_RESULTS = 10;
const HOPELESS = -500;

/** What a search shows: one row for each food, the best first, in sections once there are many. */
export function buildFoodSearchView(
  query: string,
  catalogueFoods: readonly FoundFood[],
  offFoods: readonly FoundFood[] = [],
  recipes: readonly RecipeMatch[] = [],
  leftOut: ReadonlySet<string> = new Set(),
): FoodSearchView {
  const main = rankFoods(query, catalogueFoods, leftOut);
  const shown = new Set([...leftOut, ...main.map(({ meta }) => meta.key)]);
  const off = hasQualityResults(main) ? [] : rankFoods(query, offFoods, shown).slice(0, MOST_OFF_RESULTS);
  const sections = [...splitMain(main), toSection('off', off)].filter(({ items }) => items.length > 0);
  return { query, count: main.length + off.length + recipes.length, sections, recipes };
}

function splitMain(main: FoodResult[]): FoodSection[] {
  if (main.length <= MOST_UNSPLIT) return [toSection('results', main)];
  const rest = main.slice(TOP_RESULTS);
  return [
    toSection('top', main.slice(0, TOP_RESULTS)),
    toSection(
      'common',
      rest.filter(({ meta }) => meta.isGeneric),
    ),
    toSection(
      'branded',
      rest.filter(({ meta }) => !meta.isGeneric),
    ),
  ];
}

const toSection = (key: keyof typeof TITLES, items: FoodResult[]) => ({ key, title: TITLES[key], items });

/** Whether a search needs no further source. */
export const hasQualityResults = (items: readonly FoodResult[]) =>
  items.filter(({ meta }) => meta.relevance >= GOOD_RELEVANCE).length >= ENOUGH_GOOD;

function rankFoods(query: string, foods: readonly FoundFood[], leftOut: ReadonlySet<string>): FoodResult[] {
  const byKey = new Map<string, FoodResult>();
  for (const food of foods) {
    const relevance = scoreRelevance(query, food);
    if (!food.name?.trim() || relevance <= HOPELESS) continue;
    const meta = describeFood(food, relevance);
    const known = byKey.get(meta.key);
    if (leftOut.has(meta.key) || (known && known.meta.relevance >= relevance)) continue;
    byKey.set(meta.key, { food, meta });
  }
  return [...byKey.values()].toSorted(
    (a, b) =>
      b.meta.relevance - a.meta.relevance ||
      Number(b.meta.verified) - Number(a.meta.verified) ||
      Number(hasEnergy(b.food)) - Number(hasEnergy(a.food)) ||
      (a.food.name?.length ?? 0) - (b.food.name?.length ?? 0),
  );
}
