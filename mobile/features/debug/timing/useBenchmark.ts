import { useEffect, useRef, useState } from 'react';

const ROUNDS = 5;
/** Between two samples, for what the last one has left behind. */
const PAUSE_MS = 120;

export type Samples<Kind extends string> = Record<Kind, number[]>;

export interface BenchmarkRun<Kind extends string> {
  kind: Kind;
  round: number;
}

export const ROUNDS_MEASURED = ROUNDS;

/** The middle one. */
export const median = (samples: readonly number[]) =>
  samples.toSorted((a, b) => a - b)[Math.floor(samples.length / 2)] ?? 0;

/** The sample that follows, or null after the last one. */
export function nextRun<Kind extends string>(
  kinds: readonly Kind[],
  { kind, round }: BenchmarkRun<Kind>,
): BenchmarkRun<Kind> | null {
  const following = kinds[kinds.indexOf(kind) + 1];
  if (following) return { kind: following, round };
  const [first] = kinds;
  return first && round + 1 < ROUNDS ? { kind: first, round: round + 1 } : null;
}

/** Takes samples of each kind in turn, each in a probe of its own, and hands them over at the end. */
export function useBenchmark<Kind extends string>(
  kinds: readonly Kind[],
  onEnd: (samples: Samples<Kind>) => void,
) {
  const [run, setRun] = useState<BenchmarkRun<Kind> | null>(null);
  const [isRunning, setRunning] = useState(false);
  const samples = useRef<Samples<Kind>>(emptySamples(kinds));
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);
  return {
    run,
    isRunning,
    start() {
      const [kind] = kinds;
      if (isRunning || !kind) return;
      samples.current = emptySamples(kinds);
      setRunning(true);
      setRun({ kind, round: 0 });
    },
    /** For the probe. What comes after its first report is ignored. */
    report(reported: BenchmarkRun<Kind>, elapsedMs: number) {
      if (run !== reported) return;
      samples.current[reported.kind].push(elapsedMs);
      setRun(null);
      const next = nextRun(kinds, reported);
      pause.current = setTimeout(() => {
        if (next) return setRun(next);
        setRunning(false);
        return onEnd(samples.current);
      }, PAUSE_MS);
    },
  };
}

const emptySamples = <Kind extends string>(kinds: readonly Kind[]) =>
  Object.fromEntries(kinds.map((kind) => [kind, []])) as unknown as Samples<Kind>;
