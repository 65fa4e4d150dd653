import { parseClockTime } from '@corvanta/shared/src/utils/clockTime';
import { isSundayFirst, type SundayFirst, sundayFirst } from '@corvanta/shared/src/utils/weekday';
import { toRecord } from '#/lib/client/apiErrors';
import type { UserChange } from '#/lib/session/userChange';
import {
  archiveSecureItemForUser,
  restoreSecureItemForUser,
  setBackgroundReadableItem,
} from '#/lib/stores/secureItems';
import { createTurns } from '#/lib/turns/createTurns';
import { secureStore } from '#/platform/storage/secureStore';
import { DEFAULT_GLP1_REMINDER, type Glp1ReminderSettings } from './doseReminder';
import { MEAL_REMINDER_SLOTS, type MealReminderTimes } from './mealReminders';

/** Which reminders a person wants. Times are "HH:MM". */
export interface LocalPreferences {
  /** Of workouts. */
  remindersEnabled: boolean;
  reminderDays: readonly SundayFirst[];
  reminderTime: string;
  mealReminderTimes: MealReminderTimes;
  weighInReminderEnabled: boolean;
  weighInReminderDay: SundayFirst;
  weighInReminderTime: string;
  glp1Reminder: Glp1ReminderSettings;
}

export const DEFAULT_LOCAL_PREFERENCES: LocalPreferences = {
  remindersEnabled: false,
  reminderDays: [1, 3, 5].map(sundayFirst),
  reminderTime: '18:00',
  mealReminderTimes: { BREAKFAST: null, LUNCH: null, DINNER: null },
  weighInReminderEnabled: false,
  weighInReminderDay: sundayFirst(1),
  weighInReminderTime: '08:00',
  glp1Reminder: DEFAULT_GLP1_REMINDER,
};

/** They name a person's medicine, so they are kept like secrets. */
const KEY = 'cv-reminder-preferences';
const inTurn = createTurns();

/** Rejects while the device cannot be read: the defaults would call every reminder off. */
export const getLocalPreferences = async (): Promise<LocalPreferences> =>
  readPreferences(await secureStore.get(KEY));

/** Ask for `resyncLocalReminders('preferences')` afterwards. */
export const changeLocalPreferences = (changes: Partial<LocalPreferences>): Promise<void> =>
  inTurn(async () =>
    setBackgroundReadableItem(KEY, JSON.stringify({ ...(await getLocalPreferences()), ...changes })),
  );

/** Each person on this device has their own. */
export const switchLocalPreferences = ({ userId, previousUserId }: UserChange): Promise<void> =>
  inTurn(async () => {
    if (previousUserId) await archiveSecureItemForUser(KEY, previousUserId);
    await restoreSecureItemForUser(KEY, userId);
  });

function readPreferences(text: string | null): LocalPreferences {
  const stored = toRecord(parseJson(text));
  const fallback = DEFAULT_LOCAL_PREFERENCES;
  const mealTimes = toRecord(stored.mealReminderTimes);
  return {
    remindersEnabled: stored.remindersEnabled === true,
    reminderDays: Array.isArray(stored.reminderDays)
      ? stored.reminderDays.filter(isSundayFirst)
      : fallback.reminderDays,
    reminderTime: readTime(stored.reminderTime) ?? fallback.reminderTime,
    mealReminderTimes: Object.fromEntries(
      MEAL_REMINDER_SLOTS.map((slot) => [slot, readTime(mealTimes[slot])]),
    ) as Record<(typeof MEAL_REMINDER_SLOTS)[number], string | null>,
    weighInReminderEnabled: stored.weighInReminderEnabled === true,
    weighInReminderDay: readDay(stored.weighInReminderDay) ?? fallback.weighInReminderDay,
    weighInReminderTime: readTime(stored.weighInReminderTime) ?? fallback.weighInReminderTime,
    glp1Reminder: readGlp1Reminder(toRecord(stored.glp1Reminder)),
  };
}

const readGlp1Reminder = (stored: Record<string, unknown>): Glp1ReminderSettings => ({
  enabled: stored.enabled === true,
  frequency: stored.frequency === 'daily' ? 'daily' : 'weekly',
  dayOfWeek: readDay(stored.dayOfWeek) ?? DEFAULT_GLP1_REMINDER.dayOfWeek,
  time: readTime(stored.time) ?? DEFAULT_GLP1_REMINDER.time,
  medication: typeof stored.medication === 'string' ? stored.medication : '',
});

const readDay = (value: unknown) => (isSundayFirst(value) ? value : null);
const readTime = (value: unknown) => (typeof value === 'string' && parseClockTime(value) ? value : null);

function parseJson(text: string | null): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
