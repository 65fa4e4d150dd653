import { useEffect, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { announce } from '#/platform/accessibility/accessibility';
import { RECEIPT_HOLD_MS } from '../stage/createVoiceDemo';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY, type VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { ledgerRows } from './ledgerRows';

/** How long an entry that was taken back is still to be seen. */
const LEAVE_MS = 900;

/** The log of a session, in which every entry can be taken back. */
export function useLedger() {
  const { state, history, undo } = useVoiceDemo();
  const reducedMotion = useReducedMotion();
  const [voided, setVoided] = useState<ReadonlySet<number>>(new Set());
  const [leaving, setLeaving] = useState<readonly VoiceDemoReceipt[]>([]);
  const [notice, setNotice] = useState<VoiceDemoReceipt | null>(null);

  // The newest one that leaves begins the time anew, and the others go with it.
  useEffect(() => {
    if (leaving.length === 0) return undefined;
    const timer = setTimeout(() => setLeaving([]), LEAVE_MS);
    return () => clearTimeout(timer);
  }, [leaving]);
  useEffect(() => {
    if (!notice) return undefined;
    const timer = setTimeout(() => setNotice(null), RECEIPT_HOLD_MS);
    return () => clearTimeout(timer);
  }, [notice]);

  function takeBack(entry: VoiceDemoReceipt) {
    haptics.selection();
    const isOnShow = state.receipt?.id === entry.id && state.receipt.undoable;
    if (isOnShow) undo();
    else setVoided(new Set([...voided, entry.id]));
    setNotice(isOnShow ? null : entry);
    announce(VOICE_DEMO_COPY.undo(entry.text));
    if (!reducedMotion) setLeaving([...leaving, entry]);
  }

  const isVoided = ({ id }: VoiceDemoReceipt) => voided.has(id) || leaving.some((entry) => entry.id === id);
  return { rows: ledgerRows(history, voided, leaving), notice, isVoided, takeBack };
}
