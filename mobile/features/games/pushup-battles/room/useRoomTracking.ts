import { useEffect } from 'react';
import { usePushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useLatest } from '#/hooks/useLatest';
import { playBattleSound } from '../sounds/battleSounds';
import type { OpenRoom } from './useChallengeRoom';

/** Counts for a room: practice in the lobby, and push-ups as long as the round is on. */
export function useRoomTracking({ meta, controller, own, isPlaying }: OpenRoom, isHeard: boolean) {
  const playRep = () => {
    if (isHeard) void playBattleSound('rep');
  };
  const tracking = usePushupTracking({
    followsHead: meta.game === 'FLAPPY_BURN',
    onRep: (count) => {
      controller.current?.reportCount(count);
      playRep();
    },
    onPractice: playRep,
  });
  const { status, startCounting, stopCounting, setPlaying } = tracking;

  const isAble = status !== 'off' && status !== 'error';
  useEffect(() => controller.current?.setAble(isAble), [controller, isAble]);

  const isCounting = meta.state === 'live' && isPlaying;
  const latest = useLatest({ base: own?.count ?? 0, startCounting, stopCounting, setPlaying });
  useEffect(() => {
    const { base, ...tracker } = latest.current;
    tracker.setPlaying(isCounting);
    // Whoever comes back into a running round goes on from what they had.
    if (isCounting) tracker.startCounting(base);
    else tracker.stopCounting();
  }, [isCounting, latest]);
  return tracking;
}
