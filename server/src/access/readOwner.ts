import type { FastifyRequest } from 'fastify';
import type { Account } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { Refusal } from '../api/refusal.ts';
import { openAccess } from './access.ts';
import { type Right, rights, type Subject } from './rights.table.ts';

/** The person whose profile the address names, if the caller may do this with their records. */
export function readOwner(request: FastifyRequest, right: Right, subject: Subject): Account {
  const { context } = request.server;
  const { userId } = authenticate(request);
  const { creatorProfileId } = request.params as { creatorProfileId: string };
  const owner = requirePerson(context, userId, creatorProfileId);
  if (openAccess(context).may(userId, right, { subject, userId: owner.userId })) return owner;
  const isSeen = Object.values<Right>(rights[subject]).includes('see');
  // Nobody learns whether there is anything of what they can't see.
  throw isSeen
    ? new Refusal(403, 'This profile is not yours.', 'not_your_profile')
    : new Refusal(404, 'This profile has nothing here for you.', 'unknown_profile');
}
