import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '@corvanta/shared/src/api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated';
import { getFeedItemStableKey } from '@corvanta/shared/src/people/feedItems';
import type { FeedOverlayRow } from '@corvanta/shared/src/people/feedOverlay';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useMemo, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LongList } from '#/components/lists/LongList';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing, tabColumn } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from '#/shell/chrome/workspaceChrome';
import { setActiveTabPressHandler } from '#/shell/requests/activeTabPress';
import { announcePull } from '#/shell/requests/feedPull';
import { FeedItemCard } from './FeedItemCard';
import { FeedScrollContext } from './feedScroll';
import { FeedItemTransition } from './FeedItemTransition';
import { FeedSkeleton } from './FeedSkeleton';
import { useFeed } from './useFeed';
import { useFeedMenu } from './useFeedMenu';
import { useFeedTalk } from './useFeedTalk';

const NO_ROWS: FeedOverlayRow[] = [];

interface FeedListProps {
  feedType: FeedType;
  /** Only what this squad's members did, and wrote to it. */
  squadId?: string | undefined;
  header: ReactElement | null;
  /** What stands above the posts isn't known yet, and would push them down. */
  isHeaderComing?: boolean;
  /** Where the feed has nothing. */
  empty: ReactElement;
}

export const feedRowKey = ({ feedItem }: FeedOverlayRow) =>
  getFeedItemStableKey(feedItem) ?? feedItem.fitnessActivity?.externalId ?? String(feedItem.eventDateTime);

/** What people did, the latest first. */
export function FeedList({ feedType, squadId, header, isHeaderComing = false, empty }: FeedListProps) {
  const { t } = useLocalization();
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad(spacing.sm);
  // A squad's own feed lies on a page above the tab.
  const isTab = squadId === undefined;
  const row = isTab ? styles.row : styles.screenRow;
  const tabPadding = useTabBarPadding(PAGE_FADE_ROOM);
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = isTab ? tabPadding : bottom + spacing['2xl'];
  const feed = useFeed(feedType, { squadId });
  const { refresh: reread } = feed;
  const refresh = useCallback(() => {
    if (isTab) announcePull();
    return reread();
  }, [isTab, reread]);
  const list = useRef<FlashListRef<FeedOverlayRow>>(null);
  const scroll = useMemo(
    () => ({ scrollTo: (offset: number) => list.current?.scrollToOffset({ offset, animated: false }) }),
    [],
  );
  const { openComments, commentsSheet } = useFeedTalk(feed.reread);
  const { openMenu, menus } = useFeedMenu();
  useEffect(() => {
    if (!isTab) return;
    return setActiveTabPressHandler('FeedTab', () => {
      list.current?.scrollToOffset({ offset: 0, animated: true });
      void refresh();
      return true;
    });
  }, [isTab, refresh]);
  const renderRow = useCallback(
    ({ item }: { item: FeedOverlayRow }) => (
      <View style={row}>
        <FeedItemTransition itemKey={feedRowKey(item)}>
          <FeedItemCard
            feedItem={item.feedItem}
            localSyncStatus={item.localSyncStatus}
            onOpenComments={openComments}
            onOpenMenu={openMenu}
          />
        </FeedItemTransition>
      </View>
    ),
    [openComments, openMenu, row],
  );
  const failure = (
    <ErrorState
      title={t('The feed could not be read')}
      message={t('Check your connection and try again.')}
      onRetry={feed.refresh}
    />
  );
  const isKnown = feed.isSettled && !isHeaderComing;
  const nothing = !isKnown ? <FeedSkeleton /> : feed.hasFailed ? failure : empty;
  return (
    <FeedScrollContext value={scroll}>
      <LongList
        ref={list}
        // One's own are there first, and would be pushed down by what others did since.
        data={isKnown ? feed.rows : NO_ROWS}
        renderItem={renderRow}
        keyExtractor={feedRowKey}
        getItemType={({ feedItem }) => feedItem.feedItemType ?? ''}
        ListHeaderComponent={header && <View style={row}>{header}</View>}
        ListEmptyComponent={<View style={row}>{nothing}</View>}
        ListFooterComponent={
          <FeedPaginationFooter
            loading={feed.isLoadingMore}
            error={feed.hasFailed && feed.rows.length > 0}
            onRetry={() => void feed.refresh()}
          />
        }
        contentContainerStyle={{ paddingTop, paddingBottom }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          feed.noteScroll(contentOffset.y);
          writeChromeScrollY(scrollY, contentOffset.y);
        }}
        onEndReached={feed.loadMore}
        onEndReachedThreshold={1}
        onRefresh={refresh}
      />
      {isTab && <PageFade />}
      {commentsSheet}
      {menus}
    </FeedScrollContext>
  );
}

interface FeedPaginationFooterProps {
  loading: boolean;
  error: boolean;
  onRetry: () => void;
}

function FeedPaginationFooter({ loading, error, onRetry }: FeedPaginationFooterProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  if (error) return <ErrorState title={t('Could not load more posts.')} onRetry={onRetry} />;
  return loading ? (
    <ActivityIndicator accessibilityLabel={t('Loading more posts')} color={primary} style={styles.spinner} />
  ) : null;
}

const styles = StyleSheet.create({
  row: { ...tabColumn, paddingBottom: spacing.lg },
  screenRow: { ...pageColumn, paddingBottom: spacing.lg },
  spinner: { padding: spacing.lg },
});
