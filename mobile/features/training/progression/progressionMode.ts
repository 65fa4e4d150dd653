import type { ProgressionMode } from '@corvanta/shared/src/training/progression/ProgressionContext';
import { repeatLastTime } from '@corvanta/shared/src/training/progression/repeatLastTime';
import { updateEntries } from '#/features/training/active-workout/workoutActions';
import { plannerStore } from './plannerStore';
import { getProgressionAccount, saveProgressionAccount } from './useWorkoutProgressionAccount';

/** Plans by smart targets or repeats the last sets, from the open workout on. False when the server refuses it. */
export function chooseProgressionMode(mode: ProgressionMode): Promise<boolean> {
  const planner = plannerStore.getSnapshot();
  const saving = saveProgressionAccount({
    mode,
    introSeenAt: getProgressionAccount().introSeenAt ?? new Date().toISOString(),
  });
  if (mode === 'last-sets' && planner.at === 'ready') {
    updateEntries((entries) => entries.map((entry) => repeatLastTime(entry, planner.context)));
  }
  return saving;
}
