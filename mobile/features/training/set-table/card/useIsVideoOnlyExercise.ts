import { VIDEO_ONLY_TYPE } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { useKnownExercise } from '#/hooks/records/useKnownExercise';

/** Whether the exercise is only a video, with nothing to log. False until the device has answered. */
export const useIsVideoOnlyExercise = (exerciseCode: string | null | undefined) =>
  useKnownExercise(exerciseCode)?.exerciseTypeCode === VIDEO_ONLY_TYPE;
