import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

/** "The other days", "days in between" and "los demás días" */
export const OTHER_DAYS =
  /(?<!every\s+)(?<!\p{L})(?:(?:other|remaining|rest|off|non-?\s?(?:training|lifting|gym|running|workout))\s+days|days\s+(?:in\s+between|between|off)|(?:dem[aá]s|otros)\s+d[ií]as|d[ií]as\s+(?:restantes|intermedios|libres|de\s+descanso|sin\s+entren\p{L}*)|resto\s+de\s+(?:los\s+)?d[ií]as)(?!\p{L})/iu;
const KEPT: readonly Tag[] = [
  'exercise',
  'time',
  'distance',
  'sets',
  'reps',
  'side',
  'note',
  'or',
  'effort',
  'often',
];

const OFF = /^\W*(?:off|rest|free|libre|descanso)\W*$/i;

/** "On the other days go for a 20 min walk" is a day of its own. */
export function findOtherDays(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const [words = ''] = (role !== 'talk' && OTHER_DAYS.exec(text)) || [];
  if (!words || !hasTag(line, 'exercise') || hasTag(line, 'rest', 'load', 'same')) return line;
  // "On the other days calf raises 3x12, then 3x15 from week 3" is for whoever trains to read.
  if (hasTag(line, 'week')) return role === 'rule' ? { ...line, role: 'talk', marks: [] } : line;
  const start = text.indexOf(words);
  const day: Mark = { tag: 'day', text: words, start, end: start + words.length };
  // "Mon and Thu, and on the other days just the hang"
  const others = marks.filter(
    ({ tag, text: other }) => tag === 'day' && other !== words && !OTHER_DAYS.test(other),
  );
  // "And Sunday off"
  const [off] = others;
  const isOff = off && others.length === 1 && off.start > start && OFF.test(text.slice(off.end));
  if (others.length > 0 && !isOff) return line;
  const kept = marks.flatMap((mark): Mark[] => {
    if (isOff && mark.start >= off.start) return [mark === off ? mark : { ...mark, tag: 'title' }];
    return KEPT.includes(mark.tag) && (mark.end <= start || mark.start >= day.end) ? [mark] : [];
  });
  return { ...line, role: 'day', marks: [...kept, day].toSorted((one, other) => one.start - other.start) };
}
