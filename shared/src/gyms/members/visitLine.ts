import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatMinuteClock } from '../../utils/clockTime.ts';
import { daysBetween, toLocalYmd } from '../../utils/localDay.ts';
import { dateLabel, weekdayLong } from '../gymLabels.ts';
import { weekdayOf } from '../../utils/weekday.ts';

interface Visits {
  /** Since when the member is in the gym. */
  checkedInAt?: string | null;
  lastCheckInAt?: string | null;
}

const clockOf = (date: Date) => formatMinuteClock(date.getHours() * 60 + date.getMinutes());

/** When a member was at the gym last, on the phone's calendar. */
export function visitLine({ checkedInAt, lastCheckInAt }: Visits, now = new Date()): Phrase {
  if (checkedInAt) return phrase('In since {time}', { time: clockOf(new Date(checkedInAt)) });
  if (!lastCheckInAt) return phrase('Not checked in');
  const last = new Date(lastCheckInAt);
  const day = toLocalYmd(last);
  const ago = daysBetween(day, toLocalYmd(now));
  if (ago <= 0) return phrase('Here today at {time}', { time: clockOf(last) });
  if (ago === 1) return phrase('Here yesterday');
  return ago < 7
    ? phrase('Here {weekday}', { weekday: weekdayLong(weekdayOf(day)) })
    : phrase('Here {date}', { date: dateLabel(day) });
}
