import { getFailureStatus } from '#/lib/client/apiErrors';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createTurns } from '#/lib/turns/createTurns';
import { chatApi } from '../chatApi';
import { dropDiscarded, outbox } from '../outbox';

/** Whoever gives up a message does so soon after it was written. */
const MOST_SINCE = 50;

const inTurn = createTurns();

/** Deletes for everybody what was given up, where the server had it already and only its answer got lost. */
export const takeBackDiscarded = () =>
  void inTurn(async () => {
    for (const { id, conversationId } of outbox.getSnapshot().discarded) {
      try {
        const { items } = await chatApi.messages(conversationId, { limit: MOST_SINCE });
        const stored = items.find(({ clientMessageId }) => clientMessageId === id);
        if (stored) await chatApi.deleteMessage(stored.id);
      } catch (failure) {
        if (getFailureStatus(failure) === undefined) return; // the next connection does it
        reportUnexpected(failure);
      }
      dropDiscarded(id);
    }
  });
