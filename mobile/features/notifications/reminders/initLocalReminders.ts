import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { ensureAndroidNotificationChannels } from '#/lib/notifications/notificationChannels';
import { isKnownDevice } from '#/lib/client/tokens';
import { getUserId, sessionState } from '#/lib/session/sessionState';
import { whenSignedOut } from '#/lib/session/signOut';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { readNotificationPermission } from '#/platform/notifications/notifications';
import {
  defineReminderBackgroundTask,
  registerReminderBackgroundTask,
  unregisterReminderBackgroundTask,
} from './reminderBackgroundTask';
import type { ReminderResyncReason } from './resyncLocalReminders';

/** Planning begins after the first screen, and so does its code. A browser that can't fetch it has planned nothing either. */
const reminders = () => import('./resyncLocalReminders');
const resync = (reason: ReminderResyncReason) =>
  reminders().then(
    ({ resyncLocalReminders }) => resyncLocalReminders(reason),
    () => {},
  );
const cancel = () =>
  reminders().then(
    ({ cancelLocalReminders }) => cancelLocalReminders(),
    () => {},
  );

/**
 * Call this once at the start. It keeps the reminders up to date with the signed-in person, the date and finished
 * workouts.
 */
export function initLocalReminders() {
  defineReminderBackgroundTask();
  followPerson();
  followDays();
  followPermission();
  chosenLanguage.subscribe(() => void resync('preferences'));
  onWorkoutEnded(({ how }) => (how === 'finished' ? resync('workout-logged') : undefined));
  registerSignOutCleanup(async () => {
    await unregisterReminderBackgroundTask();
    await cancel();
  });
  // After an auth error they go on, without names. A first person need not wait for the code.
  onUserChange(({ previousUserId }) => (previousUserId === null ? undefined : cancel()));
}

function followPerson() {
  let userId: string | null | undefined; // undefined until it is known who is signed in
  sessionState.subscribe(() => {
    const previous = userId;
    userId = getUserId() ?? (sessionState.getSnapshot().isRestoring ? undefined : null);
    if (userId === undefined || userId === previous) return;
    if (userId === null) {
      // Whoever has signed out is reminded of nothing more, once that is done.
      if (isKnownDevice())
        scheduleIdleTask(() => void whenSignedOut().then(() => resync('session-over')), 2000);
      return;
    }
    void registerReminderBackgroundTask();
    // The first screen comes first.
    scheduleIdleTask(() => {
      // Older Androids never ask whether notifications may come, which makes the channels elsewhere.
      void ensureAndroidNotificationChannels();
      void resync('app-opened');
      void import('./followRecords').then(
        ({ followRecords }) => followRecords(),
        () => {},
      );
      void import('#/lib/notifications/pushRegistration')
        .then(({ registerAllowedDevice }) => registerAllowedDevice())
        .catch(() => {});
    }, 2000);
  });
}

/** A plan reaches only some days ahead, and holds for the time zone in which it was made. */
function followDays() {
  const getDay = () => `${toLocalYmd()} ${new Date().getTimezoneOffset()}`;
  let plannedOn = getDay();
  onAppPhaseChange((phase) => {
    if (phase !== 'active' || getDay() === plannedOn) return;
    plannedOn = getDay();
    void resync('app-opened');
  });
}

/** Whoever allows notifications in the phone's settings leaves the app for it. The phone has taken no plan until then. */
function followPermission() {
  let wasRefused = false;
  onAppPhaseChange((phase) => {
    void readNotificationPermission().then(
      (answer) => {
        const isAllowed = answer === 'granted';
        if (phase === 'active' && isAllowed && wasRefused) void resync('preferences');
        wasRefused = !isAllowed;
      },
      () => {},
    );
  });
}
