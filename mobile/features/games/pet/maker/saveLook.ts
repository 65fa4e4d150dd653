/*
 * Saves a look in a fixed order: pay for locked pieces, draw the picture, upload it, store code
 * and picture on the server, then keep both on the device. Each server call is followed by
 * requireOwner, because another account may have signed in while it ran. Every step needs the one
 * before it, and a throw ends the chain without taking earlier steps back.
 */
import { saveRevuru } from '@corvanta/shared/src/api/client/saveRevuru.generated';
import { unlockRevuruPieces } from '@corvanta/shared/src/api/client/unlockRevuruPieces.generated';
import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import type { RevuruLook } from '@corvanta/shared/src/games/pets/look';
import type { RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { pathPix } from '@corvanta/shared/src/games/pets/sprites';
import type { SavePlan } from '@corvanta/shared/src/games/pets/wardrobeRules';
import { getT } from '#/lib/localization/chosenLanguage';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { notePassingFile, removeOnceRead } from '#/lib/media/passingFiles';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { currentOwner, keepMyRevuru } from '../myRevuru';

const FOLDER = 'revuru-uploads';

/** Somebody else has signed in meanwhile: nothing more is sent of what the one before has begun. */
export class OwnerChanged extends Error {
  override readonly name = 'OwnerChanged';
}

/**
 * Throws after a sign-out as well, since currentOwner is then null and equals no owner. A check
 * holds only until the next await, so it has to be repeated after one.
 */
export function requireOwner(owner: string) {
  if (currentOwner() !== owner) throw new OwnerChanged('Somebody else has signed in.');
}

interface SavedLook {
  owner: string;
  look: RevuruLook;
  wardrobe: RevuruWardrobe;
  plan: SavePlan;
  keepRecord: (record: RevuruRecord) => void;
}

/** Pays what the look needs, draws it, and keeps both on the server. What was paid stays paid if a later step fails. */
export async function saveLook({ owner, look, wardrobe, plan, keepRecord }: SavedLook): Promise<void> {
  requireOwner(owner);
  // Resolves like a finished save although nothing was sent, so a caller has to look at the plan
  // to tell the two apart.
  if (plan.kind === 'short') return;
  if (plan.kind === 'unlock') {
    const { pieces, price } = plan;
    const { data } = await unlockRevuruPieces({ ids: pieces.map(({ id }) => id), price });
    requireOwner(owner);
    // Kept right after paying, so that the new record is known even if drawing or uploading fails.
    keepRecord(data);
  }
  const code = encodeLook(look);
  const png = await toPng(pathPix(look, wardrobe)).catch(() => {
    throw new Error(getT()('Your Revuru could not be drawn.'));
  });
  const mediaAssetId = await upload(png);
  requireOwner(owner);
  const { data } = await saveRevuru({ code, mediaAssetId });
  requireOwner(owner);
  keepRecord(data);
  // Comes last, so the device never keeps a look that the server has not taken.
  await keepMyRevuru(owner, code, png);
}

async function upload(png: Uint8Array<ArrayBuffer>): Promise<string> {
  const name = `revuru-${Date.now()}.png`;
  // Noted before it is written, so a file left behind by a failed upload has its name on record.
  await notePassingFile(FOLDER, name);
  const uri = await (await openDeviceFolder(FOLDER)).write(name, png);
  const { data } = await createMediaAssetFixedMobile({
    file: { uri, name: 'revuru.png', type: 'image/png' },
    mediaType: 'IMAGE',
    uploadDirectory: 'marshrevurus',
  });
  removeOnceRead(FOLDER, name);
  const { mediaAssetId } = data.data;
  if (!mediaAssetId) throw new Error(getT()('Your Revuru could not be uploaded.'));
  return mediaAssetId;
}
