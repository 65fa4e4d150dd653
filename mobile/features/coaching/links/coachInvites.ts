import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** Somebody whom a coach wants to invite. */
export interface CoachInviteRequest {
  email?: string;
}

const listeners = createListeners<[request: CoachInviteRequest]>();

/** Asks the coach's pages to invite somebody. False when none of them is there. */
export const requestCoachInvite = (request: CoachInviteRequest) => listeners.tell(request).length > 0;
export const subscribeCoachInvite = (listener: (request: CoachInviteRequest) => void) =>
  listeners.add(listener);
