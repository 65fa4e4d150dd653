import { changeAccount, createAccount, findAccount } from '../account/accounts.ts';
import { openConversations } from '../chat/conversations.ts';
import type { ServerContext } from '../context.ts';
import { openPosts } from '../people/feed/posts.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openSquads } from '../people/squads/squadRows.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { contentPicture } from './contentPicture.ts';
import { NEIGHBOURS } from './neighbours.table.ts';
import { CLASSMATES, SQUADS } from './squads.table.ts';
import { trainingHistory } from './trainingHistory.ts';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** Squads of every kind, to which both belong. The first of them administers them. */
export function giveSquads(
  context: ServerContext,
  [founder = '', ...others]: string[],
  passwordHash: string,
) {
  const nowMs = context.now();
  const find = (userName: string) =>
    findAccount(context, { column: 'user_name', value: userName })?.userId ?? '';
  const everybody = () => [
    ...NEIGHBOURS.map(({ userName }) => find(userName)),
    ...CLASSMATES.map((name) => joinClass(context, name, passwordHash)),
  ];
  const rows = openSyncRows(context);
  inTransaction(context, () => {
    for (const [index, squad] of SQUADS.entries()) {
      const { name, description, isPrivate = false, isHomeTeam = false, banner, gym } = squad;
      const { photo, talk } = squad;
      // Each a minute after the one before, so that they keep their order.
      const squads = openSquads({ ...context, now: () => nowMs - 30 * DAY + index * MINUTE });
      const made = squads.create(founder, isPrivate, {
        name,
        description,
        isHomeTeam,
        ...(banner && { banner: contentPicture(banner) }),
        ...(gym && { gymLocationId: 'lake-street', gymLocation: { gymLocationId: 'lake-street', ...gym } }),
      });
      const members = squad.members === 'everybody' ? everybody() : squad.members.map(find);
      if (members.length > 0) for (const userId of [...others, ...members]) squads.join(made, userId);

      if (photo) {
        const at = { ...context, now: () => nowMs - photo.minutesAgo * MINUTE };
        openPosts(at).create(find(photo.by), {
          squadId: made.squadId,
          content: photo.text,
          mediaAssets: [contentPicture(photo.picture)],
        });
      }
      for (const [turn, userName] of (squad.trainedToday ?? []).entries()) {
        const endedMs = nowMs - (75 + 40 * turn) * MINUTE;
        const [log] = trainingHistory({ sessions: 1, daysBetween: 1, workouts: 1, gained: 0.3, nowMs });
        if (!log) continue;
        const workoutLogEndedAt = new Date(endedMs).toISOString();
        const workoutLogStartedAt = new Date(endedMs - 55 * MINUTE).toISOString();
        const today = { ...log, workoutLogStartedAt, workoutLogEndedAt };
        rows.put(find(userName), 'workouts', log.workoutId, JSON.stringify(today));
      }
      for (const [line, [by, text]] of talk.entries()) {
        const at = { ...context, now: () => nowMs - (20 + 7 * (talk.length - line)) * MINUTE };
        const chats = openConversations(at);
        const channel = chats.findChannel(made.squadId, find(by));
        if (channel) chats.messages.write(channel.conversationId, find(by), 'text', { text });
      }
    }
  });
}

function joinClass(context: ServerContext, displayName: string, passwordHash: string): string {
  const userName = displayName.toLowerCase().replace(' ', '.');
  const userId = createAccount(context, {
    userName,
    email: `${userName}@example.com`,
    phone: null,
    passwordHash,
    settings: { onboardingStatus: 'Completed', creatorProfile: { displayName } },
  });
  changeAccount(context, userId, { isConfirmed: true });
  return userId;
}
