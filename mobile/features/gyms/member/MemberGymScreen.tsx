import { gymClock } from '@corvanta/shared/src/gyms/gymClock';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { useEffect, useState } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { useRefreshControlProps } from '#/components/lists/useRefreshControlProps';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useWorkspaceTabs } from '#/shell/requests/workspaceTabs';
import { FailedPaymentCard } from '../billing/FailedPaymentCard';
import { GymMemberPayments } from '../billing/GymMemberPayments';
import { GymOffersCard } from '../billing/GymOffersCard';
import { GymPassesCard } from '../billing/GymPassesCard';
import { useIsOnShow } from '#/shell/workspace-shell/useSectionsOnShow';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { ClassDays } from '../classes/ClassDays';
import { TodayClasses } from '../classes/TodayClasses';
import { useFollowGyms } from '../data/useFollowGyms';
import { useMyGym, useMyGyms } from '../data/useMyGyms';
import { useMyGymsActions } from '../data/useMyGymsActions';
import { staffPlaces } from '../staffPlaces';
import { CheckInCard } from './CheckInCard';
import { GymHero } from './GymHero';
import { GymSquadCard } from './GymSquadCard';
import { LiveCrowdCard } from './LiveCrowdCard';
import { MembershipFoot } from './MembershipFoot';
import { GymTagRow } from './GymTagRow';

const BONES = [112, 240, 150];

/** A member's gym, as a section of Today. */
export function MemberGymScreen({ orgId }: { orgId: string }) {
  const { t } = useLocalization();
  const { loading, error } = useMyGyms();
  const { refresh, refreshGym } = useMyGymsActions();
  const [isRefreshing, setRefreshing] = useState(false);
  const gym = useMyGym(orgId);
  const colors = useRefreshControlProps();

  const isOnShow = useIsOnShow();
  useFollowGyms();

  // What was read before may be old: a class may have been called off.
  useEffect(() => {
    if (isOnShow) void refreshGym(orgId);
  }, [isOnShow, orgId, refreshGym]);

  const refreshByHand = async () => {
    setRefreshing(true);
    try {
      await refresh();
      await refreshGym(orgId);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Could not refresh your gym. Try again.'));
    }
    setRefreshing(false);
  };

  if (!gym) {
    return (
      <WorkspaceScroll contentStyle={styles.page}>
        {loading ? (
          BONES.map((height) => <Bone key={height} height={height} borderRadius={16} />)
        ) : error ? (
          <ErrorState title={t('Could not load your gym')} onRetry={refreshByHand} />
        ) : (
          <GoneCard />
        )}
      </WorkspaceScroll>
    );
  }
  return (
    <WorkspaceScroll
      contentStyle={styles.page}
      beside={<GymOffers gym={gym} />}
      refreshControl={
        <RefreshControl {...colors} refreshing={isRefreshing} onRefresh={() => void refreshByHand()} />
      }
    >
      {error && <ErrorState title={t('Could not refresh your gym')} onRetry={refreshByHand} />}
      <GymNow gym={gym} />
    </WorkspaceScroll>
  );
}

/** The gym at this moment. */
function GymNow({ gym }: { gym: MemberGym }) {
  const now = useNow();
  const { seat: Seat, demoSwitch: DemoSwitch } = staffPlaces.use();
  return (
    <>
      <GymHero org={gym.org} />
      {!gym.demoMode && <FailedPaymentCard orgId={gym.org.orgId} />}
      <CheckInCard gym={gym} now={now} />
      <GymTagRow orgId={gym.org.orgId} />
      {Seat && <Seat gym={gym} />}
      {DemoSwitch && gym.canManageDemoMode && <DemoSwitch gym={gym} />}
      <LiveCrowdCard gym={gym} />
      <GymSquadCard gym={gym} />
    </>
  );
}

/** What can be done there, and what it costs. */
function GymOffers({ gym }: { gym: MemberGym }) {
  const now = useNow();
  const days = { gym, now, time: gymClock(gym.crowd, now) };
  return (
    <>
      {gym.upcomingClasses && !gym.demoMode ? <ClassDays {...days} /> : <TodayClasses {...days} />}
      {!gym.demoMode && <GymPassesCard gym={gym} />}
      <GymOffersCard gym={gym} />
      <GymMemberPayments key={gym.org.orgId} orgId={gym.org.orgId} />
      <MembershipFoot gym={gym} />
    </>
  );
}

function GoneCard() {
  const { t } = useLocalization();
  const { setActiveTab } = useWorkspaceTabs();
  return (
    <Card style={styles.gone}>
      <Text variant="h4">{t('This gym isn’t on your account any more')}</Text>
      <Text color="textSecondary">
        {t('If you left it on another phone, that’s why. Ask the gym to add you again to bring it back.')}
      </Text>
      <Button variant="secondary" title={t('Back to Today')} onPress={() => setActiveTab('today')} />
    </Card>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.md }, gone: { gap: spacing.md } });
