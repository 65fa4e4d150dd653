/*
 * Plays a scene's script against a store: each timer or control builds the next session with a
 * helper and passes it through `change`, the one place that writes to the store. Sound levels go
 * to `ears` instead, so they never touch the store.
 */
import { LEVEL_PUSH_MS } from '#/features/voice/dock/levelRing';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { voiceDemoSteps, type VoiceDemoStep } from './voiceDemoSteps';
import { IDLE_VOICE_DEMO_STATE, type VoiceScene } from './VoiceDemoState';
import { voiceLevel } from './voiceLevels';
import {
  changeState,
  hideReceipt,
  landReceipt,
  NEW_SESSION,
  startSession,
  tickRest,
  undoReceipt,
  type VoiceSession,
} from './voiceSession';

/** How long a receipt is on show. */
export const RECEIPT_HOLD_MS = 4000;

interface Ears {
  hear: (level: number) => void;
  silence: () => void;
}

/** Plays the sessions of one scene. All timers are its own, and end with the session. */
export function createVoiceDemo(scene: VoiceScene, ears: Ears) {
  const session = createExternalStore<VoiceSession>({ initialValue: NEW_SESSION });
  let timers: (() => void)[] = [];
  // When the current status began, on the clock of `performance.now()`; levels are shaped by the
  // seconds since then.
  let statusSince = 0;

  function later(delay: number, act: () => void) {
    const timer = setTimeout(act, delay);
    timers.push(() => clearTimeout(timer));
  }

  function every(delay: number, act: () => void) {
    const timer = setInterval(act, delay);
    timers.push(() => clearInterval(timer));
  }

  // The intervals are cleared before the silence, so no late level can follow it.
  function cancelTimers() {
    timers.forEach((cancel) => cancel());
    timers = [];
    ears.silence();
  }

  // A new receipt object starts its own hold. The timer of an earlier one keeps running, so the id
  // tells whose time is up: with receipts at 0 and 3000 ms, the first timer fires at 4000 while
  // the second is on show.
  function change(next: VoiceSession) {
    const before = session.getSnapshot().state;
    if (next.state.status !== before.status) statusSince = performance.now();
    session.set(next);
    const { receipt } = next.state;
    if (receipt && receipt !== before.receipt)
      later(RECEIPT_HOLD_MS, () => change(hideReceipt(session.getSnapshot(), receipt.id)));
  }

  const undo = () => change(undoReceipt(session.getSnapshot()));

  function play(step: VoiceDemoStep['change']) {
    if (step === 'undo') return undo();
    const current = session.getSnapshot();
    return change('receipt' in step ? landReceipt(current, step.receipt) : changeState(current, step));
  }

  function hear() {
    const seconds = (performance.now() - statusSince) / 1000;
    ears.hear(voiceLevel(session.getSnapshot().state.status, seconds, Math.random()));
  }

  // Old timers go first, or two scripts would play at once. Steps are all scheduled here, so `at`
  // counts from the start and not from the step before.
  function start() {
    cancelTimers();
    change(startSession(session.getSnapshot()));
    for (const step of voiceDemoSteps(scene)) later(step.at, () => play(step.change));
    every(1000, () => change(tickRest(session.getSnapshot())));
    every(LEVEL_PUSH_MS, hear);
  }

  // Only the visible state is reset; the rest of the session, its history included, stays.
  function stop() {
    cancelTimers();
    change({ ...session.getSnapshot(), state: IDLE_VOICE_DEMO_STATE });
  }

  const toggle = () => (session.getSnapshot().state.active ? stop() : start());

  return { session, start, stop, toggle, undo };
}
