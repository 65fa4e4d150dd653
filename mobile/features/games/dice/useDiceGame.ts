/*
 * Holds the state of one game: a throw sets isRolling, a landing turns two face numbers into a
 * roll, and start makes a running block of its timer. The clock calls finish when that block is
 * over; finish is also returned, so a roll without a timer can be ended by hand. Rounds are stored
 * persistently with their day, and speech is stopped whenever something new begins.
 */
import { countRound, type DiceDayRounds, roundsOn } from '@corvanta/shared/src/games/dice/dayRounds';
import type { DicePack } from '@corvanta/shared/src/games/dice/DicePack';
import { type DiceRoll, resolveRoll } from '@corvanta/shared/src/games/dice/resolveRoll';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useState } from 'react';
import { useToday } from '#/hooks/useToday';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { usePersistentState } from '#/lib/stores/usePersistentState';
import { announce } from '#/platform/accessibility/accessibility';
import { canSpeak, say, stopSaying } from '#/platform/speech/speaking';
import { rollTitle } from './result/rollTitle';
import { type RunningBlock, useDiceClock } from './useDiceClock';

const NO_ROUNDS: DiceDayRounds = { day: '', rounds: 0 };

/** From a throw to the finished round, which counts for the day. */
export function useDiceGame(pack: DicePack, isHeard: boolean, onRound: (rounds: number) => void) {
  const { t } = useLocalization();
  const today = useToday();
  const { value: rounds, setValue: setRounds } = usePersistentState('workoutDice.rounds.v1', NO_ROUNDS);
  const [isRolling, setRolling] = useState(false);
  const [roll, setRoll] = useState<DiceRoll | null>(null);
  const [isDone, setDone] = useState(false);
  const [block, setBlock] = useState<RunningBlock | null>(null);

  const finish = () => {
    // The day is read at the moment of finishing, not taken from the last render. The new count
    // goes to onRound directly, since rounds still holds the old one here.
    const next = countRound(rounds, todayIso());
    setRounds(next);
    setBlock(null);
    setDone(true);
    haptics.success();
    onRound(next.rounds);
  };
  const moment = useDiceClock(block, { title: t('Workout dice'), isHeard, onDone: finish });
  useEffect(() => {
    if (!isHeard) void stopSaying().catch(() => {});
    // This cleanup runs when isHeard changes and when the screen goes, so no voice outlasts the
    // game.
    return () => void stopSaying().catch(() => {});
  }, [isHeard]);

  return {
    roll,
    isRolling,
    isDone,
    /** Where the running block is. */
    moment,
    rounds: roundsOn(rounds, today),
    onRoll: () => {
      void stopSaying().catch(() => {});
      setRolling(true);
      setDone(false);
    },
    onLand: (amountFace: number, moveFace: number) => {
      const amount = pack.amounts[amountFace];
      const move = pack.moves[moveFace];
      // A face without an entry in the pack gives no roll.
      if (!amount || !move) return;
      const next = resolveRoll(amount, move);
      setRolling(false);
      setRoll(next);
      haptics.heavy();
      announce(t(rollTitle(next)));
      // The announcement is translated, but the spoken text is read with an English voice. Failed
      // speech is ignored, as the result is shown anyway.
      if (isHeard && canSpeak()) void say(next.spoken, { language: 'en-US' }).catch(() => {});
    },
    /** Another pack has other moves. */
    clear: () => {
      setRoll(null);
      setDone(false);
    },
    start: () => {
      if (!roll?.timer) return;
      void stopSaying().catch(() => {});
      // Each start makes a new object, so the clock's effect begins again even with the same
      // timer.
      setBlock({ timer: roll.timer, startedAt: Date.now() });
    },
    // Dropping the block ends its cues and ticks without counting a round.
    stop: () => setBlock(null),
    finish,
  };
}

export type DiceGame = ReturnType<typeof useDiceGame>;
