import { readRevuruPhoto } from '@corvanta/shared/src/api/client/readRevuruPhoto.generated';
import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { type RevuruLook, wornIds } from '@corvanta/shared/src/games/pets/look';
import type { RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { lookFromPhoto } from '@corvanta/shared/src/games/pets/wardrobeRules';
import { getT } from '#/lib/localization/chosenLanguage';
import { readBase64 } from '#/platform/files/readFile';
import type { PickedImage } from '#/platform/images/pickedImage';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';
import { requireOwner } from './saveLook';

/** Colours need no more than this, and the photo travels in one request. */
const LONGEST_EDGE = 1024;
const QUALITY = 0.85;
const PATIENCE_MS = 120_000;

/** A picked image as the text in which it is sent. */
async function asDataUrl({ uri, width, height }: PickedImage): Promise<string> {
  const isLarge = Math.max(width, height) > LONGEST_EDGE;
  const longEdge = height >= width ? { height: LONGEST_EDGE } : { width: LONGEST_EDGE };
  const jpeg = await saveAsJpeg(uri, { ...(isLarge && longEdge), quality: QUALITY });
  return `data:image/jpeg;base64,${await readBase64(jpeg.uri)}`;
}

interface PhotoLook {
  look: RevuruLook;
  record: RevuruRecord;
  summary: string | null;
  /** Pieces that came with the photo and cost points otherwise. */
  freeCount: number;
  freeWorth: number;
}

/** A look in the colours of a photo: of the one that was picked, or else of the one on the profile. */
export async function readPhoto(
  owner: string,
  picked: PickedImage | null,
  before: RevuruLook,
  wardrobe: RevuruWardrobe,
): Promise<PhotoLook> {
  const body = picked ? { image: await asDataUrl(picked) } : {};
  requireOwner(owner);
  const { data } = await readRevuruPhoto(body, { timeoutMs: PATIENCE_MS });
  requireOwner(owner);
  if (!data?.result) throw new Error(getT()('That photo could not be read. Try another one.'));
  const { result, revuru } = data;
  const look = lookFromPhoto(result, before, wardrobe);
  const free = wornIds(look)
    .filter((id) => revuru.generated.includes(id))
    .map((id) => wardrobe.prices.get(id) ?? 0)
    .filter((price) => price > 0);
  return {
    look,
    record: revuru,
    summary: result.summary,
    freeCount: free.length,
    freeWorth: free.reduce((sum, price) => sum + price, 0),
  };
}
