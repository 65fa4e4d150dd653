import { createRequests } from '#/lib/stores/createRequests';

/** Days, as YYYY-MM-DD, that the diary is asked to open. One waits for it while it isn't there. */
const requests = createRequests<string>();

export const requestDiaryDay = requests.ask;
/** Returns a function that removes the listener. */
export const onDiaryDayRequested = requests.onRequest;
export const takePendingDiaryDay = requests.takeWaiting;
