import { useEffect, useRef } from 'react';
import { loadBattleSounds, playBattleSound, unloadBattleSounds } from '../sounds/battleSounds';
import type { ChallengeRoomState } from './ChallengeRoom';
import type { RoundClock } from './useRoundClock';

const HEARD = ['tick', 'go', 'over', 'rep'] as const;
const LAST_SECONDS = 10;

/** The countdown, the last ten seconds and the end: from a push-up position nobody reads the screen. */
export function useRoundSounds(
  state: ChallengeRoomState,
  { digit, secondsLeft }: RoundClock,
  { isFlappy }: { isFlappy: boolean },
) {
  useEffect(() => {
    loadBattleSounds(HEARD);
    return () => unloadBattleSounds();
  }, []);

  const before = useRef(state);
  useEffect(() => {
    const last = before.current;
    before.current = state;
    if (state === 'live' && last === 'countdown') void playBattleSound('go');
    // A flight ends with its own sounds.
    if (state === 'finished' && last === 'live' && !isFlappy) void playBattleSound('over');
  }, [isFlappy, state]);

  const isLast = secondsLeft !== null && secondsLeft > 0 && secondsLeft <= LAST_SECONDS;
  const heard = digit ?? (isLast ? secondsLeft : null);
  useEffect(() => {
    if (heard !== null) void playBattleSound('tick');
  }, [heard]);
}
