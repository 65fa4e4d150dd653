import { formatSquadChatSubtitle } from '@corvanta/shared/src/people/squads/squadChat';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SCROLL_REVEAL_HEADER_ROW_HEIGHT, ScrollRevealHeader } from '#/components/header/ScrollRevealHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { toast } from '#/components/toast/toast';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetSharedCreatorSquad } from '#/lib/api/hooks/useGetSharedCreatorSquad.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { SquadArt } from './art/SquadArt';
import { useSquadVisuals } from './art/squadVisuals';
import { forgetPendingSquadJoin, joinPendingSquad } from './data/pendingSquadJoin';
import { useRefreshSquads } from './data/squadQueries';
import { GymInfoCompact } from './page/GymInfoCompact';
import { MemberRow } from './page/MemberRow';
import { SquadBackdrop } from './widgets/widgetParts';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const COVER_HEIGHT = 210;
const ART = 112;
const REVEAL_AT = 200 - SCROLL_REVEAL_HEADER_ROW_HEIGHT;

/** What an invitation leads to: who is in the squad, and the way in. */
export function SharedSquadScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const scrollY = useSharedValue(0);
  const navigation = useRootStackNavigation();
  const refresh = useRefreshSquads();
  const { guard, isBusy } = useSubmitGuard();
  const { shareCode } = useRootRouteParams<'SharedSquad'>();
  const { data, error, mutate } = useGetSharedCreatorSquad(shareCode);
  const squad = data?.data;
  const visuals = useSquadVisuals(squad ?? NO_SQUAD);
  const [width, setWidth] = useState(0);
  const isGone = error?.status === 404;
  // An invitation to nothing would come back at each start, whatever link was opened.
  useEffect(() => {
    if (isGone) forgetPendingSquadJoin().catch(reportUnexpected);
  }, [isGone]);
  // Whoever leaves this page only had a look.
  useEffect(
    () => () => {
      forgetPendingSquadJoin().catch(reportUnexpected);
    },
    [],
  );

  const open = (squadId: string | undefined) => {
    if (squadId) navigation.replace('Squad', { squadId });
  };
  const join = () =>
    guard(async () => {
      try {
        const { creatorSquadId } = await joinPendingSquad(shareCode);
        await refresh();
        open(creatorSquadId);
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('You are not in the squad yet'), t('Please try again.'));
      }
    });

  const failure = isGone ? (
    <EmptyState
      icon="people-outline"
      title={t('This squad is no longer there')}
      message={t('Ask for a new invitation, or make a squad of your own.')}
      actionLabel={t('New squad')}
      onAction={() => navigation.replace('SquadEditor')}
    />
  ) : (
    <ErrorState title={t('The squad could not be opened')} onRetry={() => void mutate()} />
  );
  return (
    <View
      style={[styles.screen, { backgroundColor: background }]}
      onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
    >
      {!squad ? (
        <>
          <ScreenHeader title={t('Squad')} />
          <View style={styles.waiting}>
            {error ? (
              failure
            ) : (
              <>
                <Bone height={COVER_HEIGHT} borderRadius={20} />
                <Bone width="60%" height={28} />
                <Bone height={56} borderRadius={16} />
              </>
            )}
          </View>
        </>
      ) : (
        <>
          <ScrollRevealHeader scrollY={scrollY} revealAt={REVEAL_AT} title={visuals.name} managesStatusBar />
          <LongList
            data={squad.creatorSquadItems ?? []}
            keyExtractor={({ creatorProfileId }, index) => creatorProfileId ?? `m-${index}`}
            renderItem={({ item }) => (
              <View style={styles.column}>
                <MemberRow member={item} />
              </View>
            )}
            ListHeaderComponent={
              <>
                <View style={{ height: COVER_HEIGHT }}>
                  <SquadBackdrop squad={squad} width={width / 2} />
                </View>
                <View style={[styles.column, styles.head]}>
                  <View style={[styles.art, { backgroundColor: background }]}>
                    <SquadArt visuals={visuals} size={ART} />
                  </View>
                  <Text variant="h2" align="center">
                    {visuals.name}
                  </Text>
                  <Text color="textSecondary" align="center">
                    {formatSquadChatSubtitle(squad.description, squad.memberCount, t)}
                  </Text>
                  <GymInfoCompact gymLocation={squad.gymLocation} />
                </View>
                <View style={styles.column}>
                  <SectionTitle title={t('Who is in it')} />
                </View>
              </>
            }
            contentContainerStyle={{ paddingBottom: spacing['2xl'] }}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
          />
          <BottomBar>
            {squad.isMember ? (
              <Button size="lg" title={t('Open squad')} onPress={() => open(squad.creatorSquadId)} />
            ) : (
              <Button size="lg" title={t('Join squad')} loading={isBusy} onPress={join} />
            )}
          </BottomBar>
        </>
      )}
    </View>
  );
}

const NO_SQUAD = {};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  waiting: { ...pageColumn, gap: spacing.lg },
  column: pageColumn,
  head: { alignItems: 'center', gap: spacing.sm, marginTop: -ART / 2, paddingBottom: spacing.xl },
  art: { padding: 4, borderRadius: ART * 0.24 + 4 },
});
