import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useOnReturn } from '#/hooks/useOnReturn';
import { SquadIcon } from '#/shell/glyphs/SquadIcon';
import { KeptPlace } from '#/components/lazy/KeptPlace';
import { useDuo } from '#/components/two-pane/duoContexts';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { onFeedPulled } from '#/shell/requests/feedPull';
import { ComingSquads, WIDEST_GRID } from '../feed/ComingSquads';
import type { FeedSquadsProps } from '../feed/feedPlaces';
import { type KnownSquad, useMySquads } from './data/squadQueries';
import { refreshSnapshots } from './data/squadSnapshots';
import { useLeaveSquad } from './data/useLeaveSquad';
import { SquadWidgetGrid } from './grid/SquadWidgetGrid';
import { JoinSquadSheet } from './invite/JoinSquadSheet';
import { SquadInviteSheet } from './invite/SquadInviteSheet';

/** The person's squads at the head of the feed. */
export function SquadsSection({ openSquadId, onOpened }: FeedSquadsProps) {
  const navigation = useRootStackNavigation();
  const { squads, hasFailed, refresh } = useMySquads();
  useOnReturn(refresh);
  useEffect(
    () =>
      onFeedPulled(() => {
        void refresh();
        void refreshSnapshots(squads?.map(({ creatorSquadId }) => creatorSquadId) ?? [], { force: true });
      }),
    [refresh, squads],
  );
  const { contentWidth } = useDuo();
  const [width, setWidth] = useState(Math.min(WIDEST_GRID, contentWidth));
  const [invited, setInvited] = useState<KnownSquad | null>(null);
  const [isInviting, setInviting] = useState(false);
  const { askToLeave, leaveDialog } = useLeaveSquad();
  useEffect(() => {
    if (!openSquadId) return;
    onOpened();
    navigation.navigate('Squad', { squadId: openSquadId });
  }, [navigation, onOpened, openSquadId]);

  return (
    <View
      style={styles.section}
      // A tab that is hidden has no width. The grid keeps the one that it will have again.
      onLayout={({ nativeEvent: { layout } }) =>
        layout.width > 0 && setWidth(Math.min(WIDEST_GRID, layout.width))
      }
    >
      {hasFailed && <ErrorState onRetry={() => void refresh()} />}
      {!squads && !hasFailed && <ComingSquads />}
      {squads?.length === 0 && (
        <KeptPlace part="squads" isComing={false}>
          <NoSquads />
        </KeptPlace>
      )}
      {squads && squads.length > 0 && (
        <SquadWidgetGrid
          squads={squads}
          width={width}
          onOpen={(squadId, section) => navigation.navigate('Squad', { squadId, section })}
          onInvite={(squad) => {
            setInvited(squad);
            setInviting(true);
          }}
          onLeave={askToLeave}
        />
      )}
      <SquadInviteSheet squad={invited} visible={isInviting} onClose={() => setInviting(false)} />
      {leaveDialog}
    </View>
  );
}

function NoSquads() {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [isJoining, setJoining] = useState(false);
  return (
    <Card style={styles.none}>
      <SquadIcon size={40} color={primary} />
      <Text variant="h4" align="center">
        {t('Train with your people')}
      </Text>
      <Text color="textSecondary" align="center">
        {t('A squad shows who has trained today, the best photo, and what everybody says.')}
      </Text>
      <View style={styles.actions}>
        <Button flex={1} title={t('New squad')} onPress={() => navigation.navigate('SquadEditor')} />
        <Button flex={1} variant="secondary" title={t('Join one')} onPress={() => setJoining(true)} />
      </View>
      <JoinSquadSheet visible={isJoining} onClose={() => setJoining(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  // The grid has its own margins.
  section: { marginHorizontal: -spacing.lg },
  none: { marginHorizontal: spacing.lg, alignItems: 'center', gap: spacing.sm },
  actions: { alignSelf: 'stretch', flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
});
