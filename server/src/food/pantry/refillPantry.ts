import { sameFoodKey } from '@corvanta/shared/src/food/meals/foodNameKey';
import type { PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';

interface Refilled {
  items: PantryItem[];
  refilledCount: number;
  addedCount: number;
}

/** Sets the amounts that were seen. Whoever asks again, because an answer was lost, changes nothing more. */
export function refillPantry(stored: readonly PantryItem[], seen: readonly PantryItem[]): Refilled {
  const items = [...stored];
  const places = new Map(stored.map(({ name }, place) => [sameFoodKey(name), place]));
  let refilledCount = 0;
  for (const { name, quantity = null, unit = null } of seen) {
    const key = sameFoodKey(name);
    const place = places.get(key);
    const known = place === undefined ? undefined : items[place];
    if (place === undefined || !known) {
      places.set(key, items.length);
      items.push({ name, quantity, unit });
    } else if (known.quantity !== quantity || known.unit !== unit) {
      items[place] = { ...known, quantity, unit };
      refilledCount++;
    }
  }
  return { items, refilledCount, addedCount: items.length - stored.length };
}
