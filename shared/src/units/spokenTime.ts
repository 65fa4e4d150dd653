import { type Phrase, phrase } from '../localization/phrase.ts';

const minuteCount = (minutes: number) =>
  minutes === 1 ? phrase('1 minute') : phrase('{count} minutes', { count: minutes });

/** A short time as people say it: two and a half minutes, not 150 seconds. */
export function spokenTime(seconds: number): Phrase {
  const minutes = Math.floor(seconds / 60);
  const left = seconds % 60;
  if (minutes === 0) return phrase('{seconds} seconds', { seconds });
  if (left === 0) return minuteCount(minutes);
  if (left === 30) {
    return minutes === 1
      ? phrase('a minute and a half')
      : phrase('{minutes} and a half minutes', { minutes });
  }
  return phrase('{minutes} and {seconds}', {
    minutes: minuteCount(minutes),
    seconds: phrase('{seconds} seconds', { seconds: left }),
  });
}
