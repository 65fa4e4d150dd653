import { reporter } from '#/lib/reporting/reporter';

/** One part that fails at the start must not keep people out of the others. */
export function runReported(load: () => void) {
  try {
    load();
  } catch (error) {
    reporter.captureException(error);
  }
}
