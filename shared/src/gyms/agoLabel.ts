import { type Phrase, phrase } from '../localization/phrase.ts';
import { SHORT_MONTHS } from '../localization/shortMonths.ts';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** How long ago something happened, rounded down. */
export function agoLabel(instant: string, now = Date.now()): Phrase {
  const date = new Date(instant);
  const age = now - date.getTime();
  if (age < MINUTE_MS) return phrase('just now');
  if (age < HOUR_MS) return phrase('{count} min ago', { count: Math.floor(age / MINUTE_MS) });
  if (age < DAY_MS) return phrase('{count} hr ago', { count: Math.floor(age / HOUR_MS) });
  const days = Math.floor(age / DAY_MS);
  if (days === 1) return phrase('yesterday');
  if (days < 7) return phrase('{count} days ago', { count: days });
  return phrase('{month} {day}', { month: SHORT_MONTHS[date.getMonth()] ?? '', day: date.getDate() });
}

/** How long something still lasts, rounded. */
export function untilLabel(instant: string, now = Date.now()): Phrase {
  const left = new Date(instant).getTime() - now;
  if (left <= 0) return phrase('now', 'in a sentence');
  if (left < HOUR_MS) return phrase('in {count} min', { count: Math.max(1, Math.round(left / MINUTE_MS)) });
  if (left < DAY_MS) return phrase('in {count} hr', { count: Math.round(left / HOUR_MS) });
  const days = Math.round(left / DAY_MS);
  return days === 1 ? phrase('tomorrow') : phrase('in {count} days', { count: days });
}
