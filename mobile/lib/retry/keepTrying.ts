/**
 * Repeats something until it succeeds, with a pause after each failure. For work without a person who could press
 * "Try again".
 */
export async function keepTrying<Result>(work: () => Promise<Result>, pauseMs: number): Promise<Result> {
  for (;;) {
    try {
      return await work();
    } catch {
      await new Promise((done) => setTimeout(done, pauseMs));
    }
  }
}
