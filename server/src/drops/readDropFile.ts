import { readCsvLines } from '@corvanta/shared/src/utils/readCsv';

/** What other apps call the same thing, in any order and with any others beside it. */
const COLUMNS: Record<string, readonly string[]> = {
  loggedAt: ['loggedat', 'date', 'datetime', 'time', 'timestamp', 'createdat', 'when'],
  bristolType: ['bristoltype', 'bristol', 'type', 'bristolscale'],
  rating: ['rating', 'stars', 'score'],
  durationSeconds: ['durationseconds', 'duration', 'seconds'],
  latitude: ['latitude', 'lat'],
  longitude: ['longitude', 'lng', 'lon', 'long'],
  locationName: ['locationname', 'location', 'place', 'name'],
};
const NUMBERS = ['bristolType', 'rating', 'durationSeconds', 'latitude', 'longitude'];
/** Where a file says nothing of them. */
const USUAL = { bristolType: 4, rating: 3 };

export interface SentDrop {
  row: number;
  drop: Record<string, unknown>;
}

/** No export has more. Telling what a column holds takes time. */
const MOST_COLUMNS = 100;

/** The rows of an export as drops that still have to be checked, each with its line in the file. */
export function readDropFile(text: string): SentDrop[] {
  const [header = [], ...rows] = [...readCsvLines(text)];
  const names = header.slice(0, MOST_COLUMNS).map((title) => {
    const plain = title.toLowerCase().replaceAll(/[^a-z]/g, '');
    return Object.entries(COLUMNS).find(([, known]) => known.includes(plain))?.[0];
  });
  return rows.flatMap((cells, index) => {
    if (cells.every((cell) => cell.trim() === '')) return [];
    const drop: Record<string, unknown> = { ...USUAL };
    for (const [column, name] of names.entries()) {
      const cell = cells[column]?.trim();
      if (name && cell) drop[name] = NUMBERS.includes(name) ? Number(cell) : cell;
    }
    return { row: index + 2, drop };
  });
}
