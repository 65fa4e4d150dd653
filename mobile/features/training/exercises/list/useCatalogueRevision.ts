import { useMemo, useSyncExternalStore } from 'react';
import { observeExerciseChanges } from '#/db/exercises/observeExerciseChanges';
import {
  getBootstrapPhase,
  subscribeBootstrapStatus,
} from '#/features/training/exercise-cache/exerciseCacheService';
import { useLive } from '#/hooks/useLive';

const isSeeded = () => getBootstrapPhase().kind === 'complete';

/** Changes whenever the device's exercises do, by a sync or by a new catalogue: time to ask for them again. */
export function useCatalogueRevision(): string {
  const { value: changes = 0 } = useLive(useMemo(() => observeExerciseChanges(), []));
  const seeded = useSyncExternalStore(subscribeBootstrapStatus, isSeeded, isSeeded);
  return `${changes} ${seeded}`;
}
