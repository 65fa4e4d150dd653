import { createExternalStore } from '#/lib/stores/createExternalStore';
import {
  askForBackgroundLocationPermission,
  askForLocationPermission,
  hasLocationService,
  readBackgroundLocationPermission,
  readLocationPermission,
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
    if (!noteForeground(hasLocationService ? await askForLocationPermission() : null)) return false;
    restartRunWatch();
    return !background || (await requestBackground());
  } catch {
    change({ foreground: 'denied', precise: 'denied' });
    return false;
  }
}

/** Hears of what the person has changed in the phone's settings. Asks nobody. */
export async function rereadRunLocationPermission(): Promise<void> {
  if (!hasLocationService || locationAccess.getSnapshot().foreground === null) return;
  const answer = await readLocationPermission().catch(() => null);
  if (answer) noteForeground(answer);
}

/** Tells whether the position is exact enough for a way. */
function noteForeground(answer: LocationPermission | null): boolean {
  const isPrecise = answer !== null && hasPreciseForegroundLocation(answer);
  change({ foreground: toAccess(answer?.status === 'granted'), precise: toAccess(isPrecise) });
  return isPrecise;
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
