import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import type { WordsGame, WordsGameSummary } from '@corvanta/shared/src/words/WordGame';
import { useGetCorvantaWordsGame } from '#/lib/api/hooks/useGetCorvantaWordsGame.generated';
import { useGetCorvantaWordsGames } from '#/lib/api/hooks/useGetCorvantaWordsGames.generated';
import { noteServerTime } from './serverClock';

const listQuery = {
  onSuccess: ({ data }: ApiAnswer<WordsGameSummary[]>) => noteServerTime(data?.[0]?.serverTime),
};
const gameQuery = { onSuccess: ({ data }: ApiAnswer<WordsGame>) => noteServerTime(data?.serverTime) };

/** The person's games, and those that they may join. */
export const useWordsGames = () => useGetCorvantaWordsGames({ query: listQuery });

export const useWordsGame = (gameId: string) => useGetCorvantaWordsGame(gameId, { query: gameQuery });
