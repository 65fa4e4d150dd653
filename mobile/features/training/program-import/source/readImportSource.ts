import type { ImportSource } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { parseSingleImportUrl } from '@corvanta/shared/src/program-import/importSources';
import { detectVideoImportUrl } from '@corvanta/shared/src/workout-import/detectVideoImportUrl';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { readBase64 } from '#/platform/files/readFile';
import type { ImportAttachment, ImportInput } from './ImportInput';

/** A text with more lines than this is a plan, though it may link a video. */
const MOST_LINES_OF_LINK = 4;

/** What the server is asked to read: a video by its address, or everything else. */
export async function readImportSource(
  { text, attachments }: ImportInput,
  onReading: () => void,
): Promise<{ video: string | null; source: ImportSource }> {
  const written = text.trim();
  if (attachments.length > 0) {
    onReading();
    return { video: null, source: { files: await Promise.all(attachments.map(readAttachment)) } };
  }
  const video = detectVideoImportUrl(written);
  if (video && written.split('\n').length <= MOST_LINES_OF_LINK) return { video: video.url, source: {} };
  onReading();
  const url = parseSingleImportUrl(written);
  return { video: null, source: url ? { url } : { text: written } };
}

async function readAttachment({ uri, type, isDocument, width, height }: ImportAttachment) {
  if (isDocument) return { base64: await readBase64(uri), contentType: type };
  const photo = await downscaleImageForUpload({ uri, width, height, mimeType: type });
  return { base64: await readBase64(photo.uri), contentType: photo.mimeType ?? type };
}
