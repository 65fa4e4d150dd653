import { toRecord } from '../utils/toRecord.ts';
import type { DailyActivity } from './DailyActivity.ts';

/** What another app counted, or this one before it noted each drink. */
const ELSEWHERE = 'elsewhere';

type Day = Pick<DailyActivity, 'waterMl' | 'drinks'>;
type Drinks = Readonly<Record<string, number>>;

const sum = (drinks: Drinks) => Object.values(drinks).reduce((total, millilitres) => total + millilitres, 0);

/** Every drink of a day. What the sum holds beside them counts as one of its own. */
function drinksOf({ waterMl, drinks }: Day): Drinks {
  const noted = Object.fromEntries(
    Object.entries(toRecord(drinks)).filter((entry): entry is [string, number] => Number.isFinite(entry[1])),
  );
  const rest = (Number(waterMl) || 0) - sum(noted);
  return rest === 0 ? noted : { ...noted, [ELSEWHERE]: (noted[ELSEWHERE] ?? 0) + rest };
}

/** The day's water after one more drink. A negative amount takes some back, down to 0. */
export function addDrink(day: Day, id: string, millilitres: number): Required<Day> {
  const before = day.waterMl ?? 0;
  const waterMl = Math.max(0, before + millilitres);
  return { waterMl, drinks: { ...drinksOf(day), [id]: waterMl - before } };
}

const COUNTED = ['steps', 'activeEnergyKcal', 'distanceMeters'] as const;

/** The later figures, but no smaller ones: neither device knew the other's, and the earlier may have counted for longer. */
const withLarger = (later: DailyActivity, earlier: DailyActivity): DailyActivity => ({
  ...later,
  ...Object.fromEntries(
    COUNTED.flatMap((name) =>
      (earlier[name] ?? 0) > (later[name] ?? 0) ? [[name, earlier[name]] as const] : [],
    ),
  ),
});

/**
 * Joins what two devices know of one day: all that was drunk counts, whichever has it, and of the measured figures the
 * later ones. Only a device that knew the stored day lowers them.
 */
export function joinDailyActivities(
  stored: DailyActivity,
  sent: DailyActivity,
  isKnown: boolean,
): DailyActivity {
  const isOutdated = (sent.measuredAt ?? '') < (stored.measuredAt ?? '');
  const measured = isOutdated ? withLarger(stored, sent) : isKnown ? sent : withLarger(sent, stored);
  const [before, more] = [drinksOf(stored), drinksOf(sent)];
  const drinks: Drinks = { ...before, ...more };
  if (Object.keys(drinks).length === 0) return measured;
  const elsewhere = Math.max(before[ELSEWHERE] ?? 0, more[ELSEWHERE] ?? 0);
  const all = elsewhere > 0 ? { ...drinks, [ELSEWHERE]: elsewhere } : drinks;
  return { ...measured, waterMl: Math.max(0, sum(all)), drinks: all };
}
