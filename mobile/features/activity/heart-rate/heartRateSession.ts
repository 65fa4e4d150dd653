import { useEffect } from 'react';
import { useHeartRateSettings } from './heartRateSettings';
import { reconnectPreferredHeartRateDevice, releaseHeartRateStrap, strapLosses } from './heartRateStrap';

/** People pause for a moment, and a strap takes some seconds to connect. */
const LINGER_MS = 60_000;
/** A strap that slipped takes a moment to be put right. */
const COMEBACK_MS = 15_000;

let holders = 0;
let release: ReturnType<typeof setTimeout> | undefined;
let comeback: ReturnType<typeof setTimeout> | undefined;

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

/** Tries until the monitor is back or nobody needs it any more. */
function awaitStrap() {
  clearTimeout(comeback);
  if (holders === 0) return;
  comeback = setTimeout(
    () => void reconnectPreferredHeartRateDevice().then((isBack) => !isBack && awaitStrap()),
    COMEBACK_MS,
  );
}
strapLosses.add(awaitStrap);

/** For whatever people do with a monitor on, unless they have switched their heart rate off. */
export function useHeartRateSession(isUnderWay: boolean) {
  const { enabled } = useHeartRateSettings();
  const isNeeded = isUnderWay && enabled;
  useEffect(() => (isNeeded ? startHeartRateSession() : undefined), [isNeeded]);
}
