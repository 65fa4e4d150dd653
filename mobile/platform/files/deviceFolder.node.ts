import { createHash } from 'node:crypto';
import { assertPlainName, type DeviceFolder, type FolderOptions, IncompleteDownload } from './folder';

type Content = string | Uint8Array<ArrayBuffer>;

/** Like the device's storage, it outlives the app's modules. */
const place = globalThis as typeof globalThis & { corvantaTestFolders?: Map<string, Map<string, string>> };
const folders = (place.corvantaTestFolders ??= new Map());

/** For tests: what the web answers, by address. Anything else can't be reached. */
export const webFiles = new Map<string, Content>();

/** For tests: a new phone. */
export function wipeDeviceFolders() {
  folders.clear();
  webFiles.clear();
}

/** Removes the files of all folders, but for those whose names are to be kept. */
export async function clearDeviceFolders(isKept: (fileName: string) => boolean): Promise<void> {
  for (const files of folders.values()) {
    for (const fileName of files.keys()) if (!isKept(fileName)) files.delete(fileName);
  }
}

export async function openDeviceFolder(name: string, _options?: FolderOptions): Promise<DeviceFolder> {
  assertPlainName(name);
  const getFiles = () => {
    const files = folders.get(name) ?? new Map<string, string>();
    folders.set(name, files);
    return files;
  };
  const write = async (fileName: string, content: Content) => {
    assertPlainName(fileName);
    const address = `data:;name=${encodeURIComponent(fileName)};base64,${Buffer.from(content).toString('base64')}`;
    getFiles().set(fileName, address);
    return address;
  };
  return {
    find: (fileName) => getFiles().get(fileName) ?? null,
    download: async ({ url, name: fileName, bytes, md5 }, { onProgress } = {}) => {
      const content = webFiles.get(url);
      if (content === undefined) throw new Error('The web does not answer.');
      const arrived = Buffer.from(content);
      onProgress?.(1);
      if (bytes !== undefined && arrived.length !== bytes) throw new IncompleteDownload('The size differs.');
      if (md5 !== undefined && createHash('md5').update(arrived).digest('hex') !== md5) {
        throw new IncompleteDownload('The digest differs.');
      }
      return write(fileName, content);
    },
    write,
    remove: async (fileName) => void getFiles().delete(fileName),
    clear: async () => void folders.delete(name),
  };
}
