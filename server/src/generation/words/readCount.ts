const COUNTS = ['two', 'three', 'four', 'five', 'six', 'seven', 'eight'];

/** "Only 4 exercises" */
export function readCount(text: string): number | undefined {
  const [, count = ''] =
    new RegExp(`\\b(\\d{1,2}|${COUNTS.join('|')}) (?:exercises|lifts)\\b`, 'i').exec(text) ?? [];
  const place = COUNTS.indexOf(count.toLowerCase());
  return place < 0 ? Number(count) || undefined : place + 2;
}
