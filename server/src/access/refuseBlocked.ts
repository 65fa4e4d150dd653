import type { ServerContext } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { openAccess } from './access.ts';

/** Whoever has been blocked by somebody doesn't reach them. Nobody learns that it was they who were blocked. */
export function refuseBlocked(context: ServerContext, callerId: string, ownerId: string) {
  if (openAccess(context).is('blocked', callerId, ownerId)) {
    throw new Refusal(403, "This can't be delivered.", 'not_delivered');
  }
}
