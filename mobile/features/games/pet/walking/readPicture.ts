import { hash } from '@corvanta/shared/src/games/pets/spriteFile';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readBytes } from '#/platform/files/readFile';

/** The picture of a pet on the server. The same one is downloaded once. */
export async function readPicture(url: string): Promise<Uint8Array<ArrayBuffer>> {
  const folder = await openDeviceFolder('revuru-fetched');
  const name = `${hash(url)}.png`;
  return readBytes(folder.find(name) ?? (await folder.download({ url, name })));
}
