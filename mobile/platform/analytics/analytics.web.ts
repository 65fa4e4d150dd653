import type { AnalyticsClient, AnalyticsSettings } from './analyticsClient';

/** The browser build is for developing and testing. Its events would distort the phones' statistics. */
export const createAnalyticsClient = (_settings: AnalyticsSettings): AnalyticsClient | null => null;
