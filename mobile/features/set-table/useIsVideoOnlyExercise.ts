import { VIDEO_ONLY_TYPE } from '@corvanta/shared/src/exercises/exerciseTypes.table';
import { useEffect, useState } from 'react';
import { getExerciseByCode } from '#/db/exercises/localExercises';

const known = new Map<string, boolean>();

/** Whether the exercise is a video with nothing to log; false until the device has answered. */
export function useIsVideoOnlyExercise(exerciseCode: string | null | undefined): boolean {
  const code = exerciseCode?.trim().toUpperCase() ?? '';
  const [answer, setAnswer] = useState<{ code: string; isVideoOnly: boolean }>();
  useEffect(() => {
    if (!code || known.has(code)) return;
    let isWanted = true;
    getExerciseByCode(code).then(
      (exercise) => {
        const isVideoOnly = exercise?.exerciseTypeCode === VIDEO_ONLY_TYPE;
        known.set(code, isVideoOnly);
        if (isWanted) setAnswer({ code, isVideoOnly });
      },
      () => {}, // asked again by the next card
    );
    return () => {
      isWanted = false;
    };
  }, [code]);
  return known.get(code) ?? (answer?.code === code && answer.isVideoOnly);
}
