/*
 * Finds the places in a plan that the given names mean and replaces the entries there, within the
 * days passed in.
 */
import type { Piece } from '../../work/partWork.ts';
import { createCheck, OTHERS } from '../createCheck.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import type { PlanEntry } from '../Told.ts';

/**
 * Where OTHERS matches all names the list is empty, which listMeant takes for every entry.
 */
export const listCalled = (names: Piece['names']) =>
  names.map(({ text }) => text).filter((name) => !OTHERS.test(name));

/** The exercises that are called so, and all of them without any name. */
export function listMeant(
  weeks: readonly PlanWeek[],
  called: readonly string[],
): { day: PlanDay; index: number }[] {
  return weeks.flatMap(({ days }) => {
    const isMeant = createCheck(days);
    return days.flatMap((day) =>
      day.entries.flatMap((_entry, index) =>
        called.length === 0 || called.some((name) => isMeant(name, day, index)) ? { day, index } : [],
      ),
    );
  });
}

/** Tells whether there was any. */
export function changeMeant(
  weeks: readonly PlanWeek[],
  called: readonly string[],
  by: (entry: PlanEntry) => PlanEntry,
): boolean {
  // All places are found before the first entry is replaced, so no change sways a later match.
  const meant = listMeant(weeks, called);
  for (const { day, index } of meant) {
    const entry = day.entries[index];
    if (entry) day.entries[index] = by(entry);
  }
  // Counts places found, so it is true even where by returned its entry untouched.
  return meant.length > 0;
}
