import { WEEKDAY } from '../tables/cellWords.ts';
import type { Mark, MarkedLine } from './tags.ts';

const LISTED = new RegExp(
  String.raw`^\W*(${WEEKDAY}(?:(?:\s*[,/&+]\s*|,?\s+(?:and|y)\s+)${WEEKDAY})+)(?=[\s,.;:]|$)`,
  'iu',
);
const WITH_WAY = new RegExp(
  String.raw`^\W*(${WEEKDAY})\s*[:–-]\s+(\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les)?|min(?:ute)?s?|minutos|h(?:ours?)?))(?![\p{L}\d])[\s,]*(.*?)\W*$`,
  'iu',
);

/** "Tuesdays and Sundays, meet at the car park" and "Sunday: 22 km, pick up for the last 4" are no small talk. */
export function findWeekdays(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role !== 'talk') return line;
  const toMark = (tag: Mark['tag'], words: string): Mark => {
    const start = text.indexOf(words);
    return { tag, text: words, start, end: start + words.length };
  };
  const [, day = '', way = '', note = ''] = WITH_WAY.exec(text) ?? [];
  if (way)
    return {
      ...line,
      role: 'day',
      marks: [
        toMark('day', day),
        toMark(/k|mi(?:les)?$/i.test(way) ? 'distance' : 'time', way),
        ...(note ? [toMark('note', note)] : []),
      ],
    };
  const [, days = ''] = LISTED.exec(text) ?? [];
  return days ? { ...line, role: 'rule', marks: [toMark('day', days)] } : line;
}
