import type { RecordedMedia } from '@corvanta/shared/src/activity/Recording';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { useEffect, useState } from 'react';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { findMediaAssets } from './mediaFiles';

const NONE: readonly MediaAsset[] = [];

/** The photos and videos of a recording that wait on this device. */
export function useDeviceMedia(media: readonly RecordedMedia[] | null): readonly MediaAsset[] {
  const [found, setFound] = useState({ of: media, assets: NONE });
  useEffect(() => {
    if (!media?.length) return undefined;
    let isWanted = true;
    findMediaAssets(media)
      .then((assets) => isWanted && setFound({ of: media, assets }))
      .catch(reportUnexpected);
    return () => {
      isWanted = false;
    };
  }, [media]);
  return media?.length && found.of === media ? found.assets : NONE;
}
