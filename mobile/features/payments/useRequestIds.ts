import { useState } from 'react';
import { createUuidV4 } from '#/lib/ids/recordIds';

/**
 * An id for each thing that is asked of the server. Trying again names the same one, so that an answer that got lost does
 * no harm, and something else is never taken for what was asked first.
 */
export function useRequestIds() {
  const [ids] = useState(() => new Map<string, string>());
  return (about: string): string => {
    const id = ids.get(about) ?? createUuidV4();
    ids.set(about, id);
    return id;
  };
}
