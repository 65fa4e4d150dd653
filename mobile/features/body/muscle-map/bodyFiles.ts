import { decodePng, type Pixels } from '@corvanta/shared/src/media/png';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createPauses } from '#/lib/turns/createPauses';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { DeviceFolder } from '#/platform/files/folder';
import { readBase64, readBytes } from '#/platform/files/readFile';

/**
 * The pictures of people's own bodies. Records name them without their folder, since browsers give files another address
 * after each start.
 */
const openKept = () => openDeviceFolder('body-map', { isLasting: true });
/** Copies that are only needed for a while. */
const openFetched = () => openDeviceFolder('body-map-fetched');
const openCutouts = () => openDeviceFolder('body-cutouts');

let timesEmptied = 0;

/** Removes the copies, also those that are still on their way. */
export async function emptyBodyCopies() {
  timesEmptied += 1;
  await Promise.all([openFetched, openCutouts].map(async (open) => (await open()).clear()));
}

/** Writes a copy. It goes again when the copies were removed meanwhile. */
async function writeCopy(
  open: () => Promise<DeviceFolder>,
  name: string,
  write: (folder: DeviceFolder) => Promise<string>,
): Promise<string> {
  const before = timesEmptied;
  const folder = await open();
  const address = await write(folder);
  if (timesEmptied === before) return address;
  await folder.remove(name);
  throw new Error('The picture is no longer wanted.');
}

/** Keeps a picture without its ground as a file that the phone may throw away. */
export function writeCutout(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const name = `muscle-body-cutout-${Date.now()}-${createUuidV4()}.png`;
  return writeCopy(openCutouts, name, (folder) => folder.write(name, bytes));
}

const FILE = 'file:';
/** Phones call other files on the device "file:///…". */
export const isKept = (uri: string) => uri.startsWith(FILE) && !uri.startsWith(`${FILE}/`);

/** Keeps a picture under a name of its own. */
export async function keepBodyPicture(side: string, bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const name = `${side}-${createUuidV4()}.png`;
  await (await openKept()).write(name, bytes);
  return `${FILE}${name}`;
}

export async function deleteBodyPicture(uri: string | undefined) {
  if (uri && isKept(uri)) await (await openKept()).remove(uri.slice(FILE.length));
}

/** Where a picture can be shown from, or null when its file is gone. */
export const findBodyPicture = async (uri: string): Promise<string | null> =>
  isKept(uri) ? (await openKept()).find(uri.slice(FILE.length)) : uri;

/** The address of a file on this device with this picture. */
async function fetchBodyPicture(uri: string): Promise<string> {
  if (!/^https?:/i.test(uri)) {
    const found = await findBodyPicture(uri);
    if (!found) throw new Error('The picture is gone.');
    return found;
  }
  const name = `${uri.replaceAll(/[^\w-]+/g, '-').slice(-80)}.png`;
  return writeCopy(openFetched, name, (folder) => folder.download({ url: uri, name }));
}

export const readBodyBase64 = async (uri: string): Promise<string> => readBase64(await fetchBodyPicture(uri));

/** A picture's pixels, read in slices so that the app goes on. */
export const readBodyPixels = async (uri: string): Promise<Pixels> =>
  decodePng(await readBytes(await fetchBodyPicture(uri)), createPauses());
