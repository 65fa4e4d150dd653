import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';

type Loaded<Value> = { value?: Value; hasFailed: boolean };

/** Loads something once: what changes elsewhere meanwhile must not replace what a person is working on. */
export function useLoaded<Value>(load: () => Promise<Value>) {
  const [state, setState] = useState<Loaded<Value>>({ hasFailed: false });
  const [attempt, setAttempt] = useState(0);
  const latest = useLatest(load);
  useEffect(() => {
    let isWanted = true;
    latest.current().then(
      (value) => isWanted && setState({ value, hasFailed: false }),
      () => isWanted && setState({ hasFailed: true }),
    );
    return () => {
      isWanted = false;
    };
  }, [attempt, latest]);
  const retry = () => {
    setState({ hasFailed: false });
    setAttempt(attempt + 1);
  };
  return { ...state, retry };
}
