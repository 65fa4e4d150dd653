import { parseHeartRateMeasurement } from '@corvanta/shared/src/health/parseHeartRateMeasurement';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { heartRateSettings, updateHeartRateSettings } from './heartRateSettings';
import { clearHeartRateReading, pushHeartRateReading } from './heartRateState';

/** One byte of beats, from a strap that feels the skin. */
const FLAGS = 0x06;

const isRunning = createExternalStore({ initialValue: false });
export const useHeartRateSimulatorEnabled = () => useExternalStore(isRunning);

let isAllowed = false;
let timer: ReturnType<typeof setInterval> | undefined;
let stopFollowingSettings: (() => void) | undefined;

/** Made-up beats could end up in real records, so only administrators may have them. */
export function setHeartRateSimulatorAdmin(isAdmin: boolean) {
  if (isAdmin === isAllowed) return;
  stopHeartRateSimulator();
  isAllowed = isAdmin;
}

export function startHeartRateSimulator() {
  if (!isAllowed || isRunning.getSnapshot()) return;
  updateHeartRateSettings({ enabled: true });
  const startedAt = Date.now();
  const beat = () => {
    const now = Date.now();
    const seconds = (now - startedAt) / 1000;
    const bpm = Math.round(120 + 35 * Math.sin((seconds * Math.PI) / 60) + 2 * Math.sin(seconds / 3));
    const measured = parseHeartRateMeasurement([FLAGS, bpm]);
    if (measured) pushHeartRateReading({ ...measured, source: 'simulator', measuredAt: now });
  };
  beat();
  timer = setInterval(beat, 1000);
  stopFollowingSettings = heartRateSettings.subscribe(() => {
    if (!heartRateSettings.getSnapshot().enabled) stopHeartRateSimulator();
  });
  isRunning.set(true);
}

export function stopHeartRateSimulator() {
  clearInterval(timer);
  stopFollowingSettings?.();
  clearHeartRateReading('simulator');
  isRunning.set(false);
}
