import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { leaveField } from './leaveField';

/** For a button: the field that somebody types into stores its text first, and `act` knows it. */
export function useAfterField(act: (() => unknown) | undefined): () => void {
  const latest = useLatest(act);
  // What the field has stored is drawn together with this.
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    if (!isDue) return;
    // oxlint-disable-next-line react/set-state-in-effect -- once for each press
    setDue(false);
    void latest.current?.();
  }, [isDue, latest]);
  return () => {
    if (leaveField()) setDue(true);
    else void latest.current?.();
  };
}
