import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readBytes } from '#/platform/files/readFile';

/** Photos, voice messages and films that wait for a connection. What was picked may be gone after a restart. */
const openFolder = () => openDeviceFolder('chat-media', { isLasting: true });

/** Copies a file under a plain name. Returns where the copy is. */
export const keepMediaFile = async (fileName: string, uri: string) =>
  (await openFolder()).write(fileName, await readBytes(uri));

/** Null when the file is gone. */
export const findMediaFile = async (fileName: string) => (await openFolder()).find(fileName);

/** What a row still shows stays until the next start. */
export async function removeMediaFile(fileName: string | undefined, shownUri?: string) {
  if (!fileName) return;
  const folder = await openFolder();
  if (folder.find(fileName) !== shownUri) await folder.remove(fileName);
}

export const removeAllMediaFiles = async () => (await openFolder()).clear();
