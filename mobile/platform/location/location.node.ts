import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { PermissionAnswer } from '../permission/permission';
import type { LocationOptions, LocationPermission } from './locationOptions';

/** A phone for tests: they say what people allow and where the phone is. */
export const locationPhone = {
  permission: { status: 'granted', android: { accuracy: 'fine' } } as LocationPermission,
  background: 'granted' as PermissionAnswer,
  questions: [] as ('foreground' | 'background')[],
  place: null as LocationSample | null,
  /** How the position is being followed. */
  watches: [] as LocationOptions[],

  moveTo(place: LocationSample) {
    locationPhone.place = place;
    moves.tell(place);
  },
};

const moves = createListeners<[place: LocationSample]>();

export const hasLocationService: boolean = true;

export const readLocationPermission = async (): Promise<LocationPermission> => locationPhone.permission;

export async function askForLocationPermission(): Promise<LocationPermission> {
  locationPhone.questions.push('foreground');
  return locationPhone.permission;
}

export const readBackgroundLocationPermission = async (): Promise<PermissionAnswer> =>
  locationPhone.background;

export async function askForBackgroundLocationPermission(): Promise<PermissionAnswer> {
  locationPhone.questions.push('background');
  return locationPhone.background;
}

export async function getPosition(): Promise<LocationSample> {
  if (!locationPhone.place) throw new Error('The phone does not know where it is.');
  return locationPhone.place;
}

export async function watchPosition(
  options: LocationOptions,
  listener: (sample: LocationSample) => void,
): Promise<() => void> {
  const stop = moves.add(listener);
  locationPhone.watches.push(options);
  return () => {
    stop();
    locationPhone.watches = locationPhone.watches.filter((watch) => watch !== options);
  };
}
