import type { LocalFile } from '../files/localFile';
import { offerDownload } from '../files/offerDownload';

/** Browsers know no library: the file goes where downloads go. */
export const savedPlace: 'photos' | 'downloads' = 'downloads';

export const mayAddPhotos = (): Promise<boolean> => Promise.resolve(true);

export async function saveToPhotoLibrary(file: LocalFile): Promise<boolean> {
  offerDownload(file);
  return true;
}
