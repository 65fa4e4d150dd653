import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { getCollabHttpBase } from './collabAddresses';

const TRIES = 3;
const REPLY_MS = 3000;

/** How many milliseconds the service's clock is ahead of this device's, or null when it doesn't answer. */
export async function measureServiceClock(): Promise<number | null> {
  let quickest: { took: number; ahead: number } | null = null;
  for (let tries = 0; tries < TRIES; tries += 1) {
    const sentAt = Date.now();
    const now = await askForTime();
    const took = Date.now() - sentAt;
    if (now === null) break;
    // The answer was on its way for about half of the time.
    if (!quickest || took < quickest.took) quickest = { took, ahead: now + took / 2 - Date.now() };
  }
  return quickest && Math.round(quickest.ahead);
}

async function askForTime(): Promise<number | null> {
  const patience = new AbortController();
  const giveUp = setTimeout(() => patience.abort(), REPLY_MS);
  try {
    const reply = await fetch(`${getCollabHttpBase()}/now`, { signal: patience.signal });
    const answer: unknown = reply.ok ? await reply.json() : null;
    return isRecord(answer) && typeof answer.now === 'number' ? answer.now : null;
  } catch {
    return null;
  } finally {
    clearTimeout(giveUp);
  }
}
