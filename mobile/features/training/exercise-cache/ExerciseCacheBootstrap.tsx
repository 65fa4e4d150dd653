/*
 * Renders nothing and starts the filling of the exercise catalogue at moments when it may succeed:
 * when idle after mounting, on sign-in, on reconnecting, on return to the app, and when the server
 * announces its version. These may coincide, since the service lets unforced calls share a run.
 * After a run that ended well, pictures are fetched in idle time.
 */
import { inDarkAppearance } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { useEffect, useRef } from 'react';
import { listExercisePictures } from '#/db/exercises/listExercisePictures';
import { isOnline, subscribeReconnect } from '#/lib/connectivity/connectivity';
import { onExerciseCacheMetadata } from '#/lib/health-check/healthCheck';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { fetchPicturesAhead } from '#/platform/images/fetchPicturesAhead';
import {
  bootstrapExerciseCacheIfNeeded,
  isExerciseCacheSeeded,
  reconcileExerciseCacheMetadata,
  subscribeBootstrapStatus,
} from './exerciseCacheService';
import { seedIfMissing } from './seedIfMissing';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_PICTURES = 150; // a few kilobytes each

/** Makes sure that the device gets its exercises. Failures are silent and tried again later. */
export function ExerciseCacheBootstrap() {
  const userId = useAuth().authData?.userInfo.userId;
  // Whom the effect below saw last. Signing out clears it, so the same person signing in again
  // counts as new.
  const handledUserId = useRef<string>(undefined);

  useEffect(() => {
    const stops = [
      onExerciseCacheMetadata(async (metadata) => {
        await reconcileExerciseCacheMetadata(metadata).catch(reportUnexpected);
      }),
      subscribeReconnect(() => void seedIfMissing()),
      onAppPhaseChange((phase) => void (phase === 'active' && seedIfMissing())),
      subscribeBootstrapStatus((phase) => {
        // Skipped and failed runs complete too, so the status decides.
        if (phase.kind === 'complete' && phase.result.status === 'ok') scheduleIdleTask(keepPictures);
      }),
    ];
    const task = scheduleIdleTask(() => void seedIfPossible());
    return () => {
      task.cancel();
      for (const stop of stops) stop();
    };
  }, []);

  useEffect(() => {
    if (userId && userId !== handledUserId.current) void seedIfPossible();
    handledUserId.current = userId;
  }, [userId]);

  return null;
}

const seedIfPossible = () =>
  quietly(async () => {
    // Offline and without a catalogue nothing is tried, since a failed attempt would be noted and
    // start the retry window.
    if (isOnline() || (await isExerciseCacheSeeded())) await bootstrapExerciseCacheIfNeeded();
  });

/**
 * Downloads the pictures of common exercises for both appearances, so that lists show them without the network and at
 * once when the app turns dark.
 */
const keepPictures = () =>
  void quietly(async () => {
    // Each picture is fetched in two appearances, so 150 make up to 300 downloads.
    const pictures = await listExercisePictures(MOST_PICTURES);
    await fetchPicturesAhead([...pictures, ...pictures.map(inDarkAppearance)]);
  });

const quietly = (work: () => Promise<void>) => work().catch(reportUnexpected);
