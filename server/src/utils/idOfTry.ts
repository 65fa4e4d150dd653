import { randomUUID } from 'node:crypto';

/** So long an answer may have been lost, and its sender corrects what they sent. */
const CORRECTED_FOR_MS = 10 * 60_000;

/**
 * The id of what somebody sends once more with other content. At first it takes the place of what has that id. Later
 * others have read and answered that, so it stays, and this is another thing.
 */
export const idOfTry = (id: string, known: { isSame: boolean; madeAt: number } | undefined, now: number) =>
  known && !known.isSame && known.madeAt + CORRECTED_FOR_MS <= now ? randomUUID() : id;
