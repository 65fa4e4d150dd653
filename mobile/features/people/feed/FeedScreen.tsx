import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '@corvanta/shared/src/api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated';
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { EmptyState } from '#/components/kit/EmptyState';
import { Columns } from '#/components/two-pane/Columns';
import { useDuo } from '#/components/two-pane/duoContexts';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { useScreensAhead } from '#/shell/navigation/screensAhead';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { FindPeopleCard, useIsFindingPeople } from '../friends/FindPeopleCard';
import { LeaderboardSection } from '../leaderboard/LeaderboardSection';
import { ComingSquadsSection } from './ComingSquads';
import { ComingStories } from './ComingStories';
import { FeedList } from './FeedList';
import { feedPlaces } from './feedPlaces';
import { FeedSearchBar } from './FeedSearchBar';
import { FeedTabSelector, parseFeedType } from './FeedTabSelector';

const LIKELY_NEXT = ['Squad', 'CreatorProfile'] as const;

/** What the people around somebody did and wrote. */
export function FeedScreen() {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  const navigation = useRootStackNavigation();
  const { params } = useRoute<RouteProp<MainTabParams, 'FeedTab'>>();
  const tab = useNavigation<NavigationProp<MainTabParams, 'FeedTab'>>();
  const { Stories, Squads, SquadActions } = feedPlaces.use();
  const asked = params?.initialFeedType;
  const [picked, setPicked] = useState<FeedType>(parseFeedType(asked));
  const [opened, setOpened] = useState(params);
  // Another page may lead here again, and to another feed than the one that was left.
  if (params !== opened) {
    setOpened(params);
    if (asked) setPicked(parseFeedType(asked));
  }
  useScreensAhead(LIKELY_NEXT);
  const { twoColumn } = useDuo();
  const isFindingPeople = useIsFindingPeople(picked === 'all');
  const pick = (feedType: FeedType) => {
    setPicked(feedType);
    tab.setParams({ initialFeedType: undefined });
  };
  const people = (
    <>
      {Stories ? <Stories /> : <ComingStories />}
      {Squads ? (
        <Squads
          openSquadId={params?.openSquadId}
          onOpened={() => tab.setParams({ openSquadId: undefined })}
        />
      ) : (
        <ComingSquadsSection />
      )}
      {isFindingPeople && <FindPeopleCard />}
      <LeaderboardSection feedType={picked === 'global' ? 'global' : 'following'} />
    </>
  );
  return (
    <EmojiExplosionProvider poolSize={120}>
      <MilestoneCelebrationLayer>
        <FloatingChrome
          title={t('Squads')}
          topInset={top}
          scrollY={scrollY}
          rightElement={
            <>
              {SquadActions && <SquadActions />}
              <IconHitboxButton
                accessibilityLabel={t('Write a post')}
                onPress={() => navigation.navigate('PostComposer')}
                style={styles.button}
              >
                <Icon name="create-outline" />
              </IconHitboxButton>
            </>
          }
          secondary={<FeedSearchBar />}
        >
          <Columns
            beside={twoColumn && <WorkspaceScroll contentStyle={styles.head}>{people}</WorkspaceScroll>}
          >
            <FeedList
              feedType={picked}
              header={
                <View style={styles.head}>
                  {!twoColumn && people}
                  <FeedTabSelector value={picked} onChange={pick} />
                </View>
              }
              empty={
                isFindingPeople ? (
                  <></>
                ) : (
                  <EmptyState
                    compact
                    icon="people-outline"
                    title={t('Nobody here yet')}
                    message={t('Find friends, and what they do shows here.')}
                    actionLabel={t('Find friends')}
                    onAction={() => navigation.navigate('FindFriends')}
                  />
                )
              }
            />
          </Columns>
        </FloatingChrome>
      </MilestoneCelebrationLayer>
    </EmojiExplosionProvider>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.lg },
  button: { width: 44, height: 44 },
});
