import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { JpegSize } from './jpegSize';
import type { PickedImage } from './pickedImage';

/** Writes a new picture and leaves the original file as it is. */
export async function saveAsJpeg(uri: string, size: JpegSize): Promise<PickedImage> {
  const { width, height, longestEdge, quality } = size;
  const context = ImageManipulator.manipulate(uri);
  if (width !== undefined || height !== undefined) {
    context.resize({ width: width ?? null, height: height ?? null });
  }
  let image = await context.renderAsync();
  if (longestEdge !== undefined && Math.max(image.width, image.height) > longestEdge) {
    context.resize(image.width >= image.height ? { width: longestEdge } : { height: longestEdge });
    image = await context.renderAsync();
  }
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  return { uri: saved.uri, width: saved.width, height: saved.height, mimeType: 'image/jpeg' };
}
