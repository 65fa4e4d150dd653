import type { JpegSize } from './jpegSize';
import type { PickedImage } from './pickedImage';

let save = (uri: string, { width = 0, height = 0 }: JpegSize): Promise<PickedImage> =>
  Promise.resolve({ uri: `${uri}.jpg`, width, height, mimeType: 'image/jpeg' });

export const saveAsJpeg = (uri: string, size: JpegSize) => save(uri, size);

/** For tests: what the device does with a picture that it is to write. */
export function answerSaves(answer: typeof save) {
  save = answer;
}
