import {
  advanceProgramProgressAfterWorkout,
  type FinishedProgramDay,
  type SkippedProgramDay,
  skipProgramDay,
} from './advanceProgramProgress.ts';
import type { ProgramProgress } from './ProgramProgress.ts';

/** The device's store. If a build lacks one of these functions, that step is left out. */
interface ProgressStore {
  saveLocalProgramProgress?:
    | ((progress: ProgramProgress, options?: { syncStatus?: 'synced' }) => Promise<unknown>)
    | undefined;
  syncDatabase?: ((options: Record<string, never>) => Promise<unknown>) | undefined;
}

const isStorable = ({ workoutProgramId }: ProgramProgress) => workoutProgramId.trim() !== '';

/** Keeps the record of a program that the server has just started, unchanged. */
export async function persistStartedProgramProgressLocally(
  progress: ProgramProgress,
  { saveLocalProgramProgress }: ProgressStore,
): Promise<boolean> {
  if (!isStorable(progress) || !saveLocalProgramProgress) return false;
  await saveLocalProgramProgress(progress, { syncStatus: 'synced' });
  return true;
}

/** Stores the progress after a finished workout and asks for a sync. Returns null if there is nothing to store. */
export const persistProgramProgressAfterWorkoutCompletion = (
  finished: FinishedProgramDay,
  store: ProgressStore,
) =>
  persistChanged(isStorable(finished.progress) ? advanceProgramProgressAfterWorkout(finished) : null, store);

export const persistProgramDaySkip = (skipped: SkippedProgramDay, store: ProgressStore) =>
  persistChanged(isStorable(skipped.progress) ? skipProgramDay(skipped) : null, store);

async function persistChanged(
  progress: ProgramProgress | null,
  { saveLocalProgramProgress, syncDatabase }: ProgressStore,
): Promise<ProgramProgress | null> {
  if (!progress || !saveLocalProgramProgress) return null;
  await saveLocalProgramProgress(progress);
  syncDatabase?.({}).catch(() => undefined);
  return progress;
}
