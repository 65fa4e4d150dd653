import { isUuid } from '@corvanta/shared/src/utils/isUuid';

/** The id in its one spelling, or null for what is none. */
export function normalizeUuid(value: unknown): string | null {
  const text = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return isUuid(text) ? text : null;
}
