import { useState } from 'react';
import { coachedTraining } from '#/features/training/programs/coachedTraining';
import { useIsLaunchOpen } from './useIsLaunchOpen';

/** What a coach changes about the page. What somebody has seen keeps its order until they leave. */
export function useCoachedOrder() {
  const { programId, openCoach } = coachedTraining.use();
  const isLed = Boolean(programId);
  const hasCoach = Boolean(openCoach);
  const [seen, setSeen] = useState({ isLed, hasCoach });
  const isOpen = useIsLaunchOpen();
  if (!isOpen && (seen.isLed !== isLed || seen.hasCoach !== hasCoach)) setSeen({ isLed, hasCoach });
  return seen;
}
