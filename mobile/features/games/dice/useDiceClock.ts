/*
 * Follows a timed block by the wall clock and gives its cues and its end. When a block is set, the
 * effect schedules the cues at absolute times and starts a ticker; each tick stores the time,
 * which renders the moment anew, until the stage is done. Another block or null stops both.
 */
import {
  type DiceTimer,
  type DiceTimerMoment,
  diceTimerCues,
  diceTimerMomentAt,
} from '@corvanta/shared/src/games/dice/diceTimer';
import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import { scheduleTimerCues } from '#/lib/workout-sounds/timerCues';
import {
  playIntervalBeginFeedback,
  playIntervalWorkSetFinishedFeedback,
  playCountdownBeep,
} from '#/lib/workout-sounds/workoutSounds';

const LOOKS_EVERY_MS = 100;

export interface RunningBlock {
  timer: DiceTimer;
  /** In milliseconds. The clock goes by it, also when the display was off meanwhile. */
  startedAt: number;
}

interface DiceClock {
  /** What the lock screen shows. */
  title: string;
  isHeard: boolean;
  onDone: () => void;
}

/** Where a timed block is, with its sounds. Null while none runs. */
export function useDiceClock(block: RunningBlock | null, clock: DiceClock): DiceTimerMoment | null {
  const [now, setNow] = useState(0);
  // Callers pass a new clock object on each render. Reading it through a ref keeps the effect from
  // restarting the cues and the ticker.
  const latest = useLatest(clock);
  useEffect(() => {
    if (!block) return;
    const { timer, startedAt } = block;
    const play = (sound: () => Promise<void>) => {
      haptics.medium();
      if (latest.current.isHeard) void sound();
    };
    // A countdown beep is either heard or felt, while play always vibrates and adds the sound when
    // heard.
    const beep = () => {
      if (latest.current.isHeard) void playCountdownBeep();
      else haptics.medium();
    };
    const stopCues = scheduleTimerCues(
      diceTimerCues(timer).map(({ atMs, cue }) => ({
        atMs: startedAt + atMs,
        play: cue === 'go' ? () => play(playIntervalBeginFeedback) : beep,
      })),
    );
    // Ticks may still come before React has cleaned up, and without this flag onDone could run
    // twice.
    let isOver = false;
    const stopTicks = keepTicking({
      owner: 'workout-dice',
      title: latest.current.title,
      everyMs: LOOKS_EVERY_MS,
      onTick: () => {
        if (isOver) return;
        setNow(Date.now());
        // The time is read afresh, because now in this closure keeps the value of an older render.
        if (diceTimerMomentAt(timer, Date.now() - startedAt).stage !== 'done') return;
        isOver = true;
        play(playIntervalWorkSetFinishedFeedback);
        latest.current.onDone();
      },
    });
    return () => {
      stopCues();
      stopTicks();
    };
  }, [block, latest]);
  return block && diceTimerMomentAt(block.timer, now - block.startedAt);
}
