import Storage from 'expo-sqlite/kv-store';
import { PostHog } from 'posthog-react-native';
import type { AnalyticsClient, AnalyticsSettings } from './analyticsClient';

/** The service's client, which also sends the app's life-cycle events. Null where there is none. */
export function createAnalyticsClient(settings: AnalyticsSettings): AnalyticsClient | null {
  const { appVersion, appBuild } = settings;
  const service = new PostHog(settings.projectKey, {
    host: settings.host,
    captureAppLifecycleEvents: true,
    enableSessionReplay: false,
    personProfiles: 'identified_only',
    disableGeoip: true,
    customStorage: Storage,
    customAppProperties: (own) => ({
      ...own,
      ...(appVersion && { $app_version: appVersion }),
      ...(appBuild && { $app_build: appBuild }),
    }),
  });
  return {
    identify: (userId) => service.identify(userId),
    reset: () => service.reset(),
    capture: (event, properties) => service.capture(event, properties),
  };
}
