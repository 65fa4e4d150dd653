import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { persistWorkoutTemplateCreateLocally } from '@corvanta/shared/src/workout/localWorkoutChanges';
import { optional } from '#/db/optional';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkoutEditor, type WrittenWorkout } from './WorkoutEditor';

const EMPTY: Workout = {};

/** Writes a new workout. It comes to be when it is saved, so that nothing is left of one that was only looked at. */
export function CreateWorkoutScreen() {
  const { t } = useLocalization();
  return <WorkoutEditor title={t('New workout')} workout={EMPTY} save={create} />;
}

async function create({ cover, ...written }: WrittenWorkout) {
  const created = await persistWorkoutTemplateCreateLocally(
    { ...written, workoutBackgroundImage: cover },
    { workoutId: createUuidV7(), nowMs: Date.now() },
    optional,
  );
  if (!created) throw new Error('The workout was not stored.');
}
