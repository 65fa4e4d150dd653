import { toOptimContext, type WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import { useMemo, useState } from 'react';
import { useAuth } from '#/lib/session/useAuth';

/** What the generator knows of the signed-in person, as of when the screen opened. */
export function useLabContext(sources: WorkoutSources) {
  const { authData, measurementSystem } = useAuth();
  const privateMeta = authData?.userInfo.userPrivateMeta;
  const [openedAt] = useState(() => new Date());
  const context = useMemo(
    () => toOptimContext(sources, { privateMeta, measurementSystem }, openedAt),
    [measurementSystem, openedAt, privateMeta, sources],
  );
  return { privateMeta, measurementSystem, context };
}
