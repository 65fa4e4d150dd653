import { useEffect } from 'react';
import { createRequests } from '#/lib/stores/createRequests';

/** The class whose list is meant, or else the next one. */
interface Today {
  openKey?: string;
}

const requests = createRequests<Today>();

/** Has the timetable show today, whichever week it stands on. */
export const requestToday = requests.ask;
/** Hands out what waits, and each later request. Give it a stable function. */
export function useTodayRequests(show: (today: Today) => void) {
  useEffect(() => {
    const waiting = requests.takeWaiting();
    if (waiting) show(waiting);
    return requests.onRequest(show);
  }, [show]);
}
