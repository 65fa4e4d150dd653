import { createUuidV4 } from '#/lib/ids/recordIds';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { LocalFile } from '#/platform/files/localFile';

/** A finished card. */
export interface CardFile extends LocalFile {
  isVideo: boolean;
}

const openFolder = () => openDeviceFolder('share-cards');

export async function keepCardFile(bytes: Uint8Array<ArrayBuffer>, format: 'png' | 'mp4'): Promise<CardFile> {
  // By its name others see that the studio has made it.
  const name = `aura-${createUuidV4()}.${format}`;
  const uri = await (await openFolder()).write(name, bytes);
  const isVideo = format === 'mp4';
  return { uri, name, type: isVideo ? 'video/mp4' : 'image/png', isVideo };
}

/** Browsers read a file some time after they were told to download it. */
const READ_MS = 60_000;

export function removeCardFile({ name }: CardFile): void {
  const remove = async () => (await openFolder()).remove(name);
  setTimeout(() => void remove().catch(() => {}), READ_MS); // it costs only room
}
