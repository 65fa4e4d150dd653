import { openAccess } from '../access/access.ts';
import { seesMember } from '../access/seesMember.ts';
import type { ServerContext } from '../context.ts';

/** Whom somebody doesn't see there. Anybody may join a squad, and who is in a gym's trains there. */
export function hiddenIn(context: ServerContext, squadId: string | null, userId: string) {
  if (squadId === null) return () => false;
  const apart = openAccess(context).idsApart(userId);
  return (id: string) => apart.has(id) || !seesMember(context, userId, squadId, id);
}
