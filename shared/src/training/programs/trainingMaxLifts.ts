import { progressionAdditionalData } from '../progression/progressionEntry.ts';
import { withChosenCode } from '../progression/performanceHistory.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

export interface TrainingMaxLift {
  exerciseCode: string;
  exerciseName: string;
  /** The entry under the code of what is really done. */
  exercise: WorkoutDataEntry;
}

/** The exercises whose loads are shares of a training max, each once. */
export function trainingMaxLifts(program: WorkoutProgram | null | undefined): TrainingMaxLift[] {
  const lifts = new Map<string, TrainingMaxLift>();
  for (const week of program?.programWeeks ?? []) {
    for (const entry of (week.workoutProgramDays ?? []).flatMap((day) => day.workoutData ?? [])) {
      if (progressionAdditionalData(entry).prescription?.rule !== 'percentTrainingMax') continue;
      const exerciseCode = withChosenCode(entry).exerciseCode?.trim() ?? '';
      if (!exerciseCode || lifts.has(exerciseCode)) continue;
      lifts.set(exerciseCode, {
        exerciseCode,
        exerciseName: entry.exerciseName || exerciseCode,
        exercise: { ...entry, exerciseCode },
      });
    }
  }
  return [...lifts.values()];
}
