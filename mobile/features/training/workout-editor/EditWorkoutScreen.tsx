import { getWorkoutByIdentifier } from '@corvanta/shared/src/api/client/getWorkoutByIdentifier.generated';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { optional } from '#/db/optional';
import {
  persistWorkoutEditLocally,
  toCoverEdit,
} from '#/features/training/workout-post/persistWorkoutEditLocally';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { EditorLoading } from './EditorLoading';
import { useLoaded } from './useLoaded';
import { WorkoutEditor } from './WorkoutEditor';

/** Changes a workout of one's own. */
export function EditWorkoutScreen() {
  const { workoutId } = useRootRouteParams<'EditWorkout'>();
  return <EditWorkout key={workoutId} workoutId={workoutId} />;
}

function EditWorkout({ workoutId }: { workoutId: string }) {
  const { t } = useLocalization();
  const { value: workout, hasFailed, retry } = useLoaded(() => loadOwnWorkout(workoutId));
  const title = t('Edit workout');
  if (!workout) {
    return (
      <EditorLoading
        title={title}
        failure={hasFailed && t('This workout could not be loaded')}
        onRetry={retry}
      />
    );
  }
  return (
    <WorkoutEditor
      title={title}
      workout={workout}
      save={({ cover, ...written }) =>
        persistWorkoutEditLocally(workoutId, { ...written, ...(cover && toCoverEdit(cover)) })
      }
    />
  );
}

/** The device's record. One that hasn't arrived yet is fetched and kept, so that an edit can be laid over it. */
async function loadOwnWorkout(workoutId: string): Promise<Workout> {
  const stored = await optional.getLocalWorkoutById(workoutId);
  if (stored) return stored;
  const { data } = await getWorkoutByIdentifier(workoutId);
  await optional.saveLocalWorkout(data, { syncStatus: 'synced' });
  return data;
}
