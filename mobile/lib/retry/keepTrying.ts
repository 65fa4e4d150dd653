/** Does something until it succeeds, with a pause after each failure. For what nobody can be asked about. */
export async function keepTrying<Result>(work: () => Promise<Result>, pauseMs: number): Promise<Result> {
  for (;;) {
    try {
      return await work();
    } catch {
      await new Promise((done) => setTimeout(done, pauseMs));
    }
  }
}
