import { useCallback, useRef } from 'react';
import { createUuidV7 } from '#/lib/ids/recordIds';

/**
 * The id of what is about to be added. Sent again after a lost answer, the same content has the same id, and the server
 * adds it once. `settle` once it is there: the next one may be alike.
 */
export function useRequestId() {
  const last = useRef<{ id: string; content: string } | null>(null);
  const idFor = useCallback((content: unknown): string => {
    const text = JSON.stringify(content);
    if (last.current?.content !== text) last.current = { id: createUuidV7(), content: text };
    return last.current.id;
  }, []);
  const settle = useCallback(() => {
    last.current = null;
  }, []);
  return { idFor, settle };
}
