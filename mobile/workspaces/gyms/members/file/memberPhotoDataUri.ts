import { readBase64 } from '#/platform/files/readFile';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';

/** From the best that a gym keeps to the smallest in which a face is still known. */
const PHOTO_ENCODINGS = [
  { longestEdge: 1280, quality: 0.85 },
  { longestEdge: 1024, quality: 0.8 },
  { longestEdge: 800, quality: 0.7 },
  { longestEdge: 640, quality: 0.6 },
] as const;

/** In characters of the request. */
const MOST_CHARACTERS = 600_000;

/** A picture as text that the server keeps, or null when it stays too large. */
export async function memberPhotoDataUri(uri: string): Promise<string | null> {
  for (const encoding of PHOTO_ENCODINGS) {
    // Each begins with the picture itself: one that is shrunk twice is blurred twice.
    const saved = await saveAsJpeg(uri, encoding);
    const dataUri = `data:image/jpeg;base64,${await readBase64(saved.uri)}`;
    if (dataUri.length <= MOST_CHARACTERS) return dataUri;
  }
  return null;
}
