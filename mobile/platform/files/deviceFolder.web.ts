import {
  assertPlainName,
  type DeviceFolder,
  type DownloadOptions,
  type FolderOptions,
  IncompleteDownload,
  type WantedFile,
} from './folder';

const folders = new Map<string, Promise<DeviceFolder>>();

/**
 * All callers get the same folder, since only this page knows the addresses of its files. Browsers clear all of a site's
 * data or none, so no folder lasts longer than another.
 */
export function openDeviceFolder(name: string, _options?: FolderOptions): Promise<DeviceFolder> {
  const folder = folders.get(name) ?? openFolder(name);
  folders.set(name, folder);
  folder.catch(() => folders.delete(name));
  return folder;
}

/** Removes the files of all folders, but for those whose names are to be kept. */
export async function clearDeviceFolders(isKept: (fileName: string) => boolean): Promise<void> {
  const parent = await (await navigator.storage.getDirectory()).getDirectoryHandle('files', { create: true });
  for await (const folder of parent.values()) {
    if (folder.kind !== 'directory') continue;
    for await (const fileName of folder.keys()) if (!isKept(fileName)) await folder.removeEntry(fileName);
  }
}

async function openFolder(name: string): Promise<DeviceFolder> {
  assertPlainName(name);
  const parent = await (await navigator.storage.getDirectory()).getDirectoryHandle('files', { create: true });
  const getFolder = () => parent.getDirectoryHandle(name, { create: true });
  const addresses = new Map<string, string>();
  const downloads = new Map<string, Promise<string>>();

  function forget(fileName: string) {
    URL.revokeObjectURL(addresses.get(fileName) ?? '');
    addresses.delete(fileName);
  }

  async function take(handle: FileSystemFileHandle): Promise<string> {
    forget(handle.name);
    const address = URL.createObjectURL(await handle.getFile());
    addresses.set(handle.name, address);
    return address;
  }

  /** The browser replaces the file only when the stream is closed, so it is either complete or unchanged. */
  async function fillWhole(fileName: string, fill: (part: FileSystemWritableFileStream) => Promise<void>) {
    assertPlainName(fileName);
    const folder = await getFolder();
    const handle = await folder.getFileHandle(fileName, { create: true });
    const part = await handle.createWritable();
    try {
      await fill(part);
      await part.close();
    } catch (failure) {
      await part.abort().catch(() => {});
      if (!addresses.has(fileName)) await folder.removeEntry(fileName);
      throw failure;
    }
    return take(handle);
  }

  for await (const handle of (await getFolder()).values()) {
    // An empty file was left by a download that the page was closed during.
    if (handle.kind === 'file' && (await handle.getFile()).size > 0) await take(handle);
  }

  return {
    find: (fileName) => addresses.get(fileName) ?? null,
    download: (wanted, options = {}) => {
      const running = downloads.get(wanted.name);
      if (running) return running;
      const download = fillWhole(wanted.name, (part) => receive(wanted, part, options)).finally(() =>
        downloads.delete(wanted.name),
      );
      downloads.set(wanted.name, download);
      return download;
    },
    write: (fileName, content) => fillWhole(fileName, (part) => part.write(content)),
    remove: async (fileName) => {
      if (!addresses.has(fileName)) return;
      forget(fileName);
      await (await getFolder()).removeEntry(fileName);
    },
    clear: async () => {
      [...addresses.keys()].forEach(forget);
      const folder = await getFolder();
      const names: string[] = [];
      for await (const fileName of folder.keys()) names.push(fileName);
      // A file that is still being written can't go, and must not keep the others.
      for (const fileName of names) if (!downloads.has(fileName)) await folder.removeEntry(fileName);
    },
  };
}

async function receive(
  { url, bytes, md5 }: WantedFile,
  part: FileSystemWritableFileStream,
  { timeoutMs, onProgress }: DownloadOptions,
): Promise<void> {
  const answer = await fetch(url, timeoutMs === undefined ? {} : { signal: AbortSignal.timeout(timeoutMs) });
  if (!answer.ok || !answer.body) throw new Error(`The file was answered with ${answer.status}.`);
  const whole = bytes ?? Number(answer.headers.get('content-length'));
  const hashes = md5 === undefined ? null : await import('@noble/hashes/legacy.js');
  const digest = hashes?.md5.create();
  let arrived = 0;
  const counted = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform: (chunk, next) => {
      arrived += chunk.length;
      digest?.update(chunk);
      if (whole > 0) onProgress?.(Math.min(1, arrived / whole));
      next.enqueue(chunk);
    },
  });
  await answer.body.pipeThrough(counted).pipeTo(part, { preventClose: true, preventAbort: true });
  if (bytes !== undefined && arrived !== bytes) throw new IncompleteDownload('The size differs.');
  if (digest && toHex(digest.digest()) !== md5) throw new IncompleteDownload('The digest differs.');
}

const toHex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
