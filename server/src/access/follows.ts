import { findAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { badInput } from '../api/input.ts';
import { inTransaction, tellChange } from '../database/inTransaction.ts';
import type { Page } from '../api/paging.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const followsSchema = `
  CREATE TABLE IF NOT EXISTS follows (
    follower_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    followed_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    created_at INTEGER NOT NULL,
    PRIMARY KEY (follower_id, followed_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS follows_by_followed ON follows (followed_id);`;

/** The people on one side of somebody's follows. */
export type Side = 'followers' | 'following';

const COLUMNS: Record<Side, { own: string; other: string }> = {
  followers: { own: 'followed_id', other: 'follower_id' },
  following: { own: 'follower_id', other: 'followed_id' },
};

const ORDERS = {
  createdAt: 'follows.created_at',
  userName: 'user_name COLLATE NOCASE',
  displayName: `plain(coalesce(settings ->> '$.creatorProfile.displayName', user_name))`,
};

export type FollowOrder = { sortBy: keyof typeof ORDERS; isDescending: boolean };

export const FOLLOW_ORDERS = Object.keys(ORDERS) as (keyof typeof ORDERS)[];

/** A follow has nothing to tell but that it is there. */
const FOLLOW = '{}';

/** Who follows whom. */
export const openFollows = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const find = database.prepare('SELECT 1 FROM follows WHERE follower_id = ? AND followed_id = ?');
  const add = database.prepare('INSERT OR IGNORE INTO follows VALUES (?, ?, ?)');
  const remove = database.prepare('DELETE FROM follows WHERE follower_id = ? AND followed_id = ?');

  const isFollowing = (userId: string, otherId: string) => find.get(userId, otherId) !== undefined;

  const counts = {
    followers: database.prepare('SELECT count(*) AS count FROM follows WHERE followed_id = ?'),
    following: database.prepare('SELECT count(*) AS count FROM follows WHERE follower_id = ?'),
  };

  const end = (followerId: string, followedId: string) =>
    inTransaction(context, () => {
      if (remove.run(followerId, followedId).changes === 0) return false;
      tellChange(context, 'follows', followedId, { id: followerId, before: FOLLOW, after: null });
      return true;
    });

  const listFollowed = database.prepare('SELECT followed_id FROM follows WHERE follower_id = ?');

  return {
    isFollowing,
    /** All whom somebody follows. */
    listFollowed: (userId: string) => listFollowed.all(userId).map((row) => String(row.followed_id)),
    count: (userId: string, side: Side) => Number(counts[side].get(userId)?.count),

    follow(userId: string, otherId: string) {
      if (userId === otherId) throw badInput('creatorProfileId', 'is your own');
      inTransaction(context, () => {
        if (add.run(userId, otherId, now()).changes === 0) return;
        tellChange(context, 'follows', otherId, { id: userId, before: null, after: FOLLOW });
      });
    },

    unfollow: end,

    /** A page of a person's followers, or of the people whom they follow. */
    list(userId: string, side: Side, { sortBy, isDescending }: FollowOrder, { size, offset }: Page) {
      const { own, other } = COLUMNS[side];
      return database
        .prepare(
          `SELECT user_id FROM follows JOIN accounts ON user_id = ${other} WHERE ${own} = ?
           ORDER BY ${ORDERS[sortBy]} ${isDescending ? 'DESC' : 'ASC'}, user_id LIMIT ? OFFSET ?`,
        )
        .all(userId, size, offset)
        .flatMap((row) => findAccount(context, { column: 'user_id', value: String(row.user_id) }) ?? []);
    },
  };
});
