/** What a column holds that may be empty. */
export const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);
