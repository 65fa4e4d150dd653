import { inferContentTypeFromUri } from '@corvanta/shared/src/media/inferContentType';
import type { RecordedMedia } from '@corvanta/shared/src/activity/Recording';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createMediaAssetFixedMobile, requireSendable } from '#/lib/media/createMediaAssetFixedMobile';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { downscaleVideoForUpload } from '#/lib/media/downscaleVideoForUpload';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { LocalFile } from '#/platform/files/localFile';
import { readBytes } from '#/platform/files/readFile';
import type { PickedImage, PickedMedia } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Often the only copy, so the device must not clear it away before the server has it. */
const openFolder = () => openDeviceFolder('recording-media', { isLasting: true });

const photosUnderWay = createExternalStore({ initialValue: 0 });
/** Whether a picked photo is still being copied. Whoever saves now would lose it. */
export const useIsKeepingPhotos = () => useExternalStore(photosUnderWay) > 0;

async function keep<Kept>(copy: () => Promise<Kept>): Promise<Kept> {
  photosUnderWay.update((count) => count + 1);
  try {
    return await copy();
  } finally {
    photosUnderWay.update((count) => count - 1);
  }
}

/** Copies a picked photo, which may be gone after a restart, to where it can wait for a connection. */
export const keepPhoto = (image: PickedImage): Promise<RecordedMedia> =>
  keep(async () => {
    const { uri } = await downscaleImageForUpload(image);
    return keepMadeFile({ uri, name: `${createUuidV4()}.jpg` }, 'IMAGE');
  });

/** The same for a photo or video. One that could never be sent is refused at once. */
export function keepPicked(medium: PickedMedia): Promise<RecordedMedia> {
  if (!medium.isVideo) return keepPhoto(medium);
  return keep(async () => {
    const { uri, fileName, mimeType } = await downscaleVideoForUpload(medium);
    await requireSendable(uri);
    const isQuickTime = mimeType === 'video/quicktime' || /\.mov$/i.test(fileName ?? '');
    return keepMadeFile({ uri, name: `${createUuidV4()}.${isQuickTime ? 'mov' : 'mp4'}` }, 'VIDEO');
  });
}

/** The same for a picture or film that the app has made. */
export async function keepMadeFile(
  { uri, name }: Pick<LocalFile, 'uri' | 'name'>,
  mediaType: 'IMAGE' | 'VIDEO',
): Promise<RecordedMedia> {
  await (await openFolder()).write(name, await readBytes(uri));
  return { mediaType, fileName: name };
}

/** Where a medium can be shown from, or null when its file is gone. */
export async function findMediaAddress({ uri, fileName }: RecordedMedia): Promise<string | null> {
  if (uri || !fileName) return uri ?? null;
  return (await openFolder()).find(fileName);
}

/** The photos and videos of a recording as posts have them, wherever each of them lies. */
export const findMediaAssets = (media: readonly RecordedMedia[]): Promise<MediaAsset[]> =>
  Promise.all(
    media.map(async ({ mediaType = 'IMAGE', mediaAssetId, thumbHash, ...file }) => ({
      mediaType,
      fileUrl: await findMediaAddress(file),
      ...(mediaAssetId && { mediaAssetId }),
      ...(thumbHash && { thumbHash }),
    })),
  );

export const toRecordedMedia = ({
  mediaAssetId,
  mediaType,
  fileUrl,
  thumbHash,
}: MediaAsset): RecordedMedia => ({
  mediaType: mediaType === 'VIDEO' ? 'VIDEO' : 'IMAGE',
  ...(mediaAssetId && { mediaAssetId }),
  ...(fileUrl && { uri: fileUrl }),
  ...(thumbHash && { thumbHash }),
});

/** Sends a medium's file, and leaves it where it is. Null when there is no file any more. */
export async function sendMediaFile(medium: RecordedMedia): Promise<RecordedMedia | null> {
  const { fileName = '', mediaType = 'IMAGE' } = medium;
  const address = await findMediaAddress(medium);
  if (!address) return null;
  const { data } = await createMediaAssetFixedMobile({
    file: { uri: address, name: fileName, type: inferContentTypeFromUri(address, fileName) },
    mediaType,
    uploadDirectory: 'activities',
  });
  const { mediaAssetId, fileUrl, thumbHash } = data.data ?? {};
  if (!mediaAssetId) throw new Error('The server kept no file.');
  return {
    mediaType,
    fileName,
    mediaAssetId,
    ...(fileUrl && { uri: fileUrl }),
    ...(thumbHash && { thumbHash }),
  };
}

export async function removeMediaFile({ fileName }: RecordedMedia): Promise<void> {
  if (!fileName) return;
  await (await openFolder()).remove(fileName).catch(reportUnexpected); // it costs only room
}
