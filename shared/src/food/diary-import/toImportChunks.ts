import { groupBy } from '../../utils/groupBy.ts';
import { parseYmd } from '../../utils/localDay.ts';
import type { ImportedEntry } from './DiaryImport.ts';
import { defaultMinutesForSlot } from './importMealSlot.ts';
import type { ParsedEntry } from './parseExport.ts';

/**
 * The entries in portions of about one size, each with its time. A day is never split: the server would take a second
 * helping in the next portion for one that it has already.
 */
export function toImportChunks(entries: readonly ParsedEntry[], size: number): ImportedEntry[][] {
  const chunks: ImportedEntry[][] = [];
  let chunk: ImportedEntry[] = [];
  for (const day of groupBy(entries, ({ entryDate }) => entryDate).values()) {
    if (chunk.length > 0 && chunk.length + day.length > size) {
      chunks.push(chunk);
      chunk = [];
    }
    const times = toLoggedAtIsoList(day);
    chunk = chunk.concat(day.map((entry, place) => toImportedEntry(entry, times[place] ?? '')));
  }
  return chunk.length > 0 ? [...chunks, chunk] : chunks;
}

function toImportedEntry(entry: ParsedEntry, loggedAt: string): ImportedEntry {
  const { loggedAtMinutes: _minutes, ...eaten } = entry;
  return { ...eaten, brand: null, loggedAt, note: null };
}

/** When each was eaten. Seconds keep the foods of a meal in their order. */
export function toLoggedAtIsoList(entries: readonly ParsedEntry[]): string[] {
  const counts = new Map<number, number>();
  return entries.map(({ entryDate, mealSlot, loggedAtMinutes }) => {
    const minutes = loggedAtMinutes ?? defaultMinutesForSlot(mealSlot);
    const before = counts.get(minutes) ?? 0;
    counts.set(minutes, before + 1);
    const time = parseYmd(entryDate);
    time.setHours(0, minutes, Math.min(before, 59));
    return time.toISOString();
  });
}
