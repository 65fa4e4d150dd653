import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Browsers read a file some time after they were told to keep it, perhaps for another tab. */
const READ_MS = 60_000;
const KEY = 'corvanta-passing-file:';

const keyOf = (folder: string, name: string) => `${KEY}${folder}/${name}`;

/** Notes a file that is needed for a moment only, such as a card until it was shared. The next start removes what is left. */
export const notePassingFile = (folder: string, name: string): Promise<void> =>
  keyValueStore.set(keyOf(folder, name), '');

export async function removePassingFile(folder: string, name: string): Promise<void> {
  await (await openDeviceFolder(folder)).remove(name);
  await keyValueStore.remove(keyOf(folder, name));
}

/** Nobody needs the file any more, once the browser has read it. */
export function removeOnceRead(folder: string, name: string): void {
  setTimeout(() => void removePassingFile(folder, name).catch(reportUnexpected), READ_MS); // the next start tries again
}

/** Removes what earlier runs of the app have left, when browsers have surely read it. */
export function removeLeftFiles(): void {
  const remove = async (left: readonly string[]) => {
    for (const key of left) {
      const [folder = '', name = ''] = key.slice(KEY.length).split('/');
      await removePassingFile(folder, name);
    }
  };
  void keyValueStore
    .keys()
    .then((keys) => keys.filter((key) => key.startsWith(KEY)))
    .then((left) => left.length > 0 && setTimeout(() => void remove(left).catch(reportUnexpected), READ_MS))
    .catch(reportUnexpected);
}
