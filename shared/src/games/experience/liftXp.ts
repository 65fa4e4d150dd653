import { roundTo } from '../../units/numberText.ts';
import { POUNDS_PER_KG } from '../../units/poundsPerKg.ts';

export const LIFT_XP = { lbPerXp: 100, dailyCap: 250 };

/** Experience points for a lifted volume. */
export const liftXp = (volumeKg: number) =>
  Math.floor(roundTo(Math.max(0, volumeKg) * POUNDS_PER_KG, 2) / LIFT_XP.lbPerXp);

/** What a workout adds to a day on which others were counted already: lifting earns only so much in a day. */
export function liftXpForWorkout(volumeKg: number, earlierVolumesKg: readonly number[] = []): number {
  const earned = earlierVolumesKg.reduce((sum, volume) => sum + liftXp(volume), 0);
  return Math.max(0, Math.min(liftXp(volumeKg), LIFT_XP.dailyCap - earned));
}
