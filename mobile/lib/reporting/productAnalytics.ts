import { createAnalyticsClient } from '#/platform/analytics/analytics';
import type { AnalyticsClient, AnalyticsProperties } from '#/platform/analytics/analyticsClient';
import { appBuild, appVersion } from '#/platform/app-info/appInfo';

export const ANALYTICS_EVENTS = {
  onboardingStepView: 'onboarding_step_view',
  whatsNewView: 'whats_new_view',
  reviewAsk: 'review_ask',
} as const;

/** Without a key in the build's settings nothing is collected. */
const projectKey = process.env.EXPO_PUBLIC_ANALYTICS_KEY ?? '';
const host = process.env.EXPO_PUBLIC_ANALYTICS_HOST ?? '';

let client: AnalyticsClient | null = null;
let identifiedUserId: string | null = null;

export function initProductAnalytics() {
  if (client || !projectKey) return;
  try {
    client = createAnalyticsClient({ projectKey, host, appVersion, appBuild });
  } catch {
    // The app works without its statistics.
  }
}

export function identifyAnalyticsUser(userId: string) {
  if (userId === identifiedUserId) return;
  identifiedUserId = userId;
  withClient((analytics) => analytics.identify(userId));
}

export function resetAnalyticsUser() {
  if (identifiedUserId === null) return;
  identifiedUserId = null;
  withClient((analytics) => analytics.reset());
}

export const trackOnboardingStep = (step: string, stepNumber: number, stepCount: number) =>
  capture(ANALYTICS_EVENTS.onboardingStepView, { step, step_number: stepNumber, step_count: stepCount });

export const trackWhatsNewView = (release: string, source: string) =>
  capture(ANALYTICS_EVENTS.whatsNewView, { release, source });

export const trackReviewAsk = (step: string, extra: AnalyticsProperties = {}) =>
  capture(ANALYTICS_EVENTS.reviewAsk, { step, ...extra });

const capture = (event: string, properties: AnalyticsProperties) =>
  withClient((analytics) => analytics.capture(event, properties));

function withClient(work: (analytics: AnalyticsClient) => void) {
  try {
    if (client) work(client);
  } catch {
    // Statistics must never interrupt a person.
  }
}
