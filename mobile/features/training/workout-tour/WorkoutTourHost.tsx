import { useEffect, useState } from 'react';
import { areWalkthroughsDisabled, activeWorkoutTour } from '#/features/onboarding/tours/tourRegistry';
import { TourOverlay } from '#/features/onboarding/tours/TourOverlay';
import { tourZone } from '#/features/training/set-table/MaybeTourZone';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { FirstSetZone } from './FirstSetZone';
import { shownHint } from './shownHint';

/** Tells people in their first workout how a set is logged. */
export function WorkoutTourHost() {
  const [isDue, setDue] = useState(false);
  const hint = useExternalStore(shownHint);
  useEffect(() => {
    if (areWalkthroughsDisabled()) return;
    activeWorkoutTour.hasSeen().then(
      (hasSeen) => setDue(!hasSeen),
      () => {}, // without an answer, no tour
    );
  }, []);
  useEffect(() => {
    if (!isDue) return;
    return tourZone.fill({ wrap: (children, step) => <FirstSetZone step={step}>{children}</FirstSetZone> });
  }, [isDue]);
  return hint && <TourOverlay step={hint} stepCount={1} onNext={hint.onDone} onSkip={hint.onDone} />;
}
