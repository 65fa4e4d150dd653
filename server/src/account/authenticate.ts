import { readBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import type { FastifyRequest } from 'fastify';
import { Refusal } from '../api/refusal.ts';
import { readAccessToken, toPasswordMark } from './accessToken.ts';
import { findAccount } from './accounts.ts';

/** The person who makes a request. */
export type Caller = {
  userId: string;
  creatorProfileId: string;
  userName: string | null;
  roles: readonly string[];
  sessionId: string | null;
};

/**
 * The signed-in caller of a request; refuses it with 401 when its access token is missing, forged, expired or older than
 * the person's password.
 */
export function authenticate(request: FastifyRequest): Caller {
  const { context } = request.server;
  const { authorization = '', 'sec-websocket-protocol': protocols } = request.headers;
  const token = /^Bearer (.+)$/.exec(authorization)?.[1] ?? readBearerProtocol(protocols);
  const claims = token ? readAccessToken(context, token) : undefined;
  const account = claims && findAccount(context, { column: 'user_id', value: claims.sub });
  if (!account || toPasswordMark(account) !== claims.passwordMark) {
    throw new Refusal(401, 'Please sign in.', 'not_signed_in');
  }
  const { userId, creatorProfileId, userName, roles } = account;
  return { userId, creatorProfileId, userName, roles, sessionId: claims.sessionId ?? null };
}

/** As `authenticate`, for operations that only a role such as "Admin" may use. */
export function authenticateAs(role: string, request: FastifyRequest): Caller {
  const caller = authenticate(request);
  if (!caller.roles.includes(role)) throw new Refusal(403, 'You may not do this.', 'role_missing');
  return caller;
}
