import { saveAsJpeg } from '#/platform/images/saveAsJpeg';

interface UploadImage {
  uri: string;
  width?: number | undefined;
  height?: number | undefined;
  mimeType?: string | null | undefined;
  fileName?: string | null | undefined;
}

const LONGEST_EDGE = 2048;
const QUALITY = 0.85;
const HEIC_TYPE = /^image\/hei[cf]/i;
const HEIC_NAME = /\.hei[cf]([?#].*)?$/i;

/** Turns large pictures, and formats that only some phones can show, into a smaller JPEG. */
export async function downscaleImageForUpload<Image extends UploadImage>(
  image: Image,
): Promise<Image | UploadImage> {
  const { uri, width = 0, height = 0, mimeType, fileName } = image;
  const isLarge = Math.max(width, height) > LONGEST_EDGE;
  if (!isLarge && !HEIC_TYPE.test(mimeType ?? '') && !HEIC_NAME.test(fileName ?? uri)) return image;
  const longEdge = height >= width ? { height: LONGEST_EDGE } : { width: LONGEST_EDGE };
  try {
    return await saveAsJpeg(uri, { ...(isLarge && longEdge), quality: QUALITY });
  } catch {
    return image; // the server may still take it
  }
}
