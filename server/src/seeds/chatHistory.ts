import { findAccount } from '../account/accounts.ts';
import { type Conversations, openConversations } from '../chat/conversations.ts';
import type { MessageBody } from '../chat/messages.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { GROUP, SMALL_TALK, WRITERS } from './chatHistory.table.ts';
import { contentPicture } from './contentPicture.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const YEARS_OF_MESSAGES = 5000;
const LINES_IN_A_ROW = 9;

type Line = [sender: string, body: MessageBody & { kind?: 'image' | 'sticker' }];

/** Conversations of every kind for the two who train together: one of years, a group, pictures, and a request. */
export function giveChats(context: ServerContext, rising: string, veteran: string) {
  const end = context.now();
  let at = end;
  // The same functions as in the app, at the time when it was said.
  const chats = openConversations({ ...context, now: () => at });
  const find = (userName: string) =>
    findAccount(context, { column: 'user_name', value: userName })?.userId ?? '';
  const [mia = '', noah = '', lena = '', omar = '', stranger = ''] = WRITERS.map(find);

  /** Each line some minutes after the one before; the last one is that long ago. They talk a while, and then not for days. */
  const talk = (
    conversationId: string,
    lines: readonly Line[],
    endedAgo: number,
    { gap = 3 * MINUTE, pause = 0 } = {},
  ) =>
    inTransaction(context, () =>
      lines.map(([sender, { kind, ...body }], index) => {
        const since = lines.length - 1 - index;
        at = end - endedAgo - since * gap - Math.floor(since / LINES_IN_A_ROW) * pause;
        return chats.messages.write(conversationId, sender, kind ?? 'text', body);
      }),
    );

  at = end - 800 * DAY;
  const old = chats.openDirect(rising, veteran).conversationId;
  const spoken = Array.from({ length: YEARS_OF_MESSAGES }, (_none, index): Line => {
    const text = SMALL_TALK[index % SMALL_TALK.length] ?? '';
    return [index % 2 === 0 ? veteran : rising, { text }];
  });
  const said = talk(old, spoken, 40 * MINUTE, { gap: 4 * MINUTE, pause: 26 * HOUR });
  const last = said.at(-2);
  if (last) chats.messages.change({ ...last, reactions: { '🔥': [rising] } });

  for (const person of [rising, veteran]) {
    at = end - 3 * DAY;
    const withMia = chats.openDirect(person, mia).conversationId;
    const [picture] = talk(
      withMia,
      [
        [mia, { kind: 'image', imageMedia: contentPicture('dishes/burger-recommended.webp') }],
        [mia, { text: 'Cheat day. Do not tell the others' }],
        [person, { text: 'Your secret is safe 😄' }],
        [mia, { kind: 'sticker', stickerId: 'party' }],
        [mia, { text: 'Are you coming on Saturday?' }],
      ],
      12 * MINUTE,
    );
    if (picture) {
      const sticker = { stickerId: 'heart-eyes', x: 0.85, y: 0.15, scale: 1.2, rotation: 0.2 };
      const stickers = [{ ...sticker, id: 'st_seed', byUserId: person }];
      chats.messages.change({ ...picture, reactions: { '😂': [person] }, stickers });
    }
    read(chats, withMia, person, mia, 2);

    const withLena = chats.openDirect(lena, person).conversationId;
    talk(
      withLena,
      [
        [lena, { text: 'Thanks for the spot today!' }],
        [person, { text: 'Any time' }],
      ],
      2 * DAY,
    );
    read(chats, withLena, person, lena, 0);

    at = end - 5 * HOUR;
    const request = chats.openDirect(stranger, person).conversationId;
    talk(request, [[stranger, { text: 'Hi! Saw your deadlift. Which program are you on?' }]], 5 * HOUR);
  }

  at = end - 30 * DAY;
  const group = chats.makeGroup(noah, GROUP.title, [rising, veteran, mia, omar]).conversationId;
  const runners = [noah, mia, omar, noah, veteran, noah, rising, mia];
  talk(
    group,
    GROUP.talk.map((text, index): Line => [runners[index % runners.length] ?? noah, { text }]),
    3 * HOUR,
    { gap: 7 * MINUTE },
  );
  for (const person of [rising, veteran]) read(chats, group, person, noah, 1);
  for (const person of [rising, veteran]) read(chats, old, person, person, 0);
}

/** Both have seen it all, but for the person's last few. */
function read(
  chats: Conversations,
  conversationId: string,
  personId: string,
  otherId: string,
  unread: number,
) {
  const last = chats.members.lastSeq(conversationId);
  for (const [userId, seq] of [
    [otherId, last],
    [personId, last - unread],
  ] as const) {
    const member = chats.requireMember(conversationId, userId);
    chats.members.change(member, { isAccepted: true });
    chats.members.reach('read', member, seq);
  }
}
