/*
 * Keeps the health platform's Nutrition records in line with the diary, with the diary entry's id
 * as the key on both sides. A write is a removal followed by an insert, and the exported delete is
 * that same removal alone. Both go through one shared inTurn, and platform errors are reported and
 * come back as false.
 */
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { createTurns } from '#/lib/turns/createTurns';
import { healthPlatform } from '#/platform/health/health';
import type { HealthRecord } from '#/platform/health/healthPlatform';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { DIETARY_FIELDS, MACROS } from './dietaryFields';
import { openForWriting } from './openForWriting';

const MEAL_TYPES: Partial<Record<DiaryEntry['mealSlot'], number>> = {
  BREAKFAST: 1,
  LUNCH: 2,
  DINNER: 3,
  SNACK: 4,
};
const UNKNOWN_MEAL = 0;

/** A replacement and a deletion of the same entry must not overlap. Meals are written in a row anyway. */
const inTurn = createTurns();

/** Puts an entry's record in place of the earlier one. Resolves to whether the platform now holds what the diary says. */
export const writeNutritionToHealth = (entry: DiaryEntry): Promise<boolean> =>
  inTurn(async () => {
    // Where both sources have a key, macroSnapshot wins over quickAddMacros because it is spread
    // last.
    const eaten = { ...entry.quickAddMacros, ...entry.macroSnapshot };
    // An entry without a logged time is placed at noon of its day. The string has no offset, so
    // that is noon in the device's time zone.
    const loggedAt = Date.parse(entry.loggedAt ?? `${entry.entryDate}T12:00:00`);
    // A missing nutrient counts as 0 and passes; a negative, NaN or infinite one fails. This runs
    // before the removal, so an invalid entry leaves the earlier record untouched.
    const isValid = DIETARY_FIELDS.every(
      ({ key }) => (eaten[key] ?? 0) >= 0 && Number.isFinite(eaten[key] ?? 0),
    );
    if (!isValid || Number.isNaN(loggedAt)) return false;
    // Calls remove and not deleteNutritionFromHealth, which would ask for a turn while this one is
    // still running.
    if (!(await remove(entry.diaryEntryId))) return false;
    // A macro of 0 is left out, while a 0 for another nutrient is kept.
    const written = DIETARY_FIELDS.flatMap(({ key, field, unit }) => {
      const value = eaten[key];
      return typeof value !== 'number' || (value === 0 && MACROS.includes(key))
        ? []
        : [[field, { value, unit }] as const];
    });
    // With nothing above zero there is no record to insert, and the earlier one is already gone.
    if (!written.some(([, { value }]) => value > 0)) return true;
    try {
      await healthPlatform.insertRecords([
        {
          recordType: 'Nutrition',
          startTime: new Date(loggedAt).toISOString(),
          endTime: new Date(loggedAt + 1000).toISOString(),
          mealType: MEAL_TYPES[entry.mealSlot] ?? UNKNOWN_MEAL,
          ...(eaten.name && { name: eaten.name }),
          ...Object.fromEntries(written),
          metadata: { clientRecordId: entry.diaryEntryId },
        } as HealthRecord,
      ]);
      return true;
    } catch (error) {
      reportHealthSyncFailure('nutrition-export', error);
      return false;
    }
  });

export const deleteNutritionFromHealth = (diaryEntryId: string): Promise<boolean> =>
  inTurn(() => remove(diaryEntryId));

async function remove(diaryEntryId: string): Promise<boolean> {
  try {
    const mayWrite = await openForWriting();
    // Not connected gives null and a missing permission gives false; either one stops a write
    // before its insert.
    if (!diaryEntryId || !mayWrite?.('Nutrition')) return false;
    await healthPlatform.deleteRecords('Nutrition', [diaryEntryId]);
    return true;
  } catch (error) {
    reportHealthSyncFailure('nutrition-delete', error);
    return false;
  }
}
