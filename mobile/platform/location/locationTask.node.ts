import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import type { LocationNotice, LocationOptions } from './locationOptions';

const tasks = new Map<string, (samples: LocationSample[]) => Promise<void>>();

/** For tests: whether the phone can update in the background, and the tasks that it feeds. */
export const backgroundLocation = { isAvailable: true, fed: new Map<string, LocationOptions>() };

export function defineLocationTask(name: string, run: (samples: LocationSample[]) => Promise<void>) {
  tasks.set(name, run);
}

export const canUpdateLocationInBackground = async (): Promise<boolean> => backgroundLocation.isAvailable;

export async function startLocationUpdates(
  name: string,
  options: LocationOptions,
  _notice: LocationNotice,
): Promise<void> {
  backgroundLocation.fed.set(name, options);
}

export async function stopLocationUpdates(name: string): Promise<void> {
  backgroundLocation.fed.delete(name);
}

/** For tests: the phone delivers what it has collected. This does nothing unless the updates were started. */
export async function deliverLocations(name: string, samples: LocationSample[]): Promise<void> {
  if (backgroundLocation.fed.has(name)) await tasks.get(name)?.(samples);
}
