import { initDatabaseSync } from '#/db/sync/initDatabaseSync';
import { initActiveWorkout } from '#/features/training/active-workout/initActiveWorkout';
import { initLocalReminders } from '#/features/notifications/reminders/initLocalReminders';
import { configureNotificationHandler } from '#/lib/notifications/notificationHandler';
import { startEnabledWorkspacesSync } from '#/shell/visibility/syncEnabledWorkspaces';

/**
 * What other parts of the app need done once, before anybody is signed in. Each registers itself here with one line; the
 * order counts. On the phone this runs with the app's script, also when the phone wakes the app for background work alone:
 * the goal widgets' order, run drafts and live activities, recorded runs, dances, studio and swim sessions, the recipes'
 * units, and the tasks that run while no screen is open.
 */
export const startupLoads: (() => void)[] = [
  initDatabaseSync,
  startEnabledWorkspacesSync,
  initActiveWorkout,
  configureNotificationHandler,
  initLocalReminders,
];
