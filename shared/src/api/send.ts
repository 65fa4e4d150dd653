import { client, type ApiRequest, type ApiRequestConfig } from './client.ts';

/** An id in a path: a record's id, a slug, a code, a day, or "me". */
export type PathId = string | number;

/**
 * Writes an id as one part of a path. These three ids would change the path, and encoding doesn't help, because dots
 * are resolved even when encoded.
 */
export function pathId(id: PathId) {
  const text = String(id);
  if (text === '' || text === '.' || text === '..') {
    throw new TypeError(`"${text}" is no id that a path can hold.`);
  }
  return encodeURIComponent(text);
}

/** What every operation does: one request, and the answer's body as it came. A rejection passes untouched. */
export async function send(request: ApiRequest, config: ApiRequestConfig): Promise<unknown> {
  const { client: ask = client, ...options } = config;
  const response = await ask({ ...request, ...options });
  return response.data;
}
