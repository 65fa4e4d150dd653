import { matchRecentFoods } from '@corvanta/shared/src/food/food-search/matchRecentFoods';
import { defaultFoodLineSpec, lineStartCount } from '@corvanta/shared/src/food/nutrition/defaultFoodLineSpec';
import { foodLineSpec, OZ_G } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import type { RecentFood } from '@corvanta/shared/src/food/nutrition/diary/RecentFood';
import { stem } from '@corvanta/shared/src/text/foodWords';
import { countOf, type SpokenFoodItem } from '@corvanta/shared/src/voice/food/SpokenFoodItem';
import type { PlannedLine } from '@corvanta/shared/src/voice/food/stagePlans';
import { readRecentFoods } from '#/db/nutrition/recentFoods';

/**
 * Lines for foods that the person eats often, as they ate them last. Null unless all of them are known. With `byWholeName`
 * "oats" doesn't mean the overnight oats.
 */
export async function planFromRecents(
  userId: string | null,
  items: readonly SpokenFoodItem[],
  { byWholeName }: { byWholeName: boolean },
): Promise<PlannedLine[] | null> {
  const recents = await readRecentFoods(userId);
  const lines = items.map((item) => {
    const known = byWholeName ? recents.filter(({ food }) => stem(food.name) === stem(item.name)) : recents;
    const [recent] = matchRecentFoods(item.name, known);
    return recent ? toLine(item, recent) : null;
  });
  return lines.length > 0 && lines.every((line) => line !== null) ? lines : null;
}

function toLine(item: SpokenFoodItem, { food, lastServing }: RecentFood): PlannedLine {
  const count = countOf(item);
  switch (item.unit ?? '') {
    case 'g':
    case 'ml':
      return { spec: foodLineSpec(food, 'g', count, `${Math.round(count)} g`, 'VOICE'), delta: 1 };
    case 'oz':
      return { spec: foodLineSpec(food, 'oz', OZ_G, '1 oz', 'VOICE'), delta: count };
    default: {
      const spec = defaultFoodLineSpec(food, lastServing, 'VOICE');
      return { spec, delta: item.quantity && item.quantity > 0 ? count : lineStartCount(spec) };
    }
  }
}
