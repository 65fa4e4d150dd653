import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** The photo of each recipe that was cut out last, whether or not that worked. */
type Attempts = Readonly<Record<string, string>>;

const readAttempts = (stored: unknown): Attempts =>
  Object.fromEntries(
    Object.entries(toRecord(stored)).filter(
      (attempt): attempt is [string, string] => typeof attempt[1] === 'string',
    ),
  );

const attempts = createPersonalStore<Attempts>({}, personalJson('recipe-sticker-attempts', readAttempts));

export async function hasTriedSticker(recipeId: string, mediaAssetId: string): Promise<boolean> {
  await attempts.whenRead();
  return attempts.getSnapshot()[recipeId] === mediaAssetId;
}

export const rememberStickerAttempt = (recipeId: string, mediaAssetId: string) =>
  attempts.update((now) => ({ ...now, [recipeId]: mediaAssetId }));

/** Has the recipe's photo cut out again when it is next shown, such as after a new one was asked for. */
export const clearStickerAttempt = (recipeId: string) =>
  attempts.update((now) => Object.fromEntries(Object.entries(now).filter(([id]) => id !== recipeId)));
