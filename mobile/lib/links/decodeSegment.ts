/** A path's segment as text, or undefined when its escapes are broken. */
export function decodeSegment(segment: string): string | undefined {
  try {
    return decodeURIComponent(segment);
  } catch {
    return undefined;
  }
}

export const trimSlashes = (path: string) => path.replace(/^\/+|\/+$/g, '');

export const withQuery = (path: string, query: string) => (query ? `${path}?${query}` : path);
