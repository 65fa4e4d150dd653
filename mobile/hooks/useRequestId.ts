import { useCallback, useState } from 'react';
import { createUuidV7 } from '#/lib/ids/recordIds';

/**
 * The id of what is about to be added. Sent again after a lost answer, the same content has the same id, and the server
 * adds it once. `settle` once it is there: the next one may be alike.
 */
export function useRequestId() {
  const [ids] = useState(() => new Map<string, string>());
  const idFor = useCallback(
    (content: unknown): string => {
      const text = JSON.stringify(content);
      const id = ids.get(text) ?? createUuidV7();
      ids.set(text, id);
      return id;
    },
    [ids],
  );
  const settle = useCallback(() => ids.clear(), [ids]);
  return { idFor, settle };
}
