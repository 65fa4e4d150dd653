import { initDatabaseSync } from '#/db/sync/initDatabaseSync';
import { initActiveWorkout } from '#/features/training/active-workout/initActiveWorkout';
import { initMadeWorkouts } from '#/features/training/made-workout/initMadeWorkouts';
import { initLocalReminders } from '#/features/notifications/reminders/initLocalReminders';
import { configureNotificationHandler } from '#/lib/notifications/notificationHandler';
import { startEnabledWorkspacesSync } from '#/shell/visibility/syncEnabledWorkspaces';

/**
 * Work that must be done once at the start, before a person is signed in. Each part of the app adds one line, and
 * their order counts. On the phone this also runs when the system wakes the app for background work alone.
 */
export const startupLoads: (() => void)[] = [
  initDatabaseSync,
  startEnabledWorkspacesSync,
  initActiveWorkout,
  initMadeWorkouts,
  configureNotificationHandler,
  initLocalReminders,
];
