import type { OptimWorkoutNotice } from '@corvanta/shared/src/optim/generateOptimUserWorkout';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import {
  buildCatalogByCode,
  buildWeightInsightsByCode,
  buildWorkoutDataFromOptim,
  generateOptimWorkoutTitle,
} from '@corvanta/shared/src/optim/workoutFromOptim';
import { estimateOptimGuidedSessionMinutes } from '@corvanta/shared/src/optim/durationPolicy';
import type { WeightInsight } from '@corvanta/shared/src/optim/weightInsight';
import { getViradDaySeed, makeWorkout } from '@corvanta/shared/src/optim/workoutWishes';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useEffect, useMemo, useState } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useWorkoutSources } from './useWorkoutSources';
import { workoutWishes } from './workoutWishesStore';

export interface MadeWorkout {
  workout: Pick<Workout, 'workoutTitle' | 'workoutType' | 'workoutData'>;
  minutes: number;
  notices: OptimWorkoutNotice[];
  insights: ReadonlyMap<string, WeightInsight>;
}

interface MadeWorkoutOptions {
  split?: OptimSplit;
  /** How many others were asked for. */
  variation?: number;
}

/**
 * A workout made from the person's logs, wishes and equipment; null until there is one. The same day and the same
 * wishes bring the same one. It takes a while, so it is made when nothing else is to do, and the last one stays meanwhile.
 */
export function useMadeWorkout({ split = 'fresh', variation = 0 }: MadeWorkoutOptions = {}): {
  made: MadeWorkout | null;
  /** The workout doesn't answer to the latest wishes yet. */
  isMaking: boolean;
} {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const wishes = useExternalStore(workoutWishes);
  const sources = useWorkoutSources();
  const privateMeta = authData?.userInfo.userPrivateMeta;
  const daySeed = getViradDaySeed(useToday());
  const make = useMemo(() => {
    if (!sources || sources.exercises.length === 0) return null;
    return (): MadeWorkout => {
      const { result, notices } = makeWorkout(
        wishes,
        sources,
        { privateMeta, measurementSystem },
        { split, seed: daySeed + variation, now: sources.readAt },
      );
      const { workoutData } = buildWorkoutDataFromOptim(result, buildCatalogByCode(sources.exercises));
      return {
        workout: {
          workoutTitle: generateOptimWorkoutTitle(result, t, { split }),
          workoutType: 'Template',
          workoutData,
        },
        minutes: Math.round(estimateOptimGuidedSessionMinutes(result) ?? wishes.durationMinutes),
        notices,
        insights: buildWeightInsightsByCode(result),
      };
    };
  }, [daySeed, measurementSystem, privateMeta, sources, split, t, variation, wishes]);

  const [latest, setLatest] = useState<{ by: typeof make; made: MadeWorkout }>();
  useEffect(() => {
    if (!make) return;
    const task = scheduleIdleTask(() => setLatest({ by: make, made: make() }));
    return task.cancel;
  }, [make]);
  return { made: latest?.made ?? null, isMaking: latest?.by !== make };
}

/** The day that it is; a new one begins when the screen is shown again. */
const useToday = () => useState(() => new Date())[0];
