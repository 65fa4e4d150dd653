import type { ImportSource } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { parseSingleImportUrl } from '@corvanta/shared/src/training/program-import/importSources';
import { detectVideoImportUrl } from '@corvanta/shared/src/training/workout-import/detectVideoImportUrl';
import { readAttachment } from '#/components/composer/readAttachment';
import type { ImportInput } from './ImportInput';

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
    const files = await Promise.all(attachments.map(readAttachment));
    return { video: null, source: { ...(written && { text: written }), files } };
  }
  const video = detectVideoImportUrl(written);
  if (video && written.split('\n').length <= MOST_LINES_OF_LINK) return { video: video.url, source: {} };
  onReading();
  const url = parseSingleImportUrl(written);
  return { video: null, source: url ? { url } : { text: written } };
}
