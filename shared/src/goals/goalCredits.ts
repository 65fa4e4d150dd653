import { aggregateAttribution } from '../health/garminCredits.ts';
import type { Phrase } from '../localization/phrase.ts';
import type { GoalInstance } from './GoalInstance.ts';
import { periodWindow } from './goalMath.ts';
import type { GoalProgressEntry } from './GoalProgressEntry.ts';

type Credited = Partial<Pick<GoalProgressEntry, 'entryDate' | 'sourceAttribution'>>;

/** Servers have sent whole instants here, too. */
const dayOf = ({ entryDate }: Credited) => entryDate?.slice(0, 10) ?? '';

export const progressEntryCredit = ({ sourceAttribution }: Credited): string | null =>
  sourceAttribution?.trim() || null;

/** Whom to credit for a goal's values since a day, or for all of them. */
export function goalEntriesCredit(entries: readonly Credited[], firstDay = ''): Phrase | null {
  return aggregateAttribution(
    entries.filter((entry) => dayOf(entry) >= firstDay).map((entry) => progressEntryCredit(entry)),
  );
}

/** Whose data a figure of somebody else's contains. Several names make no single one. */
export function figureSources(entries: readonly Credited[]) {
  const names = [...new Set(entries.flatMap((entry) => progressEntryCredit(entry) ?? []))];
  return {
    includesGarminData: names.some((name) => /^garmin\b/i.test(name)),
    attribution: (names.length === 1 && names[0]) || null,
  };
}

/** Those of the period that holds the day. */
export function entriesOfPeriod<Entry extends Credited>(
  { cadence }: Pick<GoalInstance, 'cadence'>,
  entries: readonly Entry[],
  day: string,
): Entry[] {
  const { start, end } = periodWindow(cadence, day);
  return entries.filter((entry) => dayOf(entry) !== '' && dayOf(entry) >= start && dayOf(entry) < end);
}

/** Whom to credit for a goal's value of the period that holds the day. */
export const goalPeriodCredit = (
  goal: Pick<GoalInstance, 'cadence'>,
  entries: readonly Credited[],
  day: string,
): Phrase | null => goalEntriesCredit(entriesOfPeriod(goal, entries, day));
