import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { recordedAsActivity, type RecordedActivity } from '@corvanta/shared/src/activity/pastActivities';
import { hasPendingMedia } from '@corvanta/shared/src/activity/Recording';
import { useEffect, useRef, useState } from 'react';
import { useRecordedActivities } from '#/features/activity/activity-post/useRecordedActivities';
import { findMediaAssets } from '#/features/activity/finished-recordings/mediaFiles';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const NONE: readonly FitnessActivity[] = [];

/**
 * Activities of this device whose photos the server doesn't have yet, with the photos as they lie here. One that was sent
 * stays until `onSent` has asked the server for it.
 */
export function useUnsentActivities(onSent: () => Promise<unknown>): readonly FitnessActivity[] {
  const recorded = useRecordedActivities();
  const [activities, setActivities] = useState(NONE);
  const shown = useRef(NONE);
  useEffect(() => {
    let isWanted = true;
    const update = async () => {
      const unsent = recorded.filter(
        ({ recording }) => recording.syncState !== 'rejected' && hasPendingMedia(recording),
      );
      const found = await Promise.all(unsent.map(withPhotos));
      const waiting = new Set(found.map(({ externalId }) => externalId));
      if (shown.current.some(({ externalId }) => !waiting.has(externalId))) await onSent();
      if (!isWanted) return;
      shown.current = found.length > 0 ? found : NONE;
      setActivities(shown.current);
    };
    update().catch(reportUnexpected); // the device can't read its files: the photos show once the server has them
    return () => {
      isWanted = false;
    };
  }, [onSent, recorded]);
  return activities;
}

async function withPhotos(one: RecordedActivity): Promise<FitnessActivity> {
  const { recording, request } = one;
  return {
    ...recordedAsActivity(one),
    showInFeed: request.showInFeed,
    mediaAssets: await findMediaAssets(recording.media ?? []),
  };
}
