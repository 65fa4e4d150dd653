import type { WordsEvent } from '@corvanta/shared/src/games/words/WordsEvent';
import { useEffect } from 'react';
import { useSWRConfig } from 'swr';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { getCorvantaWordsGameQueryKey } from '#/lib/api/hooks/useGetCorvantaWordsGame.generated';
import { getCorvantaWordsGameMessagesQueryKey } from '#/lib/api/hooks/useGetCorvantaWordsGameMessages.generated';
import { getCorvantaWordsGamesQueryKey } from '#/lib/api/hooks/useGetCorvantaWordsGames.generated';
import { getCorvantaWordsLobbyMessagesQueryKey } from '#/lib/api/hooks/useGetCorvantaWordsLobbyMessages.generated';
import { connectLive } from '#/lib/live/live';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { TurnBanner } from './turns/TurnBanner';
import { watchedGame } from './turns/watchedGame';
import { useWordsGames } from './turns/useWordsGames';
import { useYourTurnAlerts } from './turns/useYourTurnAlerts';

const Banner = createLazyPart<Parameters<typeof TurnBanner>[0]>(
  async () => (await import('./turns/TurnBanner')).TurnBanner,
);

/** Keeps word games as the server has them, and says from anywhere in the app that it is the person's turn. */
export function WordsTurnHost() {
  const { mutate } = useSWRConfig();
  const navigation = useRootStackNavigation();
  const { data } = useWordsGames();
  const { banner, dismiss } = useYourTurnAlerts(data?.data);
  const watched = useExternalStore(watchedGame);

  useEffect(() => {
    const readAgain = (event: WordsEvent) => {
      if (event.type === 'wordGame') {
        void mutate(getCorvantaWordsGamesQueryKey());
        void mutate(getCorvantaWordsGameQueryKey(event.gameId));
      } else {
        void mutate(
          event.gameId === null
            ? getCorvantaWordsLobbyMessagesQueryKey()
            : getCorvantaWordsGameMessagesQueryKey(event.gameId),
        );
      }
    };
    const { disconnect } = connectLive({
      onEvent: (event) => {
        if (event.type === 'wordGame' || event.type === 'wordMessage') readAgain(event);
      },
      // Nobody repeats what was told while the connection was gone.
      onStatus: (status) => {
        if (status === 'connected') void mutate(isOfWords);
      },
    });
    return disconnect;
  }, [mutate]);

  return (
    banner &&
    banner.gameId !== watched && (
      <Banner
        key={banner.gameId}
        game={banner}
        onOpen={() => {
          dismiss();
          navigation.navigate('CorvantaWordsGame', { gameId: banner.gameId });
        }}
      />
    )
  );
}

/** Whether a cached answer is about the word game. */
const isOfWords = (key: unknown) => {
  const [target] = Array.isArray(key) ? (key as { url?: unknown }[]) : [];
  return typeof target?.url === 'string' && target.url.startsWith('/corvantawords/');
};
