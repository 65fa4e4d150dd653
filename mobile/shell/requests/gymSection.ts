import { createRequests } from '#/lib/stores/createRequests';
import { navigateToToday } from '../navigation/navigateFromAnywhere';
import { openWorkspaceFromDeepLink } from './openWorkspace';

const requests = createRequests<string>();

/**
 * Brings people to their gym on Today. A wish for a tab of the goals wouldn't do: where they have a pane of their own,
 * that one would take it, and it has no gyms.
 */
export function openGymSection(orgId: string) {
  requests.ask(orgId);
  openWorkspaceFromDeepLink('workout');
  navigateToToday();
}

/** Today first takes the waiting request, and then listens for new ones. */
export const takePendingGymSection = requests.takeWaiting;
export const onGymSectionRequested = requests.onRequest;
