import { createLazyValue } from '#/lib/stores/createLazyValue';
import { importAhead } from '#/platform/code/importAhead';

/**
 * Everything that the sign-in doesn't need. The phone has the code at hand; the browser fetches it while people sign
 * in.
 */
export const signedInApp = createLazyValue(async () => {
  const { getSignedInParts } = await import('./signedInParts');
  return getSignedInParts();
});

/** Has it at hand before somebody signs in, and keeps nobody from what they press meanwhile. */
export async function fetchSignedInAppAhead() {
  const { fetchOpenWorkoutCode, firstTab } = await importAhead(() => import('./signedInParts'));
  await firstTab.fetchAhead();
  await importAhead(fetchOpenWorkoutCode);
  signedInApp.warm();
}
