import { connectWearable } from '@corvanta/shared/src/api/client/connectWearable.generated';
import { getGarminStatus } from '@corvanta/shared/src/api/client/getGarminStatus.generated';
import { GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { openLink } from '#/platform/links/links';

const ASK_EVERY_MS = 2000;
const LONGEST_MS = 10 * 60_000;

/**
 * Sends the person to their watch's service, and resolves once it is clear how that went. Null when they said no there,
 * or left everything as it was. Rejects when the service can't be reached.
 */
export async function connectGarmin(): Promise<'connected' | 'incomplete' | null> {
  const { data } = await connectWearable({ providerId: GARMIN_PROVIDER_ID });
  if (!data?.url) throw new Error('The server gave no address to connect at.');
  await openLink(data.url);
  const end = Date.now() + LONGEST_MS;
  while (Date.now() < end) {
    // Whoever comes back has finished there, or given up.
    const isBack = await waitForReturn();
    const answer = await getGarminStatus().catch(() => null);
    if (!answer?.data) continue;
    const { attempt, connected } = answer.data;
    if (attempt === 'declined') return null;
    if (connected && attempt !== 'open') return 'connected';
    if (isBack) return connected ? null : 'incomplete';
  }
  return 'incomplete';
}

/** True as soon as the person returns to the app, false when it is time to ask without them. */
const waitForReturn = () =>
  new Promise<boolean>((resolve) => {
    const settle = (isBack: boolean) => {
      clearTimeout(timer);
      stop();
      resolve(isBack);
    };
    const timer = setTimeout(() => settle(false), ASK_EVERY_MS);
    const stop = onAppPhaseChange((phase) => {
      if (phase === 'active') settle(true);
    });
  });
