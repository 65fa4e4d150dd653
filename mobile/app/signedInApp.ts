import { createLazyValue } from '#/lib/stores/createLazyValue';

/**
 * Everything that the sign-in doesn't need. The phone has the code at hand; the browser fetches it while people sign
 * in.
 */
export const signedInApp = createLazyValue(async () => {
  const { getSignedInParts } = await import('./signedInParts');
  return getSignedInParts();
});
