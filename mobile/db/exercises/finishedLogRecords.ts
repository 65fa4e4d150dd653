import { getLogRecords } from '@corvanta/shared/src/training/exercises/getLogRecords';
import {
  mergePersonalBestData,
  type PersonalBestData,
} from '@corvanta/shared/src/training/exercises/personalBests';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createPauses } from '#/lib/turns/createPauses';
import { database } from '../database';
import { sortBy, where } from '../record/clauses';
import { createLive, type Live } from '../record/live';
import { parseJsonSafely } from '../rowFunctions';

/** The records of each exercise, by its code, from the finished logs on the device. */
export type RecordsByCode = ReadonlyMap<string, PersonalBestData | null>;

interface LogVersion {
  readonly id: string;
  readonly updatedAt: number;
  readonly workoutLogEndedAt: number;
}

interface KnownLog {
  updatedAt: number;
  endedAt: number;
  records: RecordsByCode;
}

const SLICE = 25; // a phone parses as many long logs within a frame or two

/** Of equal records the one achieved first counts, so logs are read in the order of their end. */
const finishedLogs = database
  .get('workouts')
  .query(
    where('deleted_at', '=', 0),
    where('workout_type', '=', 'Log'),
    where('workout_log_ended_at', '>', 0),
    sortBy('workout_log_ended_at'),
  )
  .observeOnlyColumns(['updated_at', 'workout_log_ended_at']);

/** What was read of a log is kept, so that a change reads only the logs that it touched. */
const knownLogs = new Map<string, KnownLog>();
let recordsByCode: RecordsByCode = new Map();

async function readLogs(logs: readonly LogVersion[]): Promise<RecordsByCode> {
  const present = new Set(logs.map(({ id }) => id));
  const touched = new Set<string>();
  const note = (log: KnownLog | undefined) => {
    for (const code of log?.records.keys() ?? []) touched.add(code);
  };
  for (const [id, log] of knownLogs) {
    if (present.has(id)) continue;
    note(log);
    knownLogs.delete(id);
  }
  const changed = logs.filter(({ id, updatedAt }) => knownLogs.get(id)?.updatedAt !== updatedAt);
  const pause = createPauses();
  for (let start = 0; start < changed.length; start += SLICE) {
    const slice = changed.slice(start, start + SLICE);
    const payloads = await fetchPayloads(slice.map(({ id }) => id));
    for (const { id, updatedAt, workoutLogEndedAt: endedAt } of slice) {
      const workout = parseJsonSafely<Workout>(payloads.get(id));
      const records: RecordsByCode = workout ? getLogRecords(workout) : new Map<string, null>();
      const log = { updatedAt, endedAt, records };
      note(knownLogs.get(id));
      note(log);
      knownLogs.set(id, log);
    }
    await pause();
  }
  if (touched.size > 0) recordsByCode = mergeTouched(logs, touched);
  return recordsByCode;
}

function mergeTouched(logs: readonly LogVersion[], touched: ReadonlySet<string>): RecordsByCode {
  const merged = new Map(recordsByCode);
  for (const code of touched) {
    const parts = logs.map(({ id }) => knownLogs.get(id)?.records.get(code));
    merged.set(code, mergePersonalBestData(...parts));
  }
  return merged;
}

async function fetchPayloads(ids: readonly string[]) {
  const rows = await database.fetchRaw<{ id: string; payload: string }>(
    'SELECT id, payload FROM workouts WHERE id IN (SELECT value FROM json_each(?))',
    [JSON.stringify(ids)],
  );
  return new Map(rows.map(({ id, payload }) => [id, payload]));
}

type Listener = { next: (records: RecordsByCode) => void; fail: ((error: unknown) => void) | undefined };

const listeners = new Set<Listener>();
let stop: (() => void) | undefined;
let latest: RecordsByCode | undefined;

/** All exercises and observers share one reading of the logs. */
export const observeFinishedLogRecords: Live<RecordsByCode> = createLive((next, fail) => {
  const listener = { next, fail };
  listeners.add(listener);
  if (latest) next(latest);
  stop ??= start();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
    latest = undefined;
  };
});

/** What one finished log held for an exercise. */
export interface ExerciseSession {
  endedAt: number;
  records: PersonalBestData;
}

/** The sessions of an exercise, in the order of time. */
export const observeExerciseSessions = (exerciseCode: string): Live<ExerciseSession[]> =>
  observeFinishedLogRecords.map(() =>
    [...knownLogs.values()]
      .flatMap(({ endedAt, records }) => {
        const session = records.get(exerciseCode);
        return session ? [{ endedAt, records: session }] : [];
      })
      .sort((a, b) => a.endedAt - b.endedAt),
  );

function start(): () => void {
  let waiting: readonly LogVersion[] | undefined;
  let isReading = false;
  let isStopped = false;
  const fail = (error: unknown) => {
    for (const listener of listeners) listener.fail?.(error);
  };

  async function read() {
    isReading = true;
    try {
      while (waiting && !isStopped) {
        const logs = waiting;
        waiting = undefined;
        const records = await readLogs(logs);
        if (isStopped) return;
        latest = records;
        for (const { next } of listeners) next(records);
      }
    } catch (error) {
      fail(error);
    } finally {
      isReading = false;
    }
  }

  const end = finishedLogs.subscribe((logs) => {
    waiting = logs;
    if (!isReading) void read();
  }, fail);
  return () => {
    isStopped = true;
    end();
  };
}
