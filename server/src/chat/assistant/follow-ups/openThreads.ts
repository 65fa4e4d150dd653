import type { ServerContext } from '../../../context.ts';
import type { StoredMessage } from '../../messages.ts';
import type { Answer, Question, Thread } from '../Answer.ts';

const HOUR_MS = 3_600_000;
/** After some hours, "shorter" means nothing any more. */
const OPEN_MS = 6 * HOUR_MS;
/** Whoever was in danger has slept over it, or been helped. */
const DANGER_MS = 12 * HOUR_MS;

/** What an answer has asked, or null, and then what else it left. */
type Kept = [Question | null, ...Thread[]];

const isThread = (one: Question | Thread | null): one is Thread =>
  one !== null && !['food', 'meal', 'avoids', 'start', 'distance', 'wish'].includes(one.about);

/** "A workout with both", "the first workout was better" */
function withEarlier(latest: Thread, open: readonly Thread[]): Thread {
  const earlier = open.slice(open.indexOf(latest) + 1).find(({ about }) => about === latest.about);
  if (latest.about === 'exercise' && earlier?.about === 'exercise')
    return { ...latest, before: earlier.name };
  if (latest.about !== 'workout' || latest.before || earlier?.about !== 'workout') return latest;
  const { workoutId, said, before = [] } = earlier;
  return { ...latest, before: [...before, { workoutId, said }] };
}

/** What the assistant remembers of a conversation: its last question, and what people may go on with. */
export function openThreads({ database, now }: ServerContext) {
  const find = database.prepare(`
    SELECT question, created_at FROM assistant_questions JOIN chat_messages USING (message_id)
    WHERE conversation_id = ? ORDER BY seq DESC`);
  const forget = database.prepare(`
    DELETE FROM assistant_questions
    WHERE message_id IN (SELECT message_id FROM chat_messages WHERE conversation_id = ? AND created_at < ?)`);
  const insert = database.prepare('INSERT INTO assistant_questions VALUES (?, ?)');

  return {
    read(conversationId: string): { asked: Question | null; open: Thread[] } {
      const answers = find.all(conversationId).map(({ question, created_at: at }) => ({
        kept: [JSON.parse(String(question)) as Kept | Question].flat() as Kept,
        age: now() - Number(at),
      }));
      const open = answers
        .flatMap(({ kept, age }) => kept.filter(isThread).map((thread) => ({ thread, age })))
        .filter(({ thread, age }) => age < (thread.about === 'danger' ? DANGER_MS : OPEN_MS))
        .map(({ thread }) => thread);
      // One of each kind: the workout that was made last is the one that is too long.
      const kinds = new Map(open.toReversed().map((thread) => [thread.about, thread]));
      const isLast = (one: Thread) => kinds.get(one.about) === one && !(one.about === 'danger' && one.isOver);
      return {
        asked: answers[0]?.kept[0] ?? null,
        open: open.filter(isLast).map((one) => withEarlier(one, open)),
      };
    },

    keep({ id, conversationId }: StoredMessage, { asks, leaves = [] }: Answer) {
      forget.run(conversationId, now() - DANGER_MS);
      insert.run(id, JSON.stringify([asks ?? null, ...leaves] satisfies Kept));
    },
  };
}
