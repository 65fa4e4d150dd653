/** Runs the report and ignores its errors, because reporting a failure must not cause another one. */
export function quietly(report: () => void) {
  try {
    report();
  } catch {
    // There is nothing left to report to.
  }
}
