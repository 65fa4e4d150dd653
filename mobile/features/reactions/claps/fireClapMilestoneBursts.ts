/*
 * Schedules the emoji bursts of a milestone's tier at one point, each after its own delay, which
 * is split off before the rest reaches `explode`.
 */
import type { Explode } from '#/components/bursts/EmojiExplosionView';
import { getClapMilestoneTier } from './clapMilestones';
import { MILESTONE_BURSTS } from './milestoneBursts.table';

export function fireClapMilestoneBursts(
  explode: Explode,
  origin: readonly [number, number],
  milestone: number,
) {
  for (const { delay, ...config } of MILESTONE_BURSTS[getClapMilestoneTier(milestone)]) {
    setTimeout(() => explode({ ...config, origin }), delay);
  }
}
