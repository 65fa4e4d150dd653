import { afterEach, expect, test, vi } from 'vitest';

async function startApp(projectKey: string) {
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ANALYTICS_KEY', projectKey);
  const analytics = await import('./productAnalytics');
  const { sentAnalytics } = await import('#/platform/analytics/analytics');
  analytics.initProductAnalytics();
  return { ...analytics, sentAnalytics };
}
afterEach(() => vi.unstubAllEnvs());

test('a person is identified once, and forgotten once', async () => {
  const analytics = await startApp('a key');
  analytics.resetAnalyticsUser();
  analytics.identifyAnalyticsUser('runa');
  analytics.identifyAnalyticsUser('runa');
  analytics.trackReviewAsk('stars', { stars: 5 });
  analytics.resetAnalyticsUser();
  analytics.resetAnalyticsUser();
  expect(analytics.sentAnalytics).toEqual([
    ['identify', 'runa'],
    ['review_ask', { step: 'stars', stars: 5 }],
    ['reset'],
  ]);
});

test('a build without a key collects nothing', async () => {
  const analytics = await startApp('');
  analytics.identifyAnalyticsUser('runa');
  analytics.trackWhatsNewView('1.1', 'update');
  expect(analytics.sentAnalytics).toEqual([]);
});
