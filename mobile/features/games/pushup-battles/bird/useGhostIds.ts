import { useEffect, useState } from 'react';
import type { ChallengeRoomStore } from '../room/createChallengeRoomStore';

/** Whose birds are to be drawn. It changes only when somebody comes or goes, however often they move. */
export function useGhostIds(store: ChallengeRoomStore): ReadonlySet<string> {
  const [ids, setIds] = useState<ReadonlySet<string>>(() => new Set(store.getGhosts().keys()));
  useEffect(() => {
    const look = () =>
      setIds((known) => {
        const ghosts = store.getGhosts();
        const isSame = ghosts.size === known.size && [...ghosts.keys()].every((id) => known.has(id));
        return isSame ? known : new Set(ghosts.keys());
      });
    const stop = store.subscribeGhosts(look);
    look();
    return stop;
  }, [store]);
  return ids;
}
