import { useState } from 'react';
import { createUuidV7 } from '#/lib/ids/recordIds';

/**
 * The id of what is about to be added. Sent again after a lost answer, the same content has the same id, and the server
 * adds it once.
 */
export function useRequestId() {
  const [ids] = useState(() => new Map<string, string>());
  const idFor = (content: unknown): string => {
    const text = JSON.stringify(content);
    const id = ids.get(text) ?? createUuidV7();
    ids.set(text, id);
    return id;
  };
  return { idFor };
}
