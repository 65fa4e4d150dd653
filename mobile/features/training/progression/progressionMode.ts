import { exerciseSessions, withChosenCode } from '@corvanta/shared/src/progression/performanceHistory';
import type { ProgressionMode } from '@corvanta/shared/src/progression/ProgressionContext';
import { applyHistoryTargets } from '@corvanta/shared/src/workout/historyTargets';
import { updateEntries } from '#/features/training/active-workout/workoutActions';
import { plannerStore } from './plannerStore';
import { saveProgressionAccount } from './useWorkoutProgressionAccount';

/** Plans by smart targets or repeats the last sets, from the open workout on. False when the server refuses it. */
export function chooseProgressionMode(mode: ProgressionMode): Promise<boolean> {
  const planner = plannerStore.getSnapshot();
  const saving = saveProgressionAccount({ mode });
  if (mode === 'last-sets' && planner.at === 'ready') {
    updateEntries((entries) =>
      entries.map((entry) => {
        const [last] = exerciseSessions(withChosenCode(entry), planner.context);
        return last
          ? {
              ...entry,
              exerciseData: applyHistoryTargets(entry.exerciseData ?? [], last.entry.exerciseData ?? []),
            }
          : entry;
      }),
    );
  }
  return saving;
}
