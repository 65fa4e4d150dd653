import { useEffect, useRef, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';
import type { HeadGestureSettings } from './headGestureSettings';
import type { HeadMotionAuthorization } from '../headphoneMotionSession';
import { type HeadGestureTestStatus, startHeadGestureTest } from './startHeadGestureTest';

const FLASH_MS = 900;

/** Lets the person try the gesture while its settings are open. */
export function useHeadGestureTest(settings: HeadGestureSettings, isShown: boolean) {
  const [status, setStatus] = useState<HeadGestureTestStatus>('idle');
  const [authorization, setAuthorization] = useState<HeadMotionAuthorization>('unknown');
  const [count, setCount] = useState(0);
  const [isFlashing, setFlashing] = useState(false);
  const hasRetried = useRef(false);
  const isRunning = settings.enabled && isShown;

  useEffect(() => {
    if (!isRunning) return;
    const stop = startHeadGestureTest({
      settings,
      canRetry: () => !hasRetried.current,
      onRetry: () => {
        hasRetried.current = true;
      },
      onStatus: setStatus,
      onAuthorization: setAuthorization,
      onRecognised: () => {
        haptics.success();
        setCount((before) => before + 1);
      },
    });
    return () => {
      stop();
      setStatus('idle');
      setFlashing(false);
    };
  }, [isRunning, settings]);
  useEffect(() => {
    if (count === 0) return;
    // oxlint-disable-next-line react/set-state-in-effect -- each recognition shows for a while
    setFlashing(true);
    const timer = setTimeout(() => setFlashing(false), FLASH_MS);
    return () => clearTimeout(timer);
  }, [count]);
  return { status, authorization, count, isFlashing };
}
