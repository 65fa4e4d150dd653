import type { AnalyticsClient, AnalyticsSettings } from './analyticsClient';

/** The browser build is for developing and testing: its events would only blur the phones' figures. */
export const createAnalyticsClient = (_settings: AnalyticsSettings): AnalyticsClient | null => null;
