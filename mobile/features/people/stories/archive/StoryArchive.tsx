import type { StoryGroup, StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { toStoryGroup } from '@corvanta/shared/src/people/stories/storyGroups';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useStoryArchive } from '../data/useStoryArchive';
import { openStories } from '../openStories';
import { StoryArchiveTile } from './StoryArchiveTile';

const USUAL_TILE = 170;
const FEWEST_COLUMNS = 3;
const WIDEST = 1100;

/** Everything that somebody has photographed of their training, the latest first. */
export function StoryArchive({ creatorProfileId }: { creatorProfileId: string }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const creatorProfile = useAuth().authData?.userInfo.creatorProfile ?? null;
  const { items, isLoading, hasFailed, reload, loadMore } = useStoryArchive();
  const window = useWindowDimensions().width;
  const [width, setWidth] = useState(Math.min(window, WIDEST));
  const columns = Math.max(FEWEST_COLUMNS, Math.floor(width / USUAL_TILE));
  const tileWidth = Math.floor((width - 2 * (spacing.lg - spacing.xs)) / columns) - spacing.sm;

  const open = (item: StoryItem) => {
    // Each is a story of its own, so that the next tap leads to the one that lies beside it.
    const groups = items.flatMap(
      (one): StoryGroup | [] => toStoryGroup({ creatorProfileId, creatorProfile }, true, [one]) ?? [],
    );
    openStories({
      groups,
      groupIndex: items.indexOf(item),
      feedItemId: item.feedItemId,
      keepHiddenStories: true,
      onStoriesChanged: () => void reload(),
    });
  };
  const nothing = isLoading ? (
    <Skeleton columns={columns} tileWidth={tileWidth} />
  ) : hasFailed ? (
    <ErrorState title={t('Your stories could not be read')} onRetry={() => void reload()} />
  ) : (
    <EmptyState
      icon="images-outline"
      title={t('No stories yet')}
      message={t(
        'Add a photo to a workout or an activity. It is a story for a day, and it stays here for you.',
      )}
    />
  );
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Story archive')} />
      <View style={styles.list} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <LongList
          key={columns}
          data={items}
          numColumns={columns}
          keyExtractor={({ feedItemId }) => feedItemId}
          renderItem={({ item }) => (
            <StoryArchiveTile item={item} width={tileWidth} onPress={() => open(item)} />
          )}
          ListEmptyComponent={nothing}
          onEndReached={loadMore}
          onRefresh={reload}
          contentContainerStyle={{
            paddingHorizontal: spacing.lg - spacing.xs,
            paddingTop: spacing.sm,
            paddingBottom: bottom + spacing.xl,
          }}
        />
      </View>
    </View>
  );
}

function Skeleton({ columns, tileWidth }: { columns: number; tileWidth: number }) {
  const { radii } = useThemeShape();
  return (
    <View style={styles.skeleton}>
      {Array.from({ length: columns * 3 }, (_none, place) => (
        <Bone
          key={place}
          width={tileWidth}
          height={(tileWidth * 4) / 3}
          borderRadius={radii.md}
          delay={place * 60}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flex: 1, width: '100%', maxWidth: WIDEST, alignSelf: 'center' },
  skeleton: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.xs },
});
