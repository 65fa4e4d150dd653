/** Reporting a failure, or keeping a log of it, must never disturb whoever is dealing with it. */
export function quietly(report: () => void) {
  try {
    report();
  } catch {
    // There is nowhere left to tell.
  }
}
