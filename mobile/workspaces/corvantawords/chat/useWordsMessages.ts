import { postCorvantaWordsGameMessage } from '@corvanta/shared/src/api/client/postCorvantaWordsGameMessage.generated';
import { postCorvantaWordsLobbyMessage } from '@corvanta/shared/src/api/client/postCorvantaWordsLobbyMessage.generated';
import { useState } from 'react';
import { useOnReturn } from '#/hooks/useOnReturn';
import { toast } from '#/components/toast/toast';
import { createTries } from '#/lib/client/createTries';
import { useGetCorvantaWordsGameMessages } from '#/lib/api/hooks/useGetCorvantaWordsGameMessages.generated';
import { useGetCorvantaWordsLobbyMessages } from '#/lib/api/hooks/useGetCorvantaWordsLobbyMessages.generated';
import { errorMessage } from '../turns/wordTexts';

/** The messages of a game, or those that everybody reads, and a way to add one. */
export function useWordsMessages(gameId: string | null, shouldFetch = true) {
  const ofGame = useGetCorvantaWordsGameMessages(gameId ?? '', {
    shouldFetch: shouldFetch && gameId !== null,
  });
  const ofAll = useGetCorvantaWordsLobbyMessages({ shouldFetch: shouldFetch && gameId === null });
  const { data, mutate } = gameId === null ? ofAll : ofGame;
  // The person may have blocked somebody on their profile.
  useOnReturn(mutate);
  const [tries] = useState(createTries);
  const send = async (text: string): Promise<boolean> => {
    try {
      await tries.run(
        (once): Promise<unknown> =>
          gameId === null
            ? postCorvantaWordsLobbyMessage({ text }, { once })
            : postCorvantaWordsGameMessage(gameId, { text }, { once }),
        text,
      );
      await mutate();
      return true;
    } catch (failure) {
      toast.error(errorMessage(failure));
      return false;
    }
  };
  return { messages: data?.data, send };
}
