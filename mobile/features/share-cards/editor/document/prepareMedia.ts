import type { SlotMedia } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedMedia } from '#/platform/images/pickedImage';

export type PreparedMedia = Omit<SlotMedia, 'slotId'>;

/** Makes large photos small enough for a card. Those that this device can't read are left out. */
export async function prepareMedia(picked: readonly PickedMedia[]): Promise<PreparedMedia[]> {
  const prepared: PreparedMedia[] = [];
  // One after the other: a phone with little memory can't open several large photos at once.
  for (const one of picked) {
    const { uri, isVideo, durationSeconds } = one;
    const photo = isVideo ? null : await downscaleImageForUpload(one);
    if (!photo) prepared.push({ uri, isVideo, durationSeconds });
    else if (photo.width) prepared.push({ uri: photo.uri, isVideo });
  }
  return prepared;
}
