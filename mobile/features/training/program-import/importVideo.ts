import { getWorkoutUrlImport } from '@corvanta/shared/src/api/client/getWorkoutUrlImport.generated';
import { submitWorkoutUrlImport } from '@corvanta/shared/src/api/client/submitWorkoutUrlImport.generated';
import { failedVideoImportStatuses } from '@corvanta/shared/src/training/workout-import/videoImportStages';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import { optional } from '#/db/optional';
import { getT } from '#/lib/localization/chosenLanguage';
import type { ImportedPlace } from './importWork';

const POLL_MS = 1000;
const LONGEST_MS = 180_000;

/** Has the server make a workout of a linked video, and waits until it is there. */
export async function importVideo(
  url: string,
  signal: AbortSignal,
  onProgress: (entry: WorkoutUrlImportEntry | null) => void,
): Promise<ImportedPlace> {
  const t = getT();
  const deadline = Date.now() + LONGEST_MS;
  onProgress(null);
  // An import that failed before goes again, and one that still runs goes on.
  let entry = (await submitWorkoutUrlImport({ url }, { retry: 'True' }, { signal })).data;
  for (;;) {
    onProgress(entry);
    if (failedVideoImportStatuses.has(entry.conversionStatus)) {
      const reason = entry.errorMessage?.trim();
      throw new Error(reason || t('This video could not be imported. Try again or choose another link.'));
    }
    const workoutId = entry.createdWorkoutIds?.[0] ?? entry.sourceReferenceId;
    if (entry.conversionStatus === 'Completed' && workoutId) {
      await optional.syncDatabase({});
      return { workoutId, importId: entry.workoutImportEntryId };
    }
    if (Date.now() > deadline) {
      throw new Error(
        t('This import is still running. Paste the same link later to open its saved progress.'),
      );
    }
    await new Promise((resolve) => setTimeout(resolve, POLL_MS));
    signal.throwIfAborted();
    entry = (await getWorkoutUrlImport(entry.workoutImportEntryId, { signal })).data;
  }
}
