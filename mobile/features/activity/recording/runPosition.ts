import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { hasLocationService, watchPosition } from '#/platform/location/location';
import type { LocationOptions } from '#/platform/location/locationOptions';
import { getActiveRunDraftSnapshot } from './activeRunDraft';
import { feedRun } from './feedRun';

/** Where the person is, as the device told last. */
export const runPosition = createExternalStore<LocationSample | null>({ initialValue: null });

/** Before a recording and during a pause the position only shows the person on the map. */
const LOOKING: LocationOptions = { accuracy: 'high', distanceIntervalM: 5, timeIntervalMs: 3000 };

let lookers = 0;
let generation = 0;
let stopWatch: (() => void) | null = null;

/** Follows the position while nothing is recorded, too, until the returned function is called. */
export function lookForPosition(): () => void {
  lookers += 1;
  return () => {
    lookers -= 1;
    if (lookers === 0) restartRunWatch();
  };
}

/** Call this whenever the way in which the position is followed may have changed. */
export function restartRunWatch() {
  generation += 1;
  stopWatch?.();
  stopWatch = null;
  void startWatch(generation);
}

async function startWatch(own: number) {
  if (!isWatchWanted()) return;
  const run = getActiveRunDraftSnapshot();
  if (run?.phase === 'recording' && run.lastAccepted) holdBack();
  try {
    const stop = await watchPosition(run?.phase === 'recording' ? run.gps : LOOKING, take);
    if (own === generation && isWatchWanted()) stopWatch = stop;
    else stop();
  } catch {
    // Without permission there is no position. The person is told where they ask for it.
  }
}

function isWatchWanted() {
  const phase = getActiveRunDraftSnapshot()?.phase;
  const isFollowed = phase === 'recording' || (phase !== 'finished' && lookers > 0);
  return isFollowed && hasLocationService && getAppPhase() === 'active';
}

function take(sample: LocationSample) {
  runPosition.set(sample);
  if (held) held.push(sample);
  else if (getActiveRunDraftSnapshot()) void feedRun([sample], 'foreground');
}

const HELD_MS = 4000;
let held: LocationSample[] | null = null;

/**
 * A phone hands over what it has gathered in the background only after the app is open again. New positions let it pass:
 * once a recording has one of them, it takes none that is older.
 */
function holdBack() {
  if (held) return;
  held = [];
  setTimeout(() => {
    const samples = held ?? [];
    held = null;
    if (samples.length > 0) void feedRun(samples, 'foreground');
  }, HELD_MS);
}

// In the background the phone's own updates take over.
onAppPhaseChange(restartRunWatch);
