import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** Requests to a screen that may not be there yet. The last one waits for it. */
export function createRequests<Request>() {
  const listeners = createListeners<[request: Request]>();
  let waiting: Request | null = null;
  return {
    ask: (request: Request) => {
      waiting = listeners.all().length === 0 ? request : null;
      listeners.tell(request);
    },
    /** Hands out the waiting request, once. Call this before listening. */
    takeWaiting: () => {
      const taken = waiting;
      waiting = null;
      return taken;
    },
    /** Returns a function that stops listening. */
    onRequest: listeners.add,
  };
}
