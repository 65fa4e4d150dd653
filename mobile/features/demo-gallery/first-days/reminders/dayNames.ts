import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { DAY_NAMES } from '@corvanta/shared/src/localization/weekdayNames';
import { joinNames } from '@corvanta/shared/src/text/joinNames';
import { type MondayFirst, toSundayFirst } from '@corvanta/shared/src/utils/weekday';

/** "Monday and Thursday", or a shorter word for them, as inside a sentence. */
export function nameDays(days: readonly MondayFirst[]): string {
  if (days.length === 7) return 'every day';
  const names = days.map((day) => inEnglish(DAY_NAMES[toSundayFirst(day)] ?? DAY_NAMES[0]));
  return joinNames(names);
}
