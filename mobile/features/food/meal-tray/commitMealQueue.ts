import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { trayScans } from './photoScans';
import { withoutWritten } from './tray/changeLines';
import { withLoggedScans, withUnloggedScans } from './tray/changeScans';
import { changeTray, mealTray } from './tray/trays';
import { toContext, trayMeal } from './trayMeal';
import { writeQueuedLines } from './writeQueuedLines';

let running: Promise<void> | null = null;
let isAskedAgain = false;

/**
 * Logs the tray as one meal. A second call joins the first, which then also logs what was added meanwhile. Rejects when
 * the device refuses: the tray stays as it was, and a retry writes the same entries.
 */
export function commitMealQueue(_creatorProfileId: string, userId: string | null): Promise<void> {
  if (running) isAskedAgain = true;
  running ??= commitAll(userId).finally(() => (running = null));
  return running;
}

async function commitAll(userId: string | null) {
  do {
    isAskedAgain = false;
    await commit(userId);
  } while (isAskedAgain);
  scheduleIdleTask(() => triggerBackgroundSync(optional.syncDatabase), 2000);
}

async function commit(userId: string | null) {
  const { items, ctx, scans } = mealTray.getSnapshot();
  if (!userId || !isAnythingStaged()) return;
  const target = trayMeal(ctx, new Date());
  const { mealSlot, date } = target;
  const meal = toContext(target);
  // Photos that are read from now on go into the same meal, and not into the emptied tray.
  if (scans.length > 0) changeTray((tray) => withLoggedScans(tray, meal), userId);
  try {
    await writeQueuedLines(
      userId,
      items.map((line, index) => ({
        line,
        target: {
          diaryEntryId: line.id,
          mealSlot,
          date: new Date(date.getTime() + index), // the diary lists a meal's foods by their time
        },
      })),
    );
  } catch (error) {
    changeTray((tray) => withUnloggedScans(tray, meal), userId);
    throw error;
  }
  changeTray((tray) => withoutWritten(tray, items, createUuidV4), userId);
}

type Staged = Pick<ReturnType<typeof mealTray.getSnapshot>, 'items' | 'scans'>;

/** Whether a commit would log anything: foods, or photos that are still being read. */
export function isAnythingStaged({ items, scans }: Staged = mealTray.getSnapshot()): boolean {
  return items.length > 0 || trayScans(scans).some(({ status }) => status === 'reading');
}
