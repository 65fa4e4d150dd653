import { getCoachingPlanWorkout } from '@corvanta/shared/src/api/client/getCoachingPlanWorkout.generated';
import { updateCoachingPlanWorkout } from '@corvanta/shared/src/api/client/updateCoachingPlanWorkout.generated';
import { joinPlan } from '@corvanta/shared/src/training/workout/joining/joinPlan';
import type { ClientWorkoutEditorProps } from '#/features/training/workout-editor/clientWorkouts';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { readKeptDraft } from '#/features/training/workout-editor/keptDraft';
import {
  toKeptName,
  WorkoutEditor,
  type WrittenWorkout,
} from '#/features/training/workout-editor/WorkoutEditor';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useRefreshCoaching } from '../data/useRefreshCoaching';

/** Changes a workout that the coach has planned for a client. */
export function ClientWorkoutEditor({ clientId, workoutId }: ClientWorkoutEditorProps) {
  const { t } = useLocalization();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const accountId = useCoachingAccountId() ?? '';
  const { value, hasFailed, retry } = useLoaded(async () => {
    const { data: workout } = await getCoachingPlanWorkout(clientId, workoutId);
    return { workout, kept: await readKeptDraft<WrittenWorkout>(accountId, 'workout', toKeptName(workout)) };
  });
  const title = t('Edit workout');
  if (!value) {
    const failure = hasFailed && t('This workout could not be loaded');
    return <EditorLoading {...{ title, failure }} onRetry={retry} />;
  }
  return (
    <WorkoutEditor
      title={title}
      {...value}
      hasCover={false}
      save={async ({ workoutTitle, workoutData }) => {
        // The client may have taken out what hurts.
        const { data: newest } = await getCoachingPlanWorkout(clientId, workoutId);
        const written = joinPlan(newest, value.workout, { workoutTitle, workoutData }, Date.now());
        await updateCoachingPlanWorkout(clientId, workoutId, written);
        await refreshAllCoachingReads();
      }}
    />
  );
}
