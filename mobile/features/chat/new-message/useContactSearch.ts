import { useCallback, useEffect, useRef, useState } from 'react';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import type { ChatUser } from '../store/ChatState';
import { loadMoreContacts, searchContacts } from '../store/loading';

const QUIET_MS = 300;

interface Found {
  /** What was searched for. Answers for another text are late. */
  query: string;
  people: ChatUser[];
  cursor: string | null;
  isLoading: boolean;
}

const NOTHING: Found = { query: '', people: [], cursor: null, isLoading: false };

const everybody = () => true;

/** Finds people by name while it is typed. `isShown` says whether anybody can see them. */
export function useContactSearch(
  text: string,
  {
    isShown = true,
    isWanted = everybody,
  }: { isShown?: boolean; isWanted?: (user: ChatUser) => boolean } = {},
) {
  const query = isShown ? text.trim() : '';
  const [found, setFound] = useState(NOTHING);
  const isLoadingMore = useRef(false);
  if (found.query !== query) {
    setFound({ ...(query ? found : NOTHING), query, cursor: null, isLoading: query !== '' });
  }
  useEffect(() => {
    if (!query) return undefined;
    const search = new AbortController();
    const find = async () => {
      const { items, nextCursor } = await searchContacts(query, null, search.signal);
      if (search.signal.aborted) return;
      setFound({ query, people: items.filter(isWanted), cursor: nextCursor, isLoading: false });
    };
    const timer = setTimeout(() => void find(), QUIET_MS);
    return () => {
      clearTimeout(timer);
      search.abort();
    };
  }, [isWanted, query]);

  useAnnouncedResults(query, found.isLoading ? undefined : (found.people[0]?.displayName ?? null));

  const loadMore = useCallback(async () => {
    if (!query) return loadMoreContacts();
    if (isLoadingMore.current || found.isLoading || !found.cursor) return undefined;
    isLoadingMore.current = true;
    const { items, nextCursor } = await searchContacts(query, found.cursor);
    isLoadingMore.current = false;
    setFound((now) =>
      now.query === query
        ? { ...now, people: mergePeople(now.people, items.filter(isWanted)), cursor: nextCursor }
        : now,
    );
  }, [found.cursor, found.isLoading, isWanted, query]);
  return { isSearching: query !== '', people: found.people, isLoading: found.isLoading, loadMore };
}

/** Somebody who is listed keeps their place and takes the newer record. */
export function mergePeople(listed: readonly ChatUser[], more: readonly ChatUser[]): ChatUser[] {
  const byId = new Map(listed.map((user) => [user.id, user]));
  for (const user of more) byId.set(user.id, user);
  return [...byId.values()];
}
