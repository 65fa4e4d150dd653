import { type Entry, has, isAimed, isOpen, tellMore } from '../Entry.ts';

const THEN = /^\W*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)(?!\p{L})/iu;

/** Sets that were told in the same weeks come one after the other, and those of another week take their place. */
export function tellInWeek(entry: Entry, told: Entry, week: number) {
  if (entry.toldIn === week && !isOpen(entry)) {
    entry.sets.push(...told.sets);
    entry.isCounted = true;
    if (THEN.test(told.writtenAs ?? '')) entry.ending = told.sets.length;
    entry.notes = [...new Set([...entry.notes, ...told.notes])];
  } else tellAnew(entry, told, week > 0);
  entry.toldIn = week;
}

const WORKS_UP = /(?<!\p{L})(?:work|build)\s+(?:up\s+)?to\s+an?\s+heavy(?!\p{L})/iu;

/** "3 @ 70%" is all that a week asks for. */
export function tellAnew(entry: Entry, told: Entry, isOfWeek: boolean) {
  // "Work up to a heavy triple" ends with one set, at whatever weight that is.
  if (WORKS_UP.test(told.writtenAs ?? '')) Object.assign(entry, { sets: [], isCounted: false });
  const isWhole = entry.isMain === true && told.sets.every((set) => isAimed(set) && has(set, 'WEIGHT'));
  const isOfMain = isOfWeek && told.sets.some(isAimed);
  const main = entry.sets.length - (isOfMain ? (entry.ending ?? 0) : 0);
  const ending = entry.sets.slice(main);
  entry.sets = entry.sets.slice(0, main);
  tellMore(entry, { ...told, isCounted: told.isCounted || isWhole }, isOfWeek);
  entry.sets.push(...ending);
}
