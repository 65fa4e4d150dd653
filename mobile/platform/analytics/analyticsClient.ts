export type AnalyticsSettings = {
  projectKey: string;
  host: string;
  /** Replaces the versions that the service's client reads itself. */
  appVersion?: string | undefined;
  appBuild?: string | undefined;
};

export type AnalyticsProperties = Record<string, string | number | boolean | null>;

export type AnalyticsClient = {
  identify: (userId: string) => void;
  reset: () => void;
  capture: (event: string, properties: AnalyticsProperties) => void;
};
