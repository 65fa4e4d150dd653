import { phrase, type Phrase } from '../localization/phrase.ts';
import { daysBetween, toLocalYmd } from '../utils/localDay.ts';
import type { PastActivity } from './pastActivities.ts';

/** The newest activities. Dances of other devices have a place of their own. */
export const recentActivities = (past: readonly PastActivity[], limit: number): PastActivity[] =>
  past
    .filter(({ activity, isRecordedHere }) => isRecordedHere || activity.activityType !== 'DANCE')
    .slice(0, limit);

/** "Yesterday at 7:05 AM", "Monday at 7:05 AM", and later the date. */
export function recentWhen(instant: string, now: Date, locale?: string): Phrase {
  const date = new Date(instant);
  const daysAgo = daysBetween(toLocalYmd(date), toLocalYmd(now));
  const time = date.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' });
  const at = (day: Phrase | string) => phrase('{{day}} at {{time}}', { day, time });
  if (daysAgo <= 0) return at(phrase('Today'));
  if (daysAgo === 1) return at(phrase('Yesterday'));
  if (daysAgo < 7) return at(date.toLocaleDateString(locale, { weekday: 'long' }));
  const day = { month: 'short', day: 'numeric' } as const;
  if (date.getFullYear() === now.getFullYear()) return at(date.toLocaleDateString(locale, day));
  return phrase('{day}', { day: date.toLocaleDateString(locale, { ...day, year: 'numeric' }) });
}

const SESSION_KINDS = ['dance:', 'studio:', 'swim:'];

/** Recorded without a route, here or on another device. */
export const isSession = ({ activity }: Pick<PastActivity, 'activity'>): boolean =>
  SESSION_KINDS.some((kind) => activity.externalId.trim().startsWith(kind));
