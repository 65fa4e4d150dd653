import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { getPosition, hasLocationService, readLocationPermission } from '#/platform/location/location';
import { onChatReset } from '../store/chatStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Where the person is. It goes along with a question and is kept nowhere else. */
let place: LatLng | null = null;

export const getClaudeLocation = () => place;

/** Finds it out, if the app may know it already. Opening a conversation is no reason to ask for that. */
export function prefetchClaudeLocation() {
  if (hasLocationService) findLocation().catch(reportUnexpected); // the assistant asks where
}

async function findLocation() {
  const { status } = await readLocationPermission();
  if (status !== 'granted') return clearClaudeLocation();
  const { coords } = await getPosition();
  place = { lat: coords.latitude, lng: coords.longitude };
}

function clearClaudeLocation() {
  place = null;
}
onChatReset(clearClaudeLocation);
