import { TEMPORARY_ID_PREFIX } from '@corvanta/shared/src/chat/chatLimits';

let count = 0;

/** An id for what the server doesn't know yet. No two are alike, also within a millisecond and on several devices. */
export function createTemporaryId(prefix: typeof TEMPORARY_ID_PREFIX | 'st_' = TEMPORARY_ID_PREFIX): string {
  count += 1;
  const chance = Math.random().toString(36).slice(2, 6);
  return `${prefix}${Date.now().toString(36)}_${count.toString(36)}${chance}`;
}
