import { inferContentTypeFromUri } from '@corvanta/shared/src/media/inferContentType';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { readBase64 } from '#/platform/files/readFile';
import type { Attachment } from './Attachment';

/** An attachment as the server takes it. A photo is written anew, so that its type is what it says. */
export async function readAttachment({ uri, name, type, isDocument, width, height }: Attachment) {
  const contentType = type || inferContentTypeFromUri(uri, name);
  if (isDocument) return { base64: await readBase64(uri), contentType };
  const photo = await downscaleImageForUpload({ uri, width, height, mimeType: contentType });
  return { base64: await readBase64(photo.uri), contentType: photo.mimeType ?? contentType };
}
