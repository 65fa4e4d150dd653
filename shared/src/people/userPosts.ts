import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '../api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { MediaAsset } from '../media/MediaAsset.ts';
import type { FeedItem } from './FeedItem.ts';

/** What somebody wrote to their followers, or to one of their squads. */
export interface UserPost {
  userPostId?: string;
  creatorProfileId?: string | undefined;
  creatorProfile?: CreatorProfile | null | undefined;
  squadId?: string | null;
  squadName?: string | null;
  content?: string | null;
  mediaAssets?: MediaAsset[] | null;
  createdAt?: string;
  showInFeed?: boolean;
  userClaps?: number | undefined;
  totalClaps?: number | undefined;
  commentCount?: number | undefined;
}

export const userPostToFeedItem = (post: UserPost): FeedItem => ({
  ...(post.userPostId !== undefined && { feedItemId: post.userPostId }),
  feedItemType: 'POST',
  creatorProfileId: post.creatorProfileId,
  creatorProfile: post.creatorProfile,
  squadId: post.squadId ?? null,
  squadName: post.squadName ?? null,
  feedItemDescription: post.content ?? null,
  feedItemMedia: post.mediaAssets ?? null,
  eventDateTime: post.createdAt,
  showInFeed: post.showInFeed,
  userClaps: post.userClaps ?? 0,
  totalClaps: post.totalClaps ?? 0,
  commentCount: post.commentCount ?? 0,
});

/** Which page of which feed. */
export interface FeedPageQuery {
  feedType?: FeedType;
  page?: number;
  startDate?: string;
  creatorProfileId?: string;
  squadId?: string;
}

/** Whether a page that has been read would show a post that was written after it. */
export function postBelongsToFeed(post: UserPost, query: FeedPageQuery = {}): boolean {
  const { feedType, page = 1, startDate, creatorProfileId, squadId } = query;
  if (startDate || page !== 1 || feedType === 'featured') return false;
  const isSquads = feedType === 'squad' || feedType === 'list';
  if (post.squadId) return !creatorProfileId && isSquads && squadId === post.squadId;
  if (squadId || isSquads || feedType === 'gym') return false;
  return !creatorProfileId || creatorProfileId === post.creatorProfileId;
}

/** A page of the feed as the server answers it. */
export interface FeedPage {
  status?: string;
  message?: string;
  data?: FeedItem[];
  pagination?: { totalCount?: number; [field: string]: unknown };
}

export function prependUserPost(page: FeedPage | undefined, post: UserPost): FeedPage {
  const rows = page?.data ?? [];
  const others = rows.filter(({ feedItemId }) => feedItemId !== post.userPostId);
  const added = rows.length === others.length ? 1 : 0;
  return {
    status: '200',
    message: 'Post shared',
    ...page,
    data: [userPostToFeedItem(post), ...others],
    ...(page?.pagination && {
      pagination: {
        ...page.pagination,
        totalCount: (page.pagination.totalCount ?? rows.length) + added,
      },
    }),
  };
}
