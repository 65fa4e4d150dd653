import { resolveOptimReviewState } from '@corvanta/shared/src/training/optim/reviewState';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import { getViradDaySeed } from '@corvanta/shared/src/training/optim/planDay';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useState } from 'react';
import type { EntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { announce } from '#/platform/accessibility/accessibility';
import { playNotification } from '#/platform/haptics/haptics';
import type { MadeWorkout } from '../MadeWorkout';
import { makePlan } from '../plan/makePlan';
import { useHeavyTask } from '#/hooks/useHeavyTask';
import type { SourcesState } from '../useWorkoutSources';
import { readMissingGymEquipment } from '../plan/gymEquipment';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { createPlanHolder } from '#/features/training/workout-editor/createPlanHolder';

/** A made workout as the person has changed it since. */
export interface Review {
  id: string;
  made: MadeWorkout;
  holder: EntriesHolder;
  /** The entries as they were made. */
  original: readonly WorkoutDataEntry[];
  /** Stands for the choices that it came from. */
  setupKey: string;
}

const NO_ENTRIES = createPlanHolder([]);

interface ReviewOptions {
  sources: SourcesState;
  split: OptimSplit;
  /** A workout that is there already, made from the same choices. */
  first: MadeWorkout | null;
  onMade: () => void;
}

/** Makes workouts from the choices, and keeps the last one with what the person changes in it. */
export function useWorkoutReview({ sources, split, first, onMade }: ReviewOptions) {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const wishes = useExternalStore(workoutWishes);
  const setupKey = JSON.stringify([split, wishes]);
  const [review, setReview] = useState<Review | null>(null);
  if (first && !review) setReview(toReview(first, setupKey));
  const [variation, setVariation] = useState(0);
  const [ownTitle, setOwnTitle] = useState<string | null>(null);
  const [isTitleKept, setTitleKept] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const entries = useExternalStore(review?.holder ?? NO_ENTRIES);
  const userEdited = review !== null && (entries !== review.original || !isTitleKept);

  const make = () => {
    if (sources.at !== 'ready') return;
    const now = new Date();
    try {
      const workout = makePlan(
        {
          wishes,
          sources: sources.sources,
          person: { privateMeta: authData?.userInfo.userPrivateMeta, measurementSystem },
          split,
          seed: getViradDaySeed(now) + variation,
          now,
        },
        t,
      );
      setFailed(false);
      setReview(toReview(workout, setupKey));
      setTitleKept(true);
      onMade();
      const count = workout.workout.workoutData?.length ?? 0;
      announce(
        count > 0
          ? t(
              'Workout ready: {count} exercises. Target: {requested} minutes. Guided plan: about {guided} minutes.',
              {
                count,
                requested: wishes.durationMinutes,
                guided: workout.minutes,
              },
            )
          : t('No exercises matched. Adjust your setup and try again.'),
      );
      if (count === 0) playNotification('warning');
    } catch (error) {
      reporter.captureException(error, { tags: { feature: 'made-workout' } });
      setFailed(true);
      playNotification('error');
      announce(t('We could not rebuild the workout. Try again.'));
    }
  };
  const { isBusy, start: startMaking } = useHeavyTask(make);
  const [isReadingGym, setReadingGym] = useState(false);
  const start = () => {
    setReadingGym(true);
    void readMissingGymEquipment().then(() => {
      setReadingGym(false);
      startMaking();
    });
  };

  return {
    review,
    entries,
    title: ownTitle ?? review?.made.workout.workoutTitle ?? '',
    rename: (title: string) => {
      setOwnTitle(title);
      setTitleKept(false);
    },
    userEdited,
    hasFailed,
    isMaking: isBusy || isReadingGym,
    make: start,
    makeAnother: () => {
      setVariation(variation + 1);
      start();
    },
    ...resolveOptimReviewState({
      hasGeneratedReview: review !== null,
      exerciseCount: entries.length,
      generatedSetupKey: review?.setupKey ?? null,
      currentSetupKey: setupKey,
      reviewDirty: userEdited,
      userEdited,
    }),
  };
}

function toReview(made: MadeWorkout, setupKey: string): Review {
  const holder = createPlanHolder(made.workout.workoutData ?? []);
  return { id: createUuidV4(), made, holder, original: holder.getSnapshot(), setupKey };
}
