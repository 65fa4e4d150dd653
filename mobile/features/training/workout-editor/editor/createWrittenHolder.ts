import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { nameNewSets } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { WorkoutView } from '#/features/training/active-workout/activeWorkoutStore';
import type { EntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Exercises that are written on a screen of their own, apart from the open workout. */
export function createWrittenHolder(
  purpose: EntriesHolder['purpose'],
  initialValue: WorkoutDataEntry[],
): EntriesHolder {
  const store = createExternalStore({ initialValue });
  return {
    name: 'workoutEditor',
    getSnapshot: store.getSnapshot,
    subscribe: store.subscribe,
    update: (change) =>
      void store.update((entries) => {
        const changed = change(entries);
        return changed === entries ? entries : nameNewSets(changed, entries, createUuidV4);
      }),
    view: createExternalStore<WorkoutView>({ initialValue: { collapsed: {}, focusedEntryKey: null } }),
    purpose,
  };
}
