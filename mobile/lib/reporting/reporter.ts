import type { CrashReporter } from '#/platform/crash-reporter/crashReport';
import { crashReporter } from '#/platform/crash-reporter/crashReporter';
import { quietly } from './quietly';

/** Reports failures. A report that fails never disturbs its caller. */
export const reporter: CrashReporter = {
  captureException: (error, scope) => quietly(() => crashReporter.captureException(error, scope)),
  captureMessage: (message, scope) => quietly(() => crashReporter.captureMessage(message, scope)),
  addBreadcrumb: (breadcrumb) => quietly(() => crashReporter.addBreadcrumb(breadcrumb)),
  setUser: (user) => quietly(() => crashReporter.setUser(user)),
};
