import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import {
  type BattleSound,
  loadBattleSounds,
  playBattleSound,
  unloadBattleSounds,
} from '../sounds/battleSounds';
import type { ChallengeRoomState } from './ChallengeRoom';
import type { RoundClock } from './useRoundClock';

const HEARD = ['tick', 'go', 'over', 'rep'] as const;
const LAST_SECONDS = 10;

/** The countdown, the last ten seconds and the end: from a push-up position nobody reads the screen. */
export function useRoundSounds(
  state: ChallengeRoomState,
  { digit, secondsLeft }: RoundClock,
  { isFlappy, isHeard }: { isFlappy: boolean; isHeard: boolean },
) {
  useEffect(() => {
    loadBattleSounds(HEARD);
    return () => unloadBattleSounds();
  }, []);

  const before = useRef(state);
  const play = useLatest((sound: BattleSound) => {
    if (isHeard) void playBattleSound(sound);
  });
  useEffect(() => {
    const last = before.current;
    before.current = state;
    if (state === 'live' && last === 'countdown') play.current('go');
    // A flight ends with its own sounds.
    if (state === 'finished' && last === 'live' && !isFlappy) play.current('over');
  }, [isFlappy, play, state]);

  const isLast = secondsLeft !== null && secondsLeft > 0 && secondsLeft <= LAST_SECONDS;
  const heard = digit ?? (isLast ? secondsLeft : null);
  useEffect(() => {
    if (heard !== null) play.current('tick');
  }, [heard, play]);
}
