import { StaticMapImageManager } from '@maplibre/maplibre-react-native';
import type { MapPictureWish } from './mapModel';
import { toMapStyle } from './mapStyle';

const MOST_MS = 20_000;

/** Resolves to a still picture of the ground, as an address that holds all of it. */
export function takeMapPicture({ colors, ...frame }: MapPictureWish): Promise<string> {
  return new Promise((resolve, reject) => {
    // A picture that fails is only written to the phone's log.
    setTimeout(() => reject(new Error('The map took too long.')), MOST_MS);
    StaticMapImageManager.createImage({
      ...frame,
      mapStyle: toMapStyle(colors),
      output: 'base64',
      logo: false,
    }).then(resolve, reject);
  });
}
