import { ToastHost } from '#/components/toast/ToastHost';
import { useOfflineSync } from '#/db/sync/useOfflineSync';
import { ActiveWorkoutHost } from '#/features/training/active-workout/ActiveWorkoutHost';
import { LaterHosts } from './afterFirstScreen';
import { RecordsHost } from './RecordsHost';

/** Hosts that the first signed-in screen needs. All others are in `appHosts`. */
export function FirstHosts() {
  useOfflineSync();
  return (
    <>
      <ActiveWorkoutHost />
      <LaterHosts />
      <RecordsHost />
      <ToastHost />
    </>
  );
}
