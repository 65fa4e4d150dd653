import { addPoopLogReaction } from '@corvanta/shared/src/api/client/addPoopLogReaction.generated';
import { removePoopLogReaction } from '@corvanta/shared/src/api/client/removePoopLogReaction.generated';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { useEffect, useRef, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';
import { useRevalidatePoopData } from '../poopData';

/** The heart of a drop. One call at a time, and then the latest wish; a failure returns to what the server knows. */
export function useDropReaction({ poopLogId, hasReacted, reactionCount }: PoopLog) {
  const revalidatePoopData = useRevalidatePoopData();
  const [wanted, setWanted] = useState(hasReacted);
  const confirmed = useRef(hasReacted);
  const latest = useRef(hasReacted);
  const isSending = useRef(false);

  // The heart may have been given in another place, where the record was read anew since.
  useEffect(() => {
    if (isSending.current) return;
    confirmed.current = hasReacted;
    latest.current = hasReacted;
    setWanted(hasReacted);
  }, [hasReacted, reactionCount]);

  const settle = async () => {
    if (isSending.current) return;
    isSending.current = true;
    try {
      while (latest.current !== confirmed.current) {
        const next = latest.current;
        await (next ? addPoopLogReaction : removePoopLogReaction)(poopLogId);
        confirmed.current = next;
      }
      revalidatePoopData();
    } catch {
      latest.current = confirmed.current;
      setWanted(confirmed.current);
    } finally {
      isSending.current = false;
    }
  };

  return {
    hasReacted: wanted,
    count: Math.max(0, reactionCount + Number(wanted) - Number(hasReacted)),
    toggle: () => {
      latest.current = !latest.current;
      setWanted(latest.current);
      haptics.light();
      void settle();
    },
  };
}
