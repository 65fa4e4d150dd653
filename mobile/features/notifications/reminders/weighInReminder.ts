import { phrase } from '@corvanta/shared/src/localization/phrase';
import { atClockTime, parseClockTime } from '@corvanta/shared/src/utils/clockTime';
import { parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { isSundayFirst, type SundayFirst, sundayFirstOf } from '@corvanta/shared/src/utils/weekday';
import { readLocalWeightLogTimesSince } from '#/db/nutrition/nutritionTables';
import { getT } from '#/lib/localization/chosenLanguage';
import type { PlannedNotification } from '#/platform/notifications/notification';
import {
  cancelNotification,
  scheduleNotification,
  withdrawPlannedNotification,
} from '#/platform/notifications/notifications';
import type { LocalPreferences } from './localPreferences';
import { REMINDERS_CHANNEL } from './reminderTypes';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const WEIGH_IN_REMINDER_IDENTIFIER = 'weigh-in-reminder';

export const WEIGH_IN_REMINDER_COPY = {
  title: phrase('Weekly weigh-in'),
  body: phrase("Even if you haven't trained, it's good to record it."),
  data: { type: 'WeighInReminder' },
  channelId: REMINDERS_CHANNEL,
} as const;

interface WeighIn {
  now: Date;
  day: SundayFirst;
  /** "HH:MM". */
  time: string;
  /** The days on which a weight was logged. */
  weighedOnYmd: ReadonlySet<string>;
}

/** Two weeks are enough: a weigh-in done today moves the reminder by one. */
const DAYS_SEARCHED = 14;

export function computeNextWeighIn({ now, day, time, weighedOnYmd }: WeighIn): Date | null {
  const clock = parseClockTime(time);
  if (!clock || !isSundayFirst(day)) return null;
  const isDue = (date: Date) =>
    sundayFirstOf(date) === day && date > now && !weighedOnYmd.has(toLocalYmd(date));
  const days = Array.from({ length: DAYS_SEARCHED }, (_, daysAhead) => atClockTime(now, daysAhead, clock));
  return days.find(isDue) ?? null;
}

/** Plans the next weigh-in again, or none. One that is shown stays until there is a weight, since it may be unread. */
export async function resyncWeighInReminder(
  preferences: LocalPreferences,
  now: Date,
  toShown: (reminder: PlannedNotification) => PlannedNotification,
): Promise<void> {
  const today = parseYmd(toLocalYmd(now)).getTime();
  const weighedAt = await readLocalWeightLogTimesSince(today).catch(() => []);
  const isWanted = preferences.weighInReminderEnabled && weighedAt.length === 0;
  if (isWanted) await withdrawPlannedNotification(WEIGH_IN_REMINDER_IDENTIFIER).catch(reportUnexpected);
  else await cancelWeighInReminder();
  if (!preferences.weighInReminderEnabled) return;

  const next = computeNextWeighIn({
    now,
    day: preferences.weighInReminderDay,
    time: preferences.weighInReminderTime,
    weighedOnYmd: new Set(weighedAt.map((instant) => toLocalYmd(new Date(instant)))),
  });
  if (!next) return;
  const t = getT();
  const reminder = {
    ...WEIGH_IN_REMINDER_COPY,
    title: t(WEIGH_IN_REMINDER_COPY.title),
    body: t(WEIGH_IN_REMINDER_COPY.body),
    identifier: WEIGH_IN_REMINDER_IDENTIFIER,
    atMs: next.getTime(),
  };
  await scheduleNotification(toShown(reminder));
}

export const cancelWeighInReminder = (): Promise<void> =>
  cancelNotification(WEIGH_IN_REMINDER_IDENTIFIER).catch(reportUnexpected);
