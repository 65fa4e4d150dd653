import { useEffect, useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useConversation } from './Conversation';
import { CallScreen } from './parts/CallScreen';
import { CompactCall } from './parts/CompactCall';
import { PlainDock } from './parts/PlainDock';

/** How long the end of a conversation stays in sight, and what went wrong. */
export const CALL_GOODBYE_MS = 1600;
const LAST_WORDS_MS = 5000;

/** A conversation, as a call or as a bar, for as long as there is something to see. */
export function VoiceDock() {
  const { dock, isCall, isCallOpen } = useConversation();
  const { status, caption } = useExternalStore(dock);
  const looksLikeCall = useExternalStore(isCall);
  const isOpen = useExternalStore(isCallOpen);
  const isOver = status === 'closed';
  const [hasLeft, leave] = useState(isOver);
  if (!isOver && hasLeft) leave(false);
  const hasLastWords = caption !== null;
  useEffect(() => {
    if (!isOver) return undefined;
    const timer = setTimeout(
      () => {
        leave(true);
        isCallOpen.set(false);
        dock.update((state) => ({ ...state, caption: null }));
      },
      hasLastWords ? LAST_WORDS_MS : CALL_GOODBYE_MS,
    );
    return () => clearTimeout(timer);
  }, [dock, hasLastWords, isCallOpen, isOver]);
  if (hasLeft) return null;
  if (!looksLikeCall) return <PlainDock />;
  return isOpen ? <CallScreen /> : <CompactCall />;
}
