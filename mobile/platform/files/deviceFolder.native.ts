import { Directory, File, Paths } from 'expo-file-system';
import {
  assertPlainName,
  type DeviceFolder,
  type DownloadOptions,
  type FolderOptions,
  IncompleteDownload,
  type WantedFile,
} from './folder';

const downloads = new Map<string, Promise<string>>();

/** The folder of a name. It is made when there is none. */
export async function openDeviceFolder(
  name: string,
  { isLasting = false }: FolderOptions = {},
): Promise<DeviceFolder> {
  assertPlainName(name);
  const folder = new Directory(isLasting ? Paths.document : Paths.cache, name);
  const fileOf = (fileName: string) => {
    assertPlainName(fileName);
    return new File(folder, fileName);
  };
  folder.create({ intermediates: true, idempotent: true });
  return {
    find: (fileName) => {
      const file = fileOf(fileName);
      return file.exists ? file.uri : null;
    },
    download: (wanted, options = {}) => {
      const { uri } = fileOf(wanted.name);
      const running = downloads.get(uri);
      if (running) return running;
      const download = fillWhole(uri, (part) => receive(wanted, part, options)).finally(() =>
        downloads.delete(uri),
      );
      downloads.set(uri, download);
      return download;
    },
    write: async (fileName, content) => fillWhole(fileOf(fileName).uri, (part) => part.write(content)),
    remove: async (fileName) => {
      const file = fileOf(fileName);
      if (file.exists) file.delete();
    },
    clear: async () => {
      if (folder.exists) folder.delete();
    },
  };
}

/** Where the phone keeps the database. */
const DATABASES = 'SQLite';

/** Removes the files of all folders, but for those whose names are to be kept. */
export async function clearDeviceFolders(isKept: (fileName: string) => boolean): Promise<void> {
  for (const place of [Paths.document, Paths.cache]) {
    for (const folder of place.list()) {
      if (!(folder instanceof Directory) || folder.name === DATABASES) continue;
      for (const file of folder.list()) if (!isKept(file.name)) file.delete();
    }
  }
  // Films that were made small lie beside the folders.
  for (const film of Paths.cache.list()) {
    if (film instanceof File && !isKept(film.name)) film.delete();
  }
}

/** The file gets its name only when it is complete, so that a download that broke off is never found. */
async function fillWhole(uri: string, fill: (part: File) => Promise<unknown>): Promise<string> {
  const partUri = `${uri}.part`;
  try {
    const part = new File(partUri);
    part.create({ intermediates: true, overwrite: true });
    await fill(part);
    await part.move(new File(uri), { overwrite: true });
    return uri;
  } finally {
    const rest = new File(partUri);
    if (rest.exists) rest.delete();
  }
}

async function receive(
  { url, bytes, md5 }: WantedFile,
  part: File,
  { timeoutMs, onProgress }: DownloadOptions,
): Promise<void> {
  const abort = new AbortController();
  const timer = timeoutMs === undefined ? undefined : setTimeout(() => abort.abort(), timeoutMs);
  try {
    await File.downloadFileAsync(url, part, {
      idempotent: true,
      signal: abort.signal,
      onProgress: ({ bytesWritten, totalBytes }) => {
        const whole = bytes ?? totalBytes;
        if (whole > 0) onProgress?.(Math.min(1, bytesWritten / whole));
      },
    });
  } finally {
    clearTimeout(timer);
  }
  if (bytes !== undefined && part.size !== bytes) throw new IncompleteDownload('The size differs.');
  if (md5 !== undefined && (await part.digest('MD5')) !== md5) {
    throw new IncompleteDownload('The digest differs.');
  }
}
