import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { isYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';

/** Reads an identifier such as "BENCH_PRESS" aloud. */
export function garminExerciseLabel(identifier: string | null): string | null {
  const words = (identifier ?? '').replaceAll('_', ' ').trim().toLowerCase();
  return words ? words.charAt(0).toUpperCase() + words.slice(1) : null;
}

/** A day such as "Wed, Dec 23". */
export function garminDayLabel(day: string): string | null {
  if (!isYmd(day.slice(0, 10))) return null;
  return parseYmd(day).toLocaleDateString('en-US', { weekday: 'short', month: 'short', day: 'numeric' });
}

/** When it is worth trying again. */
export function garminWaitPhrase(seconds: number | null | undefined): Phrase {
  if (!Number.isFinite(seconds) || Number(seconds) <= 0) return phrase('in a few minutes');
  if (Number(seconds) <= 90) return phrase('in a minute');
  const minutes = Math.ceil(Number(seconds) / 60);
  if (minutes < 60) return phrase('in about {minutes} minutes', { minutes });
  const hours = Math.ceil(minutes / 60);
  if (hours >= 12) return phrase('tomorrow');
  return hours === 1 ? phrase('in about an hour') : phrase('in about {hours} hours', { hours });
}
