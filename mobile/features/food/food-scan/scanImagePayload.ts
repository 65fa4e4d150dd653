import type { ScanPhoto } from '@corvanta/shared/src/food/nutrition/FoodScan';
import { readBase64 } from '#/platform/files/readFile';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';

/** Foods are still recognised at this size, and the photo is sent in a second. */
export const SCAN_IMAGE_EDGE = 1024;
const QUALITY = 0.8;

/** How files of a type begin in base64. The copies that are kept of photos don't tell theirs. */
const TYPES: Readonly<Record<string, string>> = {
  iVBORw0KGgo: 'image/png',
  UklGR: 'image/webp',
  '/9j/': 'image/jpeg',
};

/** A photo as the scan takes it. One that can't be made smaller is sent as it is. */
export async function scanImagePayload(photo: { uri: string; mimeType?: string }): Promise<ScanPhoto> {
  try {
    const { uri } = await saveAsJpeg(photo.uri, { longestEdge: SCAN_IMAGE_EDGE, quality: QUALITY });
    const imageBase64 = await readBase64(uri);
    if (imageBase64) return { imageBase64, imageMimeType: 'image/jpeg' };
  } catch {
    // The server may know a format that this device can't draw.
  }
  const imageBase64 = await readBase64(photo.uri);
  const begins = Object.keys(TYPES).find((start) => imageBase64.startsWith(start));
  return { imageBase64, imageMimeType: TYPES[begins ?? ''] ?? photo.mimeType ?? 'image/jpeg' };
}
