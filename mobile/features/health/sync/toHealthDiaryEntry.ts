/*
 * Turns one nutrition record of the health platform into a diary entry, without reading or storing
 * anything. The record's id decides the entry's id, its start time decides the day, and the slot
 * comes from the meal type or else from the hour. Nutrients without a positive amount are listed
 * as missing, so that a 0 in the snapshot can be told from a measured value.
 */
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { AnsweredRecord } from '#/platform/health/healthPlatform';
import { DIETARY_FIELDS } from '../export/dietaryFields';

/**
 * Other meal types, 0 and an absent one have no slot here and fall back to the hour of the meal.
 */
const SLOTS: Partial<Record<number, DiaryEntry['mealSlot']>> = {
  1: 'BREAKFAST',
  2: 'LUNCH',
  3: 'DINNER',
  4: 'SNACK',
};

/**
 * The diary entry of a meal that another app logged. The same meal always gives the same entry, so that reading it
 * again adds nothing. Null for one that could not be recognised again.
 */
export function toHealthDiaryEntry(
  creatorProfileId: string,
  meal: AnsweredRecord<'Nutrition'>,
): DiaryEntry | null {
  const { startTime, endTime, metadata, mealType, name } = meal;
  const loggedAt = new Date(startTime);
  // Without an id the meal would get no stable entry, and toISOString throws on an invalid date.
  if (!metadata?.id || Number.isNaN(loggedAt.getTime())) return null;
  const externalId = `HEALTH_CONNECT:${metadata.id}`;
  // The platform's library answers 0 for what nobody measured.
  const amounts = DIETARY_FIELDS.flatMap(({ key, field, answered }) => {
    // An absent field becomes NaN here and is dropped along with zeros and negative amounts.
    const amount = Number((meal[field] as Partial<Record<string, number>> | undefined)?.[answered]);
    return Number.isFinite(amount) && amount > 0 ? [[key, amount] as const] : [];
  });
  const known = new Set<string>(amounts.map(([key]) => key));
  if (known.size === 0) return null;
  return {
    diaryEntryId: dailyActivityIdFor(creatorProfileId, `health-nutrition:${externalId}`),
    entryDate: toLocalYmd(loggedAt),
    loggedAt: loggedAt.toISOString(),
    loggedVia: 'QUICK_ADD',
    mealSlot: SLOTS[mealType ?? 0] ?? slotAt(loggedAt.getHours()),
    quantityGrams: 0,
    macroSnapshot: {
      kcal: 0,
      proteinG: 0,
      carbG: 0,
      fatG: 0,
      ...Object.fromEntries(amounts),
      name: name || 'Health Connect',
      healthSource: 'HEALTH_CONNECT',
      ...(metadata.dataOrigin && { healthSourceName: metadata.dataOrigin }),
      healthExternalId: externalId,
      healthEndAt: endTime,
      healthMissingNutrients: DIETARY_FIELDS.flatMap(({ key }) => (known.has(key) ? [] : [key])),
    },
  };
}

/**
 * Takes the local hour, each limit belonging to the later slot: 10:59 is breakfast, 11:00 lunch,
 * 16:00 dinner and 21:00 a snack. The hours after midnight count as breakfast.
 */
function slotAt(hour: number): DiaryEntry['mealSlot'] {
  if (hour < 11) return 'BREAKFAST';
  if (hour < 16) return 'LUNCH';
  return hour < 21 ? 'DINNER' : 'SNACK';
}
