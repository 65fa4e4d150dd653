import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** What was deleted since the app's start. Lists that the server has kept for a while may still name it. */
export const removedMedia = createExternalStore<ReadonlySet<string>>({ initialValue: new Set() });

export const noteRemovedMedia = ({ mediaAssetId }: MediaAsset) => {
  if (mediaAssetId) removedMedia.update((ids) => new Set(ids).add(mediaAssetId));
};
