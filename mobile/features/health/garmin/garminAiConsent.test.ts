import { expect, test } from 'vitest';
import { app, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';

test('a consent to AI is one person’s, and holds only while the server confirms it', async () => {
  const consent = await import('./garminAiConsent');
  await signUpAs(app, server, 'ada');
  consent.setGarminAiConsentCache(true);
  const refreshing = consent.refreshGarminAiConsent();
  consent.setGarminAiConsentCache(true);
  expect(await refreshing).toBe(true);

  server.moods.status = 503;
  expect(await consent.refreshGarminAiConsent()).toBe(false);
  delete server.moods.status;

  consent.setGarminAiConsentCache(true);
  await app.signOut();
  expect(consent.garminAiConsentGranted()).toBe(false);
});
