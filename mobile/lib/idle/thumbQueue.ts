import { type IdleTask, scheduleIdleTask } from './scheduleIdleTask';

type Listener = (value: unknown) => void;

interface Job {
  make: () => unknown;
  listeners: Set<Listener>;
}

const MOST_KEPT = 1000;
/** No new job is begun after so long, so that the screen can be drawn in between. */
const SLICE_MS = 8;

const made = new Map<string, unknown>();
const jobs = new Map<string, Job>();
let drain: IdleTask | null = null;

export const isMade = (key: string): boolean => made.has(key);
export const getMade = (key: string): unknown => made.get(key);

/** Has a value made when nothing else is to do. Returns what takes the request back. */
export function requestThumb(key: string, make: () => unknown, listener: Listener): () => void {
  const job = jobs.get(key) ?? { make, listeners: new Set() };
  jobs.set(key, job);
  job.listeners.add(listener);
  drain ??= scheduleIdleTask(makeSome);
  return () => {
    job.listeners.delete(listener);
    if (job.listeners.size === 0 && jobs.get(key) === job) jobs.delete(key);
  };
}

function makeSome() {
  drain = null;
  const end = performance.now() + SLICE_MS;
  for (const [key, { make, listeners }] of jobs) {
    if (performance.now() > end) break;
    jobs.delete(key);
    try {
      keep(key, make());
    } catch {
      continue; // whoever asks again has it tried again
    }
    for (const listener of listeners) listener(made.get(key));
  }
  if (jobs.size > 0) drain ??= scheduleIdleTask(makeSome);
}

function keep(key: string, value: unknown) {
  const [oldest] = made.keys();
  if (made.size > MOST_KEPT && oldest !== undefined) made.delete(oldest);
  made.set(key, value);
}
