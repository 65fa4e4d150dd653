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

/** Whom to credit for a goal's value of the period that holds the day. */
export function goalPeriodCredit(
  { cadence }: Pick<GoalInstance, 'cadence'>,
  entries: readonly Credited[],
  day: string,
): Phrase | null {
  const { start, end } = periodWindow(cadence, day);
  const isInside = (entryDay: string) => entryDay !== '' && entryDay >= start && entryDay < end;
  return goalEntriesCredit(entries.filter((entry) => isInside(dayOf(entry))));
}
