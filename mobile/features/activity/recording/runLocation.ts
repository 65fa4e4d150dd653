import type { GpsProfile } from '@corvanta/shared/src/activity/recording/gpsProfiles';
import { getT } from '#/lib/localization/chosenLanguage';
import {
  canUpdateLocationInBackground,
  startLocationUpdates,
  stopLocationUpdates,
} from '#/platform/location/locationTask';
import { createTurns } from '#/lib/turns/createTurns';
import { RUN_LOCATION_TASK } from './runLocationTask';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const inTurn = createTurns();

/** Whether this device can follow the person while another app is open. */
export const isRunLocationUpdatesAvailableAsync = (): Promise<boolean> =>
  canUpdateLocationInBackground().catch(() => false);

/** Returns whether they have started. Whoever starts them must stop them: they use up the battery. */
export async function startRunLocationUpdates(gps: GpsProfile): Promise<boolean> {
  const t = getT();
  const notice = { title: t('Recording your activity'), body: t('Your way is followed until you finish.') };
  try {
    await inTurn(() => startLocationUpdates(RUN_LOCATION_TASK, gps, notice));
    return true;
  } catch {
    return false;
  }
}

export const stopRunLocationUpdates = (): Promise<void> =>
  inTurn(() => stopLocationUpdates(RUN_LOCATION_TASK)).catch(reportUnexpected);
