/*
 * Checks the order in which samples are taken, the median, and the text of a result with missing
 * figures, all without rendering a component.
 */
import { expect, test } from 'vitest';
import { describeDndBenchmark } from './benchmarkTexts';
import { median, nextRun } from './useBenchmark';

test('samples are taken of each kind in turn, five times', () => {
  const kinds = ['a', 'b', 'c'] as const;
  const taken: string[] = [];
  // Follows nextRun from the first sample until it returns null, which ends the loop.
  for (let run = { kind: 'a', round: 0 } as ReturnType<typeof nextRun<'a' | 'b' | 'c'>>; run;) {
    taken.push(run.kind);
    run = nextRun(kinds, run);
  }
  // Three kinds in five rounds make 15 samples.
  expect(taken.join('')).toBe('abcabcabcabcabc');
  expect(median([9, 3, 7, 5, 1])).toBe(5);
});

test('a result without some of its figures still says the others', () => {
  // 41.25 is rounded to one decimal and reads 41.3. The summary has no expand, so that line is all
  // question marks.
  const collapse = { wallAvgMs: 41.25, profilerAvgMs: 12, profilerCommitAvg: 2 };
  const known = { label: 'menu', exerciseCount: 32, iterations: 6, summary: { collapse } };
  expect(describeDndBenchmark({ ...known, syntheticExerciseCount: 32 })).toBe(
    'menu: 32 synthetic exercises, 6 iterations\n' +
      'Collapse avg 41.3ms wall / 12ms React (2 commits)\n' +
      'Expand avg ?ms wall / ?ms React (? commits)',
  );
  expect(describeDndBenchmark({}).split('\n')[0]).toBe('workout-dnd: ? exercises, ? iterations');
});
