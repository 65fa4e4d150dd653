import { useEffect } from 'react';
import { useHeartRateSettings } from './heartRateSettings';
import { reconnectPreferredHeartRateDevice, releaseHeartRateStrap } from './heartRateStrap';

/** People pause for a moment, and a strap takes some seconds to connect. */
const LINGER_MS = 60_000;

let holders = 0;
let release: ReturnType<typeof setTimeout> | undefined;

/** Runs the monitor for as long as anybody needs it. Returns the function that ends this caller's need. */
export function startHeartRateSession(): () => void {
  holders += 1;
  clearTimeout(release);
  void reconnectPreferredHeartRateDevice();
  let hasEnded = false;
  return () => {
    if (hasEnded) return;
    hasEnded = true;
    holders -= 1;
    if (holders === 0) release = setTimeout(() => void releaseHeartRateStrap(), LINGER_MS);
  };
}

/** For whatever people do with a monitor on, unless they have switched their heart rate off. */
export function useHeartRateSession(isUnderWay: boolean) {
  const { enabled } = useHeartRateSettings();
  const isNeeded = isUnderWay && enabled;
  useEffect(() => (isNeeded ? startHeartRateSession() : undefined), [isNeeded]);
}
