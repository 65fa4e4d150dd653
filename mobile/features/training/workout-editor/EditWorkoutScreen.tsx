/*
 * Chooses an editor by whose workout it is: with a client id the one that coaching puts into a
 * slot, otherwise EditWorkout. The latter loads the workout and its kept draft together, then
 * hands both to WorkoutEditor. What differs by type is the title and the save: a log is corrected
 * through persistLogCorrectionLocally, anything else through persistPlanEditLocally.
 */
import { getWorkoutByIdentifier } from '@corvanta/shared/src/api/client/getWorkoutByIdentifier.generated';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { deriveFallbackWorkoutTitle } from '@corvanta/shared/src/training/workout/workoutTitle';
import { optional } from '#/db/optional';
import {
  persistLogCorrectionLocally,
  persistPlanEditLocally,
  toCoverEdit,
} from '#/features/training/workout-post/persistWorkoutEditLocally';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { clientWorkouts } from './clientWorkouts';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { useLoaded } from '#/hooks/useLoaded';
import { readKeptDraft } from './keptDraft';
import { toKeptName, WorkoutEditor, type WrittenWorkout } from './WorkoutEditor';

/** Changes a workout of one's own, corrects one that was done, or changes what a coach has planned for a client. */
export function EditWorkoutScreen() {
  const { workoutId, coachingClientId: clientId } = useRootRouteParams<'EditWorkout'>();
  const { t } = useLocalization();
  const { ClientWorkoutEditor } = clientWorkouts.use();
  // The key mounts a new editor for another workout, so that no loaded value or typed text carries
  // over.
  if (!clientId) return <EditWorkout key={workoutId} workoutId={workoutId} />;
  // After a reload, coaching comes a moment later.
  if (!ClientWorkoutEditor) return <EditorLoading title={t('Edit workout')} />;
  return <ClientWorkoutEditor key={[clientId, workoutId].join(':')} {...{ clientId, workoutId }} />;
}

function EditWorkout({ workoutId }: { workoutId: string }) {
  const { t } = useLocalization();
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const { value, hasFailed, retry } = useLoaded(async () => {
    // The workout comes first, since the draft is looked up by its id and its time of change.
    const workout = await loadOwnWorkout(workoutId);
    return { workout, kept: await readKeptDraft<WrittenWorkout>(userId, 'workout', toKeptName(workout)) };
  });
  if (!value) {
    return (
      <EditorLoading
        title={t('Edit workout')}
        failure={hasFailed && t('This workout could not be loaded')}
        onRetry={retry}
      />
    );
  }
  const { workout } = value;
  // An empty title on a log is replaced by one derived from its entries. For a plan, a null cover
  // spreads to nothing, so the edit carries no cover change.
  return workout.workoutType === 'Log' ? (
    <WorkoutEditor
      title={t('Edit sets')}
      {...value}
      save={({ workoutTitle, workoutData }) =>
        persistLogCorrectionLocally(workout, {
          workoutTitle: workoutTitle || deriveFallbackWorkoutTitle(workoutData, t),
          workoutData,
        })
      }
    />
  ) : (
    <WorkoutEditor
      title={t('Edit workout')}
      {...value}
      save={({ cover, ...written }) =>
        persistPlanEditLocally(workout, { ...written, ...(cover && toCoverEdit(cover)) })
      }
    />
  );
}

/** The device's record. One that hasn't arrived yet is fetched and kept, so that an edit can be laid over it. */
async function loadOwnWorkout(workoutId: string): Promise<Workout> {
  const stored = await optional.getLocalWorkoutById(workoutId);
  if (stored) return stored;
  const { data } = await getWorkoutByIdentifier(workoutId);
  // Marked as synced, as the record equals the server's and has no edit of its own to send.
  await optional.saveLocalWorkout(data, { syncStatus: 'synced' });
  return data;
}
