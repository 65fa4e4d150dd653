import type { FoodLineSpec } from '@corvanta/shared/src/nutrition/MealLine';
import { scanIngredientToQueueSpec } from '@corvanta/shared/src/nutrition/scanIngredientToQueueSpec';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { sessionState } from '#/lib/session/sessionState';
import type { PickedImage } from '#/platform/images/pickedImage';
import { scanFoodPhoto } from '../food-scan/scanFood';
import { scanImagePayload } from '../food-scan/scanImagePayload';
import { mealQueue } from './mealQueue';
import { type PhotoScan, photoScans } from './photoScans';
import { trayMeal } from './trayMeal';
import { writeQueuedLine } from './writeQueuedLine';

const ENTRY_IDS = 'b1a6f7d2c8e94f0e9d0c3a5b7e2f4861';

/** Has photos of a meal read into foods. They wait in the tray meanwhile. */
export function readPhotos(photos: readonly PickedImage[], hint?: string): Promise<void> {
  const scan: PhotoScan = {
    id: createUuidV4(),
    photoUris: photos.map(({ uri }) => uri),
    status: 'reading',
    ...(hint?.trim() && { hint: hint.trim() }),
  };
  photoScans.put(scan);
  return read(scan);
}

/** Tries photos again that could not be read. */
export function readAgain(scan: PhotoScan): Promise<void> {
  const reading: PhotoScan = { ...scan, status: 'reading' };
  photoScans.put(reading);
  return read(reading);
}

const currentUserId = () => sessionState.getSnapshot().authData?.userInfo.userId ?? null;

async function read({ id, photoUris, hint }: PhotoScan): Promise<void> {
  const userId = currentUserId();
  try {
    const images = await Promise.all(photoUris.map((uri) => scanImagePayload({ uri })));
    const ingredients = (await scanFoodPhoto({ images, userHint: hint }))?.ingredients ?? [];
    if (ingredients.length === 0) throw new Error('No food was recognised.');
    // The person may have removed the photo, or left to another account.
    const scan = userId === currentUserId() && photoScans.snapshot().find((one) => one.id === id);
    if (!scan) return;
    const foods = ingredients.map((ingredient, place) =>
      scanIngredientToQueueSpec(id, ingredient, place, 'AI_PHOTO'),
    );
    if (scan.meal) await logInto(scan, foods, userId);
    else for (const food of foods) mealQueue.bump(food, 1);
    photoScans.remove(id);
  } catch (error) {
    console.warn('[MealTray] Photos could not be read:', error);
    const scan = photoScans.snapshot().find((one) => one.id === id);
    if (scan) photoScans.put({ ...scan, status: 'failed' });
  }
}

/** The meal was logged while its photos were still being read. A second try writes the same entries. */
async function logInto(scan: PhotoScan, foods: readonly FoodLineSpec[], userId: string | null) {
  const meal = trayMeal(scan.meal ?? null, new Date());
  for (const [place, food] of foods.entries()) {
    const diaryEntryId = nameBasedUuid(ENTRY_IDS, `${scan.id}/${place}`);
    await writeQueuedLine(
      'me',
      userId,
      { ...food, id: diaryEntryId, quantity: 1 },
      { ...meal, diaryEntryId },
    );
  }
  triggerBackgroundSync(optional.syncDatabase);
}
