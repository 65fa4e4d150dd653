import type { LocalFile } from '../files/localFile';

/** A library for tests: whether the person lets the app save, and what it saved. */
export const photoLibrary = { isAllowed: true, saved: [] as LocalFile[] };

export const savedPlace: 'photos' | 'downloads' = 'photos';

export const mayAddPhotos = async (): Promise<boolean> => photoLibrary.isAllowed;

export async function saveToPhotoLibrary(file: LocalFile): Promise<boolean> {
  if (photoLibrary.isAllowed) photoLibrary.saved.push(file);
  return photoLibrary.isAllowed;
}
