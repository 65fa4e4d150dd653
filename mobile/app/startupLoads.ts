import { initDatabaseSync } from '#/db/sync/initDatabaseSync';
import { initActiveWorkout } from '#/features/active-workout/initActiveWorkout';
import { initLocalReminders } from '#/features/reminders/initLocalReminders';
import { configureNotificationHandler } from '#/lib/notifications/notificationHandler';
import { initDiagnosticsLog } from '#/lib/reporting/diagnosticsLog';
import { initProductAnalytics } from '#/lib/reporting/productAnalytics';
import { startEnabledWorkspacesSync } from '#/shell/visibility/syncEnabledWorkspaces';
import { ensureWorkspaceVisibilityHydrated } from '#/shell/visibility/workspaceVisibility';
import { loadOpeningLink } from './links/openingLink';

/**
 * What other parts of the app need done at start. Each registers itself here with one line; the order counts.
 */

/**
 * Before the root is registered, and also when the phone wakes the app for background work alone:
 * the goal widgets' order, run drafts and live activities, recorded runs, dances, studio and swim sessions, the recipes'
 * units.
 */
export const startupLoads: (() => void)[] = [
  initDiagnosticsLog,
  initProductAnalytics,
  initDatabaseSync,
  startEnabledWorkspacesSync,
  initActiveWorkout,
  configureNotificationHandler,
  initLocalReminders,
];

/** After the root is registered: the tasks that the phone wakes while no screen is open. */
export const backgroundTasks: (() => void)[] = [];

/** What the first screen waits for, beside the theme. When one rejects, the person may try again. */
export const firstScreenLoads: (() => Promise<unknown>)[] = [
  ensureWorkspaceVisibilityHydrated,
  loadOpeningLink,
];
