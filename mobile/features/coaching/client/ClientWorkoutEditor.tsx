import { getCoachingPlanWorkout } from '@corvanta/shared/src/api/client/getCoachingPlanWorkout.generated';
import { updateCoachingPlanWorkout } from '@corvanta/shared/src/api/client/updateCoachingPlanWorkout.generated';
import { joinPlan } from '@corvanta/shared/src/workout/joining/joinPlan';
import type { ClientWorkoutEditorProps } from '#/features/training/workout-editor/clientWorkouts';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { WorkoutEditor } from '#/features/training/workout-editor/WorkoutEditor';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRefreshCoaching } from '../data/useRefreshCoaching';

/** Changes a workout that the coach has planned for a client. */
export function ClientWorkoutEditor({ clientId, workoutId }: ClientWorkoutEditorProps) {
  const { t } = useLocalization();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { value, hasFailed, retry } = useLoaded(
    async () => (await getCoachingPlanWorkout(clientId, workoutId)).data,
  );
  const title = t('Edit workout');
  if (!value) {
    const failure = hasFailed && t('This workout could not be loaded');
    return <EditorLoading {...{ title, failure }} onRetry={retry} />;
  }
  return (
    <WorkoutEditor
      title={title}
      workout={value}
      kept={undefined}
      hasCover={false}
      save={async ({ workoutTitle, workoutData }) => {
        // The client may have taken out what hurts.
        const { data: newest } = await getCoachingPlanWorkout(clientId, workoutId);
        const written = joinPlan(newest, value, { workoutTitle, workoutData }, Date.now());
        await updateCoachingPlanWorkout(clientId, workoutId, written);
        await refreshAllCoachingReads();
      }}
    />
  );
}
