export interface FolderOptions {
  /** For what can't be had again. Other folders are cleared when the device runs out of room. */
  isLasting?: boolean;
}

/** Files that the app has made or downloaded. */
export interface DeviceFolder {
  /** The address of a whole file, at once. */
  find: (name: string) => string | null;
  /**
   * Downloads a file completely or not at all, and returns its address. Calls for a file that is already being
   * downloaded share that download.
   */
  download: (file: WantedFile, options?: DownloadOptions) => Promise<string>;
  /** Replaces a file of the same name. Returns its address. */
  write: (name: string, content: string | Uint8Array<ArrayBuffer>) => Promise<string>;
  remove: (name: string) => Promise<void>;
  /** Removes the folder with all that is in it. */
  clear: () => Promise<void>;
}

export interface WantedFile {
  url: string;
  name: string;
  /** The exact size, where it is known. */
  bytes?: number;
  /** The digest in lower-case hexadecimal, where it is known. */
  md5?: string;
}

export interface DownloadOptions {
  timeoutMs?: number;
  /** The part that has arrived, from 0 to 1. Silent while the size is unknown. */
  onProgress?: (share: number) => void;
}

/** The downloaded file isn't the expected one. */
export class IncompleteDownload extends Error {
  override name = 'IncompleteDownload';
}

/** Names and folders may come from other people's records, so none may lead outside. */
export function assertPlainName(name: string) {
  if (!name || name === '.' || name === '..' || /[/\\]/.test(name)) {
    throw new Error('A file on the device needs a plain name, without folders.');
  }
}
