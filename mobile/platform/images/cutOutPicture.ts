import type { PickedImage } from './pickedImage';

/** No library that the app has reads a picture's pixels on a phone, so photos stay whole there. */
export const cutOutPicture = (_uri: string): Promise<PickedImage | null> => Promise.resolve(null);
