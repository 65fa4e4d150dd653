import { setFastingWindow } from '@corvanta/shared/src/api/client/setFastingWindow.generated';
import type { Once } from '@corvanta/shared/src/api/client';
import { setNutritionTarget } from '@corvanta/shared/src/api/client/setNutritionTarget.generated';
import type { FastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { mirrorSyncedTarget } from '#/db/nutrition/nutritionTables';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';

type TargetBody = Required<
  Pick<
    NutritionTarget,
    'programMode' | 'goalType' | 'targetRatePctBWPerWeek' | 'dailyKcal' | 'proteinG' | 'carbG' | 'fatG'
  >
>;

/**
 * Saves how much the person wants to eat: first on the server, whose answer then shows in every screen. Rejects when
 * the server can't be reached.
 */
export async function saveNutritionTarget(
  body: TargetBody,
  active: NutritionTarget | null | undefined,
  once: Once,
): Promise<NutritionTarget | null> {
  const { data: saved } = await setNutritionTarget('me', body, { once });
  if (!saved?.nutritionTargetId) return saved ?? null;
  // First the old one, so that there are never two.
  if (active?.nutritionTargetId && active.nutritionTargetId !== saved.nutritionTargetId) {
    await mirrorSyncedTarget({ ...active, isActive: false });
  }
  await mirrorSyncedTarget({ ...saved, isActive: true });
  return saved;
}

/** Saves in which hours the person eats, in the same way. */
export async function saveFastingConfig(config: FastingConfig): Promise<NutritionTarget | null> {
  const { data: saved } = await setFastingWindow('me', {
    fastingEnabled: config.enabled,
    fastingEatStartMinutes: config.eatStartMinutes,
    fastingEatEndMinutes: config.eatEndMinutes,
  });
  if (saved?.nutritionTargetId) await mirrorSyncedTarget({ ...saved, isActive: true });
  void resyncLocalReminders('preferences');
  return saved ?? null;
}
