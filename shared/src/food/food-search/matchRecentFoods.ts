import type { FoodSnapshot } from '../nutrition/FoodSnapshot.ts';
import type { FoundFood } from '../nutrition/FoundFood.ts';
import type { RecentFood } from '../nutrition/diary/RecentFood.ts';
import type { FoodResult } from './buildFoodSearchView.ts';
import { describeFood } from './describeFood.ts';
import { stem, wordsOf } from '../../text/foodWords.ts';
import { scoreRelevance } from './scoreRelevance.ts';

const MOST_RECENT = 4;

const beginsOne = (words: readonly string[]) => (start: string) =>
  words.some((word) => word.startsWith(start));

/** The recent foods that what is typed may become, the best and most eaten first. */
export function matchRecentFoods(query: string, recentFoods: readonly RecentFood[]): RecentFood[] {
  const asked = stem(query);
  const words = wordsOf(asked);
  if (words.length === 0) return [];
  return recentFoods
    .flatMap((recent) => {
      const name = stem(recent.food.name);
      const nameWords = wordsOf(name);
      if (!name || !words.every(beginsOne([...nameWords, ...wordsOf(stem(recent.food.brand))]))) return [];
      return { recent, score: name.startsWith(asked) ? 3 : words.every(beginsOne(nameWords)) ? 2 : 1 };
    })
    .toSorted((a, b) => b.score - a.score || b.recent.useCount - a.recent.useCount)
    .slice(0, MOST_RECENT)
    .map(({ recent }) => recent);
}

/** A recent food as a row of the search. */
export const recentFoodResult = (query: string, { food }: RecentFood): FoodResult<FoodSnapshot> => ({
  food,
  meta: describeFood(food, scoreRelevance(query, food)),
});

/** Whether a row still fits while more is typed and the server has not answered yet. */
export function matchesLiveText(query: string, food: FoundFood): boolean {
  const foodWords = wordsOf(stem(`${food.name ?? ''} ${food.brand ?? ''}`));
  return wordsOf(stem(query)).some((word) =>
    foodWords.some((foodWord) => foodWord.startsWith(word) || word.startsWith(foodWord)),
  );
}
