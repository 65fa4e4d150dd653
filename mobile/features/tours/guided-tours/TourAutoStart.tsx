import { useEffect } from 'react';
import { useIsPageDrawn } from '#/components/kit/bonesShown';
import { useLatest } from '#/hooks/useLatest';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { whenSeenIsKnown } from '#/features/tours/seen/whenSeenIsKnown';
import { useTour } from './tourContext';
import { areWalkthroughsDisabled, type TourDefinition, toursSeen } from './tourRegistry';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The screen is seen for a moment before it is explained. */
const START_DELAY_MS = 360;

interface TourAutoStartProps {
  tour: TourDefinition;
  /** The screen shows what the tour points at. */
  enabled: boolean;
  /** Something that people have to know first. It is asked again when another tour was seen. */
  waitsFor?: (() => Promise<boolean>) | undefined;
  /** Brings into sight what the tour points at. */
  prepare?: (() => void) | undefined;
}

/** Starts the tour around it for people who have not seen it. */
export function TourAutoStart({ tour, enabled, waitsFor, prepare }: TourAutoStartProps) {
  const handle = useTour();
  const seenCount = useExternalStore(toursSeen);
  const asked = waitsFor ? seenCount : 0;
  const latestPrepare = useLatest(prepare);
  const isDrawn = useIsPageDrawn();
  useEffect(() => {
    if (!enabled || !handle || !isDrawn) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isWanted = true;
    const decide = async () => {
      await whenSeenIsKnown();
      if (areWalkthroughsDisabled() || (await tour.hasSeen())) return;
      if ((waitsFor && !(await waitsFor())) || !isWanted) return;
      latestPrepare.current?.();
      timer = setTimeout(handle.start, START_DELAY_MS);
    };
    const task = scheduleIdleTask(() => void decide().catch(reportUnexpected)); // without an answer, no tour
    return () => {
      isWanted = false;
      task.cancel();
      clearTimeout(timer);
    };
  }, [asked, enabled, handle, isDrawn, latestPrepare, tour, waitsFor]);
  return null;
}
