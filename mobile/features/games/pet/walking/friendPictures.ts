import { decodePng } from '@corvanta/shared/src/media/png';
import { outlined, spritePixels } from '@corvanta/shared/src/games/pets/pix';
import { packHex } from '@corvanta/shared/src/games/pets/ramps';
import { hash, toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { createPauses } from '#/lib/turns/createPauses';
import { createTurns } from '#/lib/turns/createTurns';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readShippedFile } from '#/platform/files/readShippedFile';
import starter from '../starter.png';
import { readPicture } from './readPicture';

/** As many pixels as the sharpest phones show of a figure on the path. */
const SHOWN_SCALE = 2;

const pictures = new Map<string, Promise<string>>();
/** A crowd appears one after another, and the path moves meanwhile. */
const inTurn = createTurns();

/** The picture of a friend's pet with a line around it in their own colour, as a file on the device. */
export function findFriendPicture(url: string | null, band: string): Promise<string> {
  const name = `${url ? hash(url) : 'starter'}-${band.slice(1)}.png`;
  const known = pictures.get(name);
  if (known) return known;
  const picture = inTurn(() => makePicture(url, band, name));
  pictures.set(name, picture);
  picture.catch(() => pictures.delete(name)); // the next look tries again
  return picture;
}

async function makePicture(url: string | null, band: string, name: string): Promise<string> {
  const folder = await openDeviceFolder('revuru-friends');
  const made = folder.find(name);
  if (made) return made;
  const { pixels, width, height } = await decodePng(
    await (url ? readPicture(url) : readShippedFile(starter)),
    createPauses(),
  );
  const pet = spritePixels(pixels, width, height);
  if (!pet) throw new Error('This is no picture of a pet.');
  return folder.write(name, await toPng(outlined(pet, packHex(band)), SHOWN_SCALE));
}
