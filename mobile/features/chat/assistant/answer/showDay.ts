import { formatDate } from '#/lib/localization/formatDate';
import type { Locale } from '#/lib/localization/locales';
import { isYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';

/** A text that begins with a calendar day, as people read one: "Mar 5". Any other text stays. */
export function showDay(text: string, language: Locale): string {
  const day = text.slice(0, 10);
  if (!isYmd(day)) return text; // 31 February only looks like one
  return formatDate(parseYmd(day), language, { month: 'short', day: 'numeric' });
}
