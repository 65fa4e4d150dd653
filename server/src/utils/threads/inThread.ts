import { Worker } from 'node:worker_threads';
import { inTurn } from './inTurn.ts';

const MOST_MS = 10_000;
const MOST_MEGABYTES = 512;

/** Does the server's own heavy work in a thread, whose file answers by `answerThread`. */
export const inThread = <Result>(file: URL, sent: unknown, mostMs = MOST_MS): Promise<Result> =>
  inTurn(null, () => read<Result>(file, sent, mostMs));

/**
 * Files come from strangers, and some are made to keep their reader busy for hours. So each is read in a thread of its
 * own, which ends when it takes too long or too much memory.
 */
export const readInThread = <Result>(
  userId: string,
  file: URL,
  sent: unknown,
  mostMs = MOST_MS,
): Promise<Result> => inTurn(userId, () => read<Result>(file, sent, mostMs));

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
