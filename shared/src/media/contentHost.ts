/**
 * Shipped records use this host for their pictures and videos. It is replaced by the real address when they are
 * read, because each build and server has its own.
 */
export const CONTENT_HOST = 'content://';

/** A record's JSON with the addresses of this host, given without a slash at its end. */
export const withContentHost = (json: string, address: string) =>
  json.replaceAll(`"${CONTENT_HOST}`, `"${address}/`);
