import { mixHex } from '../../utils/colour/mixHex.ts';
import { getMusclesFromMuscleGroup } from '../../body/muscles/getMusclesFromMuscleGroup.ts';
import type { MuscleMapRow } from '../../body/muscles/muscleSections.ts';
import { clamp } from '../../utils/clamp.ts';
import type { MuscleDistribution } from './muscleGroupSets.ts';
import { OTHER_MUSCLE_GROUP_CODE } from './muscleTargets.ts';

/** How strongly the body map shows the least and the most trained muscles, in percent. */
export const MIN_ACTIVE_OPACITY_PERCENT = 10;
export const MAX_ACTIVE_OPACITY_PERCENT = 42;
/** Above 1, so that what is trained most stands out. */
export const OPACITY_CONTRAST_EXPONENT = 1.4;

const OPACITY_RANGE = MAX_ACTIVE_OPACITY_PERCENT - MIN_ACTIVE_OPACITY_PERCENT;

/** The trained muscles, tinted by their group's share of the work. A muscle of two groups takes the stronger tint. */
export function buildMuscleDistributionOverview({ groups }: MuscleDistribution): MuscleMapRow[] {
  const largest = Math.max(0, ...groups.map(({ share }) => share));
  const muscles = new Map<string, MuscleMapRow>();
  for (const { muscleGroupCode, weightedSets, share } of groups) {
    if (muscleGroupCode === OTHER_MUSCLE_GROUP_CODE || weightedSets <= 0 || share <= 0) continue;
    const strength = (share / largest) ** OPACITY_CONTRAST_EXPONENT;
    const targetPercentage = Math.round(MIN_ACTIVE_OPACITY_PERCENT + strength * OPACITY_RANGE);
    const depth = clamp((targetPercentage - MIN_ACTIVE_OPACITY_PERCENT) / OPACITY_RANGE, 0, 1);
    for (const { muscleCode } of getMusclesFromMuscleGroup(muscleGroupCode, true)) {
      if ((muscles.get(muscleCode)?.targetPercentage ?? 0) >= targetPercentage) continue;
      muscles.set(muscleCode, {
        muscleCode,
        targetPercentage,
        isPrimary: true,
        fillColor: mixHex('#f87171', '#dc2626', depth),
        hoverFillColor: mixHex('#ef4444', '#b91c1c', depth),
        opacityValue: targetPercentage / 100,
      });
    }
  }
  return [...muscles.values()];
}
