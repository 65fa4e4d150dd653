import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { requestNotificationPermissionOnlyAsync } from '#/lib/notifications/notificationPermission';
import { RECIPE_TIMER_NOTIFICATION_TYPE } from '#/lib/notifications/recipeTimerNotification';
import { cancelNotification, scheduleNotification } from '#/platform/notifications/notifications';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A time that a cook waits for. It goes on while other pages are open, and while the app is closed. */
export interface RecipeTimer {
  /** Of the recipe, the step and the time in it. */
  key: string;
  recipeId: string;
  recipeName: string;
  label: string;
  endsAtMs: number;
}

export const recipeTimers = createPersistedExternalStore<RecipeTimer[]>({
  initialValue: [],
  sanitize: (stored) => (Array.isArray(stored) ? stored : []).flatMap(readTimer),
  ...deviceJson('cv-recipe-timers'),
});

function readTimer(stored: unknown): RecipeTimer[] {
  const { key, recipeId, recipeName, label, endsAtMs } = toRecord(stored);
  const texts = [key, recipeId, recipeName, label];
  if (texts.some((text) => typeof text !== 'string') || typeof endsAtMs !== 'number') return [];
  return [stored as RecipeTimer];
}

const toIdentifier = ({ key, endsAtMs }: RecipeTimer) => `recipe-timer-${key}-${endsAtMs}`;

/** The text is what a locked phone shows at the end. */
export function startRecipeTimer(timer: RecipeTimer, text: string) {
  recipeTimers.update((timers) => [...timers.filter(({ key }) => key !== timer.key), timer]);
  void plan(timer, text).catch((error: unknown) =>
    console.warn('[Recipes] The timer rings only while the app is open.', error),
  );
}

async function plan(timer: RecipeTimer, title: string) {
  await requestNotificationPermissionOnlyAsync();
  // The person may have answered late, or stopped it meanwhile.
  const isDue = timer.endsAtMs > Date.now() && recipeTimers.getSnapshot().includes(timer);
  if (!isDue) return;
  await scheduleNotification({
    identifier: toIdentifier(timer),
    title,
    body: timer.recipeName,
    atMs: timer.endsAtMs,
    isUrgent: true,
    data: { type: RECIPE_TIMER_NOTIFICATION_TYPE, deepLinkData: timer.recipeId },
  });
}

export function stopRecipeTimer(timer: RecipeTimer) {
  recipeTimers.update((timers) => timers.filter(({ key }) => key !== timer.key));
  cancelNotification(toIdentifier(timer)).catch(reportUnexpected); // it was shown already
}
