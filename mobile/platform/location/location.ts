import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import {
  getBackgroundPermissionsAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  LocationAccuracy,
  type LocationPermissionResponse,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';
import { type PermissionAnswer, toPermissionAnswer } from '../permission/permission';
import type { LocationOptions, LocationPermission } from './locationOptions';
import { toPhoneOptions } from './phoneOptions';

export const hasLocationService: boolean = true;

export const readLocationPermission = async () => toPermission(await getForegroundPermissionsAsync());

export const askForLocationPermission = async () => toPermission(await requestForegroundPermissionsAsync());

const toPermission = (response: LocationPermissionResponse): LocationPermission => ({
  status: toPermissionAnswer(response),
  ios: response.ios,
  android: response.android,
});

export const readBackgroundLocationPermission = async (): Promise<PermissionAnswer> =>
  toPermissionAnswer(await getBackgroundPermissionsAsync());

export const askForBackgroundLocationPermission = async (): Promise<PermissionAnswer> =>
  toPermissionAnswer(await requestBackgroundPermissionsAsync());

/** Where the person is now. It takes a while, and rejects where the phone can't tell. */
export const getPosition = (): Promise<LocationSample> =>
  getCurrentPositionAsync({ accuracy: LocationAccuracy.High });

/** Follows the person while the app is open. Returns how to stop. */
export async function watchPosition(
  options: LocationOptions,
  listener: (sample: LocationSample) => void,
): Promise<() => void> {
  const subscription = await watchPositionAsync(toPhoneOptions(options), listener);
  return () => subscription.remove();
}
