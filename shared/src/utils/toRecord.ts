/** The fields of any value, to be checked one by one. A value without fields gives an empty object. */
export const toRecord = (value: unknown) =>
  (typeof value === 'object' && value !== null ? value : {}) as Record<string, unknown>;

/** The fields of stored JSON. Invalid JSON gives an empty object. */
export function parseRecord(text: string | null): Record<string, unknown> {
  try {
    return toRecord(JSON.parse(text ?? 'null'));
  } catch {
    return {};
  }
}
