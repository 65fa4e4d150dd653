import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import type { ChatMessage, ChatState } from '../../store/ChatState';
import { breaksCluster, formatDaySeparator, isNewDay } from '../../store/chatTimes';
import { CURRENT_USER_ID } from '../../store/chatStore';
import { describeContent, getUser, messagePreview } from '../../store/selectors';
import { getT } from '#/lib/localization/chosenLanguage';
import { haveSameFields } from '#/utils/haveSameItems';

export interface ReplyPreview {
  name: string;
  text: string;
}

export interface MessageRow {
  type: 'msg';
  id: string;
  message: ChatMessage;
  isMine: boolean;
  showAvatar: boolean;
  showSenderName: boolean;
  isLastMine: boolean;
  replyPreview: ReplyPreview | null;
  /** The first and the last of what one person wrote in a row. */
  startsCluster: boolean;
  endsCluster: boolean;
}

export interface SeparatorRow {
  type: 'sep';
  id: string;
  label: string;
  /** Stands for lines that show once it is pressed. */
  isFold?: boolean;
}

export type ConversationRow = MessageRow | SeparatorRow;

/**
 * The same before and after the server has stored one's own message, so that its row stays where it is. Others could
 * give theirs the id of a message that is there already.
 */
const keyOf = ({ clientMessageId, id, senderId }: ChatMessage) =>
  senderId === CURRENT_USER_ID ? (clientMessageId ?? id) : id;

/** A conversation as its list shows it: days, and what each person wrote in a row. */
export function buildRows(
  state: ChatState,
  messages: readonly ChatMessage[],
  isGroup: boolean,
  now = Date.now(),
): ConversationRow[] {
  const lastMine = messages.findLast(
    ({ senderId, kind }) => senderId === CURRENT_USER_ID && kind !== 'system',
  );
  const starts = messages.map((message, index) => startsCluster(messages[index - 1], message));
  return messages.flatMap((message, index): ConversationRow[] => {
    const isMine = message.senderId === CURRENT_USER_ID;
    const startsHere = starts[index] === true;
    const isNamed = startsHere && !isMine && isGroup && message.kind !== 'system';
    const row: MessageRow = {
      type: 'msg',
      id: keyOf(message),
      message,
      isMine,
      showAvatar: isNamed,
      showSenderName: isNamed,
      isLastMine: message === lastMine,
      replyPreview: buildReplyPreview(state, message),
      startsCluster: startsHere,
      endsCluster: starts[index + 1] !== false,
    };
    if (!isNewDay(messages[index - 1]?.createdAt, message.createdAt)) return [row];
    return [{ type: 'sep', id: `sep_${row.id}`, label: formatDaySeparator(message.createdAt, now) }, row];
  });
}

const startsCluster = (previous: ChatMessage | undefined, message: ChatMessage) =>
  previous === undefined ||
  previous.senderId !== message.senderId ||
  previous.kind === 'system' ||
  isNewDay(previous.createdAt, message.createdAt) ||
  breaksCluster(previous.createdAt, message.createdAt);

/** What a message answers, as far as it is loaded. */
export function buildReplyPreview(state: ChatState, message: ChatMessage): ReplyPreview | null {
  const { replyToId, conversationId } = message;
  if (!replyToId) return null;
  const answered = state.messagesByConversation[conversationId]?.find(({ id }) => id === replyToId);
  if (!answered) return null;
  const isOwn = answered.senderId === CURRENT_USER_ID;
  return {
    name: isOwn ? getT()('You') : firstNameOf(getUser(state, answered.senderId).displayName),
    text: answered.deletedForEveryone ? messagePreview(answered) : describeContent(answered),
  };
}

/** Keeps the rows that say the same as before as they are: a list draws only what is new to it. */
export function createRowMemory() {
  let before: ReadonlyMap<string, ConversationRow> = new Map();
  return (rows: ConversationRow[]): ConversationRow[] => {
    const kept = rows.map((row) => {
      const former = before.get(row.id);
      return former && isSameRow(former, row) ? former : row;
    });
    before = new Map(kept.map((row) => [row.id, row]));
    return kept;
  };
}

function isSameRow(a: ConversationRow, b: ConversationRow) {
  if (a.type === 'sep' || b.type === 'sep')
    return a.type === b.type && 'label' in a && 'label' in b && a.label === b.label;
  const { replyPreview: replyA, ...restA } = a;
  const { replyPreview: replyB, ...restB } = b;
  const isSameReply = replyA?.name === replyB?.name && replyA?.text === replyB?.text;
  return isSameReply && haveSameFields(restA, restB);
}
