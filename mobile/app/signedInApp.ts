import { createLazyValue } from './screens/lazyValue';

/** All that the sign-in does without. The phone has it at hand; the browser fetches it while people sign in. */
export const signedInApp = createLazyValue(async () => {
  const { getSignedInParts } = await import('./signedInParts');
  return getSignedInParts();
});
