import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** What the person has hidden or deleted. Feeds that were read earlier leave these workouts out at once. */
export const withdrawnWorkouts = createExternalStore<ReadonlySet<string>>({ initialValue: new Set() });

export const noteWithdrawn = (workoutId: string, isWithdrawn: boolean) =>
  void withdrawnWorkouts.update((known) => {
    const ids = new Set(known);
    if (isWithdrawn) ids.add(workoutId);
    else ids.delete(workoutId);
    return ids;
  });

onUserChange(() => void withdrawnWorkouts.set(new Set()));
