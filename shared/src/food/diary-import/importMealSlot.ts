import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';

export interface ImportedMeal {
  mealSlot: MealSlotEnum;
  /** The other app's name of a meal that ours don't have. */
  customSlotName: string | null;
}

const NAMES: readonly [slot: MealSlotEnum, ...names: string[]][] = [
  ['BREAKFAST', 'breakfast', 'morning meal', 'first meal', 'brunch'],
  ['LUNCH', 'lunch', 'midday meal'],
  ['DINNER', 'dinner', 'supper', 'evening meal'],
  ['SNACK', 'snack', 'snacks', 'snacks / other', 'other', 'anytime', 'uncategorized', 'uncategorised'],
];
const NUMBERED = /^(breakfast|lunch|dinner|snacks?)\s*\d+$/;
const LONGEST_NAME = 40;

/** Our meal for the name that another app gives one. */
export function normalizeMealSlot(mealName: string): ImportedMeal {
  const typed = mealName.trim();
  const name = typed.toLowerCase().replace(NUMBERED, '$1');
  const mealSlot = name ? NAMES.find(([, ...names]) => names.includes(name))?.[0] : 'SNACK';
  return mealSlot
    ? { mealSlot, customSlotName: null }
    : { mealSlot: 'CUSTOM', customSlotName: typed.slice(0, LONGEST_NAME) };
}

/** The same, by the time of day where the meal has no name. */
export function resolveMealSlot(mealName: string, minutes: number | undefined): ImportedMeal {
  if (mealName.trim()) return normalizeMealSlot(mealName);
  return { mealSlot: slotAt(minutes), customSlotName: null };
}

function slotAt(minutes = 0): MealSlotEnum {
  if (minutes < 240) return 'SNACK';
  if (minutes < 660) return 'BREAKFAST';
  if (minutes < 960) return 'LUNCH';
  return minutes < 1320 ? 'DINNER' : 'SNACK';
}

const USUAL_MINUTES: Partial<Record<MealSlotEnum, number>> = { BREAKFAST: 480, LUNCH: 780, DINNER: 1140 };

/** When people usually eat a meal, in minutes after midnight. */
export const defaultMinutesForSlot = (slot: MealSlotEnum): number => USUAL_MINUTES[slot] ?? 960;
