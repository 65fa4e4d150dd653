import { type Phrase, phrase } from '../../localization/phrase.ts';
import { numberText } from '../../units/numberText.ts';
import { type DayTotal, isCompleteDay } from './dayTotals.ts';

/** Days that had about as much fiber, and what the log of bowel movements says of the days after them. */
export interface GutCheckGroup {
  avgNextDayDrops: number | null;
  avgFiberG: number | null;
  /** From 0 to 1: how many of the next day's movements were of an ideal type on the Bristol stool scale. */
  idealBristolShare: number | null;
}

/** What more fiber does, in one line. */
export function gutCheckSummary(high: GutCheckGroup, low: GutCheckGroup): Phrase {
  const values = {
    highDrops: toText(high.avgNextDayDrops),
    highFiber: toText(high.avgFiberG),
    lowDrops: toText(low.avgNextDayDrops),
    lowFiber: toText(low.avgFiberG),
  };
  if (high.idealBristolShare === null || low.idealBristolShare === null) {
    return phrase(
      '{highDrops} drops after high-fiber days (~{highFiber}g), {lowDrops} after low-fiber (~{lowFiber}g)',
      values,
    );
  }
  return phrase(
    '{highDrops} drops after high-fiber days (~{highFiber}g), {lowDrops} after low-fiber (~{lowFiber}g) · {highIdeal}% vs {lowIdeal}% ideal',
    {
      ...values,
      highIdeal: Math.round(high.idealBristolShare * 100),
      lowIdeal: Math.round(low.idealBristolShare * 100),
    },
  );
}

const toText = (value: number | null) =>
  value === null
    ? '–'
    : numberText(value, { minimumFractionDigits: 0, maximumFractionDigits: 1, useGrouping: false });

/** The halves of the days with more and with less fiber. */
export function splitByFiber<Day extends Pick<DayTotal, 'fiberG' | 'kcal'>>(
  days: readonly Day[],
  targetKcal: number,
) {
  const counted = days.filter((day) => isCompleteDay(day, targetKcal));
  const inOrder = counted.toSorted((a, b) => b.fiberG - a.fiberG);
  const half = Math.ceil(inOrder.length / 2);
  return { high: inOrder.slice(0, half), low: inOrder.slice(half) };
}

export const averageFiberG = (days: readonly Pick<DayTotal, 'fiberG'>[]) =>
  days.length > 0 ? days.reduce((sum, { fiberG }) => sum + fiberG, 0) / days.length : null;
