import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import type { LocationNotice, LocationOptions } from './locationOptions';

const tasks = new Map<string, (samples: LocationSample[]) => Promise<void>>();
const watches = new Map<string, () => void>();

export function defineLocationTask(name: string, run: (samples: LocationSample[]) => Promise<void>) {
  tasks.set(name, run);
}

/** A hidden page gets no positions, but the task gets those of a visible one. */
export const canUpdateLocationInBackground = async (): Promise<boolean> => true;

export async function startLocationUpdates(
  name: string,
  options: LocationOptions,
  _notice: LocationNotice,
): Promise<void> {
  await stopLocationUpdates(name);
  // Every start defines the tasks, and few visits record anything.
  const { watchPosition } = await import('./location');
  const stop = await watchPosition(options, (sample) => void tasks.get(name)?.([sample]));
  watches.set(name, stop);
}

export async function stopLocationUpdates(name: string): Promise<void> {
  watches.get(name)?.();
  watches.delete(name);
}
