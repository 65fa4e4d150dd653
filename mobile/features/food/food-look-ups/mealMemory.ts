import { emptyMemory, layerMemory } from '@corvanta/shared/src/food/food-engine/session';
import type { DescribeMemory, Quantity } from '@corvanta/shared/src/food/food-engine/types';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { taughtStorage } from './taughtStorage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What each person usually means: oat milk in a latte, two cups of coffee. */
const memories = createPersonalStore<DescribeMemory>(
  emptyMemory(),
  taughtStorage('describe:memory:v1', (stored) => {
    const { slotPrefs, qtyPrefs, classPrefs } = toRecord(stored);
    return {
      slotPrefs: keepWhere(slotPrefs, isFoodList),
      qtyPrefs: keepWhere(qtyPrefs, isQuantity),
      classPrefs: keepWhere(classPrefs, isText),
    };
  }),
);

export const getMealMemory = memories.getSnapshot;

/** Keeps what a logged description has taught. */
export function learnFromMeal(learned: DescribeMemory) {
  if (isEmpty(learned)) return;
  memories.update((memory) => layerMemory(memory, learned)).catch(reportUnexpected); // it is known until the app closes
}

const isEmpty = (memory: DescribeMemory) =>
  Object.values(memory).every((prefs) => Object.keys(prefs).length === 0);

const keepWhere = <Value>(stored: unknown, isValid: (value: unknown) => value is Value) =>
  Object.fromEntries(
    Object.entries(toRecord(stored)).filter((entry): entry is [string, Value] => isValid(entry[1])),
  );

const isText = (value: unknown): value is string => typeof value === 'string';
const isFoodList = (value: unknown): value is string[] => Array.isArray(value) && value.every(isText);

function isQuantity(value: unknown): value is Quantity {
  const { amount, unit } = toRecord(value);
  return typeof amount === 'number' && amount > 0 && isText(unit);
}
