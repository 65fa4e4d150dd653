import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readBytes } from '#/platform/files/readFile';
import type { PhotoScan } from './PhotoScan';

/** Photos that wait for a connection. Where they were taken they may be gone after a restart. */
const openFolder = () => openDeviceFolder('meal-photos', { isLasting: true });
const nameOf = (scanId: string, place: number) => `${scanId}-${place}.jpg`;

/** Copies the photos to where they stay until they are read. */
export async function keepPhotos({ id, photoUris }: PhotoScan): Promise<void> {
  const folder = await openFolder();
  for (const [place, uri] of photoUris.entries()) {
    const name = nameOf(id, place);
    if (!folder.find(name)) await folder.write(name, await readBytes(uri));
  }
}

/** Where a photo is now. */
export async function findPhoto({ id, photoUris }: PhotoScan, place: number): Promise<string> {
  const kept = await openFolder().catch(() => null);
  return kept?.find(nameOf(id, place)) ?? photoUris[place] ?? '';
}

export async function forgetPhotos({ id, photoUris }: PhotoScan): Promise<void> {
  const folder = await openFolder();
  for (const place of photoUris.keys()) await folder.remove(nameOf(id, place));
}
