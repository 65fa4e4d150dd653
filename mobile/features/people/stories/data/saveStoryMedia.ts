import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import { storyDownloadName } from '@corvanta/shared/src/people/stories/storyMediaFiles';
import { notePassingFile, removeOnceRead } from '#/lib/media/passingFiles';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { mayAddPhotos, saveToPhotoLibrary } from '#/platform/images/photoLibrary';

const FOLDER = 'saved-stories';

/**
 * Puts a story's photo or video among the person's own: as `capture` draws it, else as it was uploaded. False when the app
 * may not.
 */
export async function saveStoryMedia(
  medium: MediaAsset,
  capture?: () => Promise<Uint8Array<ArrayBuffer>>,
): Promise<boolean> {
  const { fileUrl, mediaAssetId = '' } = medium;
  if (!fileUrl) throw new Error('Story media is unavailable');
  if (!(await mayAddPhotos())) return false;
  const name = storyDownloadName(capture ? { mediaAssetId, fileFormat: 'image/png' } : medium);
  const folder = await openDeviceFolder(FOLDER);
  const kept = `${Date.now()}-${name}`;
  await notePassingFile(FOLDER, kept);
  try {
    const uri = capture
      ? await folder.write(kept, await capture())
      : await folder.download({ url: fileUrl, name: kept });
    const type = capture
      ? 'image/png'
      : (medium.fileFormat ?? (isStoryVideo(medium) ? 'video/mp4' : 'image/jpeg'));
    return await saveToPhotoLibrary({ uri, name, type });
  } finally {
    removeOnceRead(FOLDER, kept);
  }
}
