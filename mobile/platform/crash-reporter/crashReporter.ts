import * as Sentry from '@sentry/react-native';
import type { CrashReporter } from './crashReport';
import { localReporter } from './localReporter';

const address = process.env.EXPO_PUBLIC_CRASH_REPORT_URL;

const serviceReporter: CrashReporter = {
  captureException: (error, scope) => void Sentry.captureException(error, scope),
  captureMessage: (message, scope) => void Sentry.captureMessage(message, scope),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  setUser: (user) => Sentry.setUser(user),
};

if (address) Sentry.init({ dsn: address, sendDefaultPii: false });

/** Reports leave the device only when the build names an address for them. */
export const crashReporter: CrashReporter = address ? serviceReporter : localReporter;
