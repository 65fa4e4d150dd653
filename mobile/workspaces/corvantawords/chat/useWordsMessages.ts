import { postCorvantaWordsGameMessage } from '@corvanta/shared/src/api/client/postCorvantaWordsGameMessage.generated';
import { postCorvantaWordsLobbyMessage } from '@corvanta/shared/src/api/client/postCorvantaWordsLobbyMessage.generated';
import { useRequestId } from '#/hooks/useRequestId';
import { toast } from '#/components/toast/toast';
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
  const { idFor, settle } = useRequestId();
  const send = async (text: string): Promise<boolean> => {
    const body = { messageId: idFor(text), text };
    try {
      await (gameId === null
        ? postCorvantaWordsLobbyMessage(body)
        : postCorvantaWordsGameMessage(gameId, body));
      settle();
      await mutate();
      return true;
    } catch (failure) {
      toast.error(errorMessage(failure));
      return false;
    }
  };
  return { messages: data?.data, send };
}
