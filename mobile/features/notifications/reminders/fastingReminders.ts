import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { FastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';

/** At which ends of the eating window a person is reminded. */
export const FASTING_REMINDERS = ['both', 'eat', 'fast', 'none'] as const;
export type FastingReminder = (typeof FASTING_REMINDERS)[number];

export const FASTING_REMINDER_IDENTIFIER_PREFIX = 'fasting-reminder-';

export interface FastingPlanEntry {
  identifier: string;
  hour: number;
  minute: number;
  title: Phrase;
  body: Phrase;
}

/** The reminders of every day, or an empty list. */
export function computeFastingReminders(
  wanted: FastingReminder,
  config: FastingConfig | null,
): FastingPlanEntry[] {
  if (!config?.enabled || config.eatStartMinutes === config.eatEndMinutes) return [];
  const { eatStartMinutes: start, eatEndMinutes: end } = config;
  const at = (name: 'eat' | 'fast', minutes: number) => ({
    identifier: `${FASTING_REMINDER_IDENTIFIER_PREFIX}${name}`,
    hour: Math.floor(minutes / 60),
    minute: minutes % 60,
  });
  const eat = {
    ...at('eat', start),
    title: phrase('Time to eat'),
    body: phrase('Your eating window is open until {time}.', { time: formatMinuteClock(end) }),
  };
  const fast = {
    ...at('fast', end),
    title: phrase('Your fast begins'),
    body: phrase('You eat again at {time}.', { time: formatMinuteClock(start) }),
  };
  const chosen = { both: [eat, fast], eat: [eat], fast: [fast], none: [] };
  return chosen[wanted];
}
