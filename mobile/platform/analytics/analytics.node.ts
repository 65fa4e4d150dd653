import type { AnalyticsClient, AnalyticsSettings } from './analyticsClient';

/** For tests: everything that would have been sent, in order. */
export const sentAnalytics: unknown[][] = [];

export const createAnalyticsClient = (_settings: AnalyticsSettings): AnalyticsClient | null => ({
  identify: (userId) => void sentAnalytics.push(['identify', userId]),
  reset: () => void sentAnalytics.push(['reset']),
  capture: (event, properties) => void sentAnalytics.push([event, properties]),
});
