/** Whether the value is an object and no list. Check this before reading fields of foreign JSON. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
