import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { askForLocationPermission, getPosition, readLocationPermission } from '#/platform/location/location';

/** Where the person is. Rejects when they don't want to tell. */
export async function findHere(): Promise<LngLat> {
  // A browser finds the position to ask for it, which takes as long again.
  const isAllowed = (await readLocationPermission()).status === 'granted';
  const { status } = isAllowed ? { status: 'granted' } : await askForLocationPermission();
  if (status !== 'granted') throw new Error('The person does not tell where they are.');
  const { coords } = await getPosition();
  return [coords.longitude, coords.latitude];
}
