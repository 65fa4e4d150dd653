/*
 * Checks whether one spoken line can be taken over and sorts its outcome into added, changed and
 * removed items. Every unresolved part must first be explained, then the mode must find its kind
 * of change, and each item must be describable. Removals compare the two whole readings, not just
 * this line.
 */
import { canDescribe, isLoggable } from './isLoggable.ts';
import { isOutsideFood } from './Lexicon.ts';
import type { DescribeReading, RealizedItem } from './types.ts';

/** What a spoken line really adds or changes; nothing when a part of it wasn't understood. */
export function acceptSpoken(
  reading: DescribeReading,
  lineId: string,
  mode: 'add' | 'change',
  previous?: DescribeReading,
): { added: RealizedItem[]; changed: RealizedItem[]; removed: RealizedItem[] } | undefined {
  const line = reading.lines.find(({ id }) => id === lineId);
  const itemOf = (key: string | undefined) => reading.items.find((item) => item.key === key);
  // The key of a part starts with that of its item, so "a.milk1" falls back to item "a" when no
  // item has the full key. A line with nothing unresolved passes.
  const isExplained = line?.unresolved.every(({ itemKey }) => {
    const item = itemOf(itemKey) ?? itemOf(itemKey?.split('.')[0]);
    return (
      item !== undefined &&
      ((isOutsideFood(item.food ?? '') && isLoggable(item)) ||
        item.questions.some(({ slot }) => slot === 'restaurant-menu'))
    );
  });
  if (!line || !isExplained) return undefined;

  const added = line.itemKeys.flatMap((key) => itemOf(key) ?? []);
  const changed = line.editedKeys.flatMap((key) => {
    const item = itemOf(key);
    const before = previous?.items.find((one) => one.key === key);
    return item && (!before || fingerprint(before) !== fingerprint(item)) ? item : [];
  });
  const removed = (previous?.items ?? []).filter(({ key }) => !itemOf(key));
  // Adding is refused when the line also edits an item that it didn't bring itself.
  const isWanted =
    mode === 'add'
      ? added.length > 0 && line.editedKeys.every((key) => line.itemKeys.includes(key))
      : changed.length + removed.length > 0;
  return isWanted && [...added, ...changed].every(canDescribe) ? { added, changed, removed } : undefined;
}

/** Changes with everything about an item that people notice. */
const fingerprint = ({ food, label, qty, grams, nutrients, components, questions }: RealizedItem) =>
  JSON.stringify([
    food,
    label,
    qty,
    grams,
    nutrients.kcal,
    components.map((part) => [part.food, part.qty]),
    questions.map(({ id }) => id),
  ]);
