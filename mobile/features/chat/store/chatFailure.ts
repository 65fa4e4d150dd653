import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import { ChatApiError } from './chatApi';

/** The server's reason in the person's language, if it gave one. */
export function chatRefusal(failure: unknown): string | undefined {
  const reason = failure instanceof ChatApiError && failure.userMessage;
  return reason ? getT()(phraseFromData(reason)) : undefined;
}

/** What a person is told of something that the chat couldn't do. */
export const describeChatFailure = (failure: unknown) =>
  chatRefusal(failure) ?? getT()('Please check your connection and try again.');
