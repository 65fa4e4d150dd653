import { type Lap, recordLap } from '@corvanta/shared/src/laps/laps';
import type { RecordedLap } from '@corvanta/shared/src/laps/lapSets';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** Laps under way. It goes on while its screen or the app is closed. */
export type LapRun =
  | { at: 'ready' }
  | { at: 'running'; startedAt: number; laps: Lap[] }
  | { at: 'stopped'; laps: Lap[] };

const READY: LapRun = { at: 'ready' };

/** A clock that is found running later than this was forgotten. Its laps count. */
const FORGOTTEN_AFTER_MS = 4 * 3_600_000;

export const lapRun = createPersonalStore<LapRun>(
  READY,
  personalJson('laps.run.v1', (stored) => readLapRun(stored, Date.now())),
);

export function readLapRun(stored: unknown, now: number): LapRun {
  const { at, startedAt, laps: listed } = toRecord(stored);
  const laps = (Array.isArray(listed) ? listed : []).filter(isLap);
  if (at === 'running' && typeof startedAt === 'number' && now - startedAt < FORGOTTEN_AFTER_MS) {
    return { at, startedAt, laps };
  }
  return laps.length > 0 ? { at: 'stopped', laps } : READY;
}

const isLap = (lap: unknown): lap is Lap =>
  isRecord(lap) && [lap.number, lap.splitMs, lap.totalMs].every(Number.isFinite);

/** Takes the laps once they are done, for the field that has opened the counter; null when they are only timed. */
export const lapTaker = createExternalStore<((laps: RecordedLap[]) => void) | null>({ initialValue: null });

// The laps go on in memory when the device is full, and the next change stores them as well.
const change = (toNext: (run: LapRun) => LapRun) => void lapRun.update(toNext).catch(reportUnexpected);

export const startLaps = (now: number) => change(() => ({ at: 'running', startedAt: now, laps: [] }));

export const takeLap = (now: number) =>
  change((run) => (run.at === 'running' ? { ...run, laps: recordLap(run.laps, run.startedAt, now) } : run));

/** The way since the last lap was taken is no whole lap, so it isn't logged. */
export const stopLaps = () =>
  change((run) => (run.at === 'running' ? { at: 'stopped', laps: run.laps } : run));

export const forgetLaps = () => change(() => READY);
