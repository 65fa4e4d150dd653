import { useEffect, useState } from 'react';
import { optional } from '#/db/optional';
import { createLive, shareLive } from '#/db/record/live';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A list has many cards, and one reading is enough for them all. */
const unsentIds = shareLive(
  createLive<ReadonlySet<string>>((next, fail) =>
    optional.observeUnsentLocalWorkoutIds().subscribe(next, fail),
  ),
);

/** Whether changes to one of the device's workouts still wait to be sent. */
export function useIsWorkoutUnsent(workoutId = ''): boolean {
  const [isUnsent, setUnsent] = useState(false);
  useEffect(() => unsentIds.subscribe((ids) => setUnsent(ids.has(workoutId)), reportUnexpected), [workoutId]);
  return isUnsent;
}
