import { parentPort, workerData } from 'node:worker_threads';

/** Reads what `inThread` has sent to this thread. A failure reaches the caller. */
export async function answerThread<Sent>(read: (sent: Sent) => unknown) {
  parentPort?.postMessage(await read(workerData as Sent));
}
