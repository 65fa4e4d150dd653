/*
 * Opens the workout editor on an empty workout, or on a draft kept from an earlier visit. The
 * draft is read before the editor is mounted, because the editor takes its starting values once.
 * On save, `create` makes the id and writes the template to the device.
 */
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { persistWorkoutTemplateCreateLocally } from '@corvanta/shared/src/training/workout/log/localWorkoutChanges';
import { optional } from '#/db/optional';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { readKeptDraft } from './keptDraft';
import { useLoaded } from '#/hooks/useLoaded';
import { toKeptName, WorkoutEditor, type WrittenWorkout } from './WorkoutEditor';

/**
 * Without an id or a time of change, the draft is kept under the name "new" with an empty version.
 */
const EMPTY: Workout = {};

/** Writes a new workout. It comes to be when it is saved, so that nothing is left of one that was only looked at. */
export function CreateWorkoutScreen() {
  const { t } = useLocalization();
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const title = t('New workout');
  const { value, retry } = useLoaded(async () => ({
    kept: await readKeptDraft<WrittenWorkout>(userId, 'workout', toKeptName(EMPTY)),
  }));
  if (!value) return <EditorLoading title={title} failure={false} onRetry={retry} />;
  return <WorkoutEditor title={title} workout={EMPTY} kept={value.kept} save={create} />;
}

async function create({ cover, ...written }: WrittenWorkout) {
  const created = await persistWorkoutTemplateCreateLocally(
    { ...written, workoutBackgroundImage: cover },
    { workoutId: createUuidV7(), nowMs: Date.now() },
    optional,
  );
  // A rejection makes the editor show its error and stay open with what was written.
  if (!created) throw new Error('The workout was not stored.');
}
