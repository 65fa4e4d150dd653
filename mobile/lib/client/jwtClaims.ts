import { isRecord } from '@corvanta/shared/src/utils/isRecord';

const EXPIRY_SKEW_MS = 30_000; // a token that expires on its way costs a second request

/** Reads what an access token says about its owner. Only the server checks the signature. */
export function tryDecodeJwtClaims(token: string | null): Record<string, unknown> | undefined {
  const parts = token?.split('.') ?? [];
  return parts.length === 3 ? decodePayload(parts[1]) : undefined;
}

/** A token that can't be read counts as valid here, and the server decides. */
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
