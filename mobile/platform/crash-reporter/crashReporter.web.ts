import type { CrashReporter } from './crashReport';
import { localReporter } from './localReporter';

/** The browser build is for developing and testing: its reports stay where the developer looks. */
export const crashReporter: CrashReporter = localReporter;
