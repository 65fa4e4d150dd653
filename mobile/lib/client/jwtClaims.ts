import { isRecord } from '@corvanta/shared/src/utils/isRecord';

const EXPIRY_SKEW_MS = 30_000; // a token that dies on the way costs a second request

/** What an access token says about its owner. The signature is the server's business. */
export function tryDecodeJwtClaims(token: string | null): Record<string, unknown> | undefined {
  const parts = token?.split('.') ?? [];
  return parts.length === 3 ? decodePayload(parts[1]) : undefined;
}

/** A token that cannot be read is left to the server to judge. */
export function isAccessTokenExpired(token: string, now = Date.now()) {
  const expiresAt = decodePayload(token.split('.')[1])?.exp;
  return typeof expiresAt === 'number' && expiresAt * 1000 <= now + EXPIRY_SKEW_MS;
}

function decodePayload(payload = ''): Record<string, unknown> | undefined {
  try {
    const base64 = payload.replaceAll('-', '+').replaceAll('_', '/');
    const bytes = atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='));
    const text = new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
    const claims: unknown = JSON.parse(text);
    return isRecord(claims) ? claims : undefined;
  } catch {
    return undefined;
  }
}
