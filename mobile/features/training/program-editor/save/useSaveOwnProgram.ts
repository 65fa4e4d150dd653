import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import { createWorkoutProgram } from '@corvanta/shared/src/api/client/createWorkoutProgram.generated';
import { updateWorkoutProgram } from '@corvanta/shared/src/api/client/updateWorkoutProgram.generated';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useCallback } from 'react';
import { useSWRConfig } from 'swr';
import { optional } from '#/db/optional';
import { getWorkoutProgramByIdentifierQueryKey } from '#/lib/api/hooks/useGetWorkoutProgramByIdentifier.generated';
import { useAuth } from '#/lib/session/useAuth';
import type { SaveProgram } from './saveDraft';

/** A program of a year holds some megabytes. */
const LONGEST_MS = 60_000;

/** Saves a program of the person's own, and keeps it where its page and the Library look. */
export function useSaveOwnProgram(): SaveProgram {
  const { mutate } = useSWRConfig();
  const userId = useAuth().authData?.userInfo.userId;
  return useCallback(
    async (program, draft, once) => {
      const answer = await send(program, draft, once);
      const { data: saved } = answer;
      const id = saved.workoutProgramId ?? '';
      const flags = { syncStatus: 'synced', isOwnedByCurrentUser: true } as const;
      // An administrator's Library doesn't fill with what they have mended for others.
      if (saved.createdBy === userId) {
        await optional
          .saveLocalWorkoutProgram(saved, flags)
          .catch((error: unknown) => console.warn('Could not refresh the saved program cache:', error));
      }
      await mutate(getWorkoutProgramByIdentifierQueryKey(id), answer, { revalidate: false });
      return saved;
    },
    [mutate, userId],
  );
}

const send: (...args: Parameters<SaveProgram>) => Promise<ApiAnswer<WorkoutProgram>> = (
  { workoutProgramId, publishedAt, programTags, updatedAt },
  { title, description, level, weeks },
  once,
) => {
  const written = {
    programTitle: title,
    programDescription: description,
    programExperienceLevel: level,
    programWeeks: weeks,
  };
  const config = { timeoutMs: LONGEST_MS, once };
  if (!workoutProgramId) return createWorkoutProgram(written, config);
  return updateWorkoutProgram(
    workoutProgramId,
    { ...written, publishedAt, programTags, changedVersion: updatedAt },
    config,
  );
};
