import { Asset } from 'expo-asset';
import { fetchPicturesAhead } from './fetchPicturesAhead';

/** Browsers fetch the app's own pictures only when they are drawn, which is too late without a network. */
export const fetchShippedPictures = (pictures: readonly number[]): Promise<unknown> =>
  fetchPicturesAhead(pictures.map((picture) => Asset.fromModule(picture).uri));
