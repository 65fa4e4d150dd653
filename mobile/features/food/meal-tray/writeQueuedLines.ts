import type { MealLine } from '@corvanta/shared/src/food/nutrition/MealLine';
import {
  lineServing,
  type LineTarget,
  toLineEntry,
} from '@corvanta/shared/src/food/nutrition/diary/toLineEntry';
import { recordFoodUses } from '#/db/nutrition/recentFoods';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { reporter } from '#/lib/reporting/reporter';
import { storeDiaryEntries } from '../diary/storeDiaryEntry';

/** Writes lines into the diary, each as the entry with its id: all of them or none. Rejects when the device refuses. */
export async function writeQueuedLines(
  userId: string | null,
  lines: readonly { line: MealLine; target: LineTarget }[],
): Promise<void> {
  await storeDiaryEntries(lines.map(({ line, target }) => toLineEntry(line, target)));
  if (!userId) return;
  const uses = lines.flatMap(({ line, target }) =>
    line.kind === 'food'
      ? [{ food: line.food, usedAt: target.date.toISOString(), serving: lineServing(line) }]
      : [],
  );
  // The diary is drawn first. Whatever becomes of this, the meal is logged.
  scheduleIdleTask(() => {
    recordFoodUses(userId, uses).catch((error: unknown) =>
      reporter.captureException(error, { tags: { place: 'recentFoods' } }),
    );
  }, 2000);
}
