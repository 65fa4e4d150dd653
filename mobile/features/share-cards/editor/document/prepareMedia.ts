import type { SlotMedia } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedMedia } from '#/platform/images/pickedImage';

export type PreparedMedia = Omit<SlotMedia, 'slotId'>;

/** Makes large photos small enough for a card. Those that this device can't read are left out. */
export async function prepareMedia(picked: readonly PickedMedia[]): Promise<PreparedMedia[]> {
  const prepared = await Promise.all(
    picked.map(async (one): Promise<PreparedMedia | null> => {
      const { uri, isVideo, durationSeconds } = one;
      if (isVideo) return { uri, isVideo, durationSeconds };
      const photo = await downscaleImageForUpload(one);
      return photo.width ? { uri: photo.uri, isVideo } : null;
    }),
  );
  return prepared.filter((one) => one !== null);
}
