import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { isAnySheetOpen } from '#/components/sheet/openSheets';
import { optional } from '#/db/optional';
import { acquireTourLock, releaseTourLock } from '#/features/tours/guided-tours/tourLock';
import { activeWorkoutTour, effortRingTour } from '#/features/tours/guided-tours/tourRegistry';
import {
  activeWorkoutStore,
  getActiveEntries,
  lastCompletionStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { hasUserLoggedContent } from '#/features/training/active-workout/hasUserLoggedContent';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { pauseWorkoutTimer, resumeWorkoutTimer } from '#/features/training/active-workout/workoutActions';
import { useOptionalCorvantaKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import type { TourStep } from '#/features/training/set-table/MaybeTourZone';
import { useIsWorkoutInView } from '#/features/training/workout-views/useIsWorkoutInView';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { shownHint } from './shownHint';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The workout's greeting has gone by then. */
const START_DELAY_MS = 2600;
/** The badge of a set at the start of its row. */
const BADGE = 48;

/** People who come with their workouts to a new phone know how it is done. */
const hasTrainedBefore = async () =>
  (await optional.queryLocalWorkouts({ includeTemplates: false, onlyCompleted: true, limit: 1 })).length > 0;

interface FirstSetZoneProps {
  /** What hasn't been explained yet. In one workout it is one thing. */
  due: 'sets' | 'effort';
  step: TourStep;
  children: ReactNode;
}

/** Explains the first set of a workout: how it is logged, and another time what its badge tells. */
export function FirstSetZone({ due, step, children }: FirstSetZoneProps) {
  const { t } = useLocalization();
  const view = useRef<ViewInstance>(null);
  const [isOver, setOver] = useState(false);
  const isTyping = useOptionalCorvantaKeyboard()?.isVisible ?? false;
  const hasBegun = useActiveWorkout((workout) => hasUserLoggedContent(workout?.workoutData));
  const isInTime = due === 'sets' || hasBegun;
  const isWanted = useIsWorkoutInView() && !isTyping && !isOver && isInTime;
  const { name, description } = step;

  useEffect(() => {
    if (!isWanted) return;
    const tour = due === 'sets' ? activeWorkoutTour : effortRingTour;
    // Whatever is begun here says at once how it ends, and all of it ends together.
    const showing = new AbortController();
    const onEnd = (end: () => void) => showing.signal.addEventListener('abort', () => end());
    /** Another workout shows the hint again. */
    const leave = () => {
      showing.abort();
      setOver(true);
    };
    const finish = () => {
      leave();
      void tour.markSeen().catch(reportUnexpected); // then it shows once more
    };
    const show = async () => {
      if (await tour.hasSeen()) return leave(); // the row is drawn anew when people come back to its exercise
      if (due === 'sets' && (hasUserLoggedContent(getActiveEntries()) || (await hasTrainedBefore()))) {
        return finish();
      }
      view.current?.measureInWindow((x, y, width, height) => {
        if (showing.signal.aborted || isAnySheetOpen() || !acquireTourLock(tour.id)) return;
        onEnd(() => releaseTourLock(tour.id));
        const place = { x, y, width: due === 'sets' ? width : BADGE, height };
        const texts =
          due === 'sets'
            ? { name: t(name), description: t(description) }
            : {
                name: t('How hard was it?'),
                description: t(
                  'Press the names above your sets, switch the effort on and type it there. The ring around a set then shows how close you were to your limit, and the next weights follow it.',
                ),
              };
        shownHint.set({ index: 0, position: 0, stepCount: 1, ...texts, place, onDone: finish });
        onEnd(() => shownHint.set(null));
        // Sets that are ticked meanwhile come by voice or from the watch: the person trains on and reads nothing.
        onEnd(lastCompletionStore.subscribe(leave));
        // Reading takes no training time.
        if (!activeWorkoutStore.getSnapshot()?.workoutLogTimerStartedAt) return;
        pauseWorkoutTimer();
        onEnd(resumeWorkoutTimer);
      });
    };
    const timer = setTimeout(() => void show().catch(reportUnexpected), START_DELAY_MS);
    onEnd(() => clearTimeout(timer));
    // The workout's clock goes on at once, while the phone still lets the app run.
    onEnd(onAppPhaseChange((phase) => phase !== 'active' && leave()));
    return () => showing.abort();
  }, [description, due, isWanted, name, t]);
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
