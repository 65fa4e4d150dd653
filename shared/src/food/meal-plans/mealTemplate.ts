/*
 * Builds and edits the list of meals that a plan's day is made from, each with a whole percentage
 * of the day. Rows pass through cleanRow first, and normalizeShares then brings the enabled ones
 * to 100, so most edits start from its result. Edits that move shares work out a new number for
 * some rows and write it back by id through withShares. Functions return new arrays and leave the
 * given rows as they are, so a caller has to keep what comes back.
 */
import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import { clamp } from '../../utils/clamp.ts';
import { distribute } from './distribute.ts';
import { toWhole } from './macroSplit.ts';
import type { MealPlanPreferences, MealTemplateRow } from './MealPlanDocument.ts';
import { newMealPlanId } from './newMealPlanId.ts';

type Rows = readonly MealTemplateRow[];
/** As it comes from storage or from a caller who sets only some fields. */
type LooseRow = Partial<MealTemplateRow>;

/**
 * templateOf and addCustomMeal hold to this limit. normalizeShares doesn't cut a longer list that
 * was already stored.
 */
export const MAX_TEMPLATE_MEALS = 8;

/**
 * The id is only the slot in lower case, so it is unique just while a slot occurs once. templateOf
 * and addCustomMeal put their own id over it.
 */
const defaultRow = (slot: MealSlotEnum, sharePct: number): MealTemplateRow => ({
  id: slot.toLowerCase(),
  slot,
  name: null,
  sharePct,
  enabled: true,
  locked: false,
  time: null,
});

/**
 * The shares add up to 100 (25 + 30 + 35 + 10), and have to if this list is changed, because it is
 * handed out as it stands.
 */
export const DEFAULT_MEAL_TEMPLATE: Rows = [
  defaultRow('BREAKFAST', 25),
  defaultRow('LUNCH', 30),
  defaultRow('DINNER', 35),
  defaultRow('SNACK', 10),
];

/** What a new plan starts from. */
export const DEFAULT_MEAL_PLAN_PREFERENCES: MealPlanPreferences = {
  mealTemplate: [...DEFAULT_MEAL_TEMPLATE],
};

/**
 * Taken by a snack's place among the day's snacks. A fourth snack finds no entry and stays without
 * a name.
 */
const SNACK_NAMES = ['Morning snack', 'Afternoon snack', 'Evening snack'];

export const enabledMeals = (rows: Rows) => rows.filter((row) => row.enabled);

/** Whole shares that add up to 100, and at least one meal. */
export function normalizeShares(rows: readonly LooseRow[]): MealTemplateRow[] {
  const clean = rows.map(cleanRow);
  // Rows that are off keep a share too, but it counts towards no sum.
  const enabled = enabledMeals(clean);
  // Each row is copied, so that a caller who changes one doesn't change the shared default.
  if (clean.length === 0) return DEFAULT_MEAL_TEMPLATE.map((row) => ({ ...row }));
  if (enabled.length === 0) {
    // Only the first row is turned on, and it takes the whole day. The others stay off with the
    // share they had.
    return clean.map((row, place) => (place === 0 ? { ...row, enabled: true, sharePct: 100 } : row));
  }
  // Shares that already fit are left alone, so normalizing twice doesn't shift them.
  if (sumOfShares(enabled) === 100) return clean;
  return withShares(clean, enabled, distribute(enabled.map(shareOf), 100));
}

/** The meals of a new day. Plans from before there were templates only tell the slots. */
export function templateOf(preferences: MealPlanPreferences | null | undefined): MealTemplateRow[] {
  // The defaults step in for missing fields only. With no preferences at all, the slots of the
  // default template are used.
  const { mealTemplate = [], slots = [], mealsPerDay } = preferences ?? {};
  if (mealTemplate.length > 0) return normalizeShares(mealTemplate);
  const listed = slots.length > 0 ? slots : enabledMeals(DEFAULT_MEAL_TEMPLATE).map(({ slot }) => slot);
  // A missing or zero mealsPerDay falls back to the number of listed slots. A smaller number cuts
  // the list: 2 with four slots keeps the first two.
  const count = clamp(Math.trunc(mealsPerDay || listed.length), 1, MAX_TEMPLATE_MEALS);
  const rows = Array.from({ length: count }, (_value, place): MealTemplateRow => {
    const slot = listed[place] ?? 'SNACK';
    // Counts the snacks up to and including this place. For BREAKFAST, SNACK, LUNCH, SNACK the
    // count at place 3 is 2, which gives "Afternoon snack".
    const snacks = listed.slice(0, place + 1).filter((one) => one === 'SNACK').length;
    // Places beyond the list are filled with snacks that get no name, and so does the snack of a
    // day with a single meal.
    const isNamed = slot === 'SNACK' && count > 1 && place < listed.length;
    // The place is part of the id because a slot can repeat: two snacks become "snack-1" and
    // "snack-3".
    return {
      ...defaultRow(slot, 0),
      id: `${slot.toLowerCase()}-${place}`,
      name: isNamed ? (SNACK_NAMES[snacks - 1] ?? null) : null,
    };
  });
  return evenShares(rows);
}

/** Keeps what older readers know in step with the template. */
export function preferencesWithTemplate(preferences: MealPlanPreferences, rows: Rows): MealPlanPreferences {
  // Slots and mealsPerDay are derived from the normalized rows, so that they match the template
  // stored beside them. Meals that are off appear in neither.
  const mealTemplate = normalizeShares(rows);
  const slots = enabledMeals(mealTemplate).map(({ slot }) => slot);
  return { ...preferences, mealTemplate, slots, mealsPerDay: Math.max(1, slots.length) };
}

/** Shares what no locked meal holds evenly between the others. */
export function evenShares(rows: Rows): MealTemplateRow[] {
  const clean = rows.map(cleanRow);
  const enabled = enabledMeals(clean);
  const open = enabled.filter((row) => !row.locked);
  // With every enabled meal locked there is nobody to share with, so only the total is put right.
  if (open.length === 0) return normalizeShares(clean);
  // A locked meal of 40 leaves 60 for the open ones. Locked shares beyond 100 leave 0, never a
  // negative amount.
  const rest = Math.max(0, 100 - sumOfShares(enabled.filter((row) => row.locked)));
  return withShares(
    clean,
    open,
    distribute(
      open.map(() => 1),
      rest,
    ),
  );
}

/** Sets a meal's share. The other meals that aren't locked give or take the difference. */
export function setMealShare(rows: Rows, id: string, percent: number): MealTemplateRow[] {
  const all = normalizeShares(rows);
  const enabled = enabledMeals(all);
  const others = enabled.filter((row) => row.id !== id);
  const open = others.filter((row) => !row.locked);
  const row = enabled.find((one) => one.id === id);
  // An unknown or disabled meal can't be set, and without an open meal nobody could take the
  // difference.
  if (!row || open.length === 0) return all;
  const free = Math.max(0, 100 - sumOfShares(others.filter((one) => one.locked)));
  // With 35 locked elsewhere, asking for 80 gives 65, and the open meals are left with 0 between
  // them.
  const share = clamp(toWhole(percent), 0, free);
  // The open meals' present shares are the weights. Setting breakfast to 40 in the default
  // template divides 60 by 30, 35 and 10.
  return withShares(all, [row, ...open], [share, ...distribute(open.map(shareOf), free - share)]);
}

export const setMealLocked = (rows: Rows, id: string, locked: boolean) => patchRow(rows, id, { locked });
/** A meal that is off keeps its name, its time and its share. The last one stays on. */
export function setMealEnabled(rows: Rows, id: string, enabled: boolean): MealTemplateRow[] {
  if (enabled) {
    // It begins with nothing, so that the others are still 100 and no locked share changes.
    const share = rows.find((row) => row.id === id)?.sharePct ?? 0;
    // The old share was read before this patch sets it to 0, and is then asked for as if somebody
    // had typed it.
    return setMealShare(patchRow(rows, id, { enabled, sharePct: 0 }), id, share);
  }
  const changed = patchRow(rows, id, { enabled });
  return enabledMeals(changed).length === 0 ? normalizeShares(rows) : normalizeShares(changed);
}

export const renameMeal = (rows: Rows, id: string, name: string) =>
  patchRow(rows, id, { name: name.trim() || null });
export const setMealSlot = (rows: Rows, id: string, slot: MealSlotEnum) => patchRow(rows, id, { slot });
export const setMealTime = (rows: Rows, id: string, time: string) =>
  patchRow(rows, id, { time: time.trim() || null });

interface NewMeal {
  slot?: MealSlotEnum;
  name?: string;
  at?: number;
  sharePct?: number;
}

/** The others give up the new meal's share. */
export function addCustomMeal(rows: Rows, { slot = 'SNACK', name, at, sharePct }: NewMeal = {}) {
  // Meals that are off count towards the limit as well.
  const all = normalizeShares(rows);
  if (all.length >= MAX_TEMPLATE_MEALS) return all;
  const row: MealTemplateRow = {
    ...defaultRow(slot, 0),
    id: newMealPlanId(),
    name: name?.trim() || null,
  };
  // The row goes in with a share of 0, so the total is still 100 when setMealShare takes over.
  // Without a wish it gets an even part: a fifth meal asks for 20.
  const grown = all.toSpliced(at ?? all.length, 0, row);
  return setMealShare(grown, row.id, sharePct ?? Math.round(100 / enabledMeals(grown).length));
}

/** The last enabled meal stays. */
export function removeTemplateMeal(rows: Rows, id: string): MealTemplateRow[] {
  const all = normalizeShares(rows);
  const rest = all.filter((row) => row.id !== id);
  return enabledMeals(rest).length === 0 ? all : normalizeShares(rest);
}

export function moveTemplateMeal(rows: Rows, id: string, to: number): MealTemplateRow[] {
  const all = normalizeShares(rows);
  const from = all.findIndex((row) => row.id === id);
  // For an unknown id the index is -1, which finds no row, and the list goes back unmoved.
  const row = all[from];
  if (!row) return all;
  // The target is a place in the list without the moved row. Moving the first of four to 2 makes
  // it the third.
  return all.toSpliced(from, 1).toSpliced(clamp(Math.round(to), 0, all.length - 1), 0, row);
}

/**
 * Normalizes before the patch and not after it. Whoever patches a share or turns a meal off has to
 * bring the total back to 100.
 */
function patchRow(rows: Rows, id: string, patch: LooseRow): MealTemplateRow[] {
  return normalizeShares(rows).map((row) => (row.id === id ? { ...row, ...patch } : row));
}

/**
 * A meal is off only for an explicit false and locked only for an explicit true. A blank id is
 * replaced by a new one on each call, so later edits need the id from the returned row.
 */
function cleanRow(row: LooseRow): MealTemplateRow {
  return {
    id: row.id?.trim() || newMealPlanId(),
    slot: row.slot ?? 'SNACK',
    name: row.name?.trim() || null,
    sharePct: clamp(toWhole(row.sharePct), 0, 100),
    enabled: row.enabled !== false,
    locked: row.locked === true,
    time: row.time?.trim() || null,
  };
}

const shareOf = ({ sharePct }: MealTemplateRow) => sharePct;
const sumOfShares = (rows: Rows) => rows.reduce((sum, row) => sum + row.sharePct, 0);

function withShares(rows: Rows, changed: Rows, shares: readonly number[]): MealTemplateRow[] {
  // Rows that aren't in `changed` are missing from the map and keep their share. A share of 0 is a
  // real entry, hence the test for undefined below.
  const next = new Map(changed.map((row, place) => [row.id, shares[place] ?? 0]));
  return rows.map((row) => {
    const sharePct = next.get(row.id);
    return sharePct === undefined ? row : { ...row, sharePct };
  });
}
