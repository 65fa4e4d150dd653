import { readGpxTrack } from '@corvanta/shared/src/activity/geo/gpxTrack';
import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import { type Run, sampleAt, toRun } from './trackPlayer';

/** Set to the address of a GPX file in the browser's local storage, the page runs along its track. */
const SETTING = 'corvanta-simulated-track';

export function findSimulatedTrack() {
  const address = localStorage.getItem(SETTING);
  if (!address) return null;
  let run: Promise<Run> | null = null;
  let startedAt = 0;
  const getPosition = async (): Promise<LocationSample> => {
    const points = await (run ??= fetch(address).then(async (answer) =>
      toRun(readGpxTrack(await answer.text())),
    ));
    startedAt ||= Date.now();
    return sampleAt(points, Date.now() - startedAt, Date.now());
  };
  return {
    getPosition,
    /** Follows the same run as `getPosition`, whose first call starts it. */
    watch: (listener: (sample: LocationSample) => void) => {
      const timer = setInterval(() => void getPosition().then(listener), 1000);
      return () => clearInterval(timer);
    },
  };
}
