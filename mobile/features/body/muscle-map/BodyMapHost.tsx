import { useEffect } from 'react';
import { fetchBodyPictures } from '#/components/body-map/defaultBodyViews';
import { personalBodies } from '#/components/body-map/personalBodies';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { useAuth } from '#/lib/session/useAuth';
import { findBodyViewsOf } from './otherBodyViews';
import { followOwnBody, ownBodyViews } from './ownBodyViews';
import { PictureUpkeep } from './PictureUpkeep';
import {
  retryPendingMuscleDiagramSync,
  syncMuscleDiagramPersonalizationFromServer,
} from './personalizationSync';

/** Puts people's own bodies on all muscle maps, and keeps them the same on all of a person's devices. */
export function BodyMapHost() {
  useFetchAhead(fetchBodyPictures, !useAwaitsFirstSync());
  useEffect(() => {
    const empty = personalBodies.fill({ own: ownBodyViews, findOf: findBodyViewsOf, Upkeep: PictureUpkeep });
    const stopFollowing = followOwnBody();
    const stopRetrying = subscribeReconnect(retryPendingMuscleDiagramSync);
    return () => {
      stopRetrying();
      stopFollowing();
      empty();
    };
  }, []);
  // The host is there before anybody has signed in.
  const userId = useAuth().authData?.userInfo.userId;
  useEffect(() => {
    if (userId) void syncMuscleDiagramPersonalizationFromServer();
  }, [userId]);
  return null;
}
