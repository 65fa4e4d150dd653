import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { changeAccount, createAccount, findAccount, requireAccount } from '../account/accounts.ts';
import { NO_PASSWORD } from '../account/passwords.ts';
import { openPreparedProfiles } from '../account/preparedProfiles.ts';
import { openClaps } from '../reactions/claps.ts';
import { openComments } from '../reactions/comments.ts';
import type { ServerContext } from '../context.ts';
import { openPosts } from '../people/feed/posts.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openFollows } from '../access/follows.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { giveActivities } from './giveActivities.ts';
import { type Neighbour, NEIGHBOURS, REMARKS } from './neighbours.table.ts';
import { trainingHistory } from './trainingHistory.ts';

const HOUR = 3_600_000;
const DAYS = 30;

const faceOf = (userName: string) => ({
  fileUrl: `${CONTENT_HOST}faces/${userName}.webp`,
  width: 320,
  height: 320,
});

/** Gives somebody a drawn face. */
export function giveFace(context: ServerContext, userId: string) {
  const { settings, userName } = requireAccount(context, userId);
  const creatorProfile = { ...settings.creatorProfile, profilePhoto: faceOf(userName ?? '') };
  changeAccount(context, userId, { settings: { ...settings, creatorProfile } });
}

/** People around the two who train together: with a month of training, posts, cheers and remarks. */
export function giveNeighbours(context: ServerContext, people: readonly string[], passwordHash: string) {
  const follows = openFollows(context);
  const ids = NEIGHBOURS.map((neighbour) => {
    const { userName, ties } = neighbour;
    const known = findAccount(context, { column: 'user_name', value: userName });
    const userId = known?.userId ?? join(context, neighbour, passwordHash);
    for (const person of people) {
      if (ties === 'friends' || ties === 'followed') follows.follow(person, userId);
      if (ties === 'friends' || ties === 'follower') follows.follow(userId, person);
    }
    return userId;
  });
  // They know each other, too: each the next three.
  for (const [index, userId] of ids.entries()) {
    for (const step of [1, 2, 3]) {
      const other = ids[(index + step) % ids.length];
      if (other) follows.follow(userId, other);
    }
  }
  inTransaction(context, () => giveCheers(context, ids));
  prepareProfile(context, people);
}

function join(context: ServerContext, neighbour: Neighbour, passwordHash: string): string {
  const { userName, displayName, workouts, activities, posts = [] } = neighbour;
  const { bio, colorTheme = null, instagram } = neighbour;
  const socialMediaAccounts = instagram
    ? [{ socialMediaPlatformCode: 'INSTAGRAM', socialMediaAccountUsername: instagram }]
    : [];
  const userId = createAccount(context, {
    userName,
    email: `${userName}@example.com`,
    phone: null,
    passwordHash,
    settings: {
      onboardingStatus: 'Completed',
      colorTheme,
      creatorProfile: { displayName, socialMediaAccounts, ...(bio && { bio }) },
    },
  });
  changeAccount(context, userId, { isConfirmed: true });
  giveFace(context, userId);
  const nowMs = context.now();
  const rows = openSyncRows(context);
  inTransaction(context, () => {
    const earlierMs = (userName.length * 37 * 60_000) % (9 * HOUR);
    const every = {
      sessions: workouts,
      daysBetween: DAYS / Math.max(1, workouts),
      workouts: 3,
      gained: 0.3,
      earlierMs,
    };
    for (const log of trainingHistory({ ...every, nowMs })) {
      rows.put(userId, 'workouts', log.workoutId, JSON.stringify(log));
    }
    giveActivities(context, userId, { count: activities, days: DAYS });
    for (const { text, hoursAgo, picture } of posts) {
      const at = { ...context, now: () => nowMs - hoursAgo * HOUR };
      const mediaAssets = picture
        ? [{ fileUrl: `${CONTENT_HOST}${picture}`, width: 1024, height: 1024 }]
        : [];
      openPosts(at).create(userId, { squadId: undefined, content: text, mediaAssets });
    }
  });
  return userId;
}

/** A coach who doesn't use the app yet, and whose profile waits. Its claim code is NORA-QUIST. */
function prepareProfile(context: ServerContext, followers: readonly string[]) {
  const userName = 'nora.quist';
  if (findAccount(context, { column: 'user_name', value: userName })) return;
  const userId = createAccount(context, {
    userName,
    email: null,
    phone: null,
    passwordHash: NO_PASSWORD,
    settings: { creatorProfile: { displayName: 'Nora Quist' } },
  });
  changeAccount(context, userId, { isConfirmed: true });
  openPreparedProfiles(context).add(requireAccount(context, userId).creatorProfileId, 'NORA-QUIST', userName);
  for (const follower of followers) openFollows(context).follow(follower, userId);
}

/** The last things that everybody did are cheered by some of the others, and one in three is talked about. */
function giveCheers(context: ServerContext, ids: readonly string[]) {
  const claps = openClaps(context);
  const comments = openComments(context);
  const latest = context.database.prepare(
    `SELECT row_id AS id, payload ->> 'workoutLogEndedAt' AS ended FROM sync_rows
     WHERE table_name = 'workouts' AND user_id = ? AND payload ->> 'workoutLogEndedAt' IS NOT NULL
     ORDER BY payload ->> 'workoutLogEndedAt' DESC LIMIT 3`,
  );
  for (const [index, userId] of ids.entries()) {
    for (const [turn, { id }] of latest.all(userId).entries()) {
      for (let step = 1; step <= ((index + turn) % 4) + 1; step += 1) {
        const other = ids[(index + step) % ids.length];
        if (!other || other === userId) continue;
        claps.give(String(id), other, ((index * step) % 9) + 1);
        if ((index + turn) % 3 === 0 && step === 1) {
          comments.add(other, String(id), REMARKS[(index + turn) % REMARKS.length] ?? '');
        }
      }
    }
  }
}
