import type { FoodLineSpec, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { scanIngredientToQueueSpec } from '@corvanta/shared/src/food/nutrition/scanIngredientToQueueSpec';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { getUserId } from '#/lib/session/sessionState';
import type { PickedImage } from '#/platform/images/pickedImage';
import { scanFoodPhoto } from '../food-scan/scanFood';
import { scanImagePayload } from '../food-scan/scanImagePayload';
import type { PhotoScan } from './photoScans';
import { findPhoto, forgetPhotos, keepPhotos } from './tray/keptPhotos';
import { withoutScan, withScan, withScannedFoods } from './tray/changeScans';
import { changeTray, getTrayOf } from './tray/trays';
import { trayMeal } from './trayMeal';
import { writeQueuedLines } from './writeQueuedLines';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const ENTRY_IDS = 'b1a6f7d2c8e94f0e9d0c3a5b7e2f4861';

/** Has photos of a meal read into foods. They wait in the tray meanwhile. */
export const readPhotos = (photos: readonly PickedImage[], hint?: string): Promise<void> =>
  read({
    id: createUuidV4(),
    photoUris: photos.map(({ uri }) => uri),
    status: 'reading',
    ...(hint?.trim() && { hint: hint.trim() }),
  });

/** Tries photos again that could not be read. */
export const readAgain = (scan: PhotoScan): Promise<void> => read({ ...scan, status: 'reading' });

/** The answer may come after the person has left, and then waits for them in their own tray. */
async function read(scan: PhotoScan): Promise<void> {
  const { id, photoUris, hint } = scan;
  const userId = getUserId();
  if (!userId) return;
  changeTray((tray) => withScan(tray, scan), userId);
  /** Removed photos are forgotten, and a meal may have been logged meanwhile. */
  const findScan = () => getTrayOf(userId).scans.find((one) => one.id === id);
  // A full device costs only the photos' life after a restart.
  await keepPhotos(scan).catch((error: unknown) => console.warn('[MealTray] Photos were not kept:', error));
  try {
    const images = await Promise.all(
      photoUris.map(async (_uri, place) => scanImagePayload({ uri: await findPhoto(scan, place) })),
    );
    const ingredients = (await scanFoodPhoto({ images, userHint: hint }))?.ingredients ?? [];
    if (ingredients.length === 0) throw new Error('No food was recognised.');
    const foods = ingredients.map((ingredient, place) =>
      scanIngredientToQueueSpec(id, ingredient, place, 'AI_PHOTO'),
    );
    const read = findScan();
    if (!read) {
      // It was removed, perhaps before its copies were there.
    } else if (read.meal) {
      await logInto(read.meal, id, foods, userId);
      changeTray((tray) => withoutScan(tray, id), userId);
    } else {
      changeTray((tray) => withScannedFoods(tray, id, foods, createUuidV4), userId);
    }
    await forgetPhotos(scan).catch(reportUnexpected); // it costs only room
  } catch (error) {
    console.warn('[MealTray] Photos could not be read:', error);
    const failed = findScan();
    if (failed) changeTray((tray) => withScan(tray, { ...failed, status: 'failed' }), userId);
  }
}

/** The meal was logged while its photos were still being read. A second try writes the same entries. */
async function logInto(ctx: TrayContext, scanId: string, foods: readonly FoodLineSpec[], userId: string) {
  if (userId !== getUserId()) throw new Error("The diary on this device is another person's by now.");
  const meal = trayMeal(ctx, new Date());
  const lines = foods.map((food, place) => {
    const diaryEntryId = nameBasedUuid(ENTRY_IDS, `${scanId}/${place}`);
    return { line: { ...food, id: diaryEntryId, quantity: 1 }, target: { ...meal, diaryEntryId } };
  });
  await writeQueuedLines(userId, lines);
  triggerBackgroundSync(optional.syncDatabase);
}
