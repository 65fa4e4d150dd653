import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { Worker } from 'node:worker_threads';
import type { Account } from '../../../server/src/account/accounts';
import type { BenchJob } from '../../../scripts/benchJob.ts';
import { type Device, startDevice } from './testing/startDevice';

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** A template of five exercises with four sets each, about 2 KB. Of logs the server would also keep records. */
const toWorkout = (workoutId: string) => ({
  workoutId,
  workoutTitle: 'Legs',
  workoutType: 'Template',
  workoutData: Array.from({ length: 5 }, (_, exercise) => ({
    exerciseCode: `EXERCISE_${exercise}`,
    exerciseData: Array.from({ length: 4 }, () => ({
      setCompleted: true,
      setMeasurements: [
        { measurementCode: 'WEIGHT', measurementValue: 80 },
        { measurementCode: 'REPS', measurementValue: 8 },
      ],
    })),
  })),
});

interface Server {
  url: string;
  account: Account & { accessToken: string };
}

/** The server runs in a thread of its own, so that only the device's work is measured. */
async function withServer<Result>(count: number, work: (server: Server) => Promise<Result>): Promise<Result> {
  const ids = Array.from({ length: count }, (_, index) => `w${index}`);
  const workouts = Object.fromEntries(ids.map((id) => [id, JSON.stringify(toWorkout(id))]));
  const file = new URL('../../../server/src/testing/workoutServer.ts', import.meta.url);
  const worker = new Worker(file, { workerData: workouts });
  try {
    const server = await new Promise<Server>((resolve, reject) => {
      worker.once('message', resolve);
      worker.once('error', reject);
    });
    return await work(server);
  } finally {
    await worker.terminate();
  }
}

/** Returns how long the work takes, and the longest time for which it blocks the thread, in milliseconds. */
async function watch(work: () => Promise<void>) {
  let isOver = false;
  let longestStep = 0;
  const started = performance.now();
  let last = started;
  const tick = () => {
    const now = performance.now();
    longestStep = Math.max(longestStep, now - last);
    last = now;
    if (!isOver) setImmediate(tick);
  };
  setImmediate(tick);
  await work();
  isOver = true;
  return { time: performance.now() - started, longestStep };
}

const usedMegabytes = () => {
  collectGarbage();
  return process.memoryUsage().heapUsed / 2 ** 20;
};

interface Figures {
  /** The time for each row, divided by the same for a quarter of the rows. */
  growth: number;
  longestStep: number;
  megabytes: number;
}

/** Runs a sync for a quarter of the rows, for all, and once more to see what memory it holds between its requests. */
async function measure(count: number, prepare: (device: Device) => Promise<void>): Promise<Figures> {
  const few = await withServer(count / 4, async (server) => {
    const device = await startDevice({ server, account: server.account });
    await prepare(device);
    return watch(() => device.syncDatabase({}));
  });
  return withServer(count, async (server) => {
    const device = await startDevice({ server, account: server.account });
    await prepare(device);
    const { time, longestStep } = await watch(() => device.syncDatabase({}));

    let most = 0;
    const watched = await startDevice({
      server,
      account: server.account,
      network: (reach) => async (request) => {
        const response = await reach(request);
        most = Math.max(most, usedMegabytes());
        return response;
      },
    });
    await prepare(watched);
    const before = usedMegabytes();
    most = before;
    await watched.syncDatabase({});
    return { growth: time / few.time / 4, longestStep, megabytes: most - before };
  });
}

/** Jobs that share their measurements. */
function jobsOf(name: string, atMost: Figures, run: () => Promise<Figures>): BenchJob[] {
  const rounds: Promise<Figures>[] = [];
  const figure = (key: keyof Figures, what: string): BenchJob => {
    let round = 0;
    return {
      name: `${name}: ${what}`,
      atMost: atMost[key],
      run: async () => (await (rounds[round++] ??= run()))[key],
    };
  };
  return [
    figure('growth', 'time for a row against a quarter of them'),
    figure('longestStep', 'longest hold of the thread (ms)'),
    figure('megabytes', 'memory (MB)'),
  ];
}

/** Everything that the device has was changed and never sent. */
async function changeEverything(device: Device) {
  await device.syncDatabase({});
  await device.database.write(() =>
    device.database.execute(
      `UPDATE workouts SET local_sync_status = 'pending_create', payload = replace(payload, 'Legs', 'Arms')`,
    ),
  );
}

const bounds: Figures = { growth: 1.3, longestStep: 50, megabytes: 20 };

export const jobs: BenchJob[] = [
  ...jobsOf('first sync of 20,000 workouts', bounds, () => measure(20_000, async () => {})),
  ...jobsOf('sending 10,000 workouts', bounds, () => measure(10_000, changeEverything)),
];
