import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';

/** Heavy work holds the thread, so the button shows first that something happens. */
const DRAWN_AFTER_MS = 50;

/** Runs the task once the screen had the time to show that it is busy. */
export function useHeavyTask(task: () => void) {
  const [isBusy, setBusy] = useState(false);
  const latestTask = useLatest(task);
  useEffect(() => {
    if (!isBusy) return;
    const timer = setTimeout(() => {
      latestTask.current();
      setBusy(false);
    }, DRAWN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isBusy, latestTask]);
  return { isBusy, start: () => setBusy(true) };
}
