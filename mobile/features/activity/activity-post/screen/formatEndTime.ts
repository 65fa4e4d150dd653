/** When something ended: the time alone on the day of its start, else with the day. Empty for an unreadable end. */
export function formatEndTime(start: string, end: string, locale?: string): string {
  const ended = new Date(end);
  if (Number.isNaN(ended.getTime())) return '';
  const time = ended.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' });
  if (new Date(start).toDateString() === ended.toDateString()) return time;
  const day = ended.toLocaleDateString(locale, { weekday: 'short', month: 'short', day: 'numeric' });
  return `${day} · ${time}`;
}
