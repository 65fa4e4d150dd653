import { Worker } from 'node:worker_threads';

const MOST_MS = 10_000;
const MOST_MEGABYTES = 512;
/** Each may take its megabytes. The others wait. */
const MOST_AT_ONCE = 3;

let busy = 0;
const waiting: (() => void)[] = [];

/**
 * Files come from strangers, and some are made to keep their reader busy for hours. So each is read in a thread of its
 * own, which ends when it takes too long or too much memory. The thread's file answers by `answerThread`.
 */
export async function inThread<Result>(file: URL, sent: unknown, mostMs = MOST_MS): Promise<Result> {
  if (busy < MOST_AT_ONCE) busy += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await read<Result>(file, sent, mostMs);
  } finally {
    const next = waiting.shift();
    if (next) next();
    else busy -= 1;
  }
}

async function read<Result>(file: URL, sent: unknown, mostMs: number): Promise<Result> {
  const worker = new Worker(file, {
    workerData: sent,
    resourceLimits: { maxOldGenerationSizeMb: MOST_MEGABYTES },
  });
  const timer = setTimeout(() => void worker.terminate(), mostMs);
  try {
    return await new Promise<Result>((resolve, reject) => {
      worker.once('message', resolve);
      worker.once('error', reject);
      worker.once('exit', () => reject(new Error('Reading took too long.')));
    });
  } finally {
    clearTimeout(timer);
    await worker.terminate();
  }
}
