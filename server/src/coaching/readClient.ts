import type { FastifyRequest } from 'fastify';
import { openAccess } from '../access/access.ts';
import { type Account, findAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { Refusal } from '../api/refusal.ts';

interface CoachedClient {
  coachId: string;
  client: Account;
}

/** The client whom the address names. For everybody but their coach there is nothing here. */
export function readClient(request: FastifyRequest): CoachedClient {
  const { context } = request.server;
  const { userId: coachId } = authenticate(request);
  const { clientId: value = '' } = request.params as { clientId?: string };
  const client = findAccount(context, { column: 'creator_profile_id', value });
  if (
    !client ||
    !openAccess(context).may(coachId, 'write', { subject: 'coachedClient', userId: client.userId })
  ) {
    throw notYourClient();
  }
  return { coachId, client };
}

export const notYourClient = () => new Refusal(404, 'This person is not your client.', 'not_your_client');
