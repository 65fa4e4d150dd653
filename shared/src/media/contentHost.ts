/**
 * Where shipped pictures and videos lie. Shipped records name it like this, and whoever hands them on puts the real
 * address in its place: each build and each server knows its own.
 */
export const CONTENT_HOST = 'content://';

/** A record's JSON with the addresses of this host, given without a slash at its end. */
export const withContentHost = (json: string, address: string) =>
  json.replaceAll(`"${CONTENT_HOST}`, `"${address}/`);
