import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { LocalFile } from '../files/localFile';

/** Puts a picture or film among the person's own. False when the app may not. */
export async function saveToPhotoLibrary({ uri }: LocalFile): Promise<boolean> {
  const { granted } = await requestPermissionsAsync(true);
  if (granted) await Asset.create(uri);
  return granted;
}
