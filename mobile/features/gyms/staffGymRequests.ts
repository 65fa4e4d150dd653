import { useEffect } from 'react';
import { onUserChange } from '#/lib/session/userChange';
import { createRequests } from '#/lib/stores/createRequests';

const requests = createRequests<string>();
// The next person on this device has gyms of their own.
onUserChange(() => void requests.takeWaiting());

/** Asks the gyms' pages to show a gym to whoever works there. The last request waits until such a page is there. */
export const requestStaffGym = requests.ask;
/** Hands out what waits, and each later request. Give it a stable function. */
export function useStaffGymRequests(open: (orgId: string) => void) {
  useEffect(() => {
    const waiting = requests.takeWaiting();
    if (waiting !== null) open(waiting);
    return requests.onRequest(open);
  }, [open]);
}
