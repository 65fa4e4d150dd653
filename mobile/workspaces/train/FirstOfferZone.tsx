import type { ReactNode } from 'react';
import { hasSeenAnySuperNavIntro } from '#/features/tours/guided-tours/superNavIntro';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { workoutLaunchTour } from '#/features/tours/guided-tours/tourRegistry';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useHasTrainedByNow } from '#/features/training/workout-history/useHasTrained';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsLaunchOpen } from './useIsLaunchOpen';

/** Points new people to the workout that was made for them. */
export function FirstOfferZone({ children }: { children: ReactNode }) {
  const { t } = useLocalization();
  const isOpen = useIsLaunchOpen();
  const hasTrained = useHasTrainedByNow();
  return (
    <>
      <TourAutoStart
        tour={workoutLaunchTour}
        enabled={isOpen && !hasTrained}
        waitsFor={hasSeenAnySuperNavIntro}
      />
      <TourZone
        stepKey="offer"
        name={t('Your first workout')}
        description={t(
          'It was made from what you told us. Look through it, change what you like, and begin.',
        )}
      >
        {children}
      </TourZone>
    </>
  );
}
