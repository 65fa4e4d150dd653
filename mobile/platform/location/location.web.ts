import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import type { PermissionAnswer } from '../permission/permission';
import type { LocationOptions, LocationPermission } from './locationOptions';
import { findSimulatedTrack } from './simulatedTrack';

const track = findSimulatedTrack();

export const hasLocationService: boolean = track !== null || 'geolocation' in navigator;

export async function readLocationPermission(): Promise<LocationPermission> {
  if (track) return { status: 'granted' };
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return { status: state === 'prompt' ? 'undetermined' : state };
}

/** A browser asks when somebody first wants the position. */
export async function askForLocationPermission(): Promise<LocationPermission> {
  try {
    await getPosition();
    return { status: 'granted' };
  } catch (failure) {
    const isRefused =
      failure instanceof GeolocationPositionError && failure.code === failure.PERMISSION_DENIED;
    return { status: isRefused ? 'denied' : 'granted' };
  }
}

/** Browsers have one permission and tell hidden pages nothing. */
export const readBackgroundLocationPermission = async (): Promise<PermissionAnswer> =>
  (await readLocationPermission()).status;

export const askForBackgroundLocationPermission = readBackgroundLocationPermission;

export const getPosition = (): Promise<LocationSample> =>
  track
    ? track.getPosition()
    : new Promise((resolve, reject) => {
        const take = (position: GeolocationPosition) => resolve(toSample(position));
        navigator.geolocation.getCurrentPosition(take, reject, { enableHighAccuracy: true, timeout: 15_000 });
      });

/** A browser decides by itself how often it tells. */
export async function watchPosition(
  _options: LocationOptions,
  listener: (sample: LocationSample) => void,
): Promise<() => void> {
  if (track) return track.watch(listener);
  const watch = navigator.geolocation.watchPosition(
    (position) => listener(toSample(position)),
    () => {}, // the browser continues by itself when it knows the position again
    { enableHighAccuracy: true, maximumAge: 0 },
  );
  return () => navigator.geolocation.clearWatch(watch);
}

/** Its own record can't be copied or stored. */
function toSample({ coords, timestamp }: GeolocationPosition): LocationSample {
  const { latitude, longitude, altitude, speed, accuracy, altitudeAccuracy } = coords;
  return { coords: { latitude, longitude, altitude, speed, accuracy, altitudeAccuracy }, timestamp };
}
