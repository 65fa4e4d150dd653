import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { LocalFile } from '../files/localFile';

/** Where people find what was saved. */
export const savedPlace: 'photos' | 'downloads' = 'photos';

/** Asks the person, who may have answered before. */
export const mayAddPhotos = async (): Promise<boolean> => (await requestPermissionsAsync(true)).granted;

/** Puts a picture or film among the person's own. False when the app may not. */
export async function saveToPhotoLibrary({ uri }: LocalFile): Promise<boolean> {
  const isAllowed = await mayAddPhotos();
  if (isAllowed) await Asset.create(uri);
  return isAllowed;
}
