import { WEEKDAY } from './cellWords.ts';

const COUNT = String.raw`\d+(?:[.,]\d+)?`;
/** What stands in a column that isn't the name: "4", "8-10", "60 kg", "90s", "4x8" and "-". */
const VALUE = String.raw`(?:\d+x\d+(?:-\d+)?|${COUNT}(?:(?:\s*[-–]\s*|\s+(?:to|a)\s+)${COUNT})?(?:\s?(?:kgs?|lbs?|%|reps?|secs?|segs?|mins?|s|m|"|'))?|amrap|max|bw|[-–—])`;
const VALUES = new RegExp(String.raw`(?<!\S)${VALUE}(?!\S)`, 'gi');
const ROW = new RegExp(
  String.raw`^(?:(${WEEKDAY}|(?:day|d[ií]a)\s+\d|\d)\s+)?(\p{L}.*?[\p{L})])((?:\s+${VALUE}){2,})$`,
  'iu',
);

/** The heads of a table whose columns are kept apart by single spaces, as "Exercise Sets Reps Weight". */
export function splitPlainHeads(line: string): string[] {
  return line.trim().split(/\s+(?!\()/);
}

/** "Incline press 2 4 to 6 60kg" below such heads. Lines that fit them otherwise are no rows. */
export const splitPlainRow =
  (columns: readonly (string | undefined)[]) =>
  (line: string): string[] | undefined => {
    const [, day = '', name, written = ''] = ROW.exec(line.trim()) ?? [];
    const values = written.match(VALUES) ?? [];
    const before = columns.indexOf('name');
    if (!name || values.length > columns.length - before - 1 || (day && before === 0)) return undefined;
    return [...(before > 0 ? [day] : []), name, ...values];
  };
