import { reporter } from '#/lib/reporting/reporter';

/** One part of the app that cannot start must not keep people out of all the others. */
export function runReported(load: () => void) {
  try {
    load();
  } catch (error) {
    reporter.captureException(error);
  }
}
