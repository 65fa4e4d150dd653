import { useEffect, useState } from 'react';
import {
  activeWorkoutTour,
  areWalkthroughsDisabled,
  effortRingTour,
} from '#/features/tours/guided-tours/tourRegistry';
import { TourOverlay } from '#/features/tours/guided-tours/TourOverlay';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import { tourZone } from '#/features/training/set-table/MaybeTourZone';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { FirstSetZone } from './FirstSetZone';
import { shownHint } from './shownHint';

/** Explains sets to people in their first workouts, one thing in each. */
export function WorkoutTourHost() {
  const [due, setDue] = useState<'sets' | 'effort' | null>(null);
  const hint = useExternalStore(shownHint);
  const workoutId = useActiveWorkout((workout) => workout?.workoutId);
  useEffect(() => {
    if (!workoutId || areWalkthroughsDisabled()) return;
    let isWanted = true;
    const decide = async () => {
      if (!(await activeWorkoutTour.hasSeen())) return 'sets';
      return (await effortRingTour.hasSeen()) ? null : 'effort';
    };
    decide().then(
      (next) => isWanted && setDue(next),
      () => {}, // without an answer, no tour
    );
    return () => {
      isWanted = false;
    };
  }, [workoutId]);
  useEffect(() => {
    if (!due) return;
    return tourZone.fill({
      wrap: (children, step) => (
        <FirstSetZone due={due} step={step}>
          {children}
        </FirstSetZone>
      ),
    });
  }, [due]);
  return hint && <TourOverlay step={hint} onNext={hint.onDone} onSkip={hint.onDone} />;
}
