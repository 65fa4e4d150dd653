/** Any value's fields, to be checked one by one; a value without fields has none. */
export const toRecord = (value: unknown) =>
  (typeof value === 'object' && value !== null ? value : {}) as Record<string, unknown>;

/** The fields of what was stored as JSON; a text that doesn't read has none. */
export function parseRecord(text: string | null): Record<string, unknown> {
  try {
    return toRecord(JSON.parse(text ?? 'null'));
  } catch {
    return {};
  }
}
