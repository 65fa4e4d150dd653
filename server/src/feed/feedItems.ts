import type { FeedItem } from '@corvanta/shared/src/social/FeedItem';
import { workoutToFeedItem } from '@corvanta/shared/src/social/feedItems';
import { userPostToFeedItem } from '@corvanta/shared/src/social/userPosts';
import type { SQLInputValue } from 'node:sqlite';
import { openAccess } from '../access/access.ts';
import type { Right } from '../access/rights.table.ts';
import { requireAccount, toCreatorProfile } from '../account/accounts.ts';
import { openActivityRows } from '../activities/activityRows.ts';
import { openShownActivities } from '../activities/shownActivities.ts';
import { openClaps } from '../claps/claps.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import type { Page } from '../routes/paging.ts';
import { openVisibleWorkouts } from '../workouts/visibleWorkouts.ts';
import { openComments } from '../comments/comments.ts';
import { openPosts, type StoredPost } from './posts.ts';
import { oncePerServer } from '../oncePerServer.ts';

const SHOWN = `
  SELECT row_id AS id, 'WORKOUT' AS kind, payload ->> 'workoutLogEndedAt' AS happened_at, user_id, NULL AS squad_id,
    json_array_length(payload, '$.workoutMedia') AS media_count
  FROM sync_rows
  WHERE table_name = 'workouts' AND NOT is_deleted AND payload ->> 'workoutLogEndedAt' IS NOT NULL
    AND payload ->> 'showInFeed' IS NOT 0
  UNION ALL
  SELECT fitness_activity_id, 'ACTIVITY', activity ->> 'endedAt', user_id, NULL,
    json_array_length(activity, '$.mediaAssets')
  FROM fitness_activities WHERE is_shown
  UNION ALL
  SELECT user_post_id, 'POST', created_at, user_id, squad_id, 0 FROM user_posts`;

/** A squad's posts are for its members alone. */
const toReaders = ({ squadId }: StoredPost) =>
  squadId ? ({ shownTo: 'squadMember', recordId: squadId } as const) : ({ shownTo: 'everybody' } as const);

type Kind = 'WORKOUT' | 'ACTIVITY' | 'POST';

/** Something that people cheer and talk about. */
export interface FeedTarget {
  id: string;
  kind: Kind;
  ownerId: string;
}

export interface FeedQuery {
  /** Only what happened from here on back. */
  until?: string | undefined;
  /** Only what happened after this. */
  since?: string;
  /** Only workouts and activities with photos or videos. */
  withMedia?: boolean;
  /** What was written to this squad, in place of what was written to everybody. */
  squadId?: string | undefined;
  page: Page;
}

/** What people did and wrote, as those see it who may. */
export const openFeedItems = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const access = openAccess(context);
  const posts = openPosts(context);
  const activities = openActivityRows(context);
  const workouts = openVisibleWorkouts(context);
  const toShownActivity = openShownActivities(context);
  const claps = openClaps(context);
  const comments = openComments(context);

  const requirePost = (callerId: string, id: string, right: Right) => {
    const post = posts.find(id);
    const isOpen =
      post && access.may(callerId, right, { subject: 'posts', userId: post.userId, ...toReaders(post) });
    if (!isOpen) throw new Refusal(404, 'This post is not there.', 'unknown_post');
    return post;
  };

  const kindOf = (id: string): Kind => {
    if (posts.find(id)) return 'POST';
    return activities.isThere(id) ? 'ACTIVITY' : 'WORKOUT';
  };

  const readers: Record<Kind, (callerId: string, id: string) => { ownerId: string; item: FeedItem }> = {
    POST(callerId, id) {
      const { userId, ...post } = requirePost(callerId, id, 'see');
      return { ownerId: userId, item: userPostToFeedItem(post) };
    },
    ACTIVITY(callerId, id) {
      const activity = activities.require(callerId, id, 'see');
      const { routeTrack: _track, ...shown } = toShownActivity(callerId, activity);
      const item: FeedItem = {
        feedItemId: id,
        feedItemType: 'ACTIVITY',
        eventDateTime: activity.endedAt,
        showInFeed: activity.showInFeed,
        fitnessActivity: shown,
      };
      return { ownerId: activities.ownerOf(id), item };
    },
    WORKOUT(callerId, id) {
      const row = workouts.requireRow(callerId, id);
      return { ownerId: row.userId, item: workoutToFeedItem(workouts.toWorkout(row, callerId)) };
    },
  };

  const read = (callerId: string, id: string, kind: Kind): FeedItem => {
    const { ownerId, item } = readers[kind](callerId, id);
    const owner = requireAccount(context, ownerId);
    return {
      ...item,
      ...claps.read(id, callerId),
      commentCount: comments.count(id),
      creatorProfileId: owner.creatorProfileId,
      creatorProfile: toCreatorProfile(owner),
    };
  };

  return {
    requirePost,
    requireWorkoutRow: workouts.requireRow,

    /** One item by the id of its record, whatever it is. What the caller may not see counts as missing. */
    read: (callerId: string, id: string): FeedItem => read(callerId, id, kindOf(id)),

    requireTarget(callerId: string, id: string, kind: Kind = kindOf(id)): FeedTarget {
      return { id, kind, ownerId: readers[kind](callerId, id).ownerId };
    },

    /** What these people did, or everybody, the latest first. */
    list(
      callerId: string,
      people: string[] | 'everybody',
      { until, since, withMedia, squadId, page }: FeedQuery,
    ) {
      const among = people === 'everybody' ? '' : 'AND user_id IN (SELECT value FROM json_each(:people))';
      const rows = `FROM (${SHOWN}) WHERE happened_at <= :until
        AND (kind <> 'POST' OR squad_id IS :squad) ${among}
        ${since ? 'AND happened_at > :since' : ''} ${withMedia ? 'AND media_count > 0' : ''}`;
      const values: Record<string, SQLInputValue> = { until: until ?? '~', squad: squadId ?? null };
      if (since) values.since = since;
      if (people !== 'everybody') values.people = JSON.stringify(people);
      const found = database
        .prepare(`SELECT id, kind ${rows} ORDER BY happened_at DESC, id LIMIT :size OFFSET :offset`)
        .all({ ...values, size: page.size, offset: page.offset });
      const count = database.prepare(`SELECT count(*) AS count ${rows}`).get(values);
      return {
        items: found.map(({ id, kind }) => read(callerId, String(id), String(kind) as Kind)),
        totalCount: Number(count?.count),
      };
    },
  };
});
