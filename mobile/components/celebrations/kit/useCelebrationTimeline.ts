import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { createTimeline } from './createTimeline';

/** Schedules what happens in an effect, and reports its end once. Both functions stay the same. */
export function useCelebrationTimeline(onDone: () => void) {
  const latest = useLatest(onDone);
  const [timeline] = useState(() => createTimeline(() => latest.current()));
  useEffect(() => timeline.stop, [timeline]);
  return timeline;
}
