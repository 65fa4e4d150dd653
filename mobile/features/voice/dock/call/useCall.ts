import type { Phrase, Translate } from '@corvanta/shared/src/localization/phrase';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useConversation } from '../Conversation';
import type { DockState } from '../dockState';
import { type CallInput, type CallLine, compactLine, followCall, startCall, zivLine } from './callLines';

const toInput = ({ status, caption, receipt }: DockState, t: Translate): CallInput => ({
  status,
  caption: caption && t(caption.text),
  captionKind: caption?.kind ?? null,
  receipt,
});

/** The call as it is shown, from when its view appears. */
export function useCall() {
  const { t } = useLocalization();
  const state = useExternalStore(useConversation().dock);
  const input = toInput(state, t);
  const [kept, keep] = useState(() => startCall(input));
  const call = followCall(kept, input);
  if (call !== kept) keep(call);
  const hint = state.hint && t(state.hint);
  const ziv = zivLine(state.status, call.lines.said, call.greeting, hint);
  const isReceiptNew = state.receipt !== null && state.receipt.id !== call.pastReceiptId;
  return {
    ...state,
    call,
    ziv,
    compact: compactLine(state.status, call.lines.heard, isReceiptNew, ziv),
  };
}

/** A line in words. */
export function sayLine(line: CallLine): Phrase | string {
  switch (line.kind) {
    case 'calling':
      return phrase('Calling Ziv …');
    case 'ended':
      return phrase('Call ended');
    case 'thinking':
      return phrase('One moment …');
    case 'issue':
      return phrase('Something went wrong');
    case 'listening':
      return phrase('I am listening');
    case 'greeting':
      return phrase('Hi! What did you do?');
    case 'said':
    case 'hint':
      return line.text;
  }
}
