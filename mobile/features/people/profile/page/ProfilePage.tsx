import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useHasSegmentRoom } from '#/components/inputs/useHasSegmentRoom';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Columns } from '#/components/two-pane/Columns';
import { useDuo } from '#/components/two-pane/duoContexts';
import { pageColumn, spacing, tabColumn } from '#/components/type/tokens';
import { useEater } from '#/features/food/eater/useEater';
import { RecipeCard } from '#/features/food/recipes/RecipeCard';
import { countsHidden } from '#/features/goals/goal-detail/HiddenCountNote';
import { useJoinGoal } from '#/features/goals/goal-detail/useJoinGoal';
import { ProgramListCard } from '#/features/training/programs/ProgramListCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setActiveTabPressHandler } from '#/shell/requests/activeTabPress';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { FeedItemCard } from '../../feed/FeedItemCard';
import { feedRowKey } from '../../feed/FeedList';
import { useFeed } from '../../feed/useFeed';
import { useFeedMenu } from '../../feed/useFeedMenu';
import { useFeedTalk } from '../../feed/useFeedTalk';
import { ProfileLinkTree } from '../../profile-links/ProfileLinkTree';
import { SampleDataChip } from './SampleDataChip';
import { GoalRow } from './GoalRow';
import { ProfileOverview } from './ProfileOverview';
import { type CreatorProfileTab, profileTabs } from './profileTabs';
import { type ProfileRow, useProfileContent, useProfileRows } from './useProfileContent';

interface ProfilePageProps {
  profile: PublicProfile;
  isOwn: boolean;
  /** Nobody has claimed the profile yet: its training is an example. */
  isSample?: boolean;
  /** What stands in the header isn't all there yet. */
  isComing?: boolean;
  /** Who it is, above everything else. */
  header: ReactElement;
  onScroll: (offset: number) => void;
  /** Begins on one line with the title of its tab. */
  isTab?: boolean;
  paddingTop?: number;
  paddingBottom: number;
  onRefresh: () => Promise<unknown>;
}

const NO_ROWS: ProfileRow[] = [];
const { accent: fuelAccent } = getWorkspaceMeta('nutrition');

/** What somebody did, wrote, cooks and tracks. */
export function ProfilePage({
  profile,
  isOwn,
  isSample = false,
  isComing = false,
  header,
  onScroll,
  isTab = false,
  paddingTop = 0,
  paddingBottom,
  onRefresh,
}: ProfilePageProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const eater = useEater();
  const { creatorProfileId } = profile;
  const content = useProfileContent(creatorProfileId);
  const feed = useFeed('all', { authorId: creatorProfileId });
  const { openComments, commentsSheet } = useFeedTalk(feed.reread);
  const { openMenu, menus } = useFeedMenu();
  const { alertProps, showAlert } = useAlertDialog();
  const { join } = useJoinGoal();
  const [joiningId, setJoiningId] = useState<string | null>(null);
  // All at once: each part would push down those below it.
  const isKnown = content.isSettled && !isComing;
  const hasActivity = !feed.isSettled || feed.rows.length > 0 || (content.overview?.workouts ?? 0) > 0;
  const tabs = profileTabs({ ...content, hasActivity });
  const items = tabs.map(({ value, label }) => ({ value, label: t(label) }));
  const hasRoom = useHasSegmentRoom(items.map(({ label }) => label));
  const [picked, setPicked] = useState<CreatorProfileTab>('activity');
  const tab = (tabs.find(({ value }) => value === picked) ?? tabs[0])?.value ?? 'activity';
  const feedRows = useMemo(() => feed.rows.map((row) => ({ key: feedRowKey(row), row })), [feed.rows]);
  const column = isTab ? tabColumn : pageColumn;
  const rows = useProfileRows(tab, content, feedRows);
  const list = useRef<FlashListRef<ProfileRow>>(null);
  useEffect(() => {
    if (!isTab) return;
    return setActiveTabPressHandler('ProfileTab', () => {
      list.current?.scrollToOffset({ offset: 0, animated: true });
      return true;
    });
  }, [isTab]);

  const joinGoal = async (goal: Extract<ProfileRow, { kind: 'goal' }>['goal']) => {
    setJoiningId(goal.goalInstanceId);
    const hasJoined = await join(goal);
    setJoiningId(null);
    if (hasJoined) content.refreshGoals();
    else {
      showAlert({
        title: t("Couldn't join this goal"),
        description: t('Check your connection and try again.'),
      });
    }
  };

  const draw = (item: ProfileRow) => {
    switch (item.kind) {
      case 'sectionHeader':
        return <SectionTitle title={item.title} />;
      case 'feed':
        return (
          <FeedItemCard
            feedItem={item.row.feedItem}
            localSyncStatus={item.row.localSyncStatus}
            isSample={isSample}
            onOpenComments={openComments}
            onOpenMenu={openMenu}
          />
        );
      case 'program':
        return <ProgramListCard program={item.program} />;
      case 'workout': {
        const { workout } = item;
        return (
          <WorkoutPosterCard
            variant="list"
            title={workout.workoutTitle?.trim() || t('Untitled Workout')}
            description={workout.workoutDescription}
            image={workout.workoutBackgroundImage}
            creatorProfile={workout.creatorProfile ?? profile}
            workoutData={workout.workoutData}
            exerciseCount={workout.workoutSummary?.exerciseCount}
            totalViews={workout.workoutAnalytics?.totalViews}
            ratingAverage={workout.workoutAnalytics?.ratingAverage}
            onPress={() =>
              workout.workoutId && navigation.navigate('WorkoutDetail', { workoutId: workout.workoutId })
            }
          />
        );
      }
      case 'recipe':
        return (
          <RecipeCard
            recipe={item.recipe}
            accent={fuelAccent}
            eater={eater}
            onPress={({ recipeId, slug }) =>
              navigation.navigate('NutritionRecipeDetail', { recipeId, slug: slug ?? recipeId ?? '' })
            }
          />
        );
      case 'goal': {
        const { goal } = item;
        const open = () => navigation.navigate('GoalDetail', { goalInstanceId: goal.goalInstanceId });
        return (
          <GoalRow
            goal={goal}
            isOwnProfile={isOwn}
            isJoining={joiningId === goal.goalInstanceId}
            onOpen={open}
            // Its page says first what the others will see.
            onJoin={countsHidden(goal) ? open : () => void joinGoal(goal)}
          />
        );
      }
    }
  };

  const { twoColumn } = useDuo();
  const isSplit = isTab && twoColumn;
  return (
    <>
      <Columns
        beside={
          isSplit && <ScrollView contentContainerStyle={{ paddingTop, paddingBottom }}>{header}</ScrollView>
        }
      >
        <LongList
          ref={list}
          data={isKnown ? rows : NO_ROWS}
          keyExtractor={({ kind, key }) => `${kind}:${key}`}
          getItemType={(item) => (item.kind === 'feed' ? (item.row.feedItem.feedItemType ?? '') : item.kind)}
          extraData={joiningId}
          renderItem={({ item }) => (
            <View style={[column, item.kind === 'feed' ? styles.card : styles.row]}>{draw(item)}</View>
          )}
          ListHeaderComponent={
            <>
              {!isSplit && header}
              <View style={[column, styles.head]}>
                {!isKnown && <ProfileSkeleton />}
                {isKnown && <ProfileLinkTree profile={profile} isOwn={isOwn} />}
                {isKnown && tabs.length > 1 && (
                  <SegmentedControl
                    scrollable={!hasRoom}
                    items={items}
                    value={tab}
                    onChange={(value) => setPicked(value as CreatorProfileTab)}
                  />
                )}
                {isKnown && tab === 'activity' && content.overview && (
                  <ProfileOverview overview={content.overview} creatorProfileId={creatorProfileId} />
                )}
                {isKnown && tab === 'activity' && rows.length > 0 && (
                  <SectionTitle
                    title={t('Latest')}
                    mark={isSample && <SampleDataChip displayName={profile.displayName ?? ''} />}
                  />
                )}
              </View>
            </>
          }
          ListEmptyComponent={
            <View style={[column, styles.row]}>
              {isKnown && feed.isSettled ? (
                <EmptyState
                  compact
                  icon="barbell-outline"
                  title={isOwn ? t('Your workouts will stand here') : t('Nothing here yet')}
                />
              ) : (
                <Bone height={280} borderRadius={16} />
              )}
            </View>
          }
          contentContainerStyle={{ paddingTop, paddingBottom }}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            feed.noteScroll(contentOffset.y);
            onScroll(contentOffset.y);
          }}
          onEndReached={tab === 'activity' ? feed.loadMore : null}
          onEndReachedThreshold={1}
          onRefresh={() => Promise.all([onRefresh(), feed.refresh()])}
        />
      </Columns>
      {commentsSheet}
      {menus}
      <AlertDialog {...alertProps} />
    </>
  );
}

/** The switch between the pages, and the sums below it. */
const ProfileSkeleton = () => (
  <View aria-busy style={styles.skeleton}>
    <Bone height={44} borderRadius={12} />
    <Bone height={72} borderRadius={16} />
  </View>
);

const styles = StyleSheet.create({
  skeleton: { gap: spacing.xl },
  head: { gap: spacing.xl, paddingTop: spacing.xl, paddingBottom: spacing.md },
  row: { paddingBottom: spacing.md },
  card: { paddingBottom: spacing.lg },
});
