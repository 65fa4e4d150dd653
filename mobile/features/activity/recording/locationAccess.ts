import { createExternalStore } from '#/lib/stores/createExternalStore';
import {
  askForBackgroundLocationPermission,
  askForLocationPermission,
  hasLocationService,
  readBackgroundLocationPermission,
} from '#/platform/location/location';
import type { LocationPermission } from '#/platform/location/locationOptions';
import { isRunLocationUpdatesAvailableAsync } from './runLocation';
import { restartRunWatch } from './runPosition';

type Access = 'granted' | 'denied' | null;

/** What the person lets the app know of where they are. Null where nobody has asked yet. */
interface LocationAccess {
  foreground: Access;
  /** To the metre, and not only the part of town. */
  precise: Access;
  background: Access;
  canRunInBackground: boolean | null;
}

export const locationAccess = createExternalStore<LocationAccess>({
  initialValue: { foreground: null, precise: null, background: null, canRunInBackground: null },
});
const change = (changes: Partial<LocationAccess>) =>
  locationAccess.update((access) => ({ ...access, ...changes }));

const toAccess = (isGranted: boolean): Access => (isGranted ? 'granted' : 'denied');

/** Asks for what a recording needs. `background` also asks for the position while another app is open. */
export async function requestRunLocationPermission({ background = false } = {}): Promise<boolean> {
  try {
    const answer = hasLocationService ? await askForLocationPermission() : null;
    const isPrecise = answer !== null && hasPreciseForegroundLocation(answer);
    change({ foreground: toAccess(answer?.status === 'granted'), precise: toAccess(isPrecise) });
    if (!isPrecise) return false;
    restartRunWatch();
    return !background || (await requestBackground());
  } catch {
    change({ foreground: 'denied', precise: 'denied' });
    return false;
  }
}

async function requestBackground(): Promise<boolean> {
  let status = await readBackgroundLocationPermission().catch(() => null);
  if (status !== 'granted') status = await askForBackgroundLocationPermission().catch(() => null);
  change({ background: toAccess(status === 'granted') });
  if (status !== 'granted') return false;
  const canRunInBackground = await isRunLocationUpdatesAvailableAsync();
  change({ canRunInBackground });
  return canRunInBackground;
}

export function hasPreciseForegroundLocation({ status, ios, android }: LocationPermission): boolean {
  if (status !== 'granted' || ios?.accuracy === 'reduced') return false;
  return !android || android.accuracy === 'fine';
}
