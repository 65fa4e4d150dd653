import { phrase, type Phrase, type Translate } from '@corvanta/shared/src/localization/phrase';

const MINUTE_MS = 60_000;

/** How old the figures are, or null for a time that makes no sense. */
export function syncedAgo(fetchedAt: string, nowMs: number, t: Translate): string | null {
  const at = Date.parse(fetchedAt);
  if (Number.isNaN(at)) return null;
  return t('Last synced {time}', { time: ageOf(Math.max(0, Math.floor((nowMs - at) / MINUTE_MS))) });
}

function ageOf(minutes: number): Phrase {
  if (minutes < 2) return phrase('just now');
  if (minutes < 60) return phrase('{n} minutes ago', { n: minutes });
  const hours = Math.floor(minutes / 60);
  if (hours < 2) return phrase('an hour ago');
  if (hours < 24) return phrase('{n} hours ago', { n: hours });
  const days = Math.floor(hours / 24);
  return days < 2 ? phrase('yesterday') : phrase('{n} days ago', { n: days });
}
