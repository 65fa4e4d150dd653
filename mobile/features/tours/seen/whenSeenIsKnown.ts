import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
let taking: Promise<unknown> = Promise.resolve();

/** Resolves once the device knows which tours and news the person has seen elsewhere. */
export const whenSeenIsKnown = () => taking;

/** Lets them wait for it. A failure ends the wait: the server's next answer brings it again. */
export function holdUntilSeenIsKnown(work: Promise<unknown>) {
  taking = work.catch(reportUnexpected);
}
