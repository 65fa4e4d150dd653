import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { whenSeenIsKnown } from '../seen/whenSeenIsKnown';
import { useTour } from './tourContext';
import { areWalkthroughsDisabled, type TourDefinition } from './tourRegistry';

/** The screen is seen for a moment before it is explained. */
const START_DELAY_MS = 360;

interface TourAutoStartProps {
  tour: TourDefinition;
  /** The screen shows what the tour points at. */
  enabled: boolean;
}

/** Starts the tour around it for people who have not seen it. */
export function TourAutoStart({ tour, enabled }: TourAutoStartProps) {
  const handle = useTour();
  useEffect(() => {
    if (!enabled || !handle) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isWanted = true;
    const decide = async () => {
      await whenSeenIsKnown();
      if (areWalkthroughsDisabled() || (await tour.hasSeen()) || !isWanted) return;
      timer = setTimeout(handle.start, START_DELAY_MS);
    };
    const task = scheduleIdleTask(() => void decide().catch(() => undefined)); // without an answer, no tour
    return () => {
      isWanted = false;
      task.cancel();
      clearTimeout(timer);
    };
  }, [enabled, handle, tour]);
  return null;
}
