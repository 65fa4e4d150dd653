import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import type { ChallengeRoomMeta } from './ChallengeRoom';

export interface RoundClock {
  /** 3, 2, 1 before the round. */
  digit: number | null;
  /** While it is on. */
  secondsLeft: number | null;
}

/** Counts a round's seconds on the room's clock, and draws only when one has gone. */
export function useRoundClock(
  { startAtMs, endAtMs, state }: ChallengeRoomMeta,
  now: () => number,
): RoundClock {
  const latestNow = useLatest(now);
  const [clock, setClock] = useState<RoundClock>({ digit: null, secondsLeft: null });
  const isOn = state === 'countdown' || state === 'live';
  useEffect(() => {
    if (!isOn || startAtMs === null || endAtMs === null) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      const time = latestNow.current();
      const before = startAtMs - time;
      const rest = before > 0 ? before : Math.max(0, endAtMs - time);
      const seconds = Math.ceil(rest / 1000);
      setClock(before > 0 ? { digit: seconds, secondsLeft: null } : { digit: null, secondsLeft: seconds });
      timer = setTimeout(look, (rest % 1000) + 5);
    };
    look();
    return () => clearTimeout(timer);
  }, [endAtMs, isOn, latestNow, startAtMs]);
  return isOn ? clock : NOTHING;
}

const NOTHING: RoundClock = { digit: null, secondsLeft: null };
