import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SampleActionsBurst } from '#/components/bursts/SampleActionsBurst';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';
import { useAuth } from '#/lib/session/useAuth';
import { ActivityBody } from './card/ActivityBody';
import { CardAuthor } from './card/CardAuthor';
import { CardFoot } from './card/CardFoot';
import { PostBody } from './card/PostBody';
import { useOpenFeedItem } from './card/useOpenFeedItem';
import { WorkoutBody } from './card/WorkoutBody';

interface FeedItemCardProps {
  feedItem: FeedItem;
  /** Null for what the server has told. */
  localSyncStatus?: string | null;
  /** It stands on the page of somebody who hasn't come yet. */
  isSample?: boolean;
  /** It stands on a page of its own, where its pictures open. */
  isPage?: boolean;
  onOpenComments: (feedItem: FeedItem) => void;
  onOpenMenu: (feedItem: FeedItem) => void;
}

/** What somebody did or wrote, with room for a cheer. */
export const FeedItemCard = memo(function FeedItemCard({
  feedItem,
  localSyncStatus = null,
  isSample = false,
  isPage = false,
  onOpenComments,
  onOpenMenu,
}: FeedItemCardProps) {
  const ownId = useAuth().authData?.userInfo?.creatorProfile?.creatorProfileId;
  const isOwner = feedItem.creatorProfileId === ownId;
  const open = useOpenFeedItem(feedItem);
  const isWaiting = localSyncStatus !== null && localSyncStatus !== 'synced';
  return (
    <Card hasButtons {...(open && !isPage && { onPress: open })} padding="p-0" style={styles.card}>
      <View style={styles.head}>
        <CardAuthor
          feedItem={feedItem}
          isOwner={isOwner}
          isWaiting={isWaiting}
          onOpenMenu={() => onOpenMenu(feedItem)}
        />
      </View>
      {feedItem.feedItemType === 'WORKOUT' && feedItem.workout && (
        <WorkoutBody workout={feedItem.workout} author={feedItem.creatorProfile} />
      )}
      {feedItem.feedItemType === 'ACTIVITY' && feedItem.fitnessActivity && (
        <ActivityBody activity={feedItem.fitnessActivity} />
      )}
      {feedItem.feedItemType === 'POST' && <PostBody feedItem={feedItem} isPage={isPage} />}
      <SampleActionsBurst enabled={isSample && feedItem.feedItemType === 'WORKOUT'}>
        <CardFoot
          feedItem={feedItem}
          isOwner={isOwner}
          isWaiting={isWaiting}
          onOpenComments={() => onOpenComments(feedItem)}
        />
      </SampleActionsBurst>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: spacing.md, overflow: 'hidden' },
  head: { paddingHorizontal: spacing.lg, paddingTop: spacing.lg },
});
