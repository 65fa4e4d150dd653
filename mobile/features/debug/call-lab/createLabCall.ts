/*
 * Plays a written call on the dock's rehearsal conversation, with sounds, haptics and a made-up
 * voice level. start sets a timer for each event of the timeline, and handle turns each into dock
 * state; receipts also pass through landLog, which keeps what the recap will list. hangUp fixes
 * the result, closes the dock and gives the result to onEnd after the goodbye. dispose cuts all of
 * this short and delivers no result.
 */
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import { createCallSounds } from '#/features/voice/dock/callSounds';
import { type Conversation, createRehearsal, silentLevels } from '#/features/voice/dock/Conversation';
import { CLOSED_DOCK, type DockState } from '#/features/voice/dock/dockState';
import { LEVEL_PUSH_MS, pushLevel } from '#/features/voice/dock/levelRing';
import { CALL_GOODBYE_MS } from '#/features/voice/dock/VoiceDock';
import { haptics } from '#/lib/haptics/haptics';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { buildCallTimeline, type CallEvent } from './buildCallTimeline';
import type { CallScript, LabLog } from './CallScript';
import { isUndoable, landLog, loggedCount, newestUndoable } from './landedLogs';

export interface CallResult {
  /** Another one may have been chosen since. */
  script: CallScript;
  /**
   * False when the person hangs up while it still rings.
   */
  answered: boolean;
  /** Since it was answered. */
  seconds: number;
  /**
   * Corrections are merged in already, and what was undone is gone.
   */
  landed: readonly LabLog[];
}

/** Plays the calls of one screen. Nobody else hears of them. */
export function createLabCall(onEnd: (result: CallResult) => void, Place: Conversation['Place']) {
  const conversation = createRehearsal({ undo, stop: hangUp, Place });
  const { dock, levels } = conversation;
  const sounds = createCallSounds(() => true);
  /** From the first ring until the goodbye is over. */
  const isOn = createExternalStore({ initialValue: false });
  let script: CallScript | undefined;
  let landed: readonly LabLog[] = [];
  let receipts = 0;
  // One per event during the call, then only the one for the goodbye, so stopTimers can cancel
  // either.
  let timers: ReturnType<typeof setTimeout>[] = [];
  let voice: ReturnType<typeof setInterval> | undefined;

  const change = (next: Partial<DockState>) => dock.update((state) => ({ ...state, ...next }));

  function stopTimers() {
    timers.forEach(clearTimeout);
    timers = [];
    setVoice(false);
  }

  function start(next: CallScript) {
    // Also refuses a new call during the goodbye, whose timer would otherwise be lost from the
    // list and switch isOn off in the middle of that call.
    if (isOn.getSnapshot()) return;
    script = next;
    landed = [];
    levels.set(silentLevels());
    dock.set({ ...CLOSED_DOCK, status: 'connecting' });
    isOn.set(true);
    sounds.open();
    timers = buildCallTimeline(next).map((event) => setTimeout(handle, event.at, event));
  }

  function handle(event: CallEvent) {
    switch (event.type) {
      case 'status': {
        const { answeredAt } = dock.getSnapshot();
        const isAnswered = event.status === 'listening';
        // The first "listening" sets the time and later ones keep it, since each turn comes back
        // to that status and must not restart the clock.
        change({ status: event.status, answeredAt: answeredAt ?? (isAnswered ? Date.now() : null) });
        return setVoice(event.status === 'hearing');
      }
      case 'caption': {
        const { text, kind, settled } = event;
        change({ caption: { text: phraseFromData(text), kind, settled } });
        if (kind !== 'error') return undefined;
        haptics.error();
        return sounds.cue('failed');
      }
      case 'receipt': {
        // A log that adds an entry gets the success haptic; a timer, or an edit that replaces one,
        // leaves the count as it was and gets the selection haptic.
        const before = loggedCount(landed);
        landed = landLog(landed, event.log);
        const { text, kind } = event.log;
        // The kind is checked too, as a timer's receipt would otherwise offer to undo the log
        // before it.
        showReceipt(text, kind, isUndoable(kind) && newestUndoable(landed) !== undefined);
        if (loggedCount(landed) > before) haptics.success();
        else haptics.selection();
        return sounds.cue('done');
      }
    }
  }

  function showReceipt(text: string, kind: ReceiptKind, undoable: boolean) {
    // Runs on from call to call, so each receipt of this instance has its own id.
    receipts += 1;
    const receipt = { id: receipts, text: phraseFromData(text), kind, undoable };
    change({ receipt, tally: { ...CLOSED_DOCK.tally, count: loggedCount(landed) } });
  }

  function undo() {
    const undone = newestUndoable(landed);
    if (!undone) return;
    // Compares by identity, so another entry with the same text stays.
    landed = landed.filter((log) => log !== undone);
    showReceipt(`Undid ${undone.line.toLowerCase()}`, 'undo', false);
    haptics.selection();
    sounds.cue('done');
  }

  function hangUp() {
    const { status, answeredAt } = dock.getSnapshot();
    // The dock closes at once, so hanging up again during the goodbye stops here and the result is
    // delivered once.
    if (status === 'closed' || !script) return;
    // Taken before the wait, so the goodbye doesn't count as call time.
    const result: CallResult = {
      script,
      answered: answeredAt !== null,
      seconds: answeredAt === null ? 0 : (Date.now() - answeredAt) / 1000,
      landed,
    };
    stopTimers();
    change({ status: 'closed', caption: null, receipt: null });
    sounds.end('hungUp');
    timers = [
      setTimeout(() => {
        // Goes first, so onEnd finds the lab free for another call.
        isOn.set(false);
        onEnd(result);
      }, CALL_GOODBYE_MS),
    ];
  }

  /** A voice that nobody has: it swells and pauses. */
  function setVoice(isHeard: boolean) {
    // Clearing first keeps two intervals from pushing levels at once.
    clearInterval(voice);
    if (!isHeard) return levels.set(silentLevels());
    const since = Date.now();
    voice = setInterval(() => {
      const t = Date.now() - since;
      const swell = (0.55 + 0.45 * Math.sin(t / 410)) * (0.75 + 0.35 * Math.random());
      // swell can come close to 1 × 1.1, so the level is capped at 1; the floor of 0.08 holds
      // where the sine passes through zero.
      const level = Math.min(1, Math.max(0.08, Math.abs(Math.sin(t / 95)) * swell));
      levels.set(pushLevel(levels.get(), level));
    }, LEVEL_PUSH_MS);
    return undefined;
  }

  return {
    conversation,
    isOn,
    start,
    /** For a screen that is left in the middle of a call. */
    dispose() {
      // Cancels a pending goodbye as well, so onEnd isn't called for a screen that is gone.
      stopTimers();
      // After hangUp the ending has been played already.
      if (dock.getSnapshot().status !== 'closed') sounds.end('hungUp');
      dock.set(CLOSED_DOCK);
      isOn.set(false);
    },
  };
}
