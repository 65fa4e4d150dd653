import { mealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { MealLine, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { MealTray } from './MealTray';
import type { PhotoScan } from './PhotoScan';

/** The stored trays by user id. What makes no sense is left out, line by line. */
export function readTrays(stored: unknown): Record<string, MealTray> {
  const people = Object.entries(toRecord(stored));
  return Object.fromEntries(people.map(([userId, tray]) => [userId, readTray(toRecord(tray))]));
}

const readTray = ({ items, ctx, scans }: Record<string, unknown>): MealTray => ({
  items: toList(items).filter(isLine),
  ctx: isContext(ctx) ? ctx : null,
  scans: toList(scans).filter(isScan),
});

const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

function isLine(value: unknown): value is MealLine {
  const { id, lineKey, name, quantity, kind, food, servingGrams, perUnit } = toRecord(value);
  if (!isText(id) || !isText(lineKey) || typeof name !== 'string') return false;
  if (!isPositive(quantity)) return false;
  if (kind === 'food') return isPositive(servingGrams) && typeof toRecord(food).name === 'string';
  return (kind === 'quickAdd' || kind === 'recipe') && typeof toRecord(perUnit).kcal === 'number';
}

const isContext = (value: unknown): value is TrayContext =>
  Object.hasOwn(mealSlotEnum, String(toRecord(value).mealSlot));

function isScan(value: unknown): value is PhotoScan {
  const { id, photoUris, status } = toRecord(value);
  return isText(id) && Array.isArray(photoUris) && (status === 'reading' || status === 'failed');
}

const isText = (value: unknown) => typeof value === 'string' && value !== '';
const isPositive = (value: unknown) => typeof value === 'number' && value > 0;
