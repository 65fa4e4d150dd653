import { userPostToFeedItem } from '@corvanta/shared/src/people/userPosts';
import { useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetUserPost } from '#/lib/api/hooks/useGetUserPost.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { FeedCommentBottomSheet } from '#/features/reactions/comments/FeedCommentBottomSheet';
import { FeedItemCard } from '../feed/FeedItemCard';
import { onFeedItemRemoved } from '../feed/feedNews';
import { useFeedMenu } from '../feed/useFeedMenu';

/** One post, which somebody has sent a link to. */
export function UserPostScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { userPostId, openComments = false } = useRootRouteParams<'UserPost'>();
  const [isTalking, setIsTalking] = useState(openComments);
  const { data, error, mutate } = useGetUserPost(userPostId);
  const { openMenu, menus } = useFeedMenu();
  const post = data?.data;
  const feedItem = useMemo(() => post && userPostToFeedItem(post), [post]);
  useEffect(
    () =>
      onFeedItemRemoved((id) =>
        id === userPostId && navigation.canGoBack() ? navigation.goBack() : undefined,
      ),
    [navigation, userPostId],
  );
  return (
    <EmojiExplosionProvider>
      <MilestoneCelebrationLayer>
        <View style={[styles.screen, { backgroundColor: background }]}>
          <ScreenHeader title={t('Post')} />
          <ScrollView contentContainerStyle={styles.page}>
            {feedItem ? (
              <FeedItemCard
                feedItem={feedItem}
                isPage
                onOpenComments={() => setIsTalking(true)}
                onOpenMenu={openMenu}
              />
            ) : error ? (
              <ErrorState
                title={t('This post is not there')}
                message={t('It may have been deleted, or there is no connection.')}
                onRetry={() => void mutate()}
              />
            ) : (
              <Bone height={280} borderRadius={16} />
            )}
          </ScrollView>
          <FeedCommentBottomSheet
            feedItemId={userPostId}
            visible={isTalking && feedItem !== undefined}
            onClose={() => setIsTalking(false)}
            onChanged={() => void mutate()}
          />
          {menus}
        </View>
      </MilestoneCelebrationLayer>
    </EmojiExplosionProvider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
});
