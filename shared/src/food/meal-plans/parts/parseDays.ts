/*
 * Turns stored days into days, meals, options and items, each level calling the next. One Reading
 * goes down through all of them with the library, the fallback time and the ids used so far.
 * Positions are counted anew on the way, so dropped entries leave no gaps. Limits on meals,
 * options and items are applied here, while the caller limits the days.
 */
import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { isRecord } from '../../../utils/isRecord.ts';
import { isYmd } from '../../../utils/localDay.ts';
import { twoDigits } from '../../../utils/twoDigits.ts';
import { MAX_ITEMS_PER_MEAL, MAX_MEALS_PER_DAY, MAX_OPTIONS_PER_MEAL } from '../limits.ts';
import type {
  MealLogged,
  MealPlanDay,
  MealPlanItem,
  MealPlanLibrary,
  MealPlanMeal,
  MealPlanOption,
} from '../MealPlanDocument.ts';
import { newMealPlanId } from '../newMealPlanId.ts';
import { parseTargets } from './parseTargets.ts';
import { oneOf, readLine, readPositive, readRecords, uniqueId } from './planValues.ts';

type Stored = Record<string, unknown>;

/** Where a meal may stand in a day. */
export const PLAN_SLOTS: readonly MealSlotEnum[] = ['BREAKFAST', 'LUNCH', 'DINNER', 'SNACK', 'CUSTOM'];
const LONG = 2000;

/**
 * Made once for each call of parseDays and shared by all its meals. A new one for each day would
 * let ids repeat between days.
 */
interface Reading {
  library: MealPlanLibrary;
  now: string;
  /** Ids are unique in the whole plan, not only in a day. */
  mealIds: Set<string>;
  optionIds: Set<string>;
  itemIds: Set<string>;
}

export function parseDays(stored: readonly Stored[], library: MealPlanLibrary, now: string): MealPlanDay[] {
  const reading: Reading = {
    library,
    now,
    mealIds: new Set(),
    optionIds: new Set(),
    itemIds: new Set(),
  };
  // The index comes from the place in the list, whatever index was stored.
  return stored.map((day, dayIndex) => ({
    dayIndex,
    label: readLine(day.label),
    notes: readLine(day.notes, LONG),
    targets: parseTargets(day.targets),
    meals: readRecords(day.meals)
      .slice(0, MAX_MEALS_PER_DAY)
      .map((meal, order) => parseMeal(meal, order, reading)),
  }));
}

function parseMeal(meal: Stored, order: number, reading: Reading): MealPlanMeal {
  const options = parseOptions(meal, reading);
  const wanted = readLine(meal.selectedOptionId, 64);
  // The wanted id is compared with the ids after parsing. If that option was dropped or got
  // another id, the first one is selected.
  const selected = options.find(({ id }) => id === wanted) ?? options[0];
  // The meal's items are the selected option's own array and not a copy, so the two agree as long
  // as neither is changed in place.
  return {
    id: uniqueId(meal.id, reading.mealIds),
    slot: oneOf(PLAN_SLOTS, meal.slot, 'SNACK'),
    customName: readLine(meal.customName),
    time: parsePlanTime(meal.time),
    order,
    options,
    selectedOptionId: selected?.id ?? '',
    items: selected?.items ?? [],
    notes: readLine(meal.notes, LONG),
    logged: parseLogged(meal.logged, reading.now),
  };
}

/**
 * Gives back at least one option, so a meal has something to select. An old meal "m1" gets a
 * single option with the id "m1-o0", built from its items.
 */
function parseOptions(meal: Stored, reading: Reading): MealPlanOption[] {
  const stored = readRecords(meal.options).slice(0, MAX_OPTIONS_PER_MEAL);
  // Plans from before there were options have the meal's items alone.
  if (stored.length === 0) stored.push({ id: `${readLine(meal.id, 64) ?? 'meal'}-o0`, items: meal.items });
  const options: MealPlanOption[] = [];
  for (const option of stored) {
    const items = parseItems(option.items, reading);
    // An empty option goes only if it has company. Alone it stays, and keeps its label and notes.
    if (items.length === 0 && stored.length > 1) continue;
    options.push({
      id: uniqueId(option.id, reading.optionIds),
      label: readLine(option.label),
      order: options.length,
      items,
      notes: readLine(option.notes, LONG),
    });
  }
  // Reached with nothing when there were several options and all of them were empty.
  return options.length > 0 ? options : [emptyOption()];
}

export const emptyOption = (label: string | null = null, order = 0): MealPlanOption => ({
  id: newMealPlanId(),
  label,
  order,
  items: [],
  notes: null,
});

function parseItems(value: unknown, reading: Reading): MealPlanItem[] {
  const items: MealPlanItem[] = [];
  for (const stored of readRecords(value)) {
    // Counts the items that were accepted. Unusable ones neither use up the limit nor take an
    // order number.
    if (items.length >= MAX_ITEMS_PER_MEAL) break;
    const item = parseItem(stored, items.length, reading);
    if (item) items.push(item);
  }
  return items;
}

function parseItem(stored: Stored, order: number, { library, itemIds }: Reading): MealPlanItem | null {
  // A function, so that an id is claimed only once the item is known to be usable. A missing
  // quantity becomes 1, and a large one stops at 999.
  const basics = () => ({
    id: uniqueId(stored.id, itemIds),
    order,
    quantity: Math.min(readPositive(stored.quantity) ?? 1, 999),
    notes: readLine(stored.notes, LONG),
  });
  const snapshotKey = readLine(stored.snapshotKey, 200) ?? '';
  const title = readLine(stored.title);
  switch (stored.kind) {
    case 'RECIPE':
      // hasOwn finds only the library's own keys. A key such as "constructor" would otherwise be
      // found on any plain object.
      if (!Object.hasOwn(library.recipes, snapshotKey)) return null;
      return { ...basics(), kind: 'RECIPE', snapshotKey, unit: null, title, macros: null };
    case 'FOOD': {
      if (!Object.hasOwn(library.foods, snapshotKey)) return null;
      const unit = oneOf(['SERVING', 'GRAM', 'OUNCE'], stored.unit, 'SERVING');
      return { ...basics(), kind: 'FOOD', snapshotKey, unit, title, macros: null };
    }
    case 'QUICK_ADD': {
      const { macros } = stored;
      // Without macros a quick add has nothing to count. Only their being a record is checked
      // here.
      if (!isRecord(macros)) return null;
      return {
        ...basics(),
        kind: 'QUICK_ADD',
        snapshotKey: null,
        unit: null,
        title: title ?? 'Quick add',
        macros,
      };
    }
    case 'NOTE': {
      // A note's title is its whole text, so it is read again with the long limit.
      const note = readLine(stored.title, LONG);
      if (!note) return null;
      // The fixed quantity comes after basics() and so replaces whatever was stored.
      return {
        ...basics(),
        quantity: 1,
        kind: 'NOTE',
        snapshotKey: null,
        unit: null,
        title: note,
        macros: null,
      };
    }
    default:
      return null;
  }
}

/** "7:05" and "19:30:00" as HH:MM. */
export function parsePlanTime(value: unknown): string | null {
  // The pattern isn't tied to the end, so seconds are ignored. "7:5" doesn't match, as minutes
  // need two digits.
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})/.exec(readLine(value, 8) ?? '') ?? [];
  // "23:59" is the latest time that passes. "24:00" gives null.
  if (hours === undefined || Number(hours) > 23 || Number(minutes) > 59) return null;
  return `${twoDigits(Number(hours))}:${minutes}`;
}

function parseLogged(value: unknown, now: string): MealLogged | null {
  // Without a valid date the log is dropped, and the meal counts as not eaten.
  if (!isRecord(value) || !isYmd(value.date)) return null;
  const ids = Array.isArray(value.diaryEntryIds) ? value.diaryEntryIds : [];
  // Unreadable and repeated ids go. If none is left there is no diary entry to point to, and the
  // log is dropped as well.
  const diaryEntryIds = [...new Set(ids.map((id) => readLine(id, 64)).filter((id) => id !== null))];
  if (diaryEntryIds.length === 0) return null;
  return { loggedAt: readLine(value.loggedAt, 40) ?? now, date: value.date, diaryEntryIds };
}
