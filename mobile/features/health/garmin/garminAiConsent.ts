import { getGarminAiConsent } from '@corvanta/shared/src/api/client/getGarminAiConsent.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Whether AI features may use this person's Garmin data. Nobody has agreed until the app has heard so. */
const consent = createExternalStore({ initialValue: false });
let changes = 0;

export function setGarminAiConsentCache(isGranted: boolean) {
  changes += 1;
  consent.set(isGranted);
}

/** A consent is one person's. The next one on this device has to give their own. */
const forget = () => setGarminAiConsentCache(false);
registerSignOutCleanup(forget);
onUserChange(forget);

export const garminAiConsentGranted = consent.getSnapshot;

export const subscribeGarminAiConsent = (listener: (isGranted: boolean) => void) =>
  consent.subscribe(() => listener(consent.getSnapshot()));

/** Asks the server whether a consent still holds. Without an answer it doesn't. */
export async function refreshGarminAiConsent(): Promise<boolean> {
  if (!consent.getSnapshot()) return false;
  const asked = changes;
  const answer = await getGarminAiConsent().catch(() => null);
  // What the person has changed since counts for more than the answer.
  if (changes === asked) setGarminAiConsentCache(toRecord(toRecord(answer).data).granted === true);
  return consent.getSnapshot();
}
