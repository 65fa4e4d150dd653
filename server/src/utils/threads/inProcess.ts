import { fork } from 'node:child_process';
import { inTurn } from './inTurn.ts';

const MOST_MS = 10_000;
const MOST_MEGABYTES = 512;

/**
 * Like `inThread`, for what may need any amount of memory: a thread that runs out of it can take the server along, a
 * process dies alone. The process's file answers by `answerProcess`.
 */
export const inProcess = <Result>(person: string, file: URL, sent: unknown): Promise<Result> =>
  inTurn(person, () => read<Result>(file, sent));

async function read<Result>(file: URL, sent: unknown): Promise<Result> {
  const child = fork(file, {
    serialization: 'advanced',
    execArgv: [`--max-old-space-size=${MOST_MEGABYTES}`],
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  });
  const timer = setTimeout(() => child.kill('SIGKILL'), MOST_MS);
  try {
    return await new Promise<Result>((resolve, reject) => {
      child.once('message', (answer) => resolve(answer as Result));
      child.once('error', reject);
      child.once('exit', () => reject(new Error('It took too long, or too much memory.')));
      child.send(sent as object, (error) => error && reject(error));
    });
  } finally {
    clearTimeout(timer);
    child.kill('SIGKILL');
  }
}
