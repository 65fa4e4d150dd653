import { createHmac, timingSafeEqual } from 'node:crypto';
import type { ServerContext } from '../context.ts';
import { digestOf } from '../utils/digestOf.ts';
import type { Account } from './accounts.ts';
import { signingSecret } from './secret.ts';

export const ACCESS_TOKEN_SECONDS = 15 * 60;
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/**
 * A signed text that identifies the caller, and the session by an id that tells nothing. The app also reads its claims
 * when it starts offline.
 */
export function issueAccessToken(context: ServerContext, account: Account, sessionId?: string) {
  const expiresAt = Math.floor(context.now() / 1000) + ACCESS_TOKEN_SECONDS;
  const claims = encode({
    sub: account.userId,
    exp: expiresAt,
    email: account.email ?? undefined,
    preferred_username: account.userName ?? undefined,
    roles: account.roles,
    creatorProfileId: account.creatorProfileId,
    passwordMark: toPasswordMark(account),
    sessionId,
  });
  const signed = `${HEADER}.${claims}`;
  return {
    accessToken: `${signed}.${sign(context, signed)}`,
    tokenExpiration: new Date(expiresAt * 1000).toISOString(),
  };
}

/** Changes with the password, so that tokens from before the change become invalid. */
export const toPasswordMark = ({ passwordHash }: Account) => digestOf(passwordHash).slice(0, 16);

interface Claims {
  sub: string;
  exp: number;
  passwordMark: string;
  sessionId?: string;
}

/** What a token says that this server signed and that has not expired. */
export function readAccessToken(context: ServerContext, token: string): Claims | undefined {
  const [header, claims, signature] = token.split('.');
  if (header !== HEADER || !claims || !signature) return undefined;
  const expected = Buffer.from(sign(context, `${header}.${claims}`));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const read = JSON.parse(Buffer.from(claims, 'base64url').toString()) as Claims;
  return read.exp * 1000 > context.now() && !hasEnded(context, read) ? read : undefined;
}

const hasEnded = ({ database }: ServerContext, { sessionId = '' }: Claims) =>
  database.prepare('SELECT 1 FROM ended_sessions WHERE session_id = ?').get(sessionId) !== undefined;

const sign = (context: ServerContext, text: string) =>
  createHmac('sha256', signingSecret(context)).update(text).digest('base64url');

function encode(value: unknown) {
  return Buffer.from(JSON.stringify(value)).toString('base64url');
}
