import { openSyncRows } from '../../../sync/syncRows.ts';
import type { RunningServer } from '../../../start.ts';
import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { openConversations } from '../../conversations.ts';
import { answerMessage } from '../answerMessage.ts';
import { openAsker } from '../Asker.ts';
import { openThreads } from '../follow-ups/openThreads.ts';
import { HOME } from './knownPerson.ts';

/** Plays whole conversations with the assistant. After each, everything is as before. */
export function openTalk({ context }: RunningServer, userId: string) {
  const rows = openSyncRows(context);
  const { messages, openAssistant } = openConversations(context);
  const threads = openThreads(context);

  /** What each answer says, shows and has changed, such as "diary_entries 2". A function between two runs then. */
  return (sentences: readonly (string | (() => void))[], language = 'en-US') => {
    const { conversationId } = openAssistant(userId);
    context.database.exec('SAVEPOINT talk');
    try {
      return sentences.flatMap((text) => {
        if (typeof text !== 'string') return text() ?? [];
        const before = rows.newestVersion(userId);
        const message = messages.write(conversationId, userId, 'text', { text });
        const { asked, open } = threads.read(conversationId);
        const asker = openAsker(context, userId, { timeZone: 'UTC', language, ...HOME });
        const answer = answerMessage(asker, message, asked, null, open);
        threads.keep(messages.write(conversationId, CLAUDE_USER_ID, 'text', { text: answer.text }), answer);
        const changed = new Map<string, number>();
        for (const { table } of rows.changesAfter(userId, before))
          changed.set(table, (changed.get(table) ?? 0) + 1);
        return {
          text: answer.text,
          cards: (answer.cards ?? []).map(({ type }) => type).join(' '),
          changes: [...changed]
            .map(([table, count]) => `${table} ${count}`)
            .sort()
            .join(' '),
        };
      });
    } finally {
      context.database.exec('ROLLBACK TO talk; RELEASE talk');
    }
  };
}
