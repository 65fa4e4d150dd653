import { useEffect, useState } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** Whether a sheet should draw its content now: heavy content waits until the sheet has begun to open. */
export function useDeferredSheetContent(open: boolean, defer: boolean): boolean {
  const [isReady, setReady] = useState(false);
  const [wasOpen, setWasOpen] = useState(false);

  // Reset while drawing, not after it: the old content would flash for one frame on reopening.
  if (open !== wasOpen) {
    setWasOpen(open);
    if (open) setReady(false);
  }

  useEffect(() => {
    if (!open || !defer) return;
    const task = scheduleIdleTask(() => setReady(true));
    return task.cancel;
  }, [open, defer]);

  return !defer || isReady;
}
