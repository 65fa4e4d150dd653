import { defaultTiles, reconcileTiles, type SquadTile } from '@corvanta/shared/src/people/squads/squadTiles';
import { useEffect, useMemo, useState } from 'react';
import { chatStore } from '#/features/chat/store/chatStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useMySquadGains } from '../data/squadBoards';
import { getSquadInboxState } from '../data/squadInbox';
import { squadLayout } from '../data/squadLayout';
import type { KnownSquad } from '../data/squadQueries';
import { fetchSnapshots, getSquadSnapshot } from '../data/squadSnapshots';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The person's squads in the order and sizes that they have given them. Null until these are known. */
export function useSquadTiles(squads: readonly KnownSquad[]) {
  const stored = useExternalStore(squadLayout);
  const gains = useMySquadGains();
  const [isRead, setRead] = useState(false);
  useEffect(() => void squadLayout.whenRead().then(() => setRead(true)), []);

  const ids = useMemo(() => squads.map(({ creatorSquadId }) => creatorSquadId), [squads]);
  const isNew = isRead && stored === null && ids.length > 0;
  useEffect(() => {
    if (!isNew) return;
    let isCurrent = true;
    void fetchSnapshots(ids).then(() => {
      if (!isCurrent) return;
      const summaries = squads.map(({ creatorSquadId: id, isHomeTeam = false }) => ({
        id,
        isHomeTeam,
        unread: getSquadInboxState(chatStore.getSnapshot(), id).unreadCount,
        activeToday: getSquadSnapshot(id).snapshot?.trainedTodayCount ?? 0,
        gains: gains.get(id) ?? 0,
      }));
      // What can't be kept is worked out anew at the next start.
      squadLayout.update((tiles) => tiles ?? defaultTiles(summaries)).catch(reportUnexpected);
    });
    return () => {
      isCurrent = false;
    };
    // Only the first look decides: what happens later moves no tiles.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isNew]);

  const tiles = useMemo(() => (isRead && stored ? reconcileTiles(stored, ids) : null), [ids, isRead, stored]);
  return {
    tiles,
    /** Changes the tiles that are shown. */
    arrange: (change: (tiles: SquadTile[]) => SquadTile[]) =>
      squadLayout.update((current) => change(reconcileTiles(current ?? [], ids))),
  };
}

export const moveTile = (tiles: readonly SquadTile[], id: string, to: number): SquadTile[] => {
  const tile = tiles.find((one) => one.id === id);
  return tile ? tiles.filter((one) => one !== tile).toSpliced(to, 0, tile) : [...tiles];
};
