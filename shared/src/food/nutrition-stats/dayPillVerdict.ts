import { partialDayFloor } from './dayTotals.ts';

export type DayVerdict = 'empty' | 'neutral' | 'good' | 'warn' | 'bad' | 'pending';

/** How far from the target a day still counts as on it, and from where on it is far off. Ratios of the target. */
export const ON_TARGET = { least: 0.9, most: 1.1 };
const NEAR_TARGET = { least: 0.75, most: 1.25 };

interface DayState {
  /** The day has ended, so nothing more will be eaten. */
  dayIsOver?: boolean;
  /** Who wants to lose weight may eat less than planned. */
  underIsGood?: boolean;
}

export function dayPillVerdict(
  kcal: number,
  targetKcal: number,
  { dayIsOver = false, underIsGood = false }: DayState = {},
): DayVerdict {
  if (kcal <= 0) return 'empty';
  if (targetKcal <= 0) return 'neutral';
  const ratio = kcal / targetKcal;
  if (ratio > 1) {
    if (ratio <= ON_TARGET.most) return 'good';
    return ratio <= NEAR_TARGET.most || !underIsGood ? 'warn' : 'bad';
  }
  if (!dayIsOver) return ratio >= ON_TARGET.least ? 'good' : 'pending';
  if (kcal < partialDayFloor(targetKcal)) return 'neutral';
  if (underIsGood || ratio >= ON_TARGET.least) return 'good';
  return ratio >= NEAR_TARGET.least ? 'warn' : 'bad';
}
