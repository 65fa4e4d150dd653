import type { CustomFood } from '../../nutrition/CustomFood.ts';
import { phraseKey } from '../../text/phraseKey.ts';
import type { FoodNode } from '../types.ts';
import { toCatalogFood } from './outsideFoods.ts';
import { customFoodSnapshot } from '../../nutrition/customFoodSnapshot.ts';

/** Before all others of its name. */
const FIRST = 999;

/** The food knowledge with what somebody has typed in or put right themselves. By its name, that is what they mean. */
export function withOwnFoods(nodes: readonly FoodNode[], own: readonly CustomFood[]): readonly FoodNode[] {
  const added = own.flatMap((food): FoodNode[] => {
    const node = food.name && toCatalogFood({ ...customFoodSnapshot(food), isVerified: true });
    const key = phraseKey(food.name ?? '');
    const same = nodes.find(
      (one) => one.kind !== 'class' && one.kind !== 'brand' && phraseKey(one.name) === key,
    );
    // A dish is read by its parts: "chicken burrito" is no chicken beside a burrito.
    if (!node || same?.kind === 'dish') return [];
    return [
      {
        ...node,
        id: `own:${food.customFoodId}`,
        name: food.name ?? '',
        rank: FIRST,
        // A cup of it weighs what a cup of it weighs.
        ...(same?.isA && { isA: same.isA }),
        ...(same?.portions && !food.servingSizeG && { portions: same.portions }),
        ...(same?.serving && !food.servingSizeG && { serving: same.serving }),
      },
    ];
  });
  return added.length > 0 ? [...nodes, ...added] : nodes;
}
