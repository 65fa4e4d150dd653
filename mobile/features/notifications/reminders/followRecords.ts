import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { observeLocalGoalInstances } from '#/db/goals/goalTables';
import { observeLocalDiaryEntriesInRange, observeLocalWeightLogs } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import type { Live } from '#/db/record/live';
import { type ReminderResyncReason, resyncLocalReminders } from './resyncLocalReminders';

const followed = new Set<ReminderResyncReason>();
const LAST_DAY = '9999-12-31';

/**
 * Plans anew when a goal was renamed or is gone, when a coach gives time off, and when training, a meal or a weigh-in was
 * logged, also when that was done on another device.
 */
export function followRecords(): void {
  follow('preferences', observeLocalGoalInstances(), ({ goalInstanceId, name }) => [goalInstanceId, name]);
  follow('workout-logged', optional.observeFinishedLogs(), ({ workoutId }) => workoutId);
  follow(
    'time-off',
    optional.observeLocalProgramProgressDetailed(),
    ({ progress }) => progress.programTimeOff,
  );
  const fromToday = observeLocalDiaryEntriesInRange(toLocalYmd(), LAST_DAY);
  follow('meal-logged', fromToday, ({ diaryEntryId, mealSlot }) => [diaryEntryId, mealSlot]);
  follow('weight-logged', observeLocalWeightLogs(), ({ id }) => id);
}

function follow<Item>(reason: ReminderResyncReason, records: Live<Item[]>, read: (item: Item) => unknown) {
  if (followed.has(reason)) return;
  followed.add(reason);
  let known: string | undefined;
  records.subscribe(
    (items) => {
      const now = JSON.stringify(items.map(read));
      if (known !== undefined && now !== known) void resyncLocalReminders(reason);
      known = now;
    },
    () => followed.delete(reason),
  );
}
