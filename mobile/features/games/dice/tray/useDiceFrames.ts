/*
 * Runs the dice simulation inside a frame callback and tells React only of events. React writes
 * the table and flags into settings and throws into request; the callback reads both, steps a copy
 * of the sim and publishes it for drawing. Rolls, landings and knocks go back through
 * scheduleOnRN. What the callback alone needs between frames is kept in memory, which it changes
 * in place.
 */
import { type DiceSim, type DiceTable, DicePhase } from '@corvanta/shared/src/games/dice/DiceSim';
import { SHAKE_THRESHOLD } from '@corvanta/shared/src/games/dice/diceIntegrator';
import { createDiceSim, finishRoll, stepDiceSim, throwDice } from '@corvanta/shared/src/games/dice/rollDice';
import { useEffect } from 'react';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAcceleration } from '#/platform/motion/motion';
import { KNOCK, PUSH_SIZES } from '../DiceBoard';
import { filterShake, STILL_PHONE } from './shakeFilter';

const LONGEST_FRAME_S = 0.05;

interface DiceFrames {
  table: DiceTable;
  /** Results without motion. */
  isInstant: boolean;
  /** Nothing can be thrown now. */
  isLocked: boolean;
  onRoll: () => void;
  onLand: (amountFace: number, moveFace: number) => void;
  onKnock: (intensity: number) => void;
}

/** Steps the dice once for each frame, on the thread that draws. */
export function useDiceFrames({ table, isInstant, isLocked, onRoll, onLand, onKnock }: DiceFrames) {
  const sim = useSharedValue<DiceSim>(createDiceSim(table, 1));
  const settings = useSharedValue({ table, isInstant, isLocked });
  // The id tells a new throw from one already taken, even with equal speeds. Two throws between
  // two frames count as one, with the later speed.
  const request = useSharedValue({ id: 0, flingX: 0, flingY: 0 });
  const memory = useSharedValue({ taken: 0, knockedAt: 0, clock: 0, shake: { ...STILL_PHONE } });
  const acceleration = useAcceleration();

  // A window that gets another size puts the dice where they belong, with the sides that they show. Dice that roll are
  // thrown anew, since somebody waits for what they say.
  useEffect(() => {
    // This also runs after the first render, where it replaces the fixed 1 given to createDiceSim
    // with a random number.
    const { dice, phase } = sim.get();
    const next = createDiceSim(table, Math.random() * 2 ** 31, dice[0].face, dice[1].face);
    if (phase !== DicePhase.Resting) throwDice(next, table, 0, 0);
    sim.set(next);
  }, [sim, table]);
  useEffect(() => settings.set({ table, isInstant, isLocked }), [isInstant, isLocked, settings, table]);

  useFrameCallback(({ timeSincePreviousFrame }) => {
    const past = memory.get();
    const measured = (timeSincePreviousFrame ?? 0) / 1000;
    // The first frame has no predecessor and counts as 1/60 s. A pause of 200 ms counts as 0.05 s,
    // so the dice never make a long leap in one step.
    const seconds = measured > 0 ? Math.min(LONGEST_FRAME_S, measured) : 1 / 60;
    const { shake } = past;
    filterShake(shake, acceleration.get(), seconds);
    past.clock += seconds;
    const now = settings.get();
    // The filter above goes on reading while locked, so its slow averages are current when the
    // lock ends.
    const shaking = now.isLocked ? 0 : shake.strength;
    const asked = request.get();
    const isAsked = asked.id !== past.taken;
    const before = sim.get();
    // Resting dice with no slam or shake left are not set again, which spares a redraw on each
    // frame.
    const isIdle =
      before.phase === DicePhase.Resting &&
      before.slam < 0 &&
      before.shake < 0.01 &&
      shaking <= SHAKE_THRESHOLD;
    if (!isAsked && isIdle) return;

    // The dice are copied too, so that stepping leaves the published sim untouched and set hands
    // over a new object.
    const next: DiceSim = { ...before, dice: [{ ...before.dice[0] }, { ...before.dice[1] }] };
    past.taken = asked.id;
    if (isAsked) throwDice(next, now.table, asked.flingX, asked.flingY);
    if (isAsked && now.isInstant) {
      finishRoll(next, now.table);
    } else {
      const push = PUSH_SIZES * now.table.size;
      stepDiceSim(next, now.table, seconds, -shake.x * push, shake.y * push, shaking);
      if (next.started === 1) scheduleOnRN(onRoll);
      if (next.started === 1 && now.isInstant) finishRoll(next, now.table);
    }
    sim.set(next);
    // A landing goes before a knock in the same frame, so one impact does not report both.
    if (next.landed === 1) {
      scheduleOnRN(onLand, next.dice[0].face, next.dice[1].face);
    } else if (next.impact > KNOCK.threshold && past.clock - past.knockedAt > KNOCK.gapS) {
      past.knockedAt = past.clock;
      scheduleOnRN(onKnock, Math.min(1, next.impact));
    }
  });

  return {
    sim,
    /** In points a second; a tap has none. */
    throwWith: (flingX: number, flingY: number) => request.set({ id: request.get().id + 1, flingX, flingY }),
  };
}
