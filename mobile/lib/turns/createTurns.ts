import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
/** Runs tasks one after another, in the order of the calls. A failure only reaches its own caller. */
export function createTurns() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const done = last.then(work);
    last = done.catch(reportUnexpected);
    return done;
  };
}
