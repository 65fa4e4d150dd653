import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { optional } from '#/db/optional';
import { activeWorkoutTour } from '#/features/onboarding/tours/tourRegistry';
import { acquireTourLock, releaseTourLock } from '#/features/onboarding/tours/tourLock';
import { activeWorkoutStore, getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';
import { hasUserLoggedContent } from '#/features/training/active-workout/hasUserLoggedContent';
import { pauseWorkoutTimer, resumeWorkoutTimer } from '#/features/training/active-workout/workoutActions';
import { useOptionalCorvantaKeyboard } from '#/features/training/amount-keyboard/useCorvantaKeyboard';
import type { TourStep } from '#/features/training/set-table/MaybeTourZone';
import { useIsWorkoutInView } from '#/features/training/workout-views/useIsWorkoutInView';
import { useLocalization } from '#/lib/localization/useLocalization';
import { shownHint } from './shownHint';

/** The workout's greeting has gone by then. */
const START_DELAY_MS = 2600;

/** People who come with their workouts to a new phone know how it is done. */
const hasTrainedBefore = async () =>
  (await optional.queryLocalWorkouts({ includeTemplates: false, onlyCompleted: true, limit: 1 })).length > 0;

/** Points at the first set of a workout, unless the person already logs without being told how. */
export function FirstSetZone({ step, children }: { step: TourStep; children: ReactNode }) {
  const { t } = useLocalization();
  const view = useRef<ViewInstance>(null);
  const [isOver, setOver] = useState(false);
  const isTyping = useOptionalCorvantaKeyboard()?.isVisible ?? false;
  const isWanted = useIsWorkoutInView() && !isTyping && !isOver;
  const { name, description } = step;

  useEffect(() => {
    if (!isWanted) return;
    let resume: (() => void) | undefined;
    let isLeft = false;
    const end = () => {
      setOver(true);
      void activeWorkoutTour.markSeen().catch(() => {}); // then it shows once more
    };
    const show = async () => {
      if (hasUserLoggedContent(getActiveEntries()) || (await hasTrainedBefore())) return end();
      view.current?.measureInWindow((x, y, width, height) => {
        if (isLeft || !acquireTourLock(activeWorkoutTour.id)) return;
        const place = { x, y, width, height };
        shownHint.set({ index: 0, name: t(name), description: t(description), place, onDone: end });
        // Reading takes no training time.
        if (!activeWorkoutStore.getSnapshot()?.workoutLogTimerStartedAt) return;
        pauseWorkoutTimer();
        resume = resumeWorkoutTimer;
      });
    };
    const timer = setTimeout(() => void show().catch(() => {}), START_DELAY_MS);
    return () => {
      isLeft = true;
      clearTimeout(timer);
      shownHint.set(null);
      releaseTourLock(activeWorkoutTour.id);
      resume?.();
    };
  }, [description, isWanted, name, t]);
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
