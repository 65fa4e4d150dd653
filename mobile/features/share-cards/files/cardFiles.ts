import { createUuidV4 } from '#/lib/ids/recordIds';
import { notePassingFile, removeOnceRead, removePassingFile } from '#/lib/media/passingFiles';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { LocalFile } from '#/platform/files/localFile';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A finished card. */
export interface CardFile extends LocalFile {
  isVideo: boolean;
}

const FOLDER = 'share-cards';

/** By its name others see that the studio has made it. */
const newName = (format: string) => `aura-${createUuidV4()}.${format}`;

export async function keepCardFile(bytes: Uint8Array<ArrayBuffer>, format: 'png' | 'mp4'): Promise<CardFile> {
  const name = newName(format);
  await notePassingFile(FOLDER, name);
  const uri = await (await openDeviceFolder(FOLDER)).write(name, bytes);
  const isVideo = format === 'mp4';
  return { uri, name, type: isVideo ? 'video/mp4' : 'image/png', isVideo };
}

/** Fetches a picture that the server has made. */
export async function fetchCardFile(url: string): Promise<CardFile> {
  const name = newName('jpg');
  await notePassingFile(FOLDER, name);
  const uri = await (await openDeviceFolder(FOLDER)).download({ url, name });
  return { uri, name, type: 'image/jpeg', isVideo: false };
}

/** Of a card that may have been saved or shared a moment ago. */
export const removeCardFile = ({ name }: CardFile): void => removeOnceRead(FOLDER, name);

/** Of what only the studio itself has read. */
export const dropCardFile = ({ name }: CardFile): void =>
  void removePassingFile(FOLDER, name).catch(reportUnexpected); // the next start tries again
