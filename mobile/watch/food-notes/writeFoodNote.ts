import { itemToQueueSpec } from '@corvanta/shared/src/food/food-engine/itemToQueueSpec';
import { spokenFoodText } from '@corvanta/shared/src/food/food-engine/spokenFoodText';
import { defaultMealSlotNow } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { newLine, readTold, type ToldMeal } from '#/features/food/describe-food/describedMeal';
import { lookUpTold } from '#/features/food/describe-food/lookUpTold';
import { loadCachedFoodPack } from '#/features/food/food-look-ups/refreshFoodPack';
import { getMealMemory } from '#/features/food/food-look-ups/mealMemory';
import { trayMeal } from '#/features/food/meal-tray/trayMeal';
import { writeQueuedLines } from '#/features/food/meal-tray/writeQueuedLines';
import { isOnline, requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { getT } from '#/lib/localization/chosenLanguage';
import { getUserId } from '#/lib/session/sessionState';
import { scheduleNotification } from '#/platform/notifications/notifications';
import { toast } from '#/components/toast/toast';
import type { FoodNote, WatchFoodVoiceLog } from './foodNotes';

const ENTRY_IDS = '6c1de1f0a54b4a0f8a53d3b1f07c9e26';

/** The same for the same food of a note, so that a second try writes no second meal. */
const diaryEntryIdForVoiceLine = (voiceLogId: string, line: number) =>
  nameBasedUuid(ENTRY_IDS, `${voiceLogId}/${line}`);

/**
 * Writes the foods of a note into its owner's diary, all or none. What only the server knows waits until it answers. Rejects
 * when the owner has left meanwhile.
 */
export async function writeFoodNote(
  note: WatchFoodVoiceLog,
  heard: string,
  ownerId: string,
): Promise<FoodNote['status']> {
  const text = spokenFoodText(heard, 'add');
  if (!text) return 'notUnderstood';
  await loadCachedFoodPack();
  const told: ToldMeal = {
    lines: [newLine(text)],
    edits: {},
    resolved: new Map(),
    picks: {},
    memory: getMealMemory(),
    scope: note.voiceLogId,
  };
  let hasFailed = !isOnline();
  const resolved = await lookUpTold(told, () => (hasFailed = true));
  const { items, meal } = readTold({ ...told, resolved });
  const missing: string[] = [];
  const foods = items.flatMap((item) => {
    const food = itemToQueueSpec(item, note.voiceLogId, 'VOICE');
    if (!food) missing.push(item.label);
    return food ?? [];
  });
  if (missing.length > 0 && hasFailed) return 'waiting';
  if (foods.length === 0) return 'notUnderstood';

  if (getUserId() !== ownerId) throw new Error('signed-out');
  const saidAt = new Date(note.capturedAt);
  const eaten = trayMeal(
    { date: note.date, loggedAt: note.capturedAt, mealSlot: meal ?? defaultMealSlotNow(saidAt) },
    saidAt,
  );
  await writeQueuedLines(
    ownerId,
    foods.map((food, at) => {
      const diaryEntryId = diaryEntryIdForVoiceLine(note.voiceLogId, at);
      return {
        line: { ...food, id: diaryEntryId, quantity: 1 },
        // The diary lists a meal's foods by their time.
        target: { ...eaten, date: new Date(eaten.date.getTime() + at), diaryEntryId },
      };
    }),
  );
  requestDeferredDatabaseSync();
  if (missing.length > 0) await tellMissing(note.voiceLogId, missing.join(', '));
  return 'logged';
}

/** The watch says that the meal is logged, and nobody looks at the phone just then. */
async function tellMissing(voiceLogId: string, foods: string) {
  const t = getT();
  const body = t('Not found: {foods}. Add it in your diary.', { foods });
  const isShown = await scheduleNotification({
    identifier: `food-note-${voiceLogId}`,
    title: t('Your meal is logged, but not all of it'),
    body,
    atMs: Date.now() + 1000,
    data: { type: 'MealReminder' }, // opens the diary
  }).catch(() => false);
  if (!isShown) toast.info(body);
}
