import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { JpegSize } from './jpegSize';
import type { PickedImage } from './pickedImage';

/** Writes a new picture and leaves the original file as it is. */
export async function saveAsJpeg(uri: string, size: JpegSize): Promise<PickedImage> {
  const { width, height, longestEdge, quality } = size;
  const [maxWidth, maxHeight] = [width ?? longestEdge, height ?? longestEdge];
  // A photo in its full size takes up to 200 MB of memory. It is read smaller, unless its shape is to change.
  const isBent = width !== undefined && height !== undefined;
  const context = ImageManipulator.manipulate(
    uri,
    isBent ? {} : { ...(maxWidth && { maxWidth }), ...(maxHeight && { maxHeight }) },
  );
  if (width !== undefined || height !== undefined) {
    context.resize({ width: width ?? null, height: height ?? null });
  }
  const image = await context.renderAsync();
  try {
    const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    return { uri: saved.uri, width: saved.width, height: saved.height, mimeType: 'image/jpeg' };
  } finally {
    image.release();
    context.release();
  }
}
