import { type Lap, recordLap } from '@corvanta/shared/src/laps/laps';
import type { RecordedLap } from '@corvanta/shared/src/laps/lapSets';
import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Laps under way. It goes on while its screen is closed. */
export type LapRun =
  | { at: 'ready' }
  | { at: 'running'; startedAt: number; laps: Lap[] }
  | { at: 'stopped'; laps: Lap[] };

export const lapRun = createExternalStore<LapRun>({ initialValue: { at: 'ready' } });

/** Takes the laps once they are done, for the field that has opened the counter; null when they are only timed. */
export const lapTaker = createExternalStore<((laps: RecordedLap[]) => void) | null>({ initialValue: null });

export const startLaps = (now: number) => void lapRun.set({ at: 'running', startedAt: now, laps: [] });

export const takeLap = (now: number) =>
  void lapRun.update((run) =>
    run.at === 'running' ? { ...run, laps: recordLap(run.laps, run.startedAt, now) } : run,
  );

/** The way since the last lap was taken is no whole lap, so it isn't logged. */
export const stopLaps = () =>
  void lapRun.update((run) => (run.at === 'running' ? { at: 'stopped', laps: run.laps } : run));

export const forgetLaps = () => void lapRun.set({ at: 'ready' });

onUserChange(forgetLaps);
