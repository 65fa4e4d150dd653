import type { JpegSize } from './jpegSize';
import type { PickedImage } from './pickedImage';

/** The library that phones use blocks the page for seconds here. Browsers can scale pictures themselves. */
export async function saveAsJpeg(uri: string, size: JpegSize): Promise<PickedImage> {
  const { width, height, longestEdge = Infinity, quality } = size;
  const response = await fetch(uri);
  const picture = await createImageBitmap(await response.blob());
  const fit = Math.min(1, longestEdge / Math.max(picture.width, picture.height));
  const scale = (width ?? 0) / picture.width || (height ?? 0) / picture.height || fit;
  const canvas = new OffscreenCanvas(
    width ?? Math.round(picture.width * scale),
    height ?? Math.round(picture.height * scale),
  );
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser has no canvas left.');
  pen.fillStyle = 'white'; // a JPEG has nothing transparent
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const blob = await canvas.convertToBlob({ type: 'image/jpeg', quality });
  return {
    uri: URL.createObjectURL(blob),
    width: canvas.width,
    height: canvas.height,
    mimeType: 'image/jpeg',
  };
}
