import { DAY_NAMES } from '../../localization/weekdayNames.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatMinuteClock } from '../../utils/clockTime.ts';
import { isYmd, parseYmd } from '../../utils/localDay.ts';
import { sundayFirstOf } from '../../utils/weekday.ts';

/** What the notification "GymClass" tells. It is about the gym. */
export interface ClassNews {
  change: 'CALLED_OFF' | 'PLACE_GIVEN' | 'PLACE_FREE' | 'MOVED';
  title: string;
  /** Days and minutes are those of the gym. */
  date: string;
  startMinutes: number;
  /** Why a date is called off, if the gym says so. */
  reason?: string | null;
}

/** Null for what a newer server may tell. */
export function describeClassNews({
  change,
  title,
  date,
  startMinutes,
  reason,
}: Record<string, unknown>): Phrase | null {
  const day = isYmd(date) && DAY_NAMES[sundayFirstOf(parseYmd(date))];
  if (typeof title !== 'string' || typeof startMinutes !== 'number' || !day) return null;
  const when = { title, day, time: formatMinuteClock(startMinutes) };
  switch (change) {
    case 'CALLED_OFF':
      return typeof reason === 'string'
        ? phrase('{title} on {day} at {time} is called off: {reason}', { ...when, reason })
        : phrase('{title} on {day} at {time} is called off', when);
    case 'PLACE_GIVEN':
      return phrase('You have a place in {title} on {day} at {time}', when);
    case 'PLACE_FREE':
      return phrase('A place is free in {title} on {day} at {time}. The first to book it has it.', when);
    case 'MOVED':
      return phrase('{title} on {day} now begins at {time}', when);
    default:
      return null;
  }
}
