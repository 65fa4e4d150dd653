import type { WordsMessage } from '@corvanta/shared/src/games/words/WordGame';
import { useEffect } from 'react';
import { usePersistentState } from '#/lib/stores/usePersistentState';

/** By game: the last message of others that the person has seen. */
type Seen = Readonly<Record<string, string>>;

const NOTHING_SEEN: Seen = {};
const MOST_GAMES = 50;

/** How many messages of a game have arrived since its chat was open here. */
export function useNewWords(
  gameId: string,
  messages: readonly WordsMessage[] | undefined,
  isOpen: boolean,
): number {
  const { value: seen, setValue, hasLoaded } = usePersistentState('corvantaWords.seen.v1', NOTHING_SEEN);
  const others = messages?.filter(({ isYours }) => !isYours) ?? [];
  const latest = others.at(-1)?.messageId;
  const count = others.length - 1 - others.findLastIndex(({ messageId }) => messageId === seen[gameId]);
  const isRead = !hasLoaded || count === 0;
  useEffect(() => {
    if (!isOpen || isRead || latest === undefined) return;
    const earlier = Object.entries(seen).filter(([id]) => id !== gameId);
    setValue(Object.fromEntries([...earlier, [gameId, latest]].slice(-MOST_GAMES)));
  }, [gameId, isOpen, isRead, latest, seen, setValue]);
  return isRead || isOpen ? 0 : count;
}
