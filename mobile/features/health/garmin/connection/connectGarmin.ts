import { connectWearable } from '@corvanta/shared/src/api/client/connectWearable.generated';
import { getGarminStatus } from '@corvanta/shared/src/api/client/getGarminStatus.generated';
import { GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import { openInAppBrowser } from '#/platform/in-app-browser/inAppBrowser';

/**
 * Sends the person to their watch's service, and resolves once they have closed its page. Null when they left without an
 * answer, or are still connected after a no. Rejects when the service can't be reached.
 */
export async function connectGarmin(): Promise<'connected' | 'incomplete' | null> {
  const { data: question } = await connectWearable({ providerId: GARMIN_PROVIDER_ID });
  if (!question?.url) throw new Error('The server gave no address to connect at.');
  await openInAppBrowser(question.url);
  const { attempt, connected } = (await getGarminStatus()).data;
  if (attempt === 'open') return null;
  if (!connected) return 'incomplete';
  return attempt === 'declined' ? null : 'connected';
}
