import type { CrashReporter } from './crashReport';
import { localReporter } from './localReporter';

/** The browser build is for developing and testing, so its reports stay on the machine. */
export const crashReporter: CrashReporter = localReporter;
