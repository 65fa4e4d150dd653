import { useEffect } from 'react';
import { reconnectPreferredHeartRateDevice, releaseHeartRateStrap } from './heartRateStrap';

let holders = 0;

/** Runs the monitor for as long as anybody needs it. Returns the function that ends this caller's need. */
export function startHeartRateSession(): () => void {
  holders += 1;
  void reconnectPreferredHeartRateDevice();
  let hasEnded = false;
  return () => {
    if (hasEnded) return;
    hasEnded = true;
    holders -= 1;
    if (holders === 0) void releaseHeartRateStrap();
  };
}

/** For screens that record, and for the workout in progress. */
export function useHeartRateSession(isNeeded: boolean) {
  useEffect(() => (isNeeded ? startHeartRateSession() : undefined), [isNeeded]);
}
