/**
 * One measured job. Any `*.bench.ts` exports a list of them as `jobs`. Machines are noisy, so a figure is a ratio within
 * one run wherever it can be, and the best of five runs counts.
 */
export type BenchJob = {
  name: string;
  /** The figure's bound, in the unit that the name tells. */
  atMost: number;
  run: () => Promise<number>;
};
