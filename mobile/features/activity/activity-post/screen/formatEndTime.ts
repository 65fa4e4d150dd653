import { dayText } from '#/lib/localization/dayText';
import { type Locale, toDeviceLocale } from '#/lib/localization/locales';

/** When something ended: the time alone on the day of its start, else with the day. Empty for an unreadable end. */
export function formatEndTime(start: string, end: string, language: Locale): string {
  const ended = new Date(end);
  if (Number.isNaN(ended.getTime())) return '';
  const time = ended.toLocaleTimeString(toDeviceLocale(language), { hour: 'numeric', minute: '2-digit' });
  if (new Date(start).toDateString() === ended.toDateString()) return time;
  return `${dayText(ended, language)} · ${time}`;
}
