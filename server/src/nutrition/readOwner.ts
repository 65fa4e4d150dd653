import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { Refusal } from '../refusal.ts';

/** What people eat is nobody else's business. */
export function readOwner(request: FastifyRequest): string {
  const { userId, creatorProfileId } = authenticate(request);
  const { creatorProfileId: asked } = request.params as { creatorProfileId: string };
  if (asked !== 'me' && asked !== creatorProfileId) {
    throw new Refusal(404, 'This diary is not there.', 'unknown_profile');
  }
  return userId;
}
